import { DICT_FALLBACK } from './dictFallback';
import type { DictEntry } from './dictionaryEntries';
import { dictStateSlice, setDict } from './dictStateSlice';

const initial = dictStateSlice.getInitialState();

const entries = (table: string) => initial[table] as DictEntry[];
const labelOf = (table: string, code: string) =>
  entries(table).find(({ value }) => value === code)?.desc_en;

it.each([
  ['REMITTO_TRANSFER_PURPOSE', 12],
  ['JOB_INDUSTRY', 18],
  ['PROFESSION', 24],
  ['COUNTRY_CODE_ISO2', 244],
  ['COUNTRY_CODE_ISO2_HEADER', 5],
  ['COUNTRY_CODE_ISO3', 244],
  ['COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK', 147],
  ['COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_NON_PIREL', 227],
  ['NATIONALITY', 274],
  ['LOCATION', 45],
  ['CUSTOMER_CLASS', 63],
  ['bankList', 28],
  ['YEARDATA', 100],
  ['MONTHSDATA', 12],
  ['PHONEAREACODES', 1],
])('starts with all rows of %s', (table, count) => {
  expect(initial[table]).toHaveLength(count);
});

it('labels every country by the same words under each of its codes', () => {
  expect(labelOf('COUNTRY_CODE_ISO2', 'N')).toBe('OTHERS');
  expect(labelOf('COUNTRY_CODE_ISO2', 'SX')).toBe('SOUTH SUDAN');
  expect(labelOf('COUNTRY_CODE_ISO3', 'SSD')).toBe('SOUTH SUDAN');
  expect(labelOf('COUNTRY_CODE_ISO3', 'PRK')).toBe('NORTH KOREA');
  expect(labelOf('COUNTRY_CODE_ISO3', 'ROM')).toBe('ROMANIA');
  expect(labelOf('COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK', 'GG')).toBe('Guernsey');
  expect(labelOf('COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_NON_PIREL', 'GG')).toBe('GUERNSEY');
  expect(labelOf('NATIONALITY', 'ARE')).toBe('UAE');
});

it('leaves no country with its bare code for a label', () => {
  const tables = Object.keys(DICT_FALLBACK).filter((name) => /^(COUNTRY|NATIONALITY)/.test(name));
  const bare = tables.flatMap(entries).filter(({ value, desc_en }) => value && value === desc_en);

  expect([...new Set(bare.map(({ value }) => value))]).toEqual(['LAO', 'USA']);
});

it('replaces the named tables whole, adds new ones and keeps the rest', () => {
  const wealth = [{ key: 'S', value: 'S', desc_en: 'Salary', desc_zh: '薪金' }];

  const state = dictStateSlice.reducer(
    initial,
    setDict({ GENDER: [], SOURCE_OF_WEALTH_LIST: wealth }),
  );

  expect(state.GENDER).toEqual([]);
  expect(state.SOURCE_OF_WEALTH_LIST).toBe(wealth);
  expect(state.COUNTRY_CODE_ISO2).toBe(initial.COUNTRY_CODE_ISO2);
});
