/*
 * Draws the hints that show what a good upload looks like, in two layouts that share the styles at
 * the end. ExampleGuidance centres one large picture over its lines of text and gets both from the
 * caller. FileGuidance takes nothing and maps a fixed table to rows of a small picture beside a
 * rule.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { HStack, Text, VStack } from '@/kit';
import { CompletePagePicture, FileSizePicture } from './examplePictures';

/** An example of what to photograph, and what to see to. */
export function ExampleGuidance({
  picture,
  texts,
}: {
  picture: ReactNode;
  /**
   * Each key also serves as the React key of its line, so a list must not name the same message
   * twice.
   */
  texts: readonly MessageKey[];
}) {
  const { t } = useLocalization();
  return (
    <VStack style={styles.example}>
      {picture}
      <VStack style={styles.texts}>
        {texts.map((key) => (
          <Text key={key} variant="body-md" color="text-sec" textAlign="center">
            {t(key)}
          </Text>
        ))}
      </VStack>
    </VStack>
  );
}

/**
 * Adding an entry here adds a row; text must stay unique because it is the row's React key too.
 */
const fileRules = [
  { Picture: CompletePagePicture, text: 'apply_guide_select_desc_21' },
  { Picture: FileSizePicture, text: 'apply_guide_select_desc_22' },
] as const;

export function FileGuidance() {
  const { t } = useLocalization();
  return (
    <VStack style={styles.rules}>
      {fileRules.map(({ Picture, text }) => (
        <HStack key={text} style={styles.rule}>
          <Picture />
          <Text variant="body-md" color="text-sec" style={styles.ruleText}>
            {t(text)}
          </Text>
        </HStack>
      ))}
    </VStack>
  );
}

/**
 * In ruleText, flex gives the text the width that the picture leaves, so that long translations
 * wrap inside the row.
 */
const styles = StyleSheet.create({
  example: { alignItems: 'center', gap: 16 },
  texts: { gap: 4 },
  rules: { gap: 16 },
  rule: { alignItems: 'center', gap: 12 },
  ruleText: { flex: 1 },
});
