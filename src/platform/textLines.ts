import type { TextProps } from 'react-native';

/** For a text: tells the lines that it was broken into, each time that it has been laid out. */
export function textLinesProps(
  onLines: (lines: string[]) => void,
): Pick<TextProps, 'onLayout' | 'onTextLayout'> {
  return { onTextLayout: ({ nativeEvent }) => onLines(nativeEvent.lines.map(({ text }) => text)) };
}
