import type { TextProps } from 'react-native';

export function textLinesProps(
  onLines: (lines: string[]) => void,
): Pick<TextProps, 'onLayout' | 'onTextLayout'> {
  return {
    onLayout: ({ nativeEvent }) => {
      // The browser's event names its element, which the shared type doesn't know of.
      const element: unknown = Reflect.get(nativeEvent, 'target');
      // On a page that is hidden every character stands at the same place.
      const isShown = element instanceof HTMLElement && element.getClientRects().length > 0;
      if (isShown) onLines(linesOf(element));
    },
  };
}

/** The browser doesn't tell where it breaks a text, but where each character stands. */
function linesOf(element: HTMLElement): string[] {
  const node = element.firstChild;
  if (!(node instanceof Text)) return [];

  const lines: string[] = [];
  const range = document.createRange();
  let lastBottom = Number.NEGATIVE_INFINITY;
  for (const [index, character] of [...node.data].entries()) {
    range.setStart(node, index);
    range.setEnd(node, Math.min(index + 1, node.length));
    const { top, bottom } = range.getBoundingClientRect();
    if (top >= lastBottom || lines.length === 0) {
      lines.push('');
      lastBottom = bottom;
    }
    lines[lines.length - 1] += character;
  }
  return lines;
}
