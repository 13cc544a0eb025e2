import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { BANK_LIST } from './bankList';
import { DICT_FALLBACK } from './dictFallback';
import { type DictEntry, type DictionaryData, option } from './dictionaryEntries';

/** The entries "0", "1" and so on, each its own label. */
const numbersBelow = (count: number): DictEntry[] =>
  Array.from({ length: count }, (_, index) => option(String(index), String(index)));

const initialState: DictionaryData = {
  ...DICT_FALLBACK,
  bankList: BANK_LIST,
  YEARDATA: numbersBelow(100),
  MONTHSDATA: numbersBelow(12),
  PHONEAREACODES: [option('+65', 'Singapore', '新加坡')],
};

export const dictStateSlice = createSlice({
  name: 'dict',
  initialState,
  reducers: {
    /** Replaces the tables that the payload names, whole, and leaves the others. */
    setDict: (state, { payload }: PayloadAction<DictionaryData>) => ({ ...state, ...payload }),
  },
});

export const { setDict } = dictStateSlice.actions;
