/*
 * Builds a section of a form from three parts that the caller nests: a card, its header and its
 * body. The card sets no padding at the sides; the titles and the body each bring 16 pixels
 * instead, which leaves the divider outside that inset.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { isPlainText } from '../text/isPlainText';
import { Text } from '../text/Text';
import { Box } from './Box';
import { Divider } from './Divider';
import { VStack } from './VStack';

type SectionProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A section of a form: a header over a body of fields. */
export function FormCard({ children, style }: SectionProps) {
  return (
    <Box card style={[styles.card, style]}>
      {children}
    </Box>
  );
}

export type FormCardHeaderProps = {
  /** The title. */
  children?: ReactNode;
  subHeader?: string;
  subHeader2?: string;
  /**
   * Takes the divider's margins away with it; the titles then get 20 pixels below them instead.
   */
  hideDivider?: boolean;
};

export function FormCardHeader({
  children,
  subHeader,
  subHeader2,
  hideDivider = false,
}: FormCardHeaderProps) {
  // Only a plain text title is given the heading style, so a caller can pass an element of its
  // own. An empty sub-header renders nothing.
  return (
    <Box>
      <VStack style={[styles.titles, hideDivider && styles.lastTitles]}>
        {isPlainText(children) ? <Text variant="heading-xxs">{children}</Text> : children}
        {subHeader ? (
          <Text color="text-sec" style={styles.subHeader}>
            {subHeader}
          </Text>
        ) : null}
        {subHeader2 ? <Text color="text-sec">{subHeader2}</Text> : null}
      </VStack>
      {hideDivider ? null : <Divider style={styles.divider} />}
    </Box>
  );
}

export function FormCardBody({ children, style }: SectionProps) {
  return <VStack style={[styles.body, style]}>{children}</VStack>;
}

const styles = StyleSheet.create({
  card: { paddingVertical: 16, paddingHorizontal: 0, boxShadow: [] },
  titles: { paddingHorizontal: 16 },
  lastTitles: { paddingBottom: 20 },
  subHeader: { marginTop: 4 },
  divider: { marginVertical: 12 },
  body: { paddingHorizontal: 16, gap: 20 },
});
