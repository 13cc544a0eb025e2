import { createSlice } from '@reduxjs/toolkit';
import type { TradeChannel } from '../records/accountRecords';
import { memberSetter } from './memberSetter';

/** `fee` is in percent of the amount, `feeMinium` the least fee in major units. */
export type GatewayFee = { fee: number; feeMinium: number };

export type RepaymentState = {
  repaymentDialog: boolean;
  fomopayFee: GatewayFee;
  /** The screen that the repayment started from. */
  repaymentFrom: 'HomePage' | 'CardDetail' | 'TessaryIndex' | undefined;
  tradeChannelList: TradeChannel[];
  noMoreReminders: boolean;
};

const initialState: RepaymentState = {
  repaymentDialog: true,
  fomopayFee: { fee: 0, feeMinium: 0 },
  repaymentFrom: undefined,
  tradeChannelList: [],
  noMoreReminders: false,
};

const setter = memberSetter<RepaymentState>();

export const repaymentSlice = createSlice({
  name: 'repayment',
  initialState,
  reducers: {
    setRepayDialog: setter('repaymentDialog'),
    setFomopayFee: setter('fomopayFee'),
    setRepaymentFrom: setter('repaymentFrom'),
    setChannelList: setter('tradeChannelList'),
    setNoMoreReminders: setter('noMoreReminders'),
  },
});
