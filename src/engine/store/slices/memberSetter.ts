import type { PayloadAction } from '@reduxjs/toolkit';

/** Chooses between the value that is there and the one that came. */
type Choose = <Value>(known: Value, next: Value) => Value;

const takeNext: Choose = (_, next) => next;

/**
 * Makes the reducers of a slice that do nothing but store their payload in one member:
 * `const setter = memberSetter<WalletState>()`, then `setAddress: setter('address')`.
 */
export function memberSetter<State>(choose: Choose = takeNext) {
  return <Member extends keyof State>(member: Member) =>
    (state: State, action: PayloadAction<State[Member]>) => {
      state[member] = choose(state[member], action.payload);
    };
}
