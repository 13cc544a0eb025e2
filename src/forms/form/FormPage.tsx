import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Container } from '@/kit/layout/Container';

type FormPageProps = {
  paddingTop?: number;
  children: ReactNode;
};

/** Room for what stands below a focused field, so that the keyboard leaves the button in sight. */
const KEYBOARD_DISTANCE = 160;

/** A page of a few fields with their button. */
export function FormPage({ paddingTop = 16, children }: FormPageProps) {
  return (
    <Container
      scroll="keyboard"
      scrollProps={{ bottomOffset: KEYBOARD_DISTANCE }}
      contentContainerStyle={[styles.page, { paddingTop }]}
    >
      {children}
    </Container>
  );
}

const styles = StyleSheet.create({ page: { gap: 24, paddingBottom: 24 } });
