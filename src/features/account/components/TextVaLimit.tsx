import { Text } from '@/kit';
import type { TextProps } from '@/kit/text/Text';
import { openAddress } from '@/platform/links';

interface TextVaLimitProps extends Omit<TextProps, 'children'> {
  /** Holds placeholders: names in braces. */
  content?: string;
  values?: Readonly<Record<string, string | undefined>>;
}

const PLACEHOLDER = /\{([^}]*)\}/;

/** A configured text with its values set off; one without a value stays as it is written. */
export function TextVaLimit({ content, values, ...textProps }: TextVaLimitProps) {
  if (!content || !values) return null;
  // Every second piece is the name of a placeholder.
  const pieces = content.split(PLACEHOLDER);
  return (
    <Text {...textProps}>
      {pieces.map((piece, index) => {
        if (index % 2 === 0) return piece;
        const value = values[piece];
        if (!value) return `{${piece}}`;
        const isAddress = piece === 'email';
        return (
          <Text
            {...textProps}
            // biome-ignore lint/suspicious/noArrayIndexKey: a text may name a value twice
            key={index}
            variant="heading-xxxs"
            role={isAddress ? 'link' : undefined}
            onPress={isAddress ? () => openAddress(`mailto:${value}`).catch(() => {}) : undefined}
          >
            {value}
          </Text>
        );
      })}
    </Text>
  );
}
