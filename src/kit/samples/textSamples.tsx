/*
 * Shows the shared text components in the cases where their inputs compete: a variant against a
 * size, a class or a colour against a style, long text against a line limit. The elements are
 * built once, when the module loads, and `sampleGroups` lists them under `text`.
 */
import type { ColorToken } from '@/design/colors';
import { type TextVariant, typography } from '@/design/typography';
import { VStack } from '../layout/VStack';
import { ErrorText } from '../text/ErrorText';
import { Text } from '../text/Text';
import { TextLang } from '../text/TextLang';
import { longTexts } from './longTexts';
import type { Sample } from './Sample';

/**
 * `Object.keys` gives plain strings, so the cast restores the type that `variant` takes. A variant
 * added to `typography` gets its sample here by itself.
 */
const variants = Object.keys(typography) as TextVariant[];

/**
 * Listed by hand: the type refuses an unknown token, but doesn't notice one that is left out.
 */
const colors: ColorToken[] = [
  'text-default',
  'text-sec',
  'text-ter',
  'text-disabled',
  'text-link',
  'text-error',
  'text-success',
  'text-warning',
];

/**
 * In the overrides, size 18 alone drops the line height of the default variant, while the text
 * beside it sets its own of 40.
 */
export const textSamples: readonly Sample[] = [
  {
    title: 'Text: variants',
    element: variants.map((variant) => (
      <Text key={variant} variant={variant}>
        {variant} S$1,234.50 账户余额
      </Text>
    )),
  },
  {
    title: 'Text: colours',
    element: colors.map((color) => (
      <Text key={color} variant="body-md" color={color}>
        {color}
      </Text>
    )),
  },
  {
    title: 'Text: long, one line and two lines',
    element: (
      <VStack style={{ gap: 8 }}>
        <Text variant="body-md">{longTexts.en}</Text>
        <Text variant="body-md">{longTexts.zh}</Text>
        <Text variant="body-md">{longTexts.unbroken}</Text>
        <Text variant="body-md" numberOfLines={1}>
          {longTexts.en}
        </Text>
        <Text variant="body-md" numberOfLines={2}>
          {longTexts.zh}
        </Text>
      </VStack>
    ),
  },
  {
    title: 'Text: overrides',
    element: (
      <VStack style={{ gap: 8 }}>
        <Text fontSize={18}>18 px on its natural line height</Text>
        <Text fontSize={18} lineHeight={40} fontWeight="700" letterSpacing={2}>
          18 px bold on lines of 40
        </Text>
        <Text className="text-text-success">Colour by class</Text>
        <Text color="text-error" style={{ color: 'rebeccapurple' }}>
          The style wins over the colour
        </Text>
        <Text textAlign="right" textDecorationLine="underline" opacity={0.5}>
          Right, underlined, half clear
        </Text>
      </VStack>
    ),
  },
  {
    title: 'ErrorText and TextLang',
    element: (
      <VStack>
        <ErrorText>Enter the amount</ErrorText>
        <TextLang variant="body-md" intlKey="common_back" />
      </VStack>
    ),
  },
];
