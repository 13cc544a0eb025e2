import { createSlice } from '@reduxjs/toolkit';
import { memberSetter } from './memberSetter';

/** The fixed amount of the receive code in major units; with 0 the payer enters the amount. */
export type ReceiveState = { velkPayAmount: number };

const initialState: ReceiveState = { velkPayAmount: 0 };

export const receiveSlice = createSlice({
  name: 'receive',
  initialState,
  reducers: {
    setVelkPayAmount: memberSetter<ReceiveState>()('velkPayAmount'),
  },
});
