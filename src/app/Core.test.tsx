import { act, render, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { changeLang } from '@/engine/store/slices/localizationSlice';
import { reportedCalls } from '@/platform/analytics';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { Core } from './Core';

jest.mock('@/platform/deviceIdentity', () => ({
  getInstallationId: async () => 'installation-1',
  getAndroidId: async () => '',
}));

const { server } = prepareScreenTests();

it('starts once, whatever language it goes on in', async () => {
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
