/*
 * Joins the slice reducers into one state and adds a step that spans all slices, dropping what
 * belongs to a customer. Every action runs through the slices first; for forgetCustomer the result
 * then goes to withoutCustomer together with a starting state.
 */
import { type Action, combineReducers } from '@reduxjs/toolkit';
import { dictStateSlice } from '@/engine/dictionary/dictStateSlice';
import { forgetCustomer, withoutCustomer } from './forgetCustomer';
import { cardApplyProcessSlice } from './slices/cardApplyProcessSlice';
import { creditCardSlice } from './slices/creditCardSlice';
import { globalSlice } from './slices/globalSlice';
import { localizationSlice } from './slices/localizationSlice';
import { mgmSlice } from './slices/mgmSlice';
import { payeeSlice } from './slices/payeeSlice';
import { receiveSlice } from './slices/receiveSlice';
import { repaymentSlice } from './slices/repaymentSlice';
import { threeDSSlice } from './slices/threeDSSlice';
import { userSlice } from './slices/userSlice';
import { walletSlice } from './slices/walletSlice';

const reduceSlices = combineReducers({
  payee: payeeSlice.reducer,
  creditCard: creditCardSlice.reducer,
  dict: dictStateSlice.reducer,
  localization: localizationSlice.reducer,
  user: userSlice.reducer,
  cardApply: cardApplyProcessSlice.reducer,
  global: globalSlice.reducer,
  repayment: repaymentSlice.reducer,
  receive: receiveSlice.reducer,
  mgm: mgmSlice.reducer,
  wallet: walletSlice.reducer,
  threeDS: threeDSSlice.reducer,
});

export type RootState = ReturnType<typeof reduceSlices>;

export function rootReducer(state: RootState | undefined, action: Action): RootState {
  const next = reduceSlices(state, action);
  // With no earlier state the slices have just started from their initial values, so there is
  // nothing of a customer to drop.
  if (!state || !forgetCustomer.match(action)) return next;
  // An undefined state makes each slice begin at its initial state, which supplies the starting
  // values beside the current ones.
  return withoutCustomer(next, reduceSlices(undefined, action));
}
