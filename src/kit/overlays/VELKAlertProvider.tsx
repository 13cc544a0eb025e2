import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { useScene } from '@/engine/navigation/secondTap';
import { useLocalization } from '@/i18n/useLocalization';
import { createDialogHost, type DialogOptions, type DialogState } from './createDialogHost';
import { createHandleStack } from './createHandleStack';
import { Dialog } from './Dialog';
import { WindowGround } from './InlineWindow';
import { DialogContext, type DialogHandle } from './useDialog';
import { OverlayOwner, useOverlayOwner } from './useOverlayShown';

export type DialogHost = ReturnType<typeof createDialogHost>;

type OpenSheet = { host: DialogHost; owner: string | undefined; isShown: boolean };

/** The newest sheet takes what the root is asked for. */
const openSheets = createHandleStack<OpenSheet>();

/** A sheet that gives way to another screen comes back above its own one, with that one's dialogs. */
const sheetFor = ({ owner }: DialogOptions) =>
  openSheets.top((sheet) => sheet.isShown || sheet.owner === owner);

let showAtRoot: DialogHandle['showDialog'] | undefined;

function rootHandle(host: DialogHost): DialogHandle {
  return {
    showDialog: (options) => (sheetFor(options)?.host ?? host).showDialog(options),
    closeDialog: () => {
      for (const sheet of openSheets.all()) sheet.host.closeDialog();
      host.closeDialog();
    },
  };
}

const sheetHandle = (host: DialogHost): DialogHandle => ({
  showDialog: (options) => host.showDialog({ ...options, ofSheet: true }),
  closeDialog: host.closeDialog,
});

/** Shows the dialogs that screens ask for: in the sheet that is open, or in a window of their own. */
export function VELKAlertProvider({ children }: { children?: ReactNode }) {
  const [host] = useState(createDialogHost);
  const [handle] = useState(() => rootHandle(host));

  useEffect(() => {
    showAtRoot = handle.showDialog;
    return () => {
      if (showAtRoot === handle.showDialog) showAtRoot = undefined;
      // Whatever the dialog had set off ends in silence.
      host.closeDialog();
    };
  }, [handle, host]);

  return (
    <DialogContext value={handle}>
      {children}
      <HostedDialog host={host} inline={false} />
    </DialogContext>
  );
}

/** Keeps the dialogs of one sheet for as long as it is open, also while it gives way to something. */
export function useSheetDialogs(isOpen: boolean, isShown: boolean): DialogHost {
  const [host] = useState(createDialogHost);
  const owner = useOverlayOwner();

  useEffect(() => {
    if (isOpen) return openSheets.register({ host, owner, isShown });
  }, [isOpen, isShown, host, owner]);
  useEffect(() => {
    if (!isOpen) return;
    // What its content asked for after the last closing.
    host.closeDialog();
    return () => {
      const moving = showAtRoot && host.takeMovable();
      if (moving) showAtRoot?.(moving);
      host.closeDialog();
    };
  }, [isOpen, host]);

  return host;
}

/** Draws a sheet's dialogs in the window that it has already. */
export function SheetDialogs({ host, children }: { host: DialogHost; children: ReactNode }) {
  const [handle] = useState(() => sheetHandle(host));
  return (
    <DialogContext value={handle}>
      <WindowGround above={<HostedDialog host={host} inline />}>{children}</WindowGround>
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
  // Another dialog may take this one's window.
  useScene(phase !== 'closed' && options);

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
