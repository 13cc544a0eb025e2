import type { ReactNode } from 'react';

/** Whether content needs a text around it to be drawn. */
export function isPlainText(content: ReactNode): content is string | number {
  return typeof content === 'string' || typeof content === 'number';
}
