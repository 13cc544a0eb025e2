import { useState } from 'react';

/** Whether a finger is down on a press target; spread `pressHandlers` on it. */
export function usePressed() {
  const [isPressed, setPressed] = useState(false);
  return {
    isPressed,
    pressHandlers: { onPressIn: () => setPressed(true), onPressOut: () => setPressed(false) },
  };
}
