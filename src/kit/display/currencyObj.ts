import Decimal from 'decimal.js';
import { fmoney } from '@/engine/utilities/amounts';

export type CurrencyInfo = {
  /** The ISO 4217 numeric code, three digits. */
  currencyCode: string;
  /** The alphabetic code, which UnionPay screens show in place of the symbol. */
  currencyCodeUpi: string;
  currencySymbol: string;
  /** -1: amounts are shown as they come. */
  decimalPlaces: number;
};

/** Numeric code, decimals and, where it isn't the alphabetic code itself, the symbol. */
type CurrencyRow = readonly [numericCode: string, decimals: number, symbol?: string];

const isoCurrencies: Readonly<Record<string, CurrencyRow>> = {
  AED: ['784', 2, 'د.إ'],
  AFN: ['971', 2],
  ALL: ['008', 2],
  AMD: ['051', 2],
  ANG: ['532', 2],
  AOA: ['973', 2],
  ARS: ['032', 2],
  AUD: ['036', 2, 'A$'],
  AWG: ['533', 2],
  AZN: ['944', 2],
  BAM: ['977', 2, 'KM'],
  BBD: ['052', 2],
  BDT: ['050', 2, 'Tk'],
  BGN: ['975', 2, 'лв'],
  BHD: ['048', 3, 'BD'],
  BIF: ['108', 0],
  BMD: ['060', 2],
  BND: ['096', 2, 'B$'],
  BOB: ['068', 2],
  BOV: ['984', 2],
  BRL: ['986', 2, 'R$'],
  BSD: ['044', 2],
  BTN: ['064', 2],
  BWP: ['072', 2],
  BYN: ['933', 2],
  BYR: ['974', 0],
  BZD: ['084', 2],
  CAD: ['124', 2, 'C$'],
  CDF: ['976', 2],
  CHF: ['756', 2],
  CLF: ['990', 4],
  CLP: ['152', 0, '$'],
  CNY: ['156', 2, '¥'],
  COP: ['170', 2, '$'],
  COU: ['970', 2],
  CRC: ['188', 2],
  CUC: ['931', 2],
  CUP: ['192', 2],
  CVE: ['132', 2],
  CZK: ['203', 2, 'Kč'],
  DJF: ['262', 0],
  DKK: ['208', 2, 'kr'],
  DOP: ['214', 2],
  DZD: ['012', 2],
  EGP: ['818', 2, '£'],
  ERN: ['232', 2],
  ETB: ['230', 2],
  EUR: ['978', 2, '€'],
  FJD: ['242', 2],
  FKP: ['238', 2],
  GBP: ['826', 2, '£'],
  GEL: ['981', 2],
  GHS: ['936', 2],
  GIP: ['292', 2],
  GMD: ['270', 2],
  GNF: ['324', 0],
  GTQ: ['320', 2],
  GYD: ['328', 2],
  HKD: ['344', 2, 'HK$'],
  HNL: ['340', 2],
  HRK: ['191', 2, 'kn'],
  HTG: ['332', 2],
  HUF: ['348', 2, 'Ft'],
  IDR: ['360', 2, 'Rp'],
  ILS: ['376', 2, '₪'],
  INR: ['356', 2, '₹'],
  IQD: ['368', 3],
  IRR: ['364', 2],
  ISK: ['352', 0, 'kr'],
  JMD: ['388', 2],
  JOD: ['400', 3],
  JPY: ['392', 0, 'JPY¥'],
  KES: ['404', 2],
  KGS: ['417', 2],
  KHR: ['116', 2],
  KMF: ['174', 0],
  KPW: ['408', 2],
  KRW: ['410', 0, '₩'],
  KWD: ['414', 3, 'ك'],
  KYD: ['136', 2],
  KZT: ['398', 2, '〒'],
  LAK: ['418', 2],
  LBP: ['422', 2],
  LKR: ['144', 2, '₨'],
  LRD: ['430', 2],
  LSL: ['426', 2],
  LYD: ['434', 3],
  MAD: ['504', 2, 'د.م.'],
  MDL: ['498', 2],
  MGA: ['969', 2],
  MKD: ['807', 2],
  MMK: ['104', 2],
  MNT: ['496', 2],
  MOP: ['446', 2, 'MOP$'],
  MRO: ['478', 2],
  MRU: ['929', 2],
  MUR: ['480', 2, '₨'],
  MVR: ['462', 2],
  MWK: ['454', 2],
  MXN: ['484', 2],
  MYR: ['458', 2, 'RM'],
  MZN: ['943', 2],
  NAD: ['516', 2],
  NGN: ['566', 2],
  NIO: ['558', 2],
  NOK: ['578', 2, 'kr'],
  NPR: ['524', 2],
  NZD: ['554', 2, 'NZ$'],
  OMR: ['512', 3, '﷼'],
  PAB: ['590', 2],
  PEN: ['604', 2, 'S/'],
  PGK: ['598', 2],
  PHP: ['608', 2, '₱'],
  PKR: ['586', 2, '₨'],
  PLN: ['985', 2, 'zł'],
  PYG: ['600', 0],
  QAR: ['634', 2, '﷼'],
  RON: ['946', 2],
  RSD: ['941', 2, 'РСД'],
  RUB: ['643', 2, '₽'],
  RWF: ['646', 0],
  SAR: ['682', 2, '﷼'],
  SBD: ['090', 2],
  SCR: ['690', 2],
  SDG: ['938', 2],
  SEK: ['752', 2, 'kr'],
  SGD: ['702', 2, 'S$'],
  SHP: ['654', 2],
  SLE: ['925', 2],
  SLL: ['694', 2],
  SOS: ['706', 2],
  SRD: ['968', 2],
  SSP: ['728', 2],
  STD: ['678', 2],
  STN: ['930', 2],
  SVC: ['222', 2],
  SYP: ['760', 2],
  SZL: ['748', 2],
  THB: ['764', 2, '฿'],
  TJS: ['972', 2],
  TMT: ['934', 2],
  TND: ['788', 3],
  TOP: ['776', 2],
  TRY: ['949', 2, 'TL'],
  TTD: ['780', 2],
  TWD: ['901', 2, 'NT$'],
  TZS: ['834', 2],
  UAH: ['980', 2],
  UGX: ['800', 0],
  USD: ['840', 2, 'US$'],
  UYI: ['940', 0],
  UYU: ['858', 2, '$U'],
  UZS: ['860', 2],
  VEF: ['937', 2],
  VES: ['928', 2, 'Bs. S'],
  VND: ['704', 0, '₫'],
  VUV: ['548', 0],
  WST: ['882', 2],
  XAF: ['950', 0],
  XCD: ['951', 2],
  XOF: ['952', 0],
  XPF: ['953', 0, 'Fr'],
  YER: ['886', 2],
  ZAR: ['710', 2, 'R'],
  ZMW: ['967', 2],
  ZWL: ['932', 2],
};

/** Amounts of digital tokens, which no standard lists. */
const digitalToken: CurrencyInfo = {
  currencyCode: '000',
  currencyCodeUpi: '',
  currencySymbol: '',
  decimalPlaces: -1,
};

/** Every currency by its alphabetic code, and digital tokens as "DIG". */
export const currencyObj: Readonly<Record<string, CurrencyInfo>> = {
  DIG: digitalToken,
  ...Object.fromEntries(
    Object.entries(isoCurrencies).map(([code, [currencyCode, decimalPlaces, symbol = code]]) => [
      code,
      { currencyCode, currencyCodeUpi: code, currencySymbol: symbol, decimalPlaces },
    ]),
  ),
};

export function findCurrency(code: string): CurrencyInfo | undefined {
  return Object.hasOwn(currencyObj, code) ? currencyObj[code] : undefined;
}

export type AmountValue = number | string | null | undefined;

/** Without decimals to hold to, an amount stays as it comes: neither rounded nor grouped. */
export function formatAmount(amount: AmountValue, decimalPlaces: number, inThousands = false) {
  if (decimalPlaces > 0) return fmoney(amount, decimalPlaces, inThousands);
  // A tiny number's own text would have an exponent.
  return typeof amount === 'number' ? new Decimal(amount).toFixed() : (amount ?? '');
}

/** An amount for use inside a text, the symbol right before the number: "S$1,234.50". */
export function getCurrencyAmount(amount: AmountValue, code: string) {
  const { currencySymbol = '', decimalPlaces = 0 } = findCurrency(code) ?? {};
  return currencySymbol + formatAmount(amount, decimalPlaces);
}

export function getCurrencySymbol(code: string) {
  return findCurrency(code)?.currencySymbol || 'S$';
}

/** The alphabetic code behind a numeric one as UnionPay sends it ("036"); '' when there is none. */
export function getCurrencySymbolByCode(numericCode: string) {
  const entry = Object.entries(currencyObj).find(([, info]) => info.currencyCode === numericCode);
  return entry?.[0] ?? '';
}
