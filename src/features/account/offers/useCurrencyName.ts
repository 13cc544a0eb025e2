import { useAppSelector } from '@/engine/store/useAppSelector';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';

/** What the server calls a currency in the customer's language; else its code. */
export function useCurrencyName(currency: string | undefined): string | undefined {
  const language = useMessageLanguage();
  const options = useAppSelector(({ global }) => global.currencyOptions);
  return options.find(({ ocurrency }) => ocurrency === currency)?.[language] ?? currency;
}
