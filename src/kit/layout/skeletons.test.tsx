import { render, screen } from '@testing-library/react-native';
import { Text } from '../text/Text';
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
  expect(screen.root).toHaveStyle({ height: 12, width: 48 });

  rerender(
    <Skeleton isLoaded>
      <Text>Balance</Text>
    </Skeleton>,
  );
  expect(screen.root).toBe(screen.getByText('Balance'));
});

test.each([
  [undefined, 3],
  [5, 5],
  [0, 1],
])('%s lines are drawn as %s', (lines, drawn) => {
  render(<SkeletonText lines={lines} />);
  expect(screen.UNSAFE_getAllByType(Placeholder)).toHaveLength(drawn);
});
