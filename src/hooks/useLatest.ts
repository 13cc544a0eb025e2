import { useInsertionEffect, useState } from 'react';

/**
 * Gives a function that stays the same and returns the value of the latest drawing, for callbacks
 * that outlive the drawing they were made in. Not to be called while drawing.
 */
export function useLatest<Value>(value: Value): () => Value {
  const [holder] = useState(() => holdLatest(value));
  // Before every other effect, so that none of them reads the value of the drawing before.
  useInsertionEffect(() => holder.set(value));
  return holder.get;
}

function holdLatest<Value>(first: Value) {
  let latest = first;
  return {
    get: () => latest,
    set: (next: Value) => {
      latest = next;
    },
  };
}
