import { type RefObject, useRef } from 'react';
import type { TextInput } from 'react-native';

const REPEAT_GUARD_MS = 300;

/**
 * The action of a field's clear control. One touch calls it more than once, going down and coming
 * up, so a call soon after the first does nothing. The field keeps the focus.
 */
export function useClearField(field: RefObject<TextInput | null>, clear: () => void) {
  const clearedAt = useRef(Number.NEGATIVE_INFINITY);

  return () => {
    const now = Date.now();
    if (now - clearedAt.current < REPEAT_GUARD_MS) return;

    clearedAt.current = now;
    clear();
    requestAnimationFrame(() => field.current?.focus());
  };
}
