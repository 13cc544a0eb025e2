import { isAxiosError } from 'axios';
import { useEffect, useState } from 'react';
import { failedLoads } from '@/engine/http/failedLoads';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { usePolling, useRequestToast } from '@/hooks';
import { getQRCode, type PersonalCodeOrder } from '../api';

/** A phone without a connection is likely to have one again before long. */
const NEXT_TRY_MS = 2500;

const isSame = (one: PersonalCodeOrder, other: PersonalCodeOrder | undefined) =>
  one.amount === other?.amount && one.currency === other.currency;

/**
 * The code for the present currency and fixed amount. One that was made for others is never given.
 */
export function usePersonalCode() {
  const { post } = useRequestToast();
  const amount = useAppSelector(({ receive }) => receive.velkPayAmount);
  const currency = useAppSelector(({ global }) => global.defaultCurrency);
  const lacksTerms = useAppSelector(({ user }) => user.unAgreementTessary);
  const [made, setMade] = useState<PersonalCodeOrder & { text: string }>();
  const [refused, setRefused] = useState<PersonalCodeOrder>();

  const { start, stop } = usePolling<PersonalCodeOrder, string>({
    pace: 'pauses',
    interval: NEXT_TRY_MS,
    ask: (order) => getQRCode(post, order),
    onAnswer: (text, order) => {
      setMade({ ...order, text });
      return 'stop';
    },
    onFailure: (failure, order) => {
      // What the server has refused it would refuse again.
      if (isAxiosError(failure)) return 'again';
      failedLoads.note(failure);
      setRefused(order);
      return 'stop';
    },
  });

  useEffect(() => {
    if (lacksTerms) return undefined;
    start({ amount, currency });
    return stop;
  }, [amount, currency, lacksTerms, start, stop]);

  const wanted = { amount, currency };
  return {
    amount,
    currency,
    code: isSame(wanted, made) ? made?.text : undefined,
    isRefused: isSame(wanted, refused),
    tryAgain: () => {
      setRefused(undefined);
      start(wanted);
    },
  };
}
