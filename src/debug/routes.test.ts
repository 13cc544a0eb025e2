/*
 * Checks the developers' routes as a build in the 'sit' mode has them: no name comes twice, and
 * the design pages open without console complaints or server calls.
 */
import { screen } from '@testing-library/react-native';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { developerRoutes } from './routes';

// The route list is chosen from `appMode` when its module loads, so the mode must be replaced
// before that import. Jest hoists this call above the imports.
jest.mock('@/engine/environment/env', () => {
  const { ENV: built } = jest.requireActual('@/engine/environment/env');
  return { ENV: { ...built, appMode: 'sit' } };
});

const { server } = prepareScreenTests();
// With it, test builds log how long screens take to open.
globalThis.requestIdleCallback = () => 0;

const names = developerRoutes.map(({ routeName }) => routeName);

it("registers each of the developers' screens once", () => {
  // A Set drops repeats: [A, B, A] would be compared with [A, B] and fail.
  expect(names).toEqual([...new Set(names)]);
});

it.each(names.filter((name) => name.startsWith('DesignSystem')))(
  '%s shows its components without a complaint or the server',
  async (name) => {
    await openScreen(name as 'DesignSystemTokens');
    screen.getByText('Loading');
    // 'Loading' is already one match, so the page has to show some other text as well.
    expect(screen.getAllByText(/\w/).length).toBeGreaterThan(1);
    expect(console.error).not.toHaveBeenCalled();
    expect(console.warn).not.toHaveBeenCalled();
    expect(server.calls).toEqual([]);
  },
);
