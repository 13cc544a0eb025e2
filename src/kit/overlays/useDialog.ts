import { createContext, useContext } from 'react';
import type { DialogOptions } from './createDialogHost';
import { useOverlayOwner } from './useOverlayShown';

export type DialogHandle = {
  showDialog: (options: DialogOptions) => void;
  closeDialog: () => void;
};

export const DialogContext = createContext<DialogHandle>({
  showDialog: () => {},
  closeDialog: () => {},
});

/** Raises a standard dialog from anywhere; while a sheet is shown, inside that sheet's window. */
export function useDialog(): DialogHandle {
  const { showDialog, closeDialog } = useContext(DialogContext);
  const owner = useOverlayOwner();
  return { showDialog: (options) => showDialog({ owner, ...options }), closeDialog };
}
