import { createSlice } from '@reduxjs/toolkit';
import type { PayeeRecord } from '../records/accountRecords';
import { memberSetter } from './memberSetter';

export type PayeeState = {
  payeeList: PayeeRecord[];
  selPayeeDetail: PayeeRecord | undefined;
  /** By customer, the number of the transfer order of which nobody knows whether it was paid. */
  ordersInDoubt: Readonly<Partial<Record<string, string>>>;
};

const initialState: PayeeState = {
  payeeList: [],
  selPayeeDetail: undefined,
  ordersInDoubt: {},
};

const setter = memberSetter<PayeeState>();

export const payeeSlice = createSlice({
  name: 'payee',
  initialState,
  reducers: {
    setPayeeList: setter('payeeList'),
    setPayeeDetail: setter('selPayeeDetail'),
    setOrdersInDoubt: setter('ordersInDoubt'),
  },
});
