import type { ReactNode } from 'react';
import { CenterLayer } from '@/kit/overlays/CenterLayer';
import { type DialogAction, DialogCard } from '@/kit/overlays/DialogCard';

type ResultDialogProps = {
  visible: boolean;
  title: string;
  onClose: () => void;
  /** In the order in which they stand. */
  actions: readonly DialogAction[];
  /** One button under the other, in place of side by side. */
  stacked?: boolean;
  /** Draws in the screen, where no window may open. */
  inline?: boolean;
  /** Lies above the dialog in the same window. */
  overlay?: ReactNode;
  children?: ReactNode;
};

/** A dialog whose body and buttons are its caller's own. */
export function ResultDialog({
  visible,
  title,
  onClose,
  actions,
  stacked = false,
  inline,
  overlay,
  children,
}: ResultDialogProps) {
  return (
    <CenterLayer visible={visible} onClose={onClose} inline={inline} overlay={overlay}>
      <DialogCard
        title={title}
        onClose={onClose}
        actions={actions}
        buttonLayout={stacked ? 'column' : 'row'}
      >
        {children}
      </DialogCard>
    </CenterLayer>
  );
}
