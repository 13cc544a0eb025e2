/*
 * Drives the wallet page against a mocked wallet service that answers through callbacks, first
 * with successes and then with failures, to see which rows change.
 */
import { screen } from '@testing-library/react-native';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

type End = (result: unknown) => void;

/**
 * Jest lets a hoisted mock factory use outer variables only if their names start with `mock`. It
 * is read at each call, so a test can switch to failures halfway.
 */
let mockFails = false;
/** Hoisted, as the mock below is. */
function mockAnswer(data: object) {
  // The callbacks come last, whatever stands before them: of (network, provider, digits, succeed,
  // fail) the slice keeps the last two.
  return (...given: unknown[]) => {
    const [succeed, fail] = given.slice(-2) as [End, End];
    if (mockFails) fail({ code: 'E7', msg: 'Locked' });
    else succeed({ data });
  };
}

jest.mock('@/platform/walletService', () => ({
  walletService: {
    // Takes the success callback alone, so `mockFails` has no effect on it.
    isGooglePlayServicesAvailable: (succeed: End) =>
      succeed({ data: { isGooglePlayServicesAvailable: true } }),
    getActiveWalletId: mockAnswer({ activeWalletId: 'W1' }),
    isTokenized: mockAnswer({ isTokenized: true }),
    listTokens: mockAnswer({ listTokens: [] }),
  },
}));

prepareScreenTests();

it('shows what the wallet answers, and of its failures those that say something', async () => {
  mockFails = false;
  await openScreen('GPay');
  // Three operations start with an empty text, which the row shows as a dash.
  expect(screen.getAllByText('-')).toHaveLength(3);
  await press('getActiveWalletId');
  screen.getByText('W1');
  await press('isTokenized');
  screen.getByText('true');

  mockFails = true;
  await press('getActiveWalletId');
  screen.getByText('E7 Locked');
  await press('listTokens');
  screen.getByText('{"code":"E7","msg":"Locked"}');
  // This operation doesn't describe failures, so its earlier answer stays.
  await press('isTokenized');
  screen.getByText('true');
});
