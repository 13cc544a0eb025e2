import { View } from 'react-native';
import type { TouchAreaProps } from './touchArea';

/** Here a view inside that lets touches through would open its own children to them again. */
export function TouchArea({ isActive, style, children }: TouchAreaProps) {
  return (
    <View pointerEvents="box-none" style={style}>
      <div inert={!isActive} style={{ display: 'contents' }}>
        {children}
      </div>
    </View>
  );
}
