import { useRef } from 'react';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useLocalization, useOutcome, useRequestToast, useStaysOpen } from '@/hooks';
import { useToast } from '@/kit';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { isProofRefused } from '@/services/requests/payPassword';
import { payUnionPay } from '../api';
import { usePayLocation } from '../offers/usePayLocation';
import { NO_PROOF, type PaymentProof, useReadProof } from '../verification/paymentProof';
import { buildUnionPayPayload } from './unionPayPayload';
import { type Payment, type PaymentSetting, usePaymentOutcome } from './usePaymentOutcome';
import { usePaymentsInDoubt } from './usePaymentsInDoubt';

/** Refused like a wrong password, when a payment is ordered. */
const REFUSED_ORDER = 16060260;
const mayTryAgain = (failure: unknown) =>
  isProofRefused(failure) || Object(failure).code === REFUSED_ORDER;

/**
 * Pays through the card network, which wants to know where the phone is and, of larger amounts, the
 * payment password or biometrics.
 */
export function useNetworkPayment(setting: PaymentSetting) {
  const { QRData, qrcodeCode, replacePayScan, advance } = setting;
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const isOpen = useStaysOpen();
  const readProof = useReadProof();
  const { requestLocation } = usePayLocation();
  const { tellFailure } = useOutcome();
  const { remember } = usePaymentsInDoubt();
  const { takeAnswer, showUnclear } = usePaymentOutcome(setting);
  const gps = useRef<string | null>(null);
  const inHand = useRef<Payment>(undefined);

  /** Tells whether the payment can go on from here. */
  const locate = async (): Promise<boolean> => {
    gps.current = await requestLocation();
    if (!isOpen()) return false;
    if (gps.current !== null) return true;
    toast.show({ title: t('common_failed_try_again') });
    advance('stop');
    // Only there an open amount is confirmed again. A fixed one takes no keys.
    appStore.dispatch(globalSlice.actions.setCustomKeyboardAction(true));
    return false;
  };

  const pay = async (payment: Payment, proof: PaymentProof): Promise<void> => {
    const payload = buildUnionPayPayload({
      QRData,
      qrcodeCode,
      methodSelect: payment.method,
      amount: payment.amount,
      gps: gps.current,
      proof,
    });
    try {
      takeAnswer(payment, await remember(() => payUnionPay(post, QRData.payType, payload)));
    } catch (failure) {
      if (mayTryAgain(failure)) throw failure;
      if (!advance('settle')) return;
      if (isOutcomeUnclear(failure)) return showUnclear(replacePayScan);
      tellFailure(failure);
      replacePayScan();
    }
  };

  const payWithoutProof = (payment: Payment): void => {
    pay(payment, NO_PROOF).catch(() => advance('fail'));
  };

  /** The verification sheet opens for it. */
  const verify = (payment: Payment): void => {
    inHand.current = payment;
  };

  /** Takes what the verification sheet gives; rejects what may be tried again. */
  const handleBiometricPay = async (entered: string): Promise<void> => {
    const payment = inHand.current;
    if (!payment || !advance('prove')) return;
    try {
      const proof = await readProof(entered);
      if (proof) await pay(payment, proof);
    } finally {
      // Means nothing once the payment is settled.
      advance('fail');
    }
  };

  return { locate, payWithoutProof, verify, handleBiometricPay };
}
