/*
 * Sends a payment by one of two ways that share the same sending step and the same phase. With a
 * text message code, the payment is put in hand, the session asks for the code, and the panel's
 * submit sends both together; with a confirmation, the dialog's button sends the payment alone.
 * Either way the answer ends in `takeAnswer`, and a step goes on only if `advance` accepts its
 * event.
 */
import { useRef } from 'react';
import { useLoadingToast, useLocalization, useOtpSession, useRequestToast } from '@/hooks';
import { useDialog } from '@/kit';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { type PayResult, payReceipt, sendPaymentOtp } from '../api';
import { showPayConfirmDialog } from './showPayConfirmDialog';
import { type Payment, type PaymentSetting, usePaymentOutcome } from './usePaymentOutcome';
import { usePaymentsInDoubt } from './usePaymentsInDoubt';

/** Pays one of the issuer's own codes: by a code in a text message, or after a confirmation. */
export function useOwnCodePayment(setting: PaymentSetting) {
  const { QRData, qrcodeCode, advance } = setting;
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const showPaying = useLoadingToast({ payment: true, id: 'scanpay' });
  const { remember } = usePaymentsInDoubt();
  const { takeAnswer, showUnclear } = usePaymentOutcome(setting);
  // A ref, so that the session's callback and the panel read the payment of this moment, not that
  // of an earlier drawing.
  const inHand = useRef<Payment>(undefined);

  const receiptPayment = ({ method, amount }: Payment) => ({
    qrcodeCode: qrcodeCode || QRData.qrcodeCode || '',
    amount,
    method,
  });
  const otp = useOtpSession(() => {
    if (!inHand.current) throw new Error('There is no payment to send a code for');
    return sendPaymentOtp(post, receiptPayment(inHand.current));
  });

  // Tells of an unclear outcome itself and still rejects, so callers have only the phase left to
  // move.
  const pay = async (payment: Payment, code?: string): Promise<PayResult> => {
    const send = () => payReceipt(post, receiptPayment(payment), code);
    try {
      return await showPaying(() => remember(send));
    } catch (failure) {
      if (isOutcomeUnclear(failure)) showUnclear();
      throw failure;
    }
  };

  const sendCode = (payment: Payment): void => {
    // Must come before `otp.start()`, whose callback throws when nothing is in hand.
    inHand.current = payment;
    // Compares identity: a late answer for a dropped or replaced payment moves no phase.
    const isWanted = () => inHand.current === payment;
    otp.start().then(
      () => isWanted() && advance('codeSent'),
      () => isWanted() && advance('fail'),
    );
  };

  /** For a payer who waits no longer for the code. Its sheet doesn't open when it comes after all. */
  const dropCode = (): void => {
    // When the phase refuses, the payment stays in hand and the session keeps running.
    if (!advance('fail')) return;
    inHand.current = undefined;
    otp.reset();
  };

  const confirm = (payment: Payment): void =>
    showPayConfirmDialog({
      dialog: { showDialog },
      t,
      name: QRData.accountName ?? '',
      amount: payment.amount,
      currency: QRData.currency,
      onConfirm: () => {
        if (!advance('pay')) return;
        pay(payment).then(
          (result) => takeAnswer(payment, result),
          () => advance('fail'),
        );
      },
      onGone: () => advance('stop'),
    });

  return {
    sendCode,
    dropCode,
    confirm,
    otpPanel: {
      ...otp.panelProps,
      onClose: () => {
        otp.close();
        advance('stop');
      },
      onSubmit: async (code: string) => {
        const payment = inHand.current;
        if (!payment || !advance('pay')) throw new Error('There is no payment to confirm');
        try {
          // The payment travels with its result, so `onOk` settles the one that was sent, whatever
          // is in hand by then.
          return { payment, result: await pay(payment, code) };
        } catch (failure) {
          // A clear failure goes back by 'fail'. After an unclear one the payment may have gone
          // through, so the panel closes if the phase gives up.
          if (!isOutcomeUnclear(failure)) advance('fail');
          else if (advance('giveUp')) otp.close();
          throw failure;
        }
      },
      onOk: ({ payment, result }: { payment: Payment; result: PayResult }) =>
        takeAnswer(payment, result),
    },
  };
}
