import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type LiveRegionProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

/**
 * Screen readers say what changes in here, wherever they are. It has to be there before the change,
 * so it stays mounted while it is empty.
 */
export function LiveRegion({ style, children }: LiveRegionProps) {
  return (
    // Android would leave out a view that draws nothing by itself, and the announcement with it.
    <View aria-live="polite" collapsable={false} style={style}>
      {children}
    </View>
  );
}
