import { useRef, useState } from 'react';
import { answerOf, number, record, required } from '@/engine/http/readers';
import { amount, inMajorUnits } from '@/engine/http/wireAmounts';
import { ungrouped } from '@/engine/utilities/amounts';
import { useRequestToast } from '@/hooks';
import type { Post } from '@/services/requests/post';
import { type ExchangeTerms, estimateInUsd, readAmount } from './amountText';

const CONVERT_PATH = '/velk-service-user/fomoPay/convertCurrency';
const UNKNOWN = '--';

const conversion = record({
  exchangeAmount: required(amount),
  exchangeRate: number,
  markupFeeRate: number,
});

/**
 * The estimate of an amount in US dollars while it is typed; null while there is nothing to estimate.
 * The server makes the first one and tells the rate, by which the rest are made here.
 */
export function useUsdEstimate() {
  const { post } = useRequestToast();
  const [estimate, setEstimate] = useState<string | null>(null);
  const terms = useRef<ExchangeTerms | null>(null);
  const lastText = useRef('0');

  const ask = async (text: string) => {
    const answer = await askServer(post, text);
    if (answer.terms) terms.current = answer.terms;
    if (lastText.current === text) setEstimate(answer.estimate);
  };

  const money2usaHandle = (text: string) => {
    const amount = readAmount(text);
    if (amount === 0) setEstimate(null);
    else if (terms.current) setEstimate(estimateInUsd(amount, terms.current));
    else void ask(text);
  };

  /** Follows the typed text; a change that leaves the amount alone asks for nothing. */
  const follow = (text: string) => {
    if (readAmount(text) === readAmount(lastText.current)) return;
    const plainText = ungrouped(text);
    lastText.current = plainText;
    money2usaHandle(plainText);
  };

  return { estimate, follow };
}

async function askServer(
  post: Post,
  text: string,
): Promise<{ estimate: string; terms?: ExchangeTerms }> {
  try {
    const question = { exchangeAmount: inMajorUnits(text) };
    const answer = await post(CONVERT_PATH, question).then(answerOf(conversion));
    const { exchangeAmount, exchangeRate: rate = 0, markupFeeRate: markup = 0 } = answer;
    return {
      estimate: String(exchangeAmount),
      terms: rate > 0 ? { rate, markup } : undefined,
    };
  } catch {
    // The user was told already.
    return { estimate: UNKNOWN };
  }
}
