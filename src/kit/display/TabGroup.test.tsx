/*
 * Drives the tab strip through hand-made layout events, since tests have no real layout, and reads
 * the outcome from styles. The helpers feed in widths and places, then tell which mode the row is
 * in and who draws the bar.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { TabGroup, type TabGroupProps } from './TabGroup';

/**
 * Has to equal the bar colour of the default tone, or no bar is found.
 */
const BAR_COLOR = '#1740FF';

function strip(props: Partial<TabGroupProps> = {}) {
  return (
    <TabGroup tabs={['One', 'Two', 'Three']} activeIndex={0} onTabPress={() => {}} {...props} />
  );
}

function styleOf(element: ReactTestInstance): ViewStyle {
  return StyleSheet.flatten(element.props.style) ?? {};
}

function lay(element: ReactTestInstance | undefined, width: number, x = 0) {
  if (!element || typeof element === 'string') throw new Error('Nothing to lay out');
  fireEvent(element, 'layout', { nativeEvent: { layout: { x, y: 0, width, height: 44 } } });
}

/**
 * The root's first child is the view whose layout gives the strip its width.
 */
function layStrip(width: number) {
  lay(screen.root.children[0] as ReactTestInstance, width);
}

/** Lays the tabs out side by side, each as wide as its label and 20 more. */
function layTabs(labelWidths: Readonly<Record<string, number>>) {
  // The row's side padding comes before the first tab.
  let x = 16;
  for (const [label, width] of Object.entries(labelWidths)) {
    lay(screen.getByText(label), width);
    lay(screen.getByRole('tab', { name: label }), width + 20, x);
    x += width + 20;
  }
}

const row = () =>
  screen.root.find((node) => typeof node.type === 'string' && node.props.role === 'tablist');

/**
 * The row has no opacity while measuring, and a gap of 12 only when the tabs share the width.
 */
function mode() {
  if (styleOf(row()).opacity === 0) return 'unseen';
  return styleOf(row()).gap === 12 ? 'equal' : 'scroll';
}

/** The bars to be seen, each with the tab that draws it or "strip". */
function bars() {
  // Only host elements count, or a bar would be found again in the components around it.
  const painted = (within: ReactTestInstance) =>
    within.findAll(
      (node) => typeof node.type === 'string' && styleOf(node).backgroundColor === BAR_COLOR,
    );
  const ofTabs = screen.getAllByRole('tab').flatMap(painted);
  return painted(row()).map((bar) => (ofTabs.includes(bar) ? 'tab' : 'strip'));
}

test('measures its labels unseen, then shares the width if they fit', () => {
  const { rerender } = render(strip());
  expect(mode()).toBe('unseen');

  const labelWidths = { One: 60, Two: 70, Three: 80 };
  layTabs(labelWidths);
  // The labels are known, but the strip's own width is still 0.
  expect(mode()).toBe('unseen');

  // 3 × 80 + 2 × 12 + 32
  layStrip(296);
  expect(mode()).toBe('equal');
  // One pixel short of the 296 needed.
  layStrip(295);
  expect(mode()).toBe('scroll');

  rerender(strip({ tabs: ['Uno', 'Dos', 'Tres'] }));
  expect(mode()).toBe('unseen');
  layTabs({ Uno: 10, Dos: 10, Tres: 10 });
  // The strip's width of 295 is kept, and 3 × 10 + 24 + 32 = 86 fits.
  expect(mode()).toBe('equal');
});

test('one bar takes over from the tabs once every tab has its place', () => {
  const { rerender } = render(strip({ type: 'scroll' }));
  expect(bars()).toEqual(['tab']);

  layTabs({ One: 40, Two: 80 });
  // The third tab has no place yet, so the selected tab still draws its own bar.
  expect(bars()).toEqual(['tab']);
  layTabs({ One: 40, Two: 80, Three: 80 });
  expect(bars()).toEqual(['strip']);

  rerender(strip({ type: 'scroll', activeIndex: -1 }));
  expect(bars()).toEqual([]);

  // Another mode makes the earlier measurements stale, so the bar goes back to the tab.
  rerender(strip({ type: 'equal' }));
  expect(bars()).toEqual(['tab']);
});

test('a press asks its owner for the tab', () => {
  const onTabPress = jest.fn();
  render(strip({ type: 'equal', onTabPress }));
  fireEvent.press(screen.getByText('Three'));
  expect(onTabPress).toHaveBeenCalledWith(2);
  // The owner did not pass a new index, so the first tab stays selected.
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('One');
});
