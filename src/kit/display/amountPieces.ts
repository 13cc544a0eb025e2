import { type AmountValue, findCurrency, formatAmount } from './currencyObj';

export type AmountOptions = {
  /** In major units: 1234.5 is S$ 1,234.50. */
  value?: AmountValue;
  /** Shows the alphabetic code in place of the symbol, as UnionPay screens do. */
  isUpi?: boolean;
  /** Shows the symbol after all where `isUpi` is set. */
  showcurrencySymbol?: boolean;
  /** Puts the minus of a negative amount before the symbol: -S$ 5.00. */
  negSignBefore?: boolean;
  /** Puts a plus before a positive number. */
  signBit?: boolean;
  /** Shows the amount in thousands. */
  large?: boolean;
  currencySymbolHide?: boolean;
};

const unknownCurrency = { currencySymbol: '', currencyCodeUpi: '', decimalPlaces: 0 };

/** The symbol, '' where none is to be seen, and the number of an amount. */
export function amountPieces(currency: string, options: AmountOptions) {
  const { value, isUpi, showcurrencySymbol, negSignBefore, signBit, large } = options;
  const info = findCurrency(currency) ?? unknownCurrency;
  const amount = Number(value ?? 0);
  const name = isUpi && !showcurrencySymbol ? info.currencyCodeUpi : info.currencySymbol;
  const symbol = options.currencySymbolHide ? '' : name;
  const write = (written: AmountValue) => formatAmount(written, info.decimalPlaces, large);

  // Without a symbol to stand before, the minus stays with the number.
  if (negSignBefore && amount < 0 && symbol) {
    return { symbol: `-${symbol}`, number: write(Math.abs(amount)) };
  }
  const number = write(info.decimalPlaces > 0 ? amount : value);
  return { symbol, number: signBit && amount > 0 ? `+${number}` : number };
}
