/*
 * Checks the two header buttons by pressing them as a user would. The back button takes its
 * behaviour from a mocked navigation object and an optional `onPress`, and one tree is rerendered
 * through the three cases, so call counts carry over from step to step. The loading button is
 * looked up by its accessible state, then checked for its spinner and label.
 */
import { useNavigation } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { colors } from '@/design/colors';
import { appStore } from '@/engine/store/appStore';
import { HeaderBackButton } from './HeaderBackButton';
import { HeaderButton } from './HeaderButton';
import { Spinner } from './Spinner';

// Jest hoists this above the imports, so the components get the mock too. It returns undefined
// until a test gives it a value.
jest.mock('@react-navigation/native', () => ({ useNavigation: jest.fn() }));

test('the back button goes back, does what it is told instead, or is not there', () => {
  const navigation = { canGoBack: jest.fn(() => true), goBack: jest.fn() };
  jest.mocked(useNavigation).mockReturnValue(navigation);
  const backButton = (onPress?: () => void) => (
    <Provider store={appStore}>
      <HeaderBackButton onPress={onPress} />
    </Provider>
  );

  const { rerender } = render(backButton());
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);

  // From here there is nothing to go back to, so the button can only be there because of
  // `onPress`.
  navigation.canGoBack.mockReturnValue(false);
  const leave = jest.fn();
  rerender(backButton(leave));
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(leave).toHaveBeenCalledTimes(1);
  // Still 1 from the first press: the given `onPress` replaced going back and did not come on top
  // of it.
  expect(navigation.goBack).toHaveBeenCalledTimes(1);

  rerender(backButton());
  expect(screen.queryByRole('button')).toBeNull();
});

test('a loading header button shows a spinner for its icon, keeps its label and takes no press', () => {
  const onPress = jest.fn();
  render(
    <HeaderButton side="right" label="Save" color="text-link" icon="+" loading onPress={onPress} />,
  );
  // Matching on `busy: true` also proves that the loading state is told to screen readers.
  fireEvent.press(screen.getByRole('button', { name: 'Save', busy: true }));

  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByText('Save')).toBeOnTheScreen();
  expect(screen.UNSAFE_getByType(Spinner).props.color).toBe(colors.text.link);
});
