import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { createRounds } from '@/engine/utilities/createRounds';
import { useLocalization, useOutcome, usePolling, useRequestToast } from '@/hooks';
import { useToast } from '@/kit';
import { isOutcomeUnclear, isRefusal } from '@/services/requests/errorPolicy';
import { isProofRefused } from '@/services/requests/payPassword';
import type { PollingStep } from '@/services/requests/polling';
import { usePaymentEnd } from '../usePaymentEnd';
import { NO_PROOF, useReadProof } from '../verification/paymentProof';
import {
  confirmOrder,
  fetchPaymentCode,
  hasEnded,
  hasFailed,
  isPaid,
  type PayingCard,
  type PaymentCodeOrder,
  PROCESS_STATE,
} from './paymentCodeOrder';

const POLLING_MS = 1000;
/** The network takes a moment to deal with a proof. */
const QUESTIONS_ABOUT_UNCLEAR = 4;

/** One code and the card that it was made for. */
type ShownCode<Card> = {
  card: Card;
  txnId: string;
  /** The last question about it got no answer. */
  isDoubtful?: boolean;
};

/** What the screen of a code can do about it. */
export type PaymentCodeMaking<Card extends PayingCard> = Pick<
  ReturnType<typeof usePaymentCode<Card>>,
  'hasCode' | 'makeCode' | 'giveUp' | 'stop'
>;

/**
 * One payment code at a time, from its making to its payment. A code that ends without a payment
 * gives way to a new one; one that can't be made leads back.
 */
export function usePaymentCode<Card extends PayingCard>(
  onPaid: (order: PaymentCodeOrder, card: Card) => void,
) {
  const navigation = useNavigation();
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const readProof = useReadProof();
  const { showUnclear } = usePaymentEnd();
  const toast = useToast();
  const { tellFailure } = useOutcome();
  const [order, setOrder] = useState<PaymentCodeOrder>();
  const [orderToVerify, setOrderToVerify] = useState<PaymentCodeOrder>();
  const [isVerifying, setVerifying] = useState(false);
  const [rounds] = useState(createRounds);
  const shownCode = useRef<ShownCode<Card>>(undefined);
  /** Its proof was sent, and nobody has seen yet how it ended: it may have been paid. */
  const unclearCode = useRef<ShownCode<Card>>(undefined);
  /** Asks about it, once at a time, and tells whether it was paid. */
  const lookUp = useRef<Promise<boolean>>(undefined);
  /** The network deals with the proof. The sheet waits until the order has ended. */
  const freeSheet = useRef<() => void>(undefined);

  const polling = usePolling<ShownCode<Card>, PaymentCodeOrder>({
    pace: 'pauses',
    interval: POLLING_MS,
    ask: askAbout,
    onAnswer: (answer, code) => {
      code.isDoubtful = false;
      setOrder(answer);
      return follow(answer, code.card);
    },
    onFailure: (failure, code) => {
      if (isRefusal(failure)) void makeCode(code.card);
      else if (code.isDoubtful) void replaceDoubtful(code);
      else {
        code.isDoubtful = true;
        return 'again';
      }
      return 'stop';
    },
  });

  async function askAbout({ card, txnId }: ShownCode<Card>): Promise<PaymentCodeOrder> {
    const answer = await fetchPaymentCode(post, card, txnId);
    // Told here, since a code may have been replaced while its last answer was on the way.
    if (isPaid(answer) && navigation.isFocused()) tellPaid(answer, card);
    return answer;
  }

  /** The lost answers may have told of the payment: once the server can be reached, it is asked. */
  async function replaceDoubtful(code: ShownCode<Card>): Promise<void> {
    await makeCode(code.card);
    if (shownCode.current) await askAbout(code).catch(() => {});
  }

  function tellPaid(answer: PaymentCodeOrder, card: Card): void {
    stop();
    unclearCode.current = undefined;
    onPaid(answer, card);
  }

  function follow(answer: PaymentCodeOrder, card: Card): PollingStep {
    if (hasFailed(answer)) toast.show({ title: t('remitto_detail_payment_F') });
    if (hasEnded(answer)) {
      unclearCode.current = undefined;
      void makeCode(card);
      return 'stop';
    }
    // It goes on saying so until the network has dealt with the proof.
    if (answer.processState !== PROCESS_STATE.toVerify || freeSheet.current) return 'again';
    setOrderToVerify(answer);
    setVerifying(true);
    return 'stop';
  }

  /** Ends whatever goes on about the present code. */
  function stop(): void {
    rounds.begin();
    shownCode.current = undefined;
    polling.stop();
    setVerifying(false);
    freeSheet.current?.();
    freeSheet.current = undefined;
  }

  async function makeCode(card: Card): Promise<void> {
    stop();
    setOrder(undefined);
    const isNewest = rounds.follow();
    const isWanted = () => isNewest() && navigation.isFocused();
    if (!isWanted()) return;
    const wasPaid = await wasPaidBefore();
    if (wasPaid || !isWanted()) return;
    try {
      const made = await pastDuplicates(() => fetchPaymentCode(post, card), isWanted);
      if (!isWanted()) return;
      setOrder(made);
      shownCode.current = { card, txnId: made.txnId };
      polling.start(shownCode.current);
    } catch {
      if (isWanted()) giveUp();
    }
  }

  /** There is no code to show. */
  function giveUp(): void {
    toast.show({ title: t('networl_timeout') });
    navigation.goBack();
  }

  /** Before another code can be scanned for the same purchase. */
  function wasPaidBefore(): Promise<boolean> {
    lookUp.current ??= findUnclearEnd().finally(() => {
      lookUp.current = undefined;
    });
    return lookUp.current;
  }

  /** Whoever doesn't wait for the answer hears of it where they are. */
  async function findUnclearEnd(): Promise<boolean> {
    const code = unclearCode.current;
    if (!code) return false;
    const end = await findEnd(() => fetchPaymentCode(post, code.card, code.txnId));
    const wasPaid = end !== undefined && isPaid(end);
    // An answer that was on its way may have told it.
    if (unclearCode.current !== code) return wasPaid;
    unclearCode.current = undefined;
    if (wasPaid) tellPaid(end, code.card);
    if (!end) showUnclear();
    return wasPaid;
  }

  /** Takes what the sheet gives. It rejects what may be tried again. */
  async function handleBiometricPay(entered: string): Promise<void> {
    const code = shownCode.current;
    const proof = await readProof(entered);
    // The prompt was dismissed, or the screen was left meanwhile.
    if (!code || !proof || shownCode.current !== code) return;
    unclearCode.current = code;
    const isAccepted = await confirmOrder(post, code.txnId, code.card, proof, 'P').then(
      ({ transactionFlag }) => {
        if (transactionFlag !== false) return true;
        unclearCode.current = undefined;
        toast.show({ title: t('remitto_detail_payment_F') });
        return false;
      },
      (failure: unknown) => {
        if (!isOutcomeUnclear(failure)) unclearCode.current = undefined;
        if (isProofRefused(failure)) throw failure;
        // Another code takes the place of this one. Of a lost answer the order itself will tell.
        if (unclearCode.current) toast.closeAll();
        else tellFailure(failure);
        return false;
      },
    );
    if (shownCode.current !== code) return;
    if (!isAccepted) return makeCode(code.card);
    return new Promise((resolve) => {
      freeSheet.current = resolve;
      polling.start(code);
    });
  }

  /** The cardholder doesn't want to pay: the merchant is told, and the code is of no use any more. */
  async function callOff(): Promise<void> {
    const code = shownCode.current;
    setVerifying(false);
    if (!code) return;
    await confirmOrder(post, code.txnId, code.card, NO_PROOF, 'F').catch(() => {});
    if (shownCode.current === code) await makeCode(code.card);
  }

  return {
    order,
    orderToVerify,
    isVerifying,
    hasCode: () => shownCode.current !== undefined,
    makeCode,
    giveUp,
    stop,
    handleBiometricPay,
    callOff,
  };
}

/** Asks how an order has ended; gives nothing when the network hasn't dealt with it after a while. */
async function findEnd(
  ask: () => Promise<PaymentCodeOrder>,
): Promise<PaymentCodeOrder | undefined> {
  for (let question = 1; question <= QUESTIONS_ABOUT_UNCLEAR; question += 1) {
    const answer = await ask().catch(() => undefined);
    if (answer && (isPaid(answer) || hasEnded(answer))) return answer;
    await new Promise((resolve) => setTimeout(resolve, POLLING_MS));
  }
  return undefined;
}
