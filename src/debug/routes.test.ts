import { screen } from '@testing-library/react-native';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { developerRoutes } from './routes';

jest.mock('@/engine/environment/env', () => {
  const { ENV: built } = jest.requireActual('@/engine/environment/env');
  return { ENV: { ...built, appMode: 'sit' } };
});

const { server } = prepareScreenTests();
// With it, test builds log how long screens take to open.
globalThis.requestIdleCallback = () => 0;

const galleries = developerRoutes.flatMap(({ routeName }) =>
  routeName.startsWith('DesignSystem') ? [routeName] : [],
);

it.each(galleries)('%s shows everything without a complaint, and asks no server', async (name) => {
  await openScreen(name as 'DesignSystemTokens');
  screen.getByText('Loading');
  expect(console.error).not.toHaveBeenCalled();
  expect(console.warn).not.toHaveBeenCalled();
  expect(server.calls).toEqual([]);
});
