import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '@/kit';

type GuideOverlayProps = {
  open: boolean;
  /** For the system's back button; without it, only the guide's own buttons end it. */
  onBack?: () => void;
  children: ReactNode;
};

/**
 * Dims the whole window, status bar included, and has its content placed in window coordinates: what
 * a guide explains is drawn again where it lies. Darker than other overlays, for the texts lie on the
 * page itself.
 */
export function GuideOverlay({ open, onBack, children }: GuideOverlayProps) {
  return (
    <AlertDialog isOpen={open} onClose={onBack}>
      <View style={[StyleSheet.absoluteFill, styles.stage]}>{children}</View>
    </AlertDialog>
  );
}

const styles = StyleSheet.create({
  stage: { pointerEvents: 'box-none', backgroundColor: 'rgba(0,0,0,0.4)' },
});
