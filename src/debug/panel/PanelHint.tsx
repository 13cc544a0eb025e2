/*
 * Renders its children as small, muted text with space above and below.
 */
import type { ReactNode } from 'react';
import { Text } from '@/kit/text/Text';

export function PanelHint({ children }: { children: ReactNode }) {
  return (
    <Text variant="body-sm" color="text-ter" style={{ paddingVertical: 8 }}>
      {children}
    </Text>
  );
}
