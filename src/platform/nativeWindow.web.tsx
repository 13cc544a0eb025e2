import { Modal } from 'react-native';
import type { NativeWindowProps } from './nativeWindow';

/**
 * The browser's stand-in for a window is only as high as its content, so the content fills the page
 * by itself. Clipping, unlike hiding, also keeps a focused field beyond the edge from scrolling it.
 */
export function NativeWindow({ onBack, children }: NativeWindowProps) {
  return (
    <Modal transparent animationType="none" onRequestClose={onBack}>
      <div style={{ position: 'fixed', inset: 0, display: 'flex', overflow: 'clip' }}>
        {children}
      </div>
    </Modal>
  );
}
