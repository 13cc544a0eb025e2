import { useState } from 'react';

type Entry = {
  value: string;
  error: boolean;
  errorText: string;
};

interface Memory extends Entry {
  hasTypedSinceError: boolean;
}

const blank: Memory = { value: '', error: false, errorText: '', hasTypedSinceError: false };

function remember(memory: Memory, entry: Entry): Memory {
  const isNewError =
    (entry.error && !memory.error) ||
    (entry.errorText !== '' && entry.errorText !== memory.errorText);
  const hasTyped = entry.value !== '' && entry.value !== memory.value;

  return {
    ...entry,
    hasTypedSinceError: !isNewError && (hasTyped || memory.hasTypedSinceError),
  };
}

function isSame(memory: Memory, entry: Entry) {
  return (
    memory.value === entry.value &&
    memory.error === entry.error &&
    memory.errorText === entry.errorText
  );
}

/**
 * Whether an entry's error is still to be shown. It goes away when the user types again, though
 * the caller still passes it, and not when the caller clears the value; a new error brings it back.
 */
export function useFreshError(entry: Entry): boolean {
  const [memory, setMemory] = useState(blank);
  const isUnchanged = isSame(memory, entry);
  const current = isUnchanged ? memory : remember(memory, entry);
  if (!isUnchanged) setMemory(current);

  return (entry.error || entry.errorText !== '') && !current.hasTypedSinceError;
}
