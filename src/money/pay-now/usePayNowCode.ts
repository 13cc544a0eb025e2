import { useRef, useState } from 'react';
import { failedLoads } from '@/engine/http/failedLoads';
import { useLatest, usePolling, useStaysOpen, useSubmit } from '@/hooks';
import { isRefusal } from '@/services/requests/errorPolicy';
import type { PollingStep } from '@/services/requests/polling';
import { isSilentTimeout } from '@/services/requests/toldFailures';
import {
  isPayNowQrExpired,
  PAYNOW_STATUS,
  type PayNowPayment,
  type PayNowQrOrder,
  resolvePayNowQrTtlMs,
} from './payNowCode';

const POLLING_MS = 2000;
/** What was paid in a code's last moment is known this long after the code was due to be replaced. */
const LATE_PAYMENT_MS = 30_000;
/** After this long without a question the customer was elsewhere, perhaps in the bank's application. */
const LONG_SILENCE_MS = 3 * POLLING_MS;

/** What a code is for, such as an amount and the card that it repays, is `Purpose`. */
type MadeCode<Purpose> = {
  order: PayNowQrOrder;
  purpose: Purpose;
  receivedAt: number;
  ttl: number;
};

type PayNowCodeOptions<Purpose> = {
  requestCode: (purpose: Purpose) => Promise<PayNowQrOrder>;
  fetchPayment: (paynowQrId: string) => Promise<PayNowPayment>;
  /** Which code was paid isn't always the one on screen. Nothing is asked any more by then. */
  onPaid: (order: PayNowQrOrder, purpose: Purpose, payment: PayNowPayment) => void;
  /** The payment of the code on screen has failed. */
  onFailed: () => void;
  /** Whether a question or a new code that the server refuses ends the asking. */
  afterRefusal: PollingStep;
  /** Lists the interval in the global state, where `clearTimers` ends it. */
  isShared?: boolean;
};

/**
 * One PayNow code at a time, from its making to its payment; it gives way to a new one before it
 * ends. A picture of an earlier code may have been saved and can still be paid, so the server is
 * asked about each of them until its time is over: otherwise the customer would pay twice.
 */
export function usePayNowCode<Purpose>(options: PayNowCodeOptions<Purpose>) {
  const { requestCode, fetchPayment, onPaid, onFailed, afterRefusal, isShared } = options;
  const isOpen = useStaysOpen();
  const [code, setCode] = useState<MadeCode<Purpose>>();
  const getCode = useLatest(code);
  /** Its time was over when no other could be had; one is asked for again at the next tick. */
  const [endedCode, setEndedCode] = useState<MadeCode<Purpose>>();
  const earlierCodes = useRef<MadeCode<Purpose>[]>([]);
  const dropRequest = useRef(() => {});
  const lastQuestionAt = useRef(0);

  /** On the way to the bank's application connections break, and the payment comes after that. */
  const stepAfter = (failure: unknown) => (isRefusal(failure) ? afterRefusal : 'again');

  const askAbout = async (asked: MadeCode<Purpose>) => {
    lastQuestionAt.current = Date.now();
    return { asked, payment: await fetchPayment(asked.order.paynowQrId) };
  };

  /** About one at each tick, in turn. */
  const askAboutEarlier = async () => {
    const [next, ...others] = earlierCodes.current;
    if (!next) return undefined;
    const isOver = isPayNowQrExpired(next.receivedAt, next.ttl + LATE_PAYMENT_MS);
    const answer = await askAbout(next);
    const canStillBePaid = !isOver && answer.payment.paymentStatus === undefined;
    earlierCodes.current = canStillBePaid ? [...others, next] : others;
    return answer;
  };

  /** Whoever comes back may have paid: the code is asked about once more before there is another. */
  const wasAway = () => Date.now() - lastQuestionAt.current > LONG_SILENCE_MS;

  const polling = usePolling<MadeCode<Purpose>, Awaited<ReturnType<typeof askAbout>>>({
    interval: POLLING_MS,
    isShared,
    isExpired: ({ ttl }, receivedAt) => isPayNowQrExpired(receivedAt, ttl) && !wasAway(),
    onExpired: ({ purpose }) => makeCode(purpose, true),
    ask: async (shown) => {
      const present = await askAbout(shown);
      if (present.payment.paymentStatus === PAYNOW_STATUS.paid) return present;
      const earlier = await askAboutEarlier();
      return earlier?.payment.paymentStatus === PAYNOW_STATUS.paid ? earlier : present;
    },
    onAnswer: ({ asked, payment }) => {
      if (payment.paymentStatus === undefined) return 'again';
      if (payment.paymentStatus === PAYNOW_STATUS.paid) onPaid(asked.order, asked.purpose, payment);
      else onFailed();
      return 'stop';
    },
    onFailure: stepAfter,
  });

  const leaveCode = () => {
    const last = getCode();
    if (last) earlierCodes.current = [...earlierCodes.current, last];
  };

  const { submit: makeCode, isBusy: isMaking } = useSubmit(
    async (purpose: Purpose, isRenewal = false) => {
      const dropped = new Promise<undefined>((resolve) => {
        dropRequest.current = () => resolve(undefined);
      });
      const order = await Promise.race([requestCode(purpose), dropped]).catch((failure) => {
        const last = getCode();
        if (!last) failedLoads.note(failure);
        const isLast = stepAfter(failure) === 'stop';
        if (isLast) polling.stop();
        const hasEnded = last && isPayNowQrExpired(last.receivedAt, last.ttl);
        setEndedCode(hasEnded && !isLast ? last : undefined);
        // Nobody has tapped: the next tick tries again, and whoever has paid must not read that it failed.
        if (isRenewal && isSilentTimeout(failure)) return undefined;
        throw failure;
      });
      if (!order || !isOpen()) return;
      leaveCode();
      const made = { order, purpose, receivedAt: Date.now(), ttl: resolvePayNowQrTtlMs(order) };
      setCode(made);
      polling.start(made);
    },
  );

  return {
    /** The code on screen. It stays while another one is made, and when that fails. */
    order: code?.order,
    /** What the code on screen was made for. */
    purpose: code?.purpose,
    /** Also between the attempts to replace a code that has ended: nobody should pay that one. */
    isMaking: isMaking || (code !== undefined && code === endedCode),
    /** Does nothing while a code is being made. */
    makeCode,
    /** Takes the code off the screen; one that is being made won't be shown. */
    dropCode: () => {
      dropRequest.current();
      polling.stop();
      leaveCode();
      setCode(undefined);
    },
  };
}
