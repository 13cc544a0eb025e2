import { useRef, useState } from 'react';
import { useRequestToast } from '@/hooks/useRequestToast';
import { type ExchangeTerms, estimateInUsd, readAmount } from './amountText';

const CONVERT_PATH = '/velk-service-user/fomoPay/convertCurrency';
const UNKNOWN = '--';

type Conversion = {
  exchangeAmount?: string | number;
  exchangeRate?: string | number;
  markupFeeRate?: string | number;
};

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
    const isCurrent = () => lastText.current === text;
    try {
      const answer = await post<Conversion>(CONVERT_PATH, { exchangeAmount: text });
      const rate = Number(answer.exchangeRate) || 0;
      if (rate > 0) terms.current = { rate, markup: Number(answer.markupFeeRate) || 0 };
      if (isCurrent()) setEstimate(String(answer.exchangeAmount || 0));
    } catch {
      // The user was told already.
      if (isCurrent()) setEstimate(UNKNOWN);
    }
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
    const plainText = text.replaceAll(',', '');
    lastText.current = plainText;
    money2usaHandle(plainText);
  };

  return { estimate, follow };
}
