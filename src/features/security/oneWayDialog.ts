import type { DialogOptions } from '@/kit/overlays/createDialogHost';

type OneWayDialogOptions = Pick<DialogOptions, 'content' | 'confirmText'>;

/** A dialog that leads on by its one button, and also when the system's back dismisses it. */
export function oneWayDialog(options: OneWayDialogOptions, goOn: () => void): DialogOptions {
  return { ...options, hideCancelText: true, onOk: () => {}, onClose: goOn };
}
