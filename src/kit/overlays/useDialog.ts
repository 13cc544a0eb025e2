/*
 * Hands a component the dialog calls of the nearest provider, tied to the screen it belongs to and
 * silent once its voice is no longer heard.
 */
import { createContext, useContext } from 'react';
import type { DialogOptions } from './createDialogHost';
import { useOverlayOwner } from './useOverlayShown';
import { useVoice } from './useVoice';

export type DialogHandle = {
  showDialog: (options: DialogOptions) => void;
  closeDialog: () => void;
};

/**
 * Without a provider both calls do nothing rather than throw.
 */
export const DialogContext = createContext<DialogHandle>({
  showDialog: () => {},
  closeDialog: () => {},
});

/** Raises a standard dialog from anywhere; while a sheet is shown, inside that sheet's window. */
export function useDialog(): DialogHandle {
  const { showDialog, closeDialog } = useContext(DialogContext);
  const owner = useOverlayOwner();
  const isHeard = useVoice();
  return {
    showDialog: (options) => {
      // An `owner` among the options replaces this one, since they are spread after it.
      if (isHeard()) showDialog({ owner, ...options });
    },
    closeDialog: () => {
      if (isHeard()) closeDialog();
    },
  };
}
