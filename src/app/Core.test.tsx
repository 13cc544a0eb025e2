import { act, render, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { changeLang } from '@/engine/store/slices/localizationSlice';
import { createFakeServer } from '@/hooks/application.fixture';
import { reportedCalls } from '@/platform/analytics';
import { Core } from './Core';

jest.mock('@/platform/deviceIdentity', () => ({
  getInstallationId: async () => 'installation-1',
  getAndroidId: async () => '',
}));

it('starts once, whatever language it goes on in', async () => {
  for (const level of ['info', 'warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation(() => {});
  }
  const server = createFakeServer();
  const countStarts = () =>
    reportedCalls.filter(({ operation }) => operation === 'logAppOpen').length;

  render(<Core />);
  await screen.findByRole('button', { name: 'Continue' });
  expect(appStore.getState().global.installationId).toBe('installation-1');

  // The same calls go out again, and would cancel those that still wait.
  await act(async () => {
    for (const call of server.calls) call.answer([]);
  });
  act(() => {
    appStore.dispatch(changeLang('zh'));
  });
  expect(screen.queryByRole('button')).toBeNull();
  await screen.findByRole('button', { name: '继续' });
  expect(countStarts()).toBe(1);
});
