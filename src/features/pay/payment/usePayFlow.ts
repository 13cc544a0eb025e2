import { useRef, useState } from 'react';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { routeHome, routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { useBiometricPay } from '@/features/security/offers/useBiometricPay';
import { useLocalization, useOtpSession, usePayPwdEncrypt, useRequestToast } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { useDialog, useToast } from '@/kit';
import { findCurrency } from '@/kit/display/currencyObj';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import { isRefusal } from '@/services/requests/errorPolicy';
import {
  BIOLOGY_ID,
  EMPTY_PAY_PWD_CIPHER,
  PAY_PWD_ERR_KEY_INVALID,
} from '@/services/requests/payPassword';
import { postQuietly } from '@/services/requests/postQuietly';
import { loadCardList } from '@/services/shared-data/cardData';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { loadAccountLimits } from '@/services/shared-data/customerAccount';
import {
  type PayResult,
  payReceipt,
  payUnionPay,
  selectLatestLine,
  sendPaymentOtp,
  type TransferFee,
} from '../api';
import { hasSymbol } from '../hasSymbol';
import { PAY_TYPE, type QRData } from '../offers/qrData';
import { usePayLocation } from '../offers/usePayLocation';
import { useBiometricPayOffer } from '../useBiometricPayOffer';
import { choosePaymentStep } from './checkBeforePayment';
import { type AmountRules, checkInput } from './checkInput';
import { isUnionPayFamily, type PayMethod } from './payMethods';
import {
  isMethodSheetOpen,
  isPaying,
  isVerificationOpen,
  nextPhase,
  type PayEvent,
  type PayPhase,
} from './payPhases';
import { buildResultPageDesc } from './resultRows';
import { showPayConfirmDialog } from './showPayConfirmDialog';
import { buildUnionPayPayload, type PaymentProof } from './unionPayPayload';
import { usePayMethods } from './usePayMethods';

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

/** What was on the sheet when the payer tapped "Pay". Nothing that changes later changes it. */
type Payment = { method: PayMethod; amount: number; fee?: TransferFee };

const TOAST_ID = 'scanpay';

/** After these the payer may try another password. */
const RETRY_CODES: readonly unknown[] = [
  PAY_PWD_ERR_KEY_INVALID,
  16060410,
  16060420,
  16060430,
  16060260,
];
const mayTryAgain = (failure: unknown) => RETRY_CODES.includes(Object(failure).code);

/** From the amount to its payment. `payPhases` says what can happen when. */
export function usePayFlow({ QRData, qrcodeCode, replacePayScan, onPaid }: PayFlowOptions) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { post } = useRequestToast();
  const toast = useToast();
  const { showDialog, closeDialog } = useDialog();
  const { encryptPwd } = usePayPwdEncrypt();
  const { readTokenOrFail } = useBiometricPay();
  const { requestLocation } = usePayLocation();
  const offerBiometricPay = useBiometricPayOffer();
  const { isUpi, checkInput: checkAmount } = usePayValidation(QRData);
  const unionPayCVMQuota = useAppConfig((config) => config.unionPayCVMQuota);
  const remittoQRCQuota = useAppConfig((config) => config.remittoQRCQuota);

  const { phase, advance } = usePhase();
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
    if (!confirmed || !advance('locate')) return;
    if (isUpi) {
      gps.current = await requestLocation();
      if (gps.current === null) {
        toast.show({ title: t('pay_input_amout_err') });
        advance('stop');
        return;
      }
    }
    setAmount(confirmed);
    methods.reset();
    advance('choose');
  };

  /** The payer has tapped "Pay". Gives what stands in the way, if that is to be told. */
  const checkBeforePayment = (): string => {
    const { methodSelect: method, fee } = methods;
    if (!method) return '';
    const step = choosePaymentStep({
      QRData,
      amount,
      method,
      haveAgreeTerms,
      objection: checkAmount(String(amount), method),
      unionPayCVMQuota,
      remittoQRCQuota,
    });
    if (step.kind === 'remindOfTerms') shakeAnimationRef.current?.shake();
    if (step.kind === 'refuse') return step.message;
    if (step.kind === 'remindOfTerms' || step.kind === 'nothing') return '';

    const payment = { method, amount, fee };
    toast.closeAll();
    const begin = (event: PayEvent) => {
      if (!advance(event)) return false;
      inHand.current = payment;
      return true;
    };
    switch (step.kind) {
      case 'pay':
        if (begin('pay')) void payWithoutProof(payment);
        break;
      case 'verify':
        begin('verify');
        break;
      case 'sendCode':
        if (begin('sendCode')) void sendVerificationCode();
        break;
      case 'confirm':
        if (begin('ask')) confirm(payment);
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
      onClose: () => advance('stop'),
    });

  /** Pays by one of the issuer's own codes. */
  const onSubmitFun = async (payment: Payment, code?: string): Promise<PayResult> => {
    toast.show({ id: TOAST_ID, payment: true, duration: null });
    try {
      return await payReceipt(post, receiptPayment(payment), code);
    } catch (failure) {
      if (!isRefusal(failure)) tellUnclear();
      throw failure;
    } finally {
      toast.close(TOAST_ID);
    }
  };

  /** The payment may have been made: the payer hears of it before it is offered again. */
  const tellUnclear = (onClose: () => void = () => {}) => {
    refreshBalances();
    showDialog({
      content: t('pay_outcome_unclear'),
      confirmText: t('common_understood'),
      hideCancelText: true,
      onOk: () => {},
      onClose,
    });
  };

  const unioPayFun = async (payment: Payment, proof: PaymentProof): Promise<void> => {
    const cipher =
      proof.kind === 'password' ? await encryptPayment(proof.password) : EMPTY_PAY_PWD_CIPHER;
    const { method, amount: paid } = payment;
    const payload = buildUnionPayPayload({
      QRData,
      qrcodeCode,
      methodSelect: method,
      amount: paid,
      gps: gps.current,
      proof,
      cipher,
    });
    try {
      okFun(payment, await payUnionPay(post, QRData.payType, payload));
    } catch (failure) {
      if (mayTryAgain(failure)) throw failure;
      if (!advance('settle')) return;
      if (isRefusal(failure)) replacePayScan();
      else tellUnclear(replacePayScan);
    }
  };

  const encryptPayment = (password: string) =>
    encryptPwd(password).catch(() => {
      throw new Error('pay password key not ready');
    });

  const payWithoutProof = (payment: Payment) =>
    unioPayFun(payment, { kind: 'none' }).catch(() => advance('fail'));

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

  const readProof = async (entered: string): Promise<PaymentProof | undefined> => {
    if (entered !== BIOLOGY_ID) return { kind: 'password', password: entered };
    const token = await readTokenOrFail();
    return token ? { kind: 'biometrics', token } : undefined;
  };

  const okFun = (payment: Payment, result: PayResult): PayResult => {
    const { transactionFlag, transactionMsg } = result;
    console.info('[payflow] result', {
      ok: transactionFlag === true,
      hasMsg: Boolean(transactionMsg),
    });
    if (transactionFlag) {
      finish(payment, result);
      return result;
    }
    if (!transactionMsg) {
      advance('giveUp') || advance('fail');
      return result;
    }
    const leave = isUpi && advance('settle') ? replacePayScan : () => {};
    if (!isUpi) advance('giveUp');
    const content = transactionMsg;
    showDialog({ content, hideCancelText: true, onOk: () => {}, onClose: leave });
    return result;
  };

  const finish = (payment: Payment, { transactionTime }: PayResult) => {
    advance('settle');
    otp.close();
    closeDialog();
    toast.closeAll();
    onPaid();
    refreshBalances();
    if (isUpi) offerBiometricPay();
    else if (payment.method.customerCardInfoId !== undefined) {
      selectLatestLine(postQuietly, payment.method.customerCardInfoId).catch(() => {});
    }
    const { currency } = QRData;
    const txnId = QRData.payType === PAY_TYPE.unionPayPage ? QRData.txnId : undefined;
    routeNavigate('ResultPage', {
      status: 'success',
      title: t('reseive_payment_success'),
      titleSub: t('pay_submitted_processing'),
      price: payment.amount,
      currency,
      ...(isUpi && { isUpi, showcurrencySymbol: hasSymbol(currency) }),
      desc: buildResultPageDesc({
        QRData,
        methodSelect: payment.method,
        amount: payment.amount,
        totalAmount: payment.fee?.totalAmount,
        time: writeDate(transactionTime ?? new Date(), 'DD/MM/YYYY HH:mm:ss', language),
        t,
      }),
      btnText: t('common_back'),
      btnFun: routeHome,
      ...(txnId && {
        btnTextSub: t('pay_view_transactions'),
        btnFunSub: () => routeNavigate('PayDetails', { txnId }),
      }),
    });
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
    isLocating: phase === 'locating',
    /** Closes whichever sheet is open, unless a payment is on its way. */
    stop: () => void advance('stop'),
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
          if (isRefusal(failure)) advance('fail');
          else if (advance('giveUp')) otp.close();
          throw failure;
        }
      },
      onOk: ({ payment, result }: { payment: Payment; result: PayResult }) =>
        void okFun(payment, result),
    },
  };
}

/** The phase as it is drawn and, for events that come before the next drawing, as it is. */
function usePhase() {
  const [phase, setPhase] = useState<PayPhase>('amount');
  const present = useRef(phase);

  /** Tells whether the event meant anything. */
  const advance = (event: PayEvent): boolean => {
    const next = nextPhase(present.current, event);
    if (!next) return false;
    present.current = next;
    setPhase(next);
    return true;
  };
  return { phase, advance };
}

/** The amount rule with what the code and the configuration say. */
export function usePayValidation(QRData: QRData) {
  const { t } = useLocalization();
  const { currency = '', personalPayType } = QRData;
  const isUpi = isUnionPayFamily(QRData);
  const { min, max } = useAppConfig((config) => config.priceLimit.remittoCashLimit);
  const highest = useAppConfig((config) => config.unionPayCurrencyAmountMax);
  const rules: AmountRules = {
    isUpi,
    decimalPlaces: findCurrency(currency)?.decimalPlaces,
    currency,
    personalPayType,
    unionPayCurrencyAmountMax: highest,
    min,
    max,
    t,
  };
  return {
    isUpi,
    checkInput: (text: string, method?: PayMethod) => checkInput(text, method, rules),
  };
}

/** What was paid with has less now, and the next payment goes by it. */
function refreshBalances(): void {
  const { defaultCurrency } = appStore.getState().global;
  markCardsChanged();
  loadAccountLimits(postQuietly).catch(() => {});
  loadCardList(postQuietly, () => defaultCurrency).catch(() => {});
}
