import { StyleSheet } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import type { OverlayWindowProps } from './OverlayWindow';
import { WindowShown } from './ToastProvider';
import { usePresence } from './usePresence';

type InlineWindowProps = Pick<OverlayWindowProps, 'isShown' | 'exitMs' | 'children'>;

/** Stands in for a native window inside the one that is already open, above its content. */
export function InlineWindow({ isShown, exitMs, children }: InlineWindowProps) {
  const isPresent = usePresence(isShown, exitMs);
  if (!isPresent) return null;

  return (
    <TouchArea isActive={isShown} style={styles.layer}>
      <WindowShown value={isShown}>{children}</WindowShown>
    </TouchArea>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1000, elevation: 1000 },
});
