import { useState } from 'react';

/**
 * The state of a control that its parent may hold. While `given` is there it is the state, and a
 * change only reports; without it the control keeps the state itself, starting from `initial`.
 * The third member changes the control's own state without a report.
 */
export function useControlledState<Value>(
  given: Value | undefined,
  initial: Value,
  onChange?: (value: Value) => void,
) {
  const [own, setOwn] = useState(() => initial);

  // Through a function, since a value may be one.
  const keep = (value: Value) => setOwn(() => value);
  const change = (value: Value) => {
    if (given === undefined) keep(value);
    onChange?.(value);
  };

  return [given === undefined ? own : given, change, keep] as const;
}
