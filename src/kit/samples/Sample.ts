/*
 * One titled piece of interface for the samples page to show.
 */
import type { ReactNode } from 'react';

export type Sample = {
  title: string;
  element: ReactNode;
};
