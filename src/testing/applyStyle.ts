/*
 * Carries a React Native style over to a Yoga node, so that tests can compute a layout.
 * `applyStyle` looks up each member of the style in a table of setters, which is written out for
 * single members and filled by a loop for those that exist per side. Members that take a word go
 * through `choose`, which finds the engine's constant for it.
 */
import type { TextStyle } from 'react-native';
import * as Yoga from 'yoga-layout/load';

type Length = number | `${number}%`;

/** How the engine takes each member of a style that is about places and sizes. */
const setters: Record<string, (node: Yoga.Node, value: never) => void> = {
  alignContent: (node, name: string) => node.setAlignContent(choose(Yoga.Align, name)),
  alignItems: (node, name: string) => node.setAlignItems(choose(Yoga.Align, name)),
  alignSelf: (node, name: string) => node.setAlignSelf(choose(Yoga.Align, name)),
  aspectRatio: (node, ratio: number) => node.setAspectRatio(ratio),
  columnGap: (node, length: Length) => node.setGap(Yoga.Gutter.Column, length),
  display: (node, name: string) => node.setDisplay(choose(Yoga.Display, name)),
  flex: (node, share: number) => node.setFlex(share),
  flexBasis: (node, length: Length | 'auto') => node.setFlexBasis(length),
  flexDirection: (node, name: string) => node.setFlexDirection(choose(Yoga.FlexDirection, name)),
  flexGrow: (node, share: number) => node.setFlexGrow(share),
  flexShrink: (node, share: number) => node.setFlexShrink(share),
  flexWrap: (node, name: string) => node.setFlexWrap(choose(Yoga.Wrap, name)),
  gap: (node, length: Length) => node.setGap(Yoga.Gutter.All, length),
  height: (node, length: Length | 'auto') => node.setHeight(length),
  justifyContent: (node, name: string) => node.setJustifyContent(choose(Yoga.Justify, name)),
  maxHeight: (node, length: Length) => node.setMaxHeight(length),
  maxWidth: (node, length: Length) => node.setMaxWidth(length),
  minHeight: (node, length: Length) => node.setMinHeight(length),
  minWidth: (node, length: Length) => node.setMinWidth(length),
  overflow: (node, name: string) => node.setOverflow(choose(Yoga.Overflow, name)),
  position: (node, name: string) => node.setPositionType(choose(Yoga.PositionType, name)),
  rowGap: (node, length: Length) => node.setGap(Yoga.Gutter.Row, length),
  width: (node, length: Length | 'auto') => node.setWidth(length),
};
const sides = ['Horizontal', 'Vertical', 'Left', 'Top', 'Right', 'Bottom', 'Start', 'End'] as const;
// The empty side stands for all four: it makes `margin`, `padding`, `borderWidth` and `inset`.
// "Left" makes `marginLeft`, `paddingLeft`, `borderLeftWidth` and `left`.
for (const side of ['', ...sides] as const) {
  const edge = Yoga.Edge[side || 'All'];
  setters[`margin${side}`] = (node, length: Length | 'auto') => node.setMargin(edge, length);
  setters[`padding${side}`] = (node, length: Length) => node.setPadding(edge, length);
  setters[`border${side}Width`] = (node, length: number) => node.setBorder(edge, length);
  setters[side.toLowerCase() || 'inset'] = (node, length: Length) => node.setPosition(edge, length);
}

/** "space-between" is `SpaceBetween` there. */
function choose<Choice>(choices: Record<string, Choice | string>, name: string): Choice {
  // Only the constants are put in lower case, so the name has to come that way: "row-reverse"
  // becomes "rowreverse" and meets `RowReverse`.
  const sought = name.replaceAll('-', '');
  const found = Object.keys(choices).find((choice) => choice.toLowerCase() === sought);
  return choices[found ?? ''] as Choice;
}

/** Tells the layout engine what a style says about places and sizes. */
export function applyStyle(node: Yoga.Node, style: TextStyle): void {
  for (const [member, value] of Object.entries(style)) {
    // Members without a setter, such as a colour, are passed over, while a zero is applied.
    // Nothing is reset: what the style leaves out stays on the node as it was.
    if (value !== undefined) setters[member]?.(node, value as never);
  }
}
