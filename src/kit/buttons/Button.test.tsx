/*
 * Exercises Button through its role, its styles and the props that reach its icons. The cases
 * follow the touch and loading states, the joining of children into a label, the defaults given to
 * icons, and the fallback for a missing size.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { colors } from '@/design/colors';
import { Text } from '../text/Text';
import { Button } from './Button';

/**
 * Draws nothing; it exists so that the props which Button hands to an icon can be read back.
 */
function Icon(_props: { color?: string; width?: number; height?: number }) {
  return null;
}

const iconProps = () => screen.UNSAFE_getByType(Icon).props;

test('shows the touch, and no press gets through while it loads', () => {
  const onPress = jest.fn();
  const { rerender } = render(
    <Button variant="primary" onPress={onPress}>
      Pay
    </Button>,
  );
  const button = screen.getByRole('button', { name: 'Pay' });

  fireEvent(button, 'pressIn');
  expect(button).toHaveStyle({ backgroundColor: colors.brand.bluePress });
  fireEvent(button, 'pressOut');
  expect(button).toHaveStyle({ backgroundColor: colors.brand.blue, height: 36 });

  fireEvent.press(button);
  rerender(
    <Button variant="primary" onPress={onPress} loading>
      Pay
    </Button>,
  );
  // The label is no longer drawn while loading, yet the button must keep the name 'Pay'.
  fireEvent.press(screen.getByRole('button', { name: 'Pay', busy: true, disabled: true }));
  // The one call comes from the press before loading; the second press was ignored.
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Pay')).toBeNull();

  rerender(
    <Button variant="primary" onPress={onPress} loading isLoadingText="Paying">
      Pay
    </Button>,
  );
  expect(screen.getByText('Paying')).toHaveStyle({
    color: colors.text.onPrimarySubdued,
  });
});

test('texts and numbers form one label, anything else is drawn as it is', () => {
  render(
    <Button variant="text" textStyle={{ textAlign: 'right' }}>
      Top up S${false}
      {50}
    </Button>,
  );
  // The false is dropped and the number joined on, giving one text. The centring is applied after
  // textStyle, so 'right' has no effect.
  expect(screen.getByText('Top up S$50')).toHaveStyle({ textAlign: 'center' });

  render(
    <Button variant="text">
      <View testID="own" />
    </Button>,
  );
  expect(screen.getByTestId('own')).toBeOnTheScreen();
  // This is the kit's own Text, which must not wrap content that is not plain text.
  expect(screen.UNSAFE_queryByType(Text)).toBeNull();
});

test('an icon takes the size and colour of the label unless it has its own', () => {
  render(<Button variant="primary" leftIcon={<Icon />} />);
  expect(iconProps()).toEqual({ width: 16, height: 16, color: colors.text.onPrimary });

  render(<Button variant="primary" disabled rightIcon={<Icon width={20} />} />);
  // A width alone counts as a size of its own, so no height is added.
  expect(iconProps()).toEqual({ width: 20, color: colors.text.onPrimarySubdued });

  render(<Button variant="primary" rightIcon={<Icon height={20} color="red" />} />);
  expect(iconProps()).toEqual({ height: 20, color: 'red' });
});

test('a size that the variant lacks gives way to the next larger one', () => {
  render(<Button variant="secondary" size="sm" />);
  // Secondary has no small size, so it takes the 36 and 24 of 'md' instead of the 26 and 12 of
  // 'sm'.
  expect(screen.getByRole('button')).toHaveStyle({ height: 36, paddingHorizontal: 24 });
});
