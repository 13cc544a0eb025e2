import type { ReactNode } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import type { DialogProps } from './Dialog';

export interface DialogOptions extends Pick<DialogProps, 'buttonLayout' | 'prompt'> {
  title?: ReactNode;
  /** A text is the body's paragraph; anything else is drawn as it is. */
  content?: ReactNode;
  confirmText?: string;
  cancelText?: string;
  hideConfirm?: boolean;
  hideCancelText?: boolean;
  /** A promise keeps the confirm button busy; one that rejects keeps the dialog open. */
  onOk?: () => unknown;
  onCancel?: () => void;
  /** The dialog was dismissed, or its confirm action has succeeded. */
  onClose?: () => void;
  /** Called last, however it ended: also when another dialog took its place. */
  onGone?: () => void;
  /** It is offered again some other time, and takes the place of none that is being read. */
  givesWay?: boolean;
  showCloseButton?: boolean;
  closeOnOverlayClick?: boolean;
  cancelVariant?: 'text';
  /** The key of the route that it belongs to: it shows while that one is in front. */
  owner?: string;
  /** It is about the sheet that is open, and means nothing once that has closed. */
  ofSheet?: boolean;
  agreement?: {
    label: ReactNode;
    defaultChecked?: boolean;
    onChange?: (checked: boolean) => void;
  };
}

export type DialogState = {
  phase: 'closed' | 'idle' | 'confirming';
  isAgreed: boolean;
  /** Kept after closing, for the fade. Each showing has a record of its own. */
  options: DialogOptions;
};

/** How long a sheet's own dialog may still have been meant for the screen beneath. */
const MOVABLE_MS = 300;

/** Shows one dialog at a time; another one takes its place. */
export function createDialogHost() {
  const state = createObservable<DialogState>({ phase: 'closed', isAgreed: false, options: {} });
  let shownAt = 0;

  const change = (changes: Partial<DialogState>) => state.set({ ...state.get(), ...changes });

  /** Ends the showing before, if there is one. */
  function follow(next: DialogState): void {
    const { phase, options } = state.get();
    state.set(next);
    if (phase !== 'closed') options.onGone?.();
  }

  /** What a dialog sets off may end late, or open the next one: only its own showing is closed. */
  const closeShowing = (options: DialogOptions) => {
    if (state.get().options === options) close();
  };

  function showDialog(options: DialogOptions): void {
    if (options.givesWay && state.get().phase !== 'closed') return;
    shownAt = performance.now();
    follow({
      phase: 'idle',
      isAgreed: options.agreement?.defaultChecked === true,
      options: { ...options },
    });
  }

  function close(): void {
    if (state.get().phase !== 'closed') follow({ ...state.get(), phase: 'closed' });
  }

  function dismiss(): void {
    const { phase, options } = state.get();
    if (phase === 'closed') return;
    options.onClose?.();
    closeShowing(options);
  }

  function cancel(): void {
    const { phase, options } = state.get();
    if (phase === 'closed') return;
    options.onCancel?.();
    closeShowing(options);
  }

  async function confirm(): Promise<void> {
    const { phase, options } = state.get();
    if (phase !== 'idle') return;
    if (!options.onOk) return close();

    change({ phase: 'confirming' });
    const hasSucceeded = await Promise.resolve()
      .then(options.onOk)
      .then(
        () => true,
        () => false,
      );
    const now = state.get();
    if (now.options !== options || now.phase !== 'confirming') return;
    if (hasSucceeded) dismiss();
    else change({ phase: 'idle' });
  }

  function agree(isAgreed: boolean): void {
    change({ isAgreed });
    state.get().options.agreement?.onChange?.(isAgreed);
  }

  /**
   * Hands over what must outlive the sheet that closes: every dialog of the screen beneath, and one of
   * its own that was asked for as it was closing.
   */
  function takeMovable(): DialogOptions | undefined {
    const { phase, options } = state.get();
    const isTooLate = options.ofSheet && performance.now() - shownAt > MOVABLE_MS;
    if (phase !== 'idle' || isTooLate) return undefined;
    change({ phase: 'closed' });
    return options;
  }

  return {
    showDialog,
    closeDialog: close,
    dismiss,
    cancel,
    confirm,
    agree,
    takeMovable,
    getState: state.get,
    subscribe: state.subscribe,
  };
}
