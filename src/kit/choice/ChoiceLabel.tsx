import { Children, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { isPlainText } from '../text/isPlainText';
import { Text } from '../text/Text';

type ChoiceLabelProps = {
  children?: ReactNode;
  /** Of plain texts; other content is drawn as it is. */
  style?: StyleProp<TextStyle>;
};

/** What stands beside a tick box or a radio button. */
export function ChoiceLabel({ children, style }: ChoiceLabelProps) {
  return Children.map(children, (child) =>
    isPlainText(child) ? (
      <Text
        variant="custom"
        fontSize={16}
        // As high as the usual marker, so that the first line stands beside it.
        lineHeight={20}
        color="#171717"
        style={[{ flexShrink: 1 }, style]}
      >
        {child}
      </Text>
    ) : (
      child
    ),
  );
}
