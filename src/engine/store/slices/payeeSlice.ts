/*
 * Holds the payee list and, beside it, one payee's details. They are stored independently: a new
 * list leaves `selPayeeDetail` as it was, even if that payee is gone from it.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { PayeeRecord } from '../records/accountRecords';
import { memberSetter } from './memberSetter';

export type PayeeState = {
  payeeList: PayeeRecord[];
  selPayeeDetail: PayeeRecord | undefined;
};

const initialState: PayeeState = {
  payeeList: [],
  selPayeeDetail: undefined,
};

const setter = memberSetter<PayeeState>();

export const payeeSlice = createSlice({
  name: 'payee',
  initialState,
  reducers: {
    setPayeeList: setter('payeeList'),
    setPayeeDetail: setter('selPayeeDetail'),
  },
});
