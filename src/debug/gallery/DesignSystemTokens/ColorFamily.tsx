/*
 * Draws a block for the colour tokens that share a prefix, one row per token, in the order of
 * colorTokens.
 */
import { View } from 'react-native';
import { colorTokens, semanticAlias, semanticColors } from '@/design/colors';
import { HStack } from '@/kit/layout/HStack';
import { Text } from '@/kit/text/Text';
import { GalleryBlock } from '../frame/GalleryBlock';
import { Swatch } from './Swatch';

/** The colour tokens that begin alike, each with its value and what the palette calls it. */
export function ColorFamily({ prefix }: { prefix: string }) {
  // The match includes the prefix's hyphen, while the heading drops it: "text-" is headed "text".
  // A prefix that matches nothing leaves a heading without rows.
  return (
    <GalleryBlock heading={prefix.replace(/-$/, '')}>
      {colorTokens
        .filter((token) => token.startsWith(prefix))
        .map((token) => (
          <HStack key={token} style={{ alignItems: 'center', gap: 12 }}>
            <Swatch color={semanticColors[token]} />
            <View style={{ flex: 1 }}>
              <Text variant="body-md">{token}</Text>
              <Text color="text-sec">{`${semanticColors[token]}  = ${semanticAlias[token]}`}</Text>
            </View>
          </HStack>
        ))}
    </GalleryBlock>
  );
}
