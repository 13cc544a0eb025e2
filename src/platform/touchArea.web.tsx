import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { setReachable } from './focus.web';
import type { TouchAreaProps } from './touchArea';

/** Here a view inside that lets touches through would open its own children to them again. */
export function TouchArea({ isActive, style, children }: TouchAreaProps) {
  const area = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (area.current) setReachable(area.current, isActive);
  }, [isActive]);

  return (
    <View aria-hidden={!isActive} pointerEvents="box-none" style={style}>
      <div ref={area} style={{ display: 'contents' }}>
        {children}
      </div>
    </View>
  );
}
