import { act, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet, type TextStyle } from 'react-native';
import type { ReactTestRendererJSON as Drawn } from 'react-test-renderer';
import * as Yoga from 'yoga-layout/load';
import { applyStyle } from './applyStyle';
import { pass } from './pass';

type Area = { left: number; top: number; right: number; bottom: number };

export type PlacedView = Drawn & {
  /** Where it lies in the window. */
  area: Area;
  /** Where something of it can be seen: the window, or all that scrolls by in a part of that. */
  reach: Area;
  /** What the phone tells it: its size, and its place in the view around it. */
  layout: { x: number; y: number; width: number; height: number };
};

const engine = Yoga.loadYoga();

function wholeWindow(): Area {
  const { width, height } = Dimensions.get('window');
  return { left: 0, top: 0, right: width, bottom: height };
}

/** What its bars and the header leave to a screen. */
export const SMALL_PHONE = { width: 360, height: 560 };

/** Whatever is drawn from now on has a window of this size. */
export function setWindowSize(size: { width: number; height: number }): void {
  const metrics = { ...size, scale: 1, fontScale: 1 };
  Dimensions.set({ window: metrics, screen: metrics });
}

/**
 * Gives everything that is drawn its place by the phone's own layout engine, and tells the views
 * their sizes. Texts are measured roughly, and transforms move nothing.
 */
export async function layOutAsPhone(): Promise<PlacedView[]> {
  const yoga = await engine;
  let told = '';
  // Whatever hears of its size may draw something else.
  for (let round = 0; round < 10; round += 1) {
    const views = placeViews(yoga);
    const listening = views.filter(({ props }) => props.onLayout);
    const layouts = JSON.stringify(listening.map(({ layout }) => layout));
    if (layouts === told) return views;
    told = layouts;
    act(() => {
      for (const { props, layout } of listening) props.onLayout({ nativeEvent: { layout } });
    });
    await pass();
  }
  throw new Error('The sizes on this screen never come to rest');
}

type LaidView = { view: Drawn; node: Yoga.Node; children: LaidView[] };

function placeViews(yoga: Yoga.Yoga): PlacedView[] {
  const config = yoga.Config.create();
  config.setErrata(Yoga.Errata.All);

  const layOut = (view: Drawn, parent?: Drawn): LaidView => {
    const node = yoga.Node.create(config);
    const style = styleOf(view, parent);
    applyStyle(node, style);
    const text = readText(view);
    if (text !== undefined) node.setMeasureFunc(measureText(text, style, view.props.numberOfLines));
    const children = text === undefined ? viewsIn(view).map((child) => layOut(child, view)) : [];
    for (const [index, child] of children.entries()) node.insertChild(child.node, index);
    return { view, node, children };
  };

  const window = layOut({ type: 'Modal', props: {}, children: [screen.toJSON() ?? []].flat() });
  window.node.calculateLayout(undefined, undefined);
  const views = place(window);
  window.node.freeRecursive();
  config.free();
  return views;
}

/** A refresh control takes no room in its list. */
const viewsIn = ({ children }: Drawn): Drawn[] =>
  (children ?? []).flatMap((child) =>
    typeof child === 'string' || child.type === 'RCTRefreshControl' ? [] : [child],
  );

/** What stands in a text or a field. */
export function readText({ type, props, children }: Drawn): string | undefined {
  if (type === 'TextInput') return props.value || props.placeholder || '';
  if (type !== 'Text') return undefined;
  return (children ?? [])
    .map((part) => (typeof part === 'string' ? part : readText(part)))
    .join('');
}

const scroller = { flexGrow: 1, flexShrink: 1, overflow: 'scroll' } as const;
const row = { flexDirection: 'row' } as const;

/** Those that React Native itself gives to a window, to a scroll view and to what scrolls in it. */
function styleOf({ type, props }: Drawn, parent?: Drawn): TextStyle {
  if (type === 'Modal') {
    const { right, bottom } = wholeWindow();
    return { position: 'absolute', left: 0, top: 0, width: right, height: bottom };
  }
  if (type === 'RCTScrollView') {
    return StyleSheet.flatten([scroller, props.horizontal && row, props.style]);
  }
  if (parent?.type === 'RCTScrollView') {
    const { horizontal, contentContainerStyle } = parent.props;
    return StyleSheet.flatten([horizontal && row, contentContainerStyle]);
  }
  return StyleSheet.flatten([props.style]);
}

/** A letter takes half its height of the line, and a Chinese one all of it. */
function measureText(
  text: string,
  { fontSize = 14, lineHeight = fontSize * 1.2 }: TextStyle,
  mostLines: number | undefined,
): Yoga.MeasureFunction {
  const widthOf = (line: string) =>
    [...line].reduce((width, letter) => width + (letter < '\u2e80' ? fontSize / 2 : fontSize), 0);
  const widths = text.split('\n').map(widthOf);

  return (room, mode) => {
    const longest = Math.max(...widths);
    const width = mode === Yoga.MeasureMode.Undefined ? longest : Math.min(longest, room);
    const linesOf = (each: number) => Math.max(1, Math.ceil(each / Math.max(width, fontSize)));
    const lines = widths.reduce((count, each) => count + linesOf(each), 0);
    return { width, height: Math.min(lines, mostLines || lines) * lineHeight };
  };
}

function place(laid: LaidView, parent = wholeWindow(), reach = parent): PlacedView[] {
  const { view, node, children } = laid;
  if (node.getDisplay() === Yoga.Display.None) return [];
  const { left: x, top: y, width, height } = node.getComputedLayout();
  const [left, top] = [parent.left + x, parent.top + y];
  const area = { left, top, right: left + width, bottom: top + height };
  const inside = reachInside(laid, area, reach);
  const others = children.flatMap((child) =>
    child.view.type === 'Modal' ? place(child) : place(child, area, inside),
  );
  return [{ ...view, area, reach, layout: { x, y, width, height } }, ...others];
}

/** All that scrolls by can be seen where the scroll view itself can. */
function reachInside(laid: LaidView, area: Area, reach: Area): Area {
  const { view, node, children } = laid;
  if (node.getOverflow() === Yoga.Overflow.Visible) {
    return hasRoom(laid) ? reach : { ...area, bottom: area.top };
  }
  const seen = {
    left: Math.max(area.left, reach.left),
    top: Math.max(area.top, reach.top),
    right: Math.min(area.right, reach.right),
    bottom: Math.min(area.bottom, reach.bottom),
  };
  const [content] = children;
  if (view.type !== 'RCTScrollView' || !content || isEmpty(seen)) return seen;
  const { width, height } = content.node.getComputedLayout();
  return view.props.horizontal
    ? { ...seen, right: seen.right + Math.max(0, width - node.getComputedWidth()) }
    : { ...seen, bottom: seen.bottom + Math.max(0, height - node.getComputedHeight()) };
}

/** What is in a view without any lies over whatever follows that view. */
function hasRoom({ node, children }: LaidView): boolean {
  const rim = (edge: Yoga.Edge) => node.getComputedPadding(edge) + node.getComputedBorder(edge);
  return (
    node.getComputedHeight() > rim(Yoga.Edge.Top) + rim(Yoga.Edge.Bottom) ||
    children.every((child) => child.node.getPositionType() === Yoga.PositionType.Absolute)
  );
}

const isEmpty = ({ left, top, right, bottom }: Area) => left >= right || top >= bottom;
