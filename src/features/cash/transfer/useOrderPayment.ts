import { useRef } from 'react';
import { replaceScreen } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { AttachedFile } from '@/features/application-documents/offers/attachedFiles';
import { useLocalization, useOtpSession, useRequestToast, useStaysOpen } from '@/hooks';
import { useDialog, useToast } from '@/kit';
import { getCurrencyAmount } from '@/kit/display/currencyObj';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { postQuietly } from '@/services/requests/postQuietly';
import { checkPrintedProof, type PrintedProof } from '@/services/requests/printedProof';
import { selectCard } from '@/services/shared-data/cardData';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import {
  type NewOrder,
  orderTransfer,
  payOrder,
  type RemittoOrderRecord,
  sendTransferCode,
} from '../api';
import type { ExpairyTimeHandle } from '../offers/ExpairyTime';
import { findOrdersInDoubt, payOnce, settleOrder } from './orderInDoubt';
import { isOrderOf } from './transferRules';
import type { PricedTransfer } from './useTransferCheck';

/** What supports a transfer, where the server wants that. */
export type Certification = { certificationDocUrl: AttachedFile[]; notes: string };

type Order = {
  uniteOrderNo: string;
  /** What it was made from: another one is made only from something else. It holds the card's code. */
  inputs: string;
  proof: PrintedProof;
};

/** Orders a transfer and pays the order with a code. */
export function useOrderPayment(transfer: PricedTransfer, routeKey: string) {
  const { payerCard, payee, needCertification } = transfer;
  const { customerCardInfoId } = payerCard;
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const { showDialog } = useDialog();
  const isOpen = useStaysOpen();
  const printed = useRef<ExpairyTimeHandle>(null);
  const order = useRef<Order>(undefined);

  const presentOrder = (): Order => {
    if (!order.current) throw new Error('There is no order to pay');
    return order.current;
  };
  const code = useOtpSession(() => sendTransferCode(post, presentOrder().uniteOrderNo, payerCard));

  const getParams = ({ certificationDocUrl: [document], notes }: Certification) => {
    const entry = printed.current?.checkValueAll();
    const proof = { expiryDate: `${entry?.yy}${entry?.mm}`, cvv2: `${entry?.cvv}` };
    const newOrder: NewOrder = {
      payeeAccountNo: payee.bankAccount,
      amount: transfer.receiveAmount,
      currency: transfer.currency,
      certificationDocUrl: (needCertification && document?.attachedImage) || '',
      notes: needCertification ? notes.trim() : '',
      customerRemark: transfer.customerRemark,
      businessDesc: transfer.transferPurpose.value ?? '',
    };
    const inputs = JSON.stringify({ customerCardInfoId, ...proof, ...newOrder });
    return { proof, newOrder, inputs, isProofRight: entry?.errMsg === '' };
  };

  /** An order for the same transfer that is still open is paid in place of another. */
  const createOrderFun = async (
    { proof, newOrder, inputs }: ReturnType<typeof getParams>,
    same: RemittoOrderRecord | undefined,
  ) => {
    const uniteOrderNo = same?.uniteOrderNo ?? (await orderTransfer(post, newOrder));
    order.current = { uniteOrderNo, inputs, proof };
  };

  const cvvCheck = async (certification: Certification) => {
    const params = getParams(certification);
    if (!params.isProofRight) return;

    const { paid, open } = await findOrdersInDoubt().catch(tellUnclear);
    if (paid) {
      showOrder(paid.uniteOrderNo);
      toast.show({ title: t('remitto_paid_before') });
      return;
    }
    if (params.inputs !== order.current?.inputs) {
      const same = open.find((one) => isOrderOf(transfer, one));
      if (!same && open[0] && !(await askWhetherToGoOn(open[0]))) return;
      await checkPrintedProof(post, customerCardInfoId, params.proof);
      await createOrderFun(params, same);
    }
    await code.start();
  };

  /** Another transfer is still open, and the customer may take this one for it. */
  const askWhetherToGoOn = ({ orderAmount, displayPayeeAccountName }: RemittoOrderRecord) =>
    new Promise<boolean>((resolve) =>
      showDialog({
        content: t('remitto_order_open', {
          amount: getCurrencyAmount(orderAmount, transfer.currency),
          name: displayPayeeAccountName ?? '-',
        }),
        confirmText: t('common_continue'),
        onOk: () => resolve(true),
        onGone: () => resolve(false),
      }),
    );

  const tellUnclear = (failure: unknown): never => {
    toast.show({ title: t('remitto_outcome_unclear') });
    throw failure;
  };

  const onPay = async (otp: string): Promise<string> => {
    const { uniteOrderNo, proof } = presentOrder();
    try {
      await payOnce(uniteOrderNo, () =>
        payOrder(post, {
          uniteOrderNo,
          cvv2: proof.cvv2,
          cardValidDate: proof.expiryDate,
          customerCardInfoId,
          otp,
        }),
      );
      return uniteOrderNo;
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) throw failure;
      const msg = t('remitto_outcome_unclear');
      // The code's sheet says it too.
      if (!isOpen()) toast.show({ title: msg });
      throw { msg };
    } finally {
      markCardsChanged();
    }
  };

  const showOrder = (uniteOrderNo: string) => {
    // While it is selected, the next transfer shows what it has left. Somebody else may be here now.
    const { selCardDetail } = appStore.getState().creditCard;
    if (selCardDetail?.customerCardInfoId === customerCardInfoId) {
      selectCard(postQuietly, payerCard).catch(() => {});
    }
    if (!isOpen()) return;
    settleOrder(uniteOrderNo);
    // The request may have told of a lost connection.
    toast.closeAll();
    replaceScreen(routeKey, 'RemittoDetail', { uniteOrderNo, backRoute: 'Remitto' });
  };

  /** Whoever has left hears of it where they are. */
  const tellPaid = (uniteOrderNo: string) => {
    const hasLeft = !isOpen();
    showOrder(uniteOrderNo);
    if (!hasLeft) return;
    settleOrder(uniteOrderNo);
    toast.show({ title: t('remitto_detail_payment_S') });
  };

  return {
    printed,
    cvvCheck,
    codePanel: { ...code.panelProps, onSubmit: onPay, onOk: tellPaid },
  };
}
