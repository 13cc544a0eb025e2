import type { ReactNode } from 'react';
import { Modal } from 'react-native';

export type NativeWindowProps = {
  /** Off while it is on its way out. Only a browser has to be told: its keys would stay in the window. */
  isActive: boolean;
  /** The system's back button, or Escape in a browser. */
  onBack?: () => void;
  /** Draws under the status bar too. */
  statusBarTranslucent: boolean;
  children: ReactNode;
};

/**
 * A transparent window above every screen, open for as long as it is mounted. Of several, the one
 * opened last lies on top.
 */
export function NativeWindow({ onBack, statusBarTranslucent, children }: NativeWindowProps) {
  return (
    <Modal
      transparent
      animationType="none"
      statusBarTranslucent={statusBarTranslucent}
      onRequestClose={onBack}
    >
      {children}
    </Modal>
  );
}
