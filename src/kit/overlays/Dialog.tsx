/*
 * Passes the open state and the closing callbacks to an AlertDialog and the rest to a DialogCard
 * inside it. The card gets a key that changes with each reopening, so what it remembers, such as
 * having grown, lasts for one opening.
 */
import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AlertDialog, type AlertDialogProps } from './AlertDialog';
import { DialogCard } from './DialogCard';

type DialogButton = {
  label: string;
  onPress?: () => void;
  loading?: boolean;
  disabled?: boolean;
};

export interface DialogProps extends Omit<AlertDialogProps, 'isOpen'> {
  isOpen: boolean;
  title?: ReactNode;
  showClose?: boolean;
  illustration?: ReactNode;
  /** Paragraphs; `children` follow them. */
  body?: string | readonly string[];
  agreement?: { label: ReactNode; checked: boolean; onChange?: (checked: boolean) => void };
  primary?: DialogButton;
  secondary?: DialogButton & { variant?: 'secondary' | 'text' };
  buttonLayout?: 'row' | 'column';
  prompt?: { text: string; linkText?: string; onLinkPress?: () => void };
  style?: StyleProp<ViewStyle>;
}

/** The standard dialog card in its shell. */
export function Dialog({ isOpen, onClose, closeOnOverlayClick, inline, ...card }: DialogProps) {
  return (
    <AlertDialog
      isOpen={isOpen}
      onClose={onClose}
      closeOnOverlayClick={closeOnOverlayClick}
      inline={inline}
    >
      <DialogCard key={useOpeningCount(isOpen)} onClose={onClose} {...card} />
    </AlertDialog>
  );
}

/** Opening again during the fade-out starts a new card all the same. */
function useOpeningCount(isOpen: boolean) {
  const [last, setLast] = useState({ isOpen, openings: 0 });
  // Set during render, so React renders again before any child sees the old key; the comparison
  // stops the loop. Closing keeps the count, so the card stays mounted while it leaves: open 0,
  // closed 0, open again 1.
  if (last.isOpen !== isOpen) {
    setLast({ isOpen, openings: last.openings + (isOpen ? 1 : 0) });
  }
  return last.openings;
}
