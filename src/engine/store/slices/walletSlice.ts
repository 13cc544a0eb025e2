import { createSlice } from '@reduxjs/toolkit';
import { memberSetter } from './memberSetter';

/** The address of the external wallet that is bound to the Tessary account, '' when none is. */
export type WalletState = { imtokenAddress: string };

const initialState: WalletState = { imtokenAddress: '' };

export const walletSlice = createSlice({
  name: 'wallet',
  initialState,
  reducers: {
    setImtokenAddress: memberSetter<WalletState>()('imtokenAddress'),
  },
});
