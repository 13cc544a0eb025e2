/*
 * Renders one message with a known and an unknown placeholder, then presses the link.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { LinkText } from './LinkText';

it('links what has a replacement and leaves other placeholders as written', () => {
  const onPress = jest.fn();
  render(
    <LinkText
      content="I accept {terms} and {other}."
      replacements={{ terms: { text: 'T&C', onPress } }}
    />,
  );
  expect(screen.getByText('I accept T&C and {other}.')).toBeTruthy();
  // `getByRole` throws on more than one match, so `{other}` can't have become a link.
  fireEvent.press(screen.getByRole('link'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
