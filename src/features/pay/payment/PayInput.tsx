/*
 * Joins the amount form, the method sheet, the code panel and the password check around a single
 * payment flow. usePayFlow holds the state that opens and closes them, and their callbacks lead
 * back into it. Two effects watch that state for a missing payment password and for a payment that
 * can't go to the merchant.
 */
import { useEffect, useEffectEvent } from 'react';
import { routeHome } from '@/engine/navigation/navigationRef';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { useLocalization } from '@/hooks';
import { BottomSheet, useDialog } from '@/kit';
import { usePaySettingFun } from '@/money/usePaySettingFun';
import { PaymentVerify } from '../verification/PaymentVerify';
import { PayInputForm } from './PayInputForm';
import { PayMethodSheet } from './PayMethodSheet';
import { type PayFlowOptions, usePayFlow } from './usePayFlow';

/** Pays a code that has been read: its amount, and above it the sheets that lead to the payment. */
export function PayInput(options: PayFlowOptions) {
  const { QRData } = options;
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const flow = usePayFlow(options);
  const { showReminderSetPwdFun } = usePaySettingFun();

  // Until the server has said so, nobody knows that there is none.
  const lacksPassword = useAppSelector(
    ({ global }) => global.payPwdFlag !== undefined && !global.payPwdFlag,
  );
  // An effect event calls the latest function without being a dependency, so the reminder comes
  // when the conditions change and not at every render.
  const remindOfPassword = useEffectEvent(() => showReminderSetPwdFun());
  useEffect(() => {
    if (flow.isUpi && lacksPassword) remindOfPassword();
  }, [flow.isUpi, lacksPassword]);

  const tellNoCard = useEffectEvent(() =>
    showDialog({
      content: t('pay_no_available_merchant'),
      confirmText: t('common_understood'),
      hideCancelText: true,
      onOk: routeHome,
    }),
  );
  useEffect(() => {
    if (flow.forbidPayToMerchant) tellNoCard();
  }, [flow.forbidPayToMerchant]);

  // The order matters: a running payment can't be closed at all, a code being loaded is dropped
  // without a question, and otherwise the payer is asked first.
  const askToClose = () => {
    if (flow.payLoading) return;
    if (flow.loadingOTP) return flow.dropCode();
    showDialog({
      ofSheet: true,
      content: t('pay_cancel_tip'),
      confirmText: t('pay_yes'),
      cancelText: t('pay_no'),
      onCancel: flow.stop,
    });
  };

  // The amount comes after the spread so that the flow's amount replaces the one in the scanned
  // data.
  return (
    <>
      <PayInputForm flow={flow} QRData={QRData} />
      <BottomSheet isOpen={flow.payDialog} dismissible={false} onClose={askToClose}>
        <PayMethodSheet flow={flow} QRData={QRData} />
      </BottomSheet>
      <OTPInputPanel {...flow.otpPanel} />
      <PaymentVerify
        show={flow.upiPwdDioShow}
        QRData={{ ...QRData, amount: flow.amount }}
        onChange={flow.handleBiometricPay}
        closeFun={flow.stop}
      />
    </>
  );
}
