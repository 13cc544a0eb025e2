import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The least height of a panel at the lower edge: its top never leaves a small screen. */
export function usePanelHeight(height: number): number {
  const { top, bottom } = useSafeAreaInsets();
  return Math.min(height + bottom, useWindowDimensions().height - top);
}
