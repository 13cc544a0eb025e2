/*
 * Checks that each nationality on offer has a readable label in the fallback dictionary.
 */
import { COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_NON_PIREL } from '@/engine/dictionary/countryTables';
import { DICT_FALLBACK } from '@/engine/dictionary/dictFallback';
import { dictionaryLabel } from '@/services/shared-data/dictionaryLookup';
import { countryLabel } from './nationalities';

test('whichever nationality an applicant has chosen, they can read it again', () => {
  const offered = COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_NON_PIREL.flatMap(({ key }) => key ?? []);
  const labelOf = (code: string) =>
    countryLabel(code, (table, value) => dictionaryLabel(DICT_FALLBACK, 'en', table, value));
  // Proves that the list is filled; with an empty one the check below would pass without testing
  // anything.
  expect(offered).toContain('ME');
  expect(offered.filter((code) => labelOf(code) === '-')).toEqual([]);
});
