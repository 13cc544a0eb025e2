import { routeNavigate } from '@/engine/navigation/navigationRef';
import { Text, type TextProps } from '@/kit/text/Text';

export interface Replacement extends Omit<TextProps, 'onPress' | 'children'> {
  text: string;
  /** Opens in the web page screen; wins over `onPress`. */
  link?: string;
  onPress?: () => void;
  underline?: boolean;
}

export interface LinkTextProps extends Omit<TextProps, 'onPress' | 'children'> {
  /** A message with `{name}` placeholders. */
  content: string;
  replacements: Readonly<Record<string, Replacement>>;
}

/** Text with parts that can be tapped. A placeholder that nobody replaces stays as written. */
export function LinkText({ content, replacements, ...textProps }: LinkTextProps) {
  if (!content) return null;
  const parts = content.split(/(\{[^{}]+\})/);

  return (
    <Text {...textProps}>
      {parts.map((part, index) => {
        const replacement = /^\{.+\}$/.test(part) ? replacements[part.slice(1, -1)] : undefined;
        if (!replacement) return part;
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a message never move
        return <LinkPart key={index} {...textProps} {...replacement} baseStyle={textProps.style} />;
      })}
    </Text>
  );
}

type LinkPartProps = Replacement & { baseStyle: TextProps['style'] };

function LinkPart({
  text,
  link,
  onPress,
  underline,
  style,
  baseStyle,
  ...textProps
}: LinkPartProps) {
  return (
    <Text
      {...textProps}
      role="link"
      textDecorationLine={underline ? 'underline' : undefined}
      style={[baseStyle, style]}
      onPress={() => follow({ link, onPress })}
    >
      {text}
    </Text>
  );
}

function follow({ link, onPress }: Pick<Replacement, 'link' | 'onPress'>) {
  try {
    if (link) routeNavigate('WebviewPage', { url: link });
    else onPress?.();
  } catch (failure) {
    console.error('Error navigating to link:', failure);
  }
}
