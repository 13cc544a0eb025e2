/*
 * Checks how the device's insets end up in paddings: on boxes and stacks by their flags, on lists
 * at the end of their content, and on a scrolling page or its footer. The insets are mocked with
 * fixed numbers, so each expected padding is a sum of inset and own padding that can be worked out
 * by hand. Styles are mostly flattened before they are compared, because later entries of a style
 * array win over earlier ones.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '../text/Text';
import { Box, type BoxProps } from './Box';
import { Container } from './Container';
import { FlatList } from './FlatList';
import { SectionList } from './SectionList';
import { VStack } from './VStack';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: jest.fn() }));

beforeEach(() => {
  // Left and right differ on purpose, so that swapped sides would show up in the sums.
  jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 24, bottom: 16, left: 0, right: 3 });
});

// Each case gives the props and the paddings they lead to. All sides: left 0 + 12 = 12 and right 3
// + 12 = 15, while top and bottom have no padding of their own and stay 24 and 16. Top:
// `paddingTop` 16 wins over `paddingVertical` 4, so 24 + 16 = 40. A percentage can't be added to
// pixels and counts as 0, so the bottom is 16.
test.each<[string, BoxProps, object]>([
  [
    'all sides',
    { safeArea: true, style: { paddingHorizontal: 12 } },
    { paddingTop: 24, paddingBottom: 16, paddingLeft: 12, paddingRight: 15 },
  ],
  [
    'the top, where the side wins over the axis',
    { safeAreaTop: true, style: [{ paddingTop: 16 }, { paddingVertical: 4 }] },
    { paddingTop: 40 },
  ],
  [
    'a share of the width as none',
    { safeAreaBottom: true, style: { padding: '5%' } },
    { paddingBottom: 16 },
  ],
])('adds the insets to own paddings: %s', (_, props, expected) => {
  render(<VStack testID="stack" {...props} />);
  expect(StyleSheet.flatten(screen.getByTestId('stack').props.style)).toMatchObject(expected);
});

test('a box without flags keeps its style, and the card look gives way to it', () => {
  const style = { padding: 0, paddingVertical: 0 };
  render(<Box testID="plain" style={style} />);
  // The very same object, not an equal copy: without flags nothing is merged into the style.
  expect(screen.getByTestId('plain').props.style).toBe(style);

  // The style names only the horizontal padding, so the vertical 24 of the card look remains.
  render(<Box testID="card" card style={{ paddingHorizontal: 0 }} />);
  expect(StyleSheet.flatten(screen.getByTestId('card').props.style)).toMatchObject({
    borderRadius: 6,
    paddingHorizontal: 0,
    paddingVertical: 24,
  });
});

test('a list ends above the gesture bar, unless something else lies below it', () => {
  const content = { paddingBottom: 8 };
  render(
    <>
      <FlatList testID="list" data={[]} renderItem={null} contentContainerStyle={content} />
      <SectionList testID="list" sections={[]} contentContainerStyle={content} />
      <FlatList testID="list" safeAreaBottom={false} data={[]} renderItem={null} />
    </>,
  );
  const paddings = screen
    .getAllByTestId('list')
    .map(({ props }) => StyleSheet.flatten(props.contentContainerStyle)?.paddingBottom);
  // The first two add the inset to their own padding, 16 + 8 = 24, without being asked to. The
  // third has opted out and has no padding of its own, so nothing is set.
  expect(paddings).toEqual([24, 24, undefined]);
});

describe('a scrolling page', () => {
  // Looks the scroll view up at every call, so it reads whatever was rendered last.
  const contentStyle = () => {
    const { contentContainerStyle } = screen.UNSAFE_getByType(KeyboardAwareScrollView).props;
    return StyleSheet.flatten(contentContainerStyle);
  };

  test('ends above the gesture bar, which a footer does in its place', () => {
    const content = { paddingBottom: 8 };
    render(<Container scroll="keyboard" contentContainerStyle={content} />);
    expect(contentStyle()).toEqual({ flexGrow: 1, paddingHorizontal: 16, paddingBottom: 24 });

    render(
      <Container scroll="keyboard" contentContainerStyle={content} footer={<Text>Pay</Text>} />,
    );
    // With a footer the content keeps just its own 8. The inset of 16 moves to the footer, and
    // counting it in both places would leave a gap.
    expect(contentStyle()).toEqual({ flexGrow: 1, paddingHorizontal: 16, paddingBottom: 8 });
    // Elements come in tree order, so the last `View` is the one around the footer at the end of
    // the page.
    const footer = screen.UNSAFE_getAllByType(View).at(-1);
    expect(footer?.props.style).toContainEqual({ paddingBottom: 16 });
  });

  test('hands on what the scroll view is to do otherwise', () => {
    render(<Container scroll="keyboard" scrollProps={{ bottomOffset: 50 }} />);
    const { bottomOffset, keyboardShouldPersistTaps } =
      screen.UNSAFE_getByType(KeyboardAwareScrollView).props;
    // The added prop arrives, and it doesn't push out the default for taps.
    expect([bottomOffset, keyboardShouldPersistTaps]).toEqual([50, 'handled']);
  });
});
