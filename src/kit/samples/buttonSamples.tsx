/*
 * Builds the samples of Button: one entry for each variant, crossing it with the sizes and states,
 * and a last one for full width, long labels and a button that really goes through loading. The
 * titles double as keys in the list that draws them, so they have to stay distinct.
 */
import { useState } from 'react';
import { ChevronRightIcon, SearchIcon } from '@/design/icons/iconSet';
import { Button } from '../buttons/Button';
import type { ButtonSize, ButtonVariant } from '../buttons/buttonStyles';
import { Flex } from '../layout/Flex';
import { VStack } from '../layout/VStack';
import { longTexts } from './longTexts';
import type { Sample } from './Sample';

const variants: ButtonVariant[] = ['primary', 'secondary', 'text'];
const sizes: ButtonSize[] = ['lg', 'md', 'sm'];
/**
 * `as const` keeps 'center' a literal type; widened to string, it wouldn't fit a style.
 */
const row = { gap: 12, alignItems: 'center' } as const;

/**
 * Holds its own state, so a press can be watched: loading goes on at once and off after 1.5
 * seconds.
 */
function SavingButton() {
  const [loading, setLoading] = useState(false);
  const save = () => {
    setLoading(true);
    setTimeout(() => setLoading(false), 1500);
  };
  return (
    <Button variant="primary" size="lg" loading={loading} isLoadingText="Saving" onPress={save}>
      Save
    </Button>
  );
}

/**
 * Each variant gives one entry whose element is an array of three rows, one per size, with six
 * buttons each. The rows need the size as their key because they are array items.
 */
export const buttonSamples: readonly Sample[] = [
  ...variants.map((variant) => ({
    title: `Button: ${variant}`,
    element: sizes.map((size) => (
      <Flex key={size} wrap="wrap" style={row}>
        <Button variant={variant} size={size}>
          Confirm 确认
        </Button>
        <Button variant={variant} size={size} disabled>
          Disabled
        </Button>
        <Button variant={variant} size={size} loading />
        <Button variant={variant} size={size} loading isLoadingText="Sending" />
        <Button variant={variant} size={size} leftIcon={<SearchIcon />}>
          Search
        </Button>
        <Button variant={variant} size={size} disabled rightIcon={<ChevronRightIcon />}>
          Next
        </Button>
      </Flex>
    )),
  })),
  {
    title: 'Button: full width, long labels',
    element: (
      <VStack style={{ gap: 12 }}>
        <SavingButton />
        <Button variant="primary" size="lg" widthFull>
          Pay {'S$'}
          {120}
        </Button>
        <Button variant="secondary" size="lg" widthFull numberOfLines={1}>
          {longTexts.en}
        </Button>
        <Button variant="primary" size="lg" widthFull numberOfLines={2} leftIcon={<SearchIcon />}>
          {longTexts.zh}
        </Button>
      </VStack>
    ),
  },
];
