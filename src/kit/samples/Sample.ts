import type { ReactNode } from 'react';

export interface Sample {
  title: string;
  element: ReactNode;
}
