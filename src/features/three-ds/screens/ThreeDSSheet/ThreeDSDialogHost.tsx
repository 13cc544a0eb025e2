/*
 * Draws the one question that may stand above the sheet from the data it is handed, and nothing
 * for null. It keeps no state, so the dialog stays until its owner passes null.
 */
import { CenterLayer } from '@/kit/overlays/CenterLayer';
import { DialogCard } from '@/kit/overlays/DialogCard';

export type SheetDialog = {
  title: string;
  content: string;
  okText: string;
  cancelText?: string;
  showClose?: boolean;
  onOk: () => void;
  onCancel?: () => void;
};

/** The sheet's own dialog: no window opens while the sheet has the screen to itself. */
export function ThreeDSDialogHost({ dialog }: { dialog: SheetDialog | null }) {
  if (!dialog) return null;
  const { title, content, okText, cancelText, showClose = false, onOk, onCancel } = dialog;

  // A tap beside the card doesn't close it. Without cancelText there is no second button, even
  // when onCancel is given.
  return (
    <CenterLayer visible inline closeOnScrim={false} onClose={onCancel}>
      <DialogCard
        title={title}
        body={content}
        showClose={showClose}
        onClose={onCancel}
        primary={{ label: okText, onPress: onOk }}
        secondary={cancelText ? { label: cancelText, onPress: onCancel } : undefined}
      />
    </CenterLayer>
  );
}
