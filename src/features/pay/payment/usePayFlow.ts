/*
 * Leads from a confirmed amount to a payment by way of one phase, which both payment hooks move
 * through the same `advance`. `handlePay` takes the amount, reads the position for UnionPay codes
 * and opens the choice of methods; `checkBeforePayment` then has `choosePaymentStep` decide and
 * hands the payment to the network hook or the own-code hook. The sheets and loading flags for the
 * screen are derived from the phase, so they can't contradict it.
 */
import { useRef, useState } from 'react';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useToast } from '@/kit';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import { choosePaymentStep } from './choosePaymentStep';
import type { PayMethod } from './payMethods';
import { isMethodSheetOpen, isPaying, isVerificationOpen, type PayEvent } from './payPhases';
import { useNetworkPayment } from './useNetworkPayment';
import { useOwnCodePayment } from './useOwnCodePayment';
import { usePayMethods } from './usePayMethods';
import type { Payment, PaymentSetting } from './usePaymentOutcome';
import { usePaymentsInDoubt } from './usePaymentsInDoubt';
import { usePayPhase } from './usePayPhase';
import { usePayValidation } from './usePayValidation';

export type PayFlowOptions = Omit<PaymentSetting, 'advance'>;

export type PayFlow = ReturnType<typeof usePayFlow>;

/** From the amount to its payment. `payPhases` says what can happen when. */
export function usePayFlow(options: PayFlowOptions) {
  const { QRData } = options;
  const toast = useToast();
  const { isUpi, checkInput: checkAmount } = usePayValidation(QRData);
  const unionPayCVMQuota = useAppConfig((config) => config.unionPayCVMQuota);
  const remittoQRCQuota = useAppConfig((config) => config.remittoQRCQuota);

  const { phase, advance, readPhase } = usePayPhase();
  const [amount, setAmount] = useState(QRData.amount);
  const [haveAgreeTerms, setHaveAgreeTerms] = useState(true);
  const shakeAnimationRef = useRef<ShakeHandle>(null);
  // Takes the amount and whether the sheet is open, since a first method is chosen only while it
  // is.
  const methods = usePayMethods(QRData, amount, isMethodSheetOpen(phase));
  const { tellEarlier } = usePaymentsInDoubt();
  const { otpPanel, sendCode, dropCode, confirm } = useOwnCodePayment({ ...options, advance });
  const { locate, payWithoutProof, verify, handleBiometricPay } = useNetworkPayment({
    ...options,
    advance,
  });

  /** The amount is confirmed. */
  const handlePay = async (confirmed: number) => {
    // Zero is no amount to pay: it changes neither the amount nor the phase.
    if (!confirmed) return;
    // The last one counts: another may be confirmed while the phone's position is read.
    setAmount(confirmed);
    // If the phase refuses, the new amount is kept but no second run begins.
    if (!advance('locate')) return;
    // On failure `locate` has already dealt with the phase and the message, so nothing is left to
    // do here.
    if (isUpi && !(await locate())) return;
    // Comes before 'choose': a choice left from the last amount would otherwise keep the first
    // offer from being selected.
    methods.reset();
    advance('choose');
  };

  /** The payer has tapped "Pay". Gives what stands in the way, if that is to be told. */
  const checkBeforePayment = (): string => {
    const { methodSelect: method, fee } = methods;
    // `readPhase` gives the phase as it is now; the drawn `phase` could let a quick second tap
    // through.
    if (!method || !methods.isChoiceShown() || readPhase() !== 'choosing') return '';
    // The dialog for an earlier payment is already shown by this call, so the caller gets nothing
    // more to tell.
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

    // Moves the phase first and starts the work only if that succeeds. The payment is put together
    // here, from the values this drawing shows.
    const begin = (event: PayEvent, goOn: (payment: Payment) => void) => {
      toast.closeAll();
      if (advance(event)) goOn({ method, amount, fee });
    };
    // 'pay' and 'verify' belong to the network payment, 'sendCode' and 'confirm' to the issuer's
    // own codes. Only 'refuse' returns a text.
    switch (step.kind) {
      case 'remindOfTerms':
        shakeAnimationRef.current?.shake();
        break;
      case 'nothing':
        break;
      case 'refuse':
        return step.message;
      case 'pay':
        begin('pay', payWithoutProof);
        break;
      case 'verify':
        begin('verify', verify);
        break;
      case 'sendCode':
        begin('sendCode', sendCode);
        break;
      case 'confirm':
        begin('ask', confirm);
    }
    return '';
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
    // Stands after the spread, so it replaces the setter in `methods` and keeps the method fixed
    // once a payment has begun.
    setMethodSelect: (method: PayMethod) => {
      if (readPhase() === 'choosing') methods.setMethodSelect(method);
    },
    /** Closes whichever sheet is open. Gives false when a payment is on its way, which nothing stops. */
    stop: () => advance('stop'),
    dropCode,
    shakeAnimationRef,
    setHaveAgreeTerms,
    handleBiometricPay,
    otpPanel,
  };
}
