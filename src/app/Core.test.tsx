import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { changeLang } from '@/engine/store/slices/localizationSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { reportedCalls } from '@/platform/analytics';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { Core } from './Core';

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
  UserInfoService.getInstance().saveUserInfo({ userId: 1 });

  server.when('', (call) => call.answer([]));
  render(<Core />);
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
  expect(screen.queryByRole('button')).toBeNull();
  await screen.findByRole('button', { name: '继续' });
  expect(countStarts()).toBe(1);
});

it('takes the second tap to itself once the first has opened another page', async () => {
  render(<Core />);
  const button = await screen.findByRole('button');
  const isTaken = (timestamp: number) =>
    screen.root.props.onStartShouldSetResponderCapture({
      nativeEvent: { pageX: 180, pageY: 600, timestamp },
    });
  expect(isTaken(1000)).toBe(false);
  expect(isTaken(1150)).toBe(false);
  fireEvent.press(button);
  expect(isTaken(1300)).toBe(true);
});
