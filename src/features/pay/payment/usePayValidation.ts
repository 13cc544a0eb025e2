/*
 * Gathers the limits from the configuration and the currency's decimal places into one set of
 * rules, and binds `checkInput` to them so that callers pass only the text and the method.
 */
import { transferLimit } from '@/engine/configuration/transferLimit';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useLocalization } from '@/hooks';
import { findCurrency } from '@/kit/display/currencyObj';
import type { QRData } from '../qrData';
import { type AmountRules, checkInput } from './checkInput';
import { isUnionPayFamily, type PayMethod } from './payMethods';

/** The amount rule with what the code and the configuration say. */
export function usePayValidation(QRData: QRData) {
  const { t } = useLocalization();
  // A code without a currency is looked up as an empty one; `decimalPlaces` is undefined if
  // nothing is found.
  const { currency = '', personalPayType } = QRData;
  const isUpi = isUnionPayFamily(QRData);
  const { min, max } = useAppConfig(transferLimit);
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
    // The method may be left out, as while an amount is typed before one is chosen.
    checkInput: (text: string, method?: PayMethod) => checkInput(text, method, rules),
  };
}
