/*
 * Connects the password page to a state machine. An event goes to send, respond answers with the
 * next pad and perhaps an order, carryOut performs it, and an event that comes of this goes
 * through send again until none is left. The machine lives outside React's state, so work that
 * ends late reads the present entries. The code sheet runs beside this loop and reports back when
 * it closes without a password.
 */
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import type { FormPinFieldHandle } from '@/forms/form/FormPinField';
import { useSendPassword } from '@/forms/newPassword/useSendPassword';
import { useLocalization, useOtpSession, usePayPwdEncrypt, useRequestToast } from '@/hooks';
import { useDialog, useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { changePayPassword, sendPayPasswordCode, setPayPassword } from './api';
import { oneWayDialog } from './oneWayDialog';
import { openPad, type PadEvent, type PadOrder, readPadType, respond } from './padMachine';
import { type JourneySource, returnToSource } from './returnToSource';
import { usePadTasks } from './usePadTasks';

/**
 * With one id for these toasts, a second refusal adds none while the first is still showing.
 */
const REFUSAL_TOAST = 'passwordnotmatch';

/** Runs the pad: tells its machine what happens and carries out what that orders. */
export function usePaymentPasswordPad({ navigation, route }: RouteScreenProps<'PwdVerify'>) {
  const { params } = route;
  const { post } = useRequestToast();
  const { encryptPwd } = usePayPwdEncrypt();
  const { showDialog } = useDialog();
  const toast = useToast();
  const { t } = useLocalization();
  const sendPassword = useSendPassword('pwd_pay_update_unclear');
  const field = useRef<FormPinFieldHandle>(null);
  // A ref, because promises that settle after a later render must see the present value, not the
  // one they captured.
  const isOnScreen = useRef(true);
  // Runs once per mount. Later params reach the machine through reopen.
  const [machine] = useState(() => createObservable(openPad(readPadType(params?.type))));
  const pad = useSyncExternalStore(machine.subscribe, machine.get);

  const otp = useOtpSession(() =>
    sendPayPasswordCode(post, machine.get().type === 'idModify' ? 'CERTIFICATE' : 'PASSWORD'),
  );

  const leaveFor = (source: JourneySource | undefined) => {
    if (isOnScreen.current) returnToSource(navigation, source);
  };
  const { tasks, tellChanged, offerBiometricPay } = usePadTasks({
    getEntries: () => machine.get().entries,
    startCode: otp.start,
    isOnScreen: () => isOnScreen.current,
    onDone: () => leaveFor(params?.source),
    // Declining leads to 'PaySetting', whatever source the route named.
    onOfferDeclined: () => leaveFor('PaySetting'),
  });

  const carryOut = async (order: PadOrder): Promise<PadEvent | undefined> => {
    if (order.name === 'run') return tasks[order.task](order.password);
    if (order.name === 'leave') {
      navigation.goBack();
      return undefined;
    }

    // Orders other than 'run' and 'leave' get here, and all of them empty the cells.
    field.current?.removeValueFun();
    if (order.name === 'offerReset') {
      const texts = { content: t('pwd_change_input_tip'), confirmText: t('card_forbids_confirm') };
      // Replaces this route, so going back from 'PwdForget' doesn't land on this pad.
      showDialog(oneWayDialog(texts, () => navigation.replace('PwdForget')));
    } else if (order.notice && !toast.isActive(REFUSAL_TOAST)) {
      toast.show({ title: t(order.notice), id: REFUSAL_TOAST });
    }
  };

  /** Nothing of a journey goes on once its screen has gone. */
  const send = async (event: PadEvent): Promise<void> => {
    if (!isOnScreen.current) return;
    const { pad: next, order } = respond(machine.get(), event);
    // Must come before carryOut: a task such as changeByPassword reads its entries from the
    // machine and would otherwise miss the newest state.
    machine.set(next);
    const outcome = order && (await carryOut(order));
    if (outcome) await send(outcome);
  };

  useEffect(() => {
    // Set again here because React's Strict Mode runs the cleanup and then this effect once more
    // on the same ref, which would stay false.
    isOnScreen.current = true;
    return () => {
      isOnScreen.current = false;
      machine.take();
    };
  }, [machine]);

  // An effect event sees the latest send without being a dependency, so the effect below follows
  // params alone and not every render.
  const reopen = useEffectEvent((given: typeof params) => {
    void send({ name: 'opened', type: readPadType(given?.type) });
  });
  // Runs on mount too, and has to stay below the effect that sets isOnScreen, or send could drop
  // the event.
  useEffect(() => reopen(params), [params]);

  /** Gives the password that was set, '' when nobody knows whether it was. */
  const submitCode = async (code: string): Promise<string> => {
    const newPassword = machine.get().entries.at(-1) ?? '';
    // A failed encryption empties the cells and is thrown on, so nothing is posted.
    const cipher = await encryptPwd(newPassword).catch((failure) => {
      field.current?.removeValueFun();
      throw failure;
    });
    const typed = { otp: code, otpPrefix: otp.session?.otpPrefix };
    // Hides the outer send: this one posts the password and tells the machine nothing.
    const send = () =>
      params?.type === 'idModify'
        ? changePayPassword(post, cipher, {
            updateType: 'CERTIFICATE',
            ...typed,
            ...params.extraObj,
          })
        : setPayPassword(post, cipher, typed);
    const isSet = await sendPassword(send, () => leaveFor(params?.source));
    return isSet ? newPassword : '';
  };

  return {
    pad,
    goBack: () => void send({ name: 'backPressed' }),
    fieldProps: {
      ref: field,
      onChange: (password: string) => void send({ name: 'passwordTyped', password }),
      currentSetValFun: () => void send({ name: 'digitTyped' }),
      // Whoever comes back from there has a new password, of which no attempt was wrong yet.
      onBeforeForgot: () => {
        field.current?.removeValueFun();
        void send({ name: 'opened', type: pad.type });
      },
    },
    codeSheetProps: {
      ...otp.panelProps,
      onSubmit: submitCode,
      // Without a password the machine hears that its task stopped. The '' from submitCode counts
      // as none.
      onClose: (newPassword?: string) => {
        otp.close();
        if (!newPassword) void send({ name: 'taskStopped' });
      },
      onOk: (newPassword: string) =>
        pad.type === 'idModify' ? tellChanged() : void offerBiometricPay(newPassword),
    },
  };
}
