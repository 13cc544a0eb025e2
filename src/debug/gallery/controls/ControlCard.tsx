import type { ReactNode } from 'react';
import { Box } from '@/kit/layout/Box';

/** The rows of a panel that belong together. */
export function ControlCard({ children }: { children: ReactNode }) {
  return (
    <Box card style={{ paddingVertical: 8 }}>
      {children}
    </Box>
  );
}
