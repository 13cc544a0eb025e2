/*
 * Compares replaced colours with the current ones, a row for each token: two swatches, the name
 * and both values. The current value is looked up in semanticColors at render, while the former
 * one exists only in this list.
 */
import { type ColorToken, semanticColors } from '@/design/colors';
import { HStack } from '@/kit/layout/HStack';
import { Text } from '@/kit/text/Text';
import { Swatch } from './Swatch';

/** What the colour table before this one gave to names that both have. */
const formerColors: [token: ColorToken, color: string][] = [
  ['background-default', '#F6F8FB'],
  ['background-highlight', '#D6E4FF'],
  ['text-disabled', '#DCE1E5'],
  ['text-warning', '#C7A10A'],
  ['icon-disabled', '#D4D4DD'],
];

export function FormerColors() {
  // The former colour must stay first, because the block's heading in DesignTokensGallery says
  // which side is which. That heading also states the number of rows by hand.
  return formerColors.map(([token, former]) => (
    <HStack key={token} style={{ alignItems: 'center', gap: 8 }}>
      <Swatch color={former} />
      <Swatch color={semanticColors[token]} />
      <Text variant="body-md" style={{ flex: 1 }}>
        {token}
      </Text>
      <Text color="text-sec">{`${former} → ${semanticColors[token]}`}</Text>
    </HStack>
  ));
}
