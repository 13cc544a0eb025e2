import {
  exactly,
  number,
  type Read,
  record,
  required,
  text,
  withDefault,
} from '@/engine/http/readers';

/** One option of a list. The label shown is the `desc_` of the current language. */
export type DictEntry = {
  key: string | null;
  /** What fields store and send, and what lookups match; null can be seen but never matches. */
  value: string | null;
  desc_en: string;
  desc_zh: string;
};

/** A bank that transfers can go to. The flags are 0 or 1. */
export const bankListEntry = record({
  id: required(number),
  regionCode: text,
  bankCode: required(text),
  bankName: required(text),
  bankShortName: withDefault(text, ''),
  swiftCode: withDefault(text, ''),
  isValid: number,
  iftFlag: number,
  /** The bank takes part in fast transfers. */
  fastFlag: exactly(1),
  giroFlag: number,
  mepsFlag: number,
});

export type BankListEntry = Read<typeof bankListEntry>;

/** Card products that offer other countries, and the countries that they add. */
export type CountrySpecialCase = {
  card_type: string[];
  include: DictEntry[];
};

/** Tables by name. All but the named ones hold `DictEntry` records. */
export type DictionaryData = {
  [table: string]: DictEntry[] | BankListEntry[] | CountrySpecialCase[] | undefined;
  bankList?: BankListEntry[];
  PHONEAREACODES?: DictEntry[];
  COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_SPECIAL_CASES?: CountrySpecialCase[];
};

export function option(code: string | null, english: string, chinese = english): DictEntry {
  return { key: code, value: code, desc_en: english, desc_zh: chinese };
}

/** The codes of a blank-separated list. */
export const codesOf = (list: string): string[] => list.trim().split(/\s+/);
