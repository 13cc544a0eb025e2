import { useRef } from 'react';
import { replaceScreen } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { AttachedFile } from '@/features/application-documents/offers/attachedFiles';
import { useLocalization, useOtpSession, useRequestToast, useStaysOpen } from '@/hooks';
import { useDialog, useToast } from '@/kit';
import { getCurrencyAmount } from '@/kit/display/currencyObj';
import { printOf } from '@/services/requests/doubts';
import { isOutcomeUnclear, isRefusal } from '@/services/requests/errorPolicy';
import { postQuietly } from '@/services/requests/postQuietly';
import { checkPrintedProof, type PrintedProof } from '@/services/requests/printedProof';
import { selectCard } from '@/services/shared-data/cardData';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { refreshBalances } from '@/services/shared-data/refreshBalances';
import {
  type NewOrder,
  orderTransfer,
  payOrder,
  type RemittoOrderRecord,
  sendTransferCode,
} from '../api';
import type { ExpairyTimeHandle } from '../offers/ExpairyTime';
import {
  endOrderDoubt,
  findOrdersInDoubt,
  isOrderInDoubt,
  isPaid,
  noteRefusedCode,
  type OrderInDoubt,
  payOnce,
} from './orderInDoubt';
import type { PricedTransfer } from './useTransferCheck';

/** What supports a transfer, where the server wants that. */
export type Certification = { certificationDocUrl: AttachedFile[]; notes: string };

type Order = {
  uniteOrderNo: string;
  /** What it was made from: another one is made only from something else. It holds the card's code. */
  inputs: string;
  /** The same without what proves the card. */
  entries: object;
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
    const entries = { customerCardInfoId, ...newOrder };
    const inputs = JSON.stringify({ ...entries, ...proof });
    const isProofRight = entry?.errMsg === '';
    return { proof, newOrder, entries, print: printOf(entries), inputs, isProofRight };
  };

  /** Gives what can be paid: the order at hand, one in doubt for the same transfer, or a new one. */
  const createOrderFun = async (
    { newOrder, ...params }: ReturnType<typeof getParams>,
    inDoubt: OrderInDoubt[],
  ): Promise<Order | undefined> => {
    const same = inDoubt.find((one) => one.print === params.print)?.uniteOrderNo;
    const [other] = inDoubt;
    if (!same && other && !(await askWhetherToGoOn(other.order))) return undefined;
    await checkPrintedProof(post, customerCardInfoId, params.proof);
    return { ...params, uniteOrderNo: same ?? (await orderTransfer(post, newOrder)) };
  };

  /** The order that was made from these inputs. Of one in doubt, only the server knows what it takes. */
  const isAtHand = (inputs: string): boolean => {
    const { current } = order;
    return current?.inputs === inputs && !isOrderInDoubt(current.uniteOrderNo);
  };

  const cvvCheck = async (certification: Certification) => {
    const params = getParams(certification);
    if (!params.isProofRight) return;

    const { print } = params;
    const inDoubt = await findOrdersInDoubt();
    const paid = inDoubt.find(({ order: earlier }) => earlier && isPaid(earlier));
    if (paid) {
      if (paid.print === print) showOrder(paid.uniteOrderNo);
      if (toast.show({ title: t('remitto_paid_before') })) endOrderDoubt(paid.uniteOrderNo);
      return;
    }
    if (inDoubt.some((one) => one.print === print && !one.order)) {
      toast.show({ title: t('remitto_outcome_unclear') });
      return;
    }
    if (!isAtHand(params.inputs)) {
      const ordered = await createOrderFun(params, inDoubt);
      if (!ordered) return;
      order.current = ordered;
    }
    try {
      await code.start();
    } catch (failure) {
      if (isRefusal(failure)) noteRefusedCode(presentOrder().uniteOrderNo);
      throw failure;
    }
  };

  /** Another transfer is still open, and the customer may take this one for it. */
  const askWhetherToGoOn = (other?: RemittoOrderRecord) =>
    new Promise<boolean>((resolve) =>
      showDialog({
        content: other
          ? t('remitto_order_open', {
              amount: getCurrencyAmount(other.orderAmount, transfer.currency),
              name: other.displayPayeeAccountName ?? '-',
            })
          : t('remitto_order_unclear'),
        confirmText: t('common_continue'),
        onOk: () => resolve(true),
        onGone: () => resolve(false),
      }),
    );

  const onPay = async (otp: string) => {
    const { uniteOrderNo, entries, proof } = presentOrder();
    try {
      const payment = await payOnce(uniteOrderNo, entries, () =>
        payOrder(post, {
          uniteOrderNo,
          cvv2: proof.cvv2,
          cardValidDate: proof.expiryDate,
          customerCardInfoId,
          otp,
        }),
      );
      return { uniteOrderNo, payment };
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) throw failure;
      const msg = t('remitto_outcome_unclear');
      // The code's sheet says it, where the request may have told of the lost connection.
      if (isOpen()) toast.closeAll();
      else toast.show({ title: msg });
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
    // The request may have told of a lost connection.
    toast.closeAll();
    replaceScreen(routeKey, 'RemittoDetail', { uniteOrderNo, backRoute: 'Remitto' });
  };

  /** The order's details, which open for those who are still here, end the doubt once they are there. */
  const tellPaid = ({ uniteOrderNo, payment }: Awaited<ReturnType<typeof onPay>>) => {
    const hasLeft = !isOpen();
    // The pages that the customer went to show what there was before.
    if (hasLeft) refreshBalances();
    showOrder(uniteOrderNo);
    if (payment === 'underWay') {
      if (hasLeft) toast.show({ title: t('remitto_outcome_unclear') });
      return;
    }
    const isTold = toast.show({ title: t('remitto_detail_payment_S') }) !== '';
    if (hasLeft && isTold) endOrderDoubt(uniteOrderNo);
  };

  return {
    printed,
    cvvCheck,
    codePanel: { ...code.panelProps, onSubmit: onPay, onOk: tellPaid },
  };
}
