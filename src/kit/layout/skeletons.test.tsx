/*
 * Checks the placeholders that stand in while data loads: that a skeleton disappears completely
 * once its content is there, how many lines a text skeleton draws, and that a loading list adds a
 * side gutter only where the page around it has none.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { LoadingSkeleton } from '../display/EmptyStatus';
import { Text } from '../text/Text';
import { GutterContext } from './GutterContext';
import { Placeholder } from './Placeholder';
import { Skeleton } from './Skeleton';
import { SkeletonText } from './SkeletonText';

test('a skeleton gives way to its content alone', () => {
  const { rerender } = render(
    <Skeleton style={{ width: 48 }}>
      <Text>Balance</Text>
    </Skeleton>,
  );
  expect(screen.queryByText('Balance')).toBeNull();
  // The height of 12 is the default, as the style gives only a width.
  expect(screen.root).toHaveStyle({ height: 12, width: 48 });

  rerender(
    <Skeleton isLoaded>
      <Text>Balance</Text>
    </Skeleton>,
  );
  // The root is the text itself, so no wrapper stays behind to affect the layout.
  expect(screen.root).toBe(screen.getByText('Balance'));
});

// Without a number there are three lines, and 0 is raised to 1, so something is always drawn.
test.each([
  [undefined, 3],
  [5, 5],
  [0, 1],
])('%s lines are drawn as %s', (lines, drawn) => {
  render(<SkeletonText lines={lines} />);
  expect(screen.UNSAFE_getAllByType(Placeholder)).toHaveLength(drawn);
});

// A true context means that the page already pads its sides, and another 16 would indent the list
// twice. The top margin is 16 either way.
test.each([
  ['keeps off the sides of a page by itself', false, 16],
  ['stands in line with a page that does so', true, undefined],
])('a list that loads %s', (_, hasGutter, paddingHorizontal) => {
  render(
    <GutterContext value={hasGutter}>
      <LoadingSkeleton />
    </GutterContext>,
  );
  const style = StyleSheet.flatten(screen.root.props.style);
  expect([style.marginTop, style.paddingHorizontal]).toEqual([16, paddingHorizontal]);
});
