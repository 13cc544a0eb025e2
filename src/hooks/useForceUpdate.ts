import { useReducer } from 'react';

/** Returns a function that draws the calling screen again. */
export function useForceUpdate(): () => void {
  const [, redraw] = useReducer((drawings: number) => drawings + 1, 0);
  return redraw;
}
