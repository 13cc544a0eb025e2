import { useRef, useState } from 'react';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import {
  useLoadingToast,
  useLocalization,
  useOtpSession,
  useOutcome,
  useRequestToast,
  useStaysOpen,
} from '@/hooks';
import { useDialog, useToast } from '@/kit';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { isProofRefused } from '@/services/requests/payPassword';
import { type PayResult, payReceipt, payUnionPay, sendPaymentOtp } from '../api';
import { usePayLocation } from '../offers/usePayLocation';
import type { QRData } from '../qrData';
import { usePaymentsInDoubt } from '../usePaymentsInDoubt';
import { NO_PROOF, type PaymentProof, useReadProof } from '../verification/paymentProof';
import { choosePaymentStep } from './choosePaymentStep';
import type { PayMethod } from './payMethods';
import { isMethodSheetOpen, isPaying, isVerificationOpen, type PayEvent } from './payPhases';
import { showPayConfirmDialog } from './showPayConfirmDialog';
import { buildUnionPayPayload } from './unionPayPayload';
import { usePayMethods } from './usePayMethods';
import { type Payment, usePaymentOutcome } from './usePaymentOutcome';
import { usePayPhase } from './usePayPhase';
import { usePayValidation } from './usePayValidation';

export type PayFlowOptions = {
  QRData: QRData;
  /** Empty when another screen has read the code. */
  qrcodeCode: string;
  /** Back to the scanner; the code is of no use any more. */
  replacePayScan: () => void;
  /** The code is paid, and must not come back to be paid again. */
  onPaid: () => void;
};

export type PayFlow = ReturnType<typeof usePayFlow>;

/** Refused like a wrong password, when a payment is ordered. */
const REFUSED_ORDER = 16060260;
const mayTryAgain = (failure: unknown) =>
  isProofRefused(failure) || Object(failure).code === REFUSED_ORDER;

/** From the amount to its payment. `payPhases` says what can happen when. */
export function usePayFlow({ QRData, qrcodeCode, replacePayScan, onPaid }: PayFlowOptions) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const { showDialog } = useDialog();
  const readProof = useReadProof();
  const { requestLocation } = usePayLocation();
  const showLoading = useLoadingToast();
  const showPaying = useLoadingToast({ payment: true, id: 'scanpay' });
  const isOpen = useStaysOpen();
  const { showPaid, showRefusal, showUnclear } = usePaymentOutcome(QRData);
  const { remember, tellEarlier } = usePaymentsInDoubt();
  const { tellFailure } = useOutcome();
  const { isUpi, checkInput: checkAmount } = usePayValidation(QRData);
  const unionPayCVMQuota = useAppConfig((config) => config.unionPayCVMQuota);
  const remittoQRCQuota = useAppConfig((config) => config.remittoQRCQuota);

  const { phase, advance, readPhase } = usePayPhase();
  const [amount, setAmount] = useState(QRData.amount);
  const [haveAgreeTerms, setHaveAgreeTerms] = useState(true);
  const shakeAnimationRef = useRef<ShakeHandle>(null);
  const gps = useRef<string | null>(null);
  const inHand = useRef<Payment>(undefined);
  const methods = usePayMethods(QRData, amount, isMethodSheetOpen(phase));

  const receiptPayment = ({ method, amount: paid }: Payment) => ({
    qrcodeCode: qrcodeCode || QRData.qrcodeCode || '',
    amount: paid,
    method,
  });
  const otp = useOtpSession(() => {
    if (!inHand.current) throw new Error('There is no payment to send a code for');
    return sendPaymentOtp(post, receiptPayment(inHand.current));
  });

  /** The amount is confirmed. */
  const handlePay = async (confirmed: number) => {
    if (!confirmed) return;
    // The last one counts: another may be confirmed while the phone's position is read.
    setAmount(confirmed);
    if (!advance('locate')) return;
    if (isUpi) {
      gps.current = await showLoading(() => requestLocation());
      if (!isOpen()) return;
      if (gps.current === null) {
        toast.show({ title: t('pay_input_amout_err') });
        advance('stop');
        return;
      }
    }
    methods.reset();
    advance('choose');
  };

  /** The payer has tapped "Pay". Gives what stands in the way, if that is to be told. */
  const checkBeforePayment = (): string => {
    const { methodSelect: method, fee } = methods;
    if (!method || !methods.isChoiceShown() || readPhase() !== 'choosing') return '';
    if (tellEarlier()) return '';
    const step = choosePaymentStep({
      QRData,
      amount,
      method,
      haveAgreeTerms,
      objection: checkAmount(String(amount), method),
      unionPayCVMQuota,
      remittoQRCQuota,
    });

    const payment = { method, amount, fee };
    const begin = (event: PayEvent, goOn = () => {}) => {
      toast.closeAll();
      if (!advance(event)) return;
      inHand.current = payment;
      goOn();
    };
    switch (step.kind) {
      case 'remindOfTerms':
        shakeAnimationRef.current?.shake();
        break;
      case 'nothing':
        break;
      case 'refuse':
        return step.message;
      case 'pay':
        begin('pay', () => void payWithoutProof(payment));
        break;
      case 'verify':
        begin('verify');
        break;
      case 'sendCode':
        begin('sendCode', () => void sendVerificationCode());
        break;
      case 'confirm':
        begin('ask', () => confirm(payment));
    }
    return '';
  };

  const sendVerificationCode = () =>
    otp.start().then(
      () => advance('codeSent'),
      () => advance('fail'),
    );

  const confirm = (payment: Payment) =>
    showPayConfirmDialog({
      dialog: { showDialog },
      t,
      name: QRData.accountName ?? '',
      amount: payment.amount,
      currency: QRData.currency,
      onConfirm: () => {
        if (!advance('pay')) return;
        onSubmitFun(payment).then(
          (result) => okFun(payment, result),
          () => advance('fail'),
        );
      },
      onGone: () => advance('stop'),
    });

  /** Pays by one of the issuer's own codes. */
  const onSubmitFun = async (payment: Payment, code?: string): Promise<PayResult> => {
    try {
      return await showPaying(() =>
        remember(() => payReceipt(post, receiptPayment(payment), code)),
      );
    } catch (failure) {
      if (isOutcomeUnclear(failure)) showUnclear();
      throw failure;
    }
  };

  const unioPayFun = async (payment: Payment, proof: PaymentProof): Promise<void> => {
    const { method, amount: paid } = payment;
    const payload = buildUnionPayPayload({
      QRData,
      qrcodeCode,
      methodSelect: method,
      amount: paid,
      gps: gps.current,
      proof,
    });
    try {
      okFun(payment, await remember(() => payUnionPay(post, QRData.payType, payload)));
    } catch (failure) {
      if (mayTryAgain(failure)) throw failure;
      if (!advance('settle')) return;
      if (isOutcomeUnclear(failure)) return showUnclear(replacePayScan);
      tellFailure(failure);
      replacePayScan();
    }
  };

  const payWithoutProof = (payment: Payment) =>
    unioPayFun(payment, NO_PROOF).catch(() => advance('fail'));

  /** Takes what the verification sheet gives; rejects what may be tried again. */
  const handleBiometricPay = async (entered: string): Promise<void> => {
    const payment = inHand.current;
    if (!payment || !advance('prove')) return;
    try {
      const proof = await readProof(entered);
      if (proof) await unioPayFun(payment, proof);
    } finally {
      // Means nothing once the payment is settled.
      advance('fail');
    }
  };

  const okFun = (payment: Payment, result: PayResult): void => {
    const { transactionFlag, transactionMsg } = result;
    console.info('[payflow] result', {
      ok: transactionFlag === true,
      hasMsg: Boolean(transactionMsg),
    });
    if (transactionFlag) {
      advance('settle');
      otp.close();
      onPaid();
      showPaid(payment, result);
    } else if (isUpi && transactionMsg) {
      showRefusal(transactionMsg, advance('settle') ? replacePayScan : undefined);
    } else {
      advance('giveUp') || advance('fail');
      showRefusal(transactionMsg || t('common_failed_try_again'));
    }
  };

  return {
    ...methods,
    amount,
    isUpi,
    checkInput: checkAmount,
    handlePay,
    checkBeforePayment,
    payDialog: isMethodSheetOpen(phase),
    upiPwdDioShow: isVerificationOpen(phase),
    payLoading: isPaying(phase),
    loadingOTP: phase === 'sendingCode',
    setMethodSelect: (method: PayMethod) => {
      if (readPhase() === 'choosing') methods.setMethodSelect(method);
    },
    /** Closes whichever sheet is open. Gives false when a payment is on its way, which nothing stops. */
    stop: () => advance('stop'),
    shakeAnimationRef,
    setHaveAgreeTerms,
    handleBiometricPay,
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
          return { payment, result: await onSubmitFun(payment, code) };
        } catch (failure) {
          if (!isOutcomeUnclear(failure)) advance('fail');
          else if (advance('giveUp')) otp.close();
          throw failure;
        }
      },
      onOk: ({ payment, result }: { payment: Payment; result: PayResult }) =>
        okFun(payment, result),
    },
  };
}
