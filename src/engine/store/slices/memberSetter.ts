import type { PayloadAction } from '@reduxjs/toolkit';

/**
 * Makes the reducers of a slice that do nothing but store their payload in one member:
 * `const setter = memberSetter<WalletState>()`, then `setAddress: setter('address')`.
 */
export function memberSetter<State>() {
  return <Member extends keyof State>(member: Member) =>
    (state: State, action: PayloadAction<State[Member]>) => {
      state[member] = action.payload;
    };
}
