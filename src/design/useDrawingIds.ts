import { useId } from 'react';

/**
 * Names for the gradients, clips and masks of one drawing. A browser looks for "url(#name)" in the
 * whole page and takes the first, even on a screen that is hidden: so each drawing has its own.
 */
export function useDrawingIds() {
  const drawing = useId();
  const id = (name: string) => `${name}-${drawing}`;
  return { id, url: (name: string) => `url(#${id(name)})` };
}
