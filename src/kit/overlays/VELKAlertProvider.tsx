import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { useLocalization } from '@/i18n/useLocalization';
import { createDialogHost, type DialogOptions, type DialogState } from './createDialogHost';
import { createHandleStack } from './createHandleStack';
import { Dialog } from './Dialog';
import { DialogContext, type DialogHandle } from './useDialog';
import { OverlayOwner } from './useOverlayShown';

type DialogHost = ReturnType<typeof createDialogHost>;

/** The dialogs of the sheets that are shown; the newest sheet takes what the root is asked for. */
const sheetDialogs = createHandleStack<DialogHandle>();

let showAtRoot: ((options: DialogOptions) => void) | undefined;

function rootHandle(host: DialogHost): DialogHandle {
  return {
    showDialog: (options) => (sheetDialogs.top() ?? host).showDialog(options),
    closeDialog: () => {
      sheetDialogs.top()?.closeDialog();
      host.closeDialog();
    },
  };
}

function becomeRoot({ showDialog }: DialogHost) {
  showAtRoot = showDialog;
  return () => {
    if (showAtRoot === showDialog) showAtRoot = undefined;
  };
}

/** A dialog asked for in the very step that closed the sheet belongs on the screen beneath. */
function takeTurnInSheet(host: DialogHost) {
  const giveUpTurn = sheetDialogs.register(host);
  return () => {
    giveUpTurn();
    const moving = showAtRoot && host.takeMovable();
    if (moving) showAtRoot?.(moving);
  };
}

type VELKAlertProviderProps = {
  children?: ReactNode;
  /** Draws the dialog inside the window that is already open, as sheets do. */
  inline?: boolean;
  /** Of an inline provider: whether its sheet is shown. */
  active?: boolean;
};

export function VELKAlertProvider({
  children,
  inline = false,
  active = false,
}: VELKAlertProviderProps) {
  const [host] = useState(createDialogHost);
  const [handle] = useState<DialogHandle>(() => (inline ? host : rootHandle(host)));

  useEffect(() => {
    if (!inline) return becomeRoot(host);
    if (active) return takeTurnInSheet(host);
  }, [inline, active, host]);

  // Whatever the dialog had set off ends in silence when its window goes.
  useEffect(() => host.closeDialog, [host]);

  return (
    <DialogContext value={handle}>
      {children}
      <HostedDialog host={host} inline={inline} />
    </DialogContext>
  );
}

function HostedDialog({ host, inline }: { host: DialogHost; inline: boolean }) {
  const state = useSyncExternalStore(host.subscribe, host.getState);
  return (
    <OverlayOwner value={state.options.owner}>
      <ShownDialog host={host} inline={inline} state={state} />
    </OverlayOwner>
  );
}

type ShownDialogProps = { host: DialogHost; inline: boolean; state: DialogState };

function ShownDialog({ host, inline, state }: ShownDialogProps) {
  const { t } = useLocalization();
  const { phase, isAgreed, options } = state;
  const { content, agreement } = options;
  const isBusy = phase === 'confirming';
  const isPlainText = typeof content === 'string';

  return (
    <Dialog
      inline={inline}
      isOpen={phase !== 'closed'}
      onClose={host.dismiss}
      closeOnOverlayClick={options.closeOnOverlayClick === true}
      showClose={Boolean(options.showCloseButton)}
      title={options.title}
      body={isPlainText ? content : undefined}
      agreement={agreement && { label: agreement.label, checked: isAgreed, onChange: host.agree }}
      primary={
        options.hideConfirm
          ? undefined
          : {
              label: options.confirmText || t('common_confirm'),
              onPress: host.confirm,
              loading: isBusy,
              disabled: isBusy,
            }
      }
      secondary={
        options.hideCancelText
          ? undefined
          : {
              label: options.cancelText || t('common_channel'),
              onPress: host.cancel,
              variant: options.cancelVariant,
            }
      }
      buttonLayout={options.buttonLayout}
      prompt={options.prompt}
    >
      {isPlainText ? undefined : content}
    </Dialog>
  );
}
