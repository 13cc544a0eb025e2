import type { CountrySpecialCase, DictEntry } from '@/engine/dictionary/dictionaryEntries';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';

type Tables = {
  usual: readonly DictEntry[];
  mediumLowRisk: readonly DictEntry[];
  specialCases: readonly CountrySpecialCase[];
};

const codeOf = ({ productCode, productList }: ApplyCardProduct) =>
  productCode ?? productList?.[0]?.productCode ?? '';

/** The nationalities that the chosen cards are open to. Some cards widen the list. */
export function nationalitiesFor(
  chosen: readonly ApplyCardProduct[],
  { usual, mediumLowRisk, specialCases }: Tables,
): readonly DictEntry[] {
  const codes = chosen.map(codeOf);
  const [main] = codes;
  if (main === undefined || !specialCases[0]?.card_type.includes(main)) return usual;
  if (mediumLowRisk.length === 0) return [];

  const options = new Map(mediumLowRisk.map((entry) => [entry.key, entry]));
  for (const { card_type, include } of specialCases) {
    if (!codes.every((code) => card_type.includes(code))) continue;
    for (const entry of include) if (!options.has(entry.key)) options.set(entry.key, entry);
  }
  return [...options.values()].sort((one, other) => one.desc_en.localeCompare(other.desc_en));
}

/** What the dictionary says of a value that it lacks. */
const UNKNOWN = '-';

/** The label of a country that applicants come from. The table of all countries lacks some. */
export function countryLabel(
  code: string | undefined,
  getDictValue: (table: string, code: string | undefined) => string,
): string {
  const label = getDictValue('COUNTRY_CODE_ISO2', code);
  return label === UNKNOWN
    ? getDictValue('COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_NON_PIREL', code)
    : label;
}
