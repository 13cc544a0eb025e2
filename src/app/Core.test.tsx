/*
 * Renders the whole of `Core` against a test server and the real `appStore`, whose state the first
 * two tests set before rendering, since it decides what the application opens with. They cover
 * what is left of another customer, a change of language during the guide, and quick second taps.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { changeLang } from '@/engine/store/slices/localizationSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { reportedCalls } from '@/platform/analytics';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { Core } from './Core';

// Jest lifts this above the imports, so `Core` already loads with the fixed ids; the second test
// looks for `installation-1` in the store.
jest.mock('@/platform/deviceIdentity', () => ({
  getInstallationId: async () => 'installation-1',
  getAndroidId: async () => '',
}));

const { server } = prepareScreenTests();

it('shows and offers nothing of another customer than the one who was here last', async () => {
  const { setCustomer, setHasOpenBiometricLogin } = userSlice.actions;
  appStore.dispatch(globalSlice.actions.setIsFirstTimeOpenApp(false));
  appStore.dispatch(setCustomer('2'));
  appStore.dispatch(setHasOpenBiometricLogin(true));
  appStore.dispatch(userSlice.actions.setTotalInfo({ SGD: { customerCreditLimit: 5 } }));
  // The saved user is 1 while the store holds customer 2 with biometric login and a credit limit:
  // this mismatch is what the test is about.
  UserInfoService.getInstance().saveUserInfo({ userId: 1 });

  server.when('', (call) => call.answer([]));
  render(<Core />);
  // Waiting for the login page comes first, as the absence checked next would also hold before
  // anything is drawn.
  await screen.findByRole('button', { name: 'Forgot Password?' });
  expect(screen.queryByText('Login with Touch or Face ID')).toBeNull();
  expect(appStore.getState().user.totalInfo).toBeUndefined();
});

it('starts once, whatever language it goes on in', async () => {
  appStore.dispatch(globalSlice.actions.setIsFirstTimeOpenApp(true));
  const countStarts = () =>
    reportedCalls.filter(({ operation }) => operation === 'logAppOpen').length;

  server.when('', (call) => call.answer([]));
  render(<Core />);
  await screen.findByRole('button', { name: 'Continue' });
  expect(appStore.getState().global.installationId).toBe('installation-1');

  act(() => {
    appStore.dispatch(changeLang('zh'));
  });
  // The old page is gone at once and the new one comes later, so the count below covers a screen
  // that was really built up again.
  expect(screen.queryByRole('button')).toBeNull();
  await screen.findByRole('button', { name: '继续' });
  expect(countStarts()).toBe(1);
});

it('takes the second tap to itself once the first has led to another page, of the guide or after it', async () => {
  render(<Core />);
  const buttons = await screen.findAllByRole('button');
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;
  // Asks the outermost view whether it claims a touch before the buttons get it; the place stays
  // the same and only the time differs.
  const isTaken = (timestamp: number) =>
    screen.root.props.onStartShouldSetResponderCapture({
      nativeEvent: { pageX: 180, pageY: 600, timestamp },
    });
  for (const [time, button] of [buttons.at(0), buttons.at(-1)].entries()) {
    // The first round touches at 1000, 1150 and 1300, the second at 2000, 2150 and 2300. A quick
    // second touch is let through until a press has changed the page, and by 2000 the claim from
    // 1300 is over.
    const start = 1000 * (time + 1);
    expect(isTaken(start)).toBe(false);
    expect(isTaken(start + 150)).toBe(false);
    if (button) fireEvent.press(button);
    expect(isTaken(start + 300)).toBe(true);
    // Still one in the second round: the first button scrolls the guide, the last one leaves it
    // without scrolling.
    expect(scrollTo).toHaveBeenCalledTimes(1);
  }
});
