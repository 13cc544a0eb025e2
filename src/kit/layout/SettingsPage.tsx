/*
 * Stacks its children in a scrolling `Container`, with 12 pixels between them and 16 above the
 * first.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Container } from './Container';

/** Cards one under another, below the header. */
export function SettingsPage({ children }: { children: ReactNode }) {
  return (
    <Container scroll contentContainerStyle={styles.page}>
      {children}
    </Container>
  );
}

const styles = StyleSheet.create({ page: { gap: 12, paddingTop: 16 } });
