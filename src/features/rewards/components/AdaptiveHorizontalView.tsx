import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from '@/kit';
import type { TextProps } from '@/kit/text/Text';
import { adaptiveMode } from './adaptiveMode';

const PADDING_STEP = 4;

type AdaptiveHorizontalViewProps = {
  leftComponent: ReactNode;
  rightText: string;
  /** The style applies in the plain row alone. */
  rightTextProps?: Omit<TextProps, 'children' | 'onLayout'>;
  /** On either side, in steps of 4. */
  padding?: number;
  minRightTextWidth?: number;
  spacing?: number;
  alignItems?: ViewStyle['alignItems'];
  justifyContent?: ViewStyle['justifyContent'];
  /** Where the text stands below the left part. */
  verticalAlignSelf?: ViewStyle['alignSelf'];
  forceVerticalOnWrap?: boolean;
  style?: StyleProp<ViewStyle>;
};

const widthOf = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.width;

/** A text beside another part while there is room for both, and below it otherwise. */
export function AdaptiveHorizontalView({
  leftComponent,
  rightText,
  rightTextProps = {},
  padding = 0,
  minRightTextWidth = 80,
  spacing = 2,
  alignItems = 'center',
  justifyContent = 'space-between',
  verticalAlignSelf = 'flex-end',
  forceVerticalOnWrap = false,
  style,
}: AdaptiveHorizontalViewProps) {
  const [outer, setOuter] = useState(0);
  const [left, setLeft] = useState(0);
  // Measured once, in the plain row: narrower layouts must not lead back to it.
  const [text, setText] = useState<number>();
  const sidePadding = padding * PADDING_STEP;
  const mode = adaptiveMode(
    { outer, left, text },
    { padding: sidePadding, minRightTextWidth, forceVerticalOnWrap },
  );
  const { style: plainTextStyle, ...textProps } = rightTextProps;
  const room = outer - 2 * sidePadding - left;

  const rows = {
    horizontal: { flexDirection: 'row', alignItems, justifyContent },
    'horizontal-wrap': { flexDirection: 'row', alignItems: 'flex-start', justifyContent },
    vertical: { flexDirection: 'column', width: '100%' },
  } as const satisfies Record<typeof mode, ViewStyle>;
  const texts = {
    // Only at its own width does it tell how much room it needs.
    horizontal: [{ flexShrink: 0 }, plainTextStyle],
    'horizontal-wrap': { maxWidth: room, flexShrink: 1, textAlign: 'right' },
    vertical: { alignSelf: verticalAlignSelf },
  } satisfies Record<typeof mode, TextProps['style']>;

  return (
    <View
      onLayout={(event) => setOuter(widthOf(event))}
      style={[{ paddingHorizontal: sidePadding, gap: spacing }, rows[mode], style]}
    >
      <View
        onLayout={(event) => setLeft(widthOf(event))}
        style={mode === 'vertical' && { alignSelf: 'flex-start' }}
      >
        {leftComponent}
      </View>
      <Text
        {...textProps}
        onLayout={(event) => {
          const width = widthOf(event);
          setText((known) => known ?? width);
        }}
        style={texts[mode]}
      >
        {rightText}
      </Text>
    </View>
  );
}
