import type { Middleware } from '@reduxjs/toolkit';
import { type GlobalState, globalSlice } from './slices/globalSlice';
import { type UserState, userSlice } from './slices/userSlice';

type StateWithIntervals = { global: GlobalState; user: UserState };

const { clearTimers } = globalSlice.actions;
const { updateLoginStatus, clearFun } = userSlice.actions;

/**
 * Reducers forget intervals, this stops them: when a dispatch that ends the polling or the login
 * heartbeat returns, the intervals it took out of the state no longer run.
 */
export const stopForgottenIntervals: Middleware<object, StateWithIntervals> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const { timerArr } = getState().global;
    const { timerId } = getState().user;
    const result = next(action);

    if (clearTimers.match(action)) timerArr.forEach(clearInterval);
    const endsHeartbeat = updateLoginStatus.match(action) || clearFun.match(action);
    if (endsHeartbeat && getState().user.timerId !== timerId) clearInterval(timerId);

    return result;
  };
