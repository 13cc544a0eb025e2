/*
 * Frames one section of the DevDebug page: a small heading above its children, evenly spaced in a
 * card.
 */
import type { ReactNode } from 'react';
import { Box } from '@/kit/layout/Box';
import { Heading } from '@/kit/text/Heading';

export function DeveloperCard({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Box card style={{ gap: 12, paddingVertical: 16 }}>
      <Heading variant="heading-xs">{title}</Heading>
      {children}
    </Box>
  );
}
