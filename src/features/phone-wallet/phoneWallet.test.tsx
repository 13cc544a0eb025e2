import { act, screen } from '@testing-library/react-native';
import { routePush } from '@/engine/navigation/navigationRef';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

type End = (result: unknown) => void;

const mockWallet = {
  isAvailable: true,
  tokens: [] as unknown[],
  /** What the wallet was given, and how that ends. */
  flows: [] as { name: string; given: unknown; succeed: End; fail: End }[],
};
/** Hoisted, as the mock below is. Without the services that it stands on, the wallet never answers. */
function mockAnswer(read: () => object) {
  return (succeed: End) => {
    if (mockWallet.isAvailable) succeed({ data: read() });
  };
}
function mockFlow(name: string) {
  return (given: string, succeed: End, fail: End) => {
    mockWallet.flows.push({ name, given: JSON.parse(given), succeed, fail });
  };
}

jest.mock('@/platform/walletService', () => ({
  walletService: {
    isGooglePlayServicesAvailable: (succeed: End) =>
      succeed({ data: { isGooglePlayServicesAvailable: mockWallet.isAvailable } }),
    getActiveWalletId: mockAnswer(() => ({ activeWalletId: 'W' })),
    getStableHardwareId: mockAnswer(() => ({ stableHardwareId: 'H' })),
    listTokens: mockAnswer(() => ({ listTokens: mockWallet.tokens })),
    pushTokenize: mockFlow('pushTokenize'),
    tokenize: mockFlow('tokenize'),
  },
}));

const { server, answer, refuse } = prepareScreenTests();
const LIST = '/wallet/mdesList';
const PAYLOAD = '/wallet/digitizationData';

const token = { issuerTokenId: 'r', tokenState: 5, tokenServiceProvider: 3, network: 4 };
const card = { cardNoEncryptV2: 'c', cardProductName: 'Travel Card', mdesDataList: [] };
const payload = { username: 'Grace', displayName: 'Travel', issuerInitiatedDigitizationData: 'D' };

beforeEach(() => {
  Object.assign(mockWallet, { isAvailable: true, tokens: [], flows: [] });
});

test('lists the cards with what the wallet has of them, and "no cards" only when told so', async () => {
  mockWallet.tokens = [token];
  await openScreen('QuickPass');
  await refuse(LIST);
  expect(screen.queryByText('No cards')).toBeNull();
  await press('Retry');
  expect(await answer(LIST, [{ ...card, mdesDataList: [{ tokenUniqueRef: 'r' }] }])).toEqual({
    language: 'en',
  });
  screen.getByText('Added to Google Pay');
  await press('Travel Card');
  expect(frontRoute()?.params).toMatchObject({ cardItem: { added: true, sdkTokenId: token } });
});

const openCard = (cardItem: object = {}) =>
  openScreen('QuickPassAddCard', { cardItem: { ...card, added: false, ...cardItem } }, [
    { name: 'QuickPass' },
  ]);

test.each([
  ['succeed', ['QuickPass', 'QuickPassesultPage']],
  ['fail', ['QuickPass']],
] as const)('one press starts one flow of the wallet, which may %s', async (end, routes) => {
  await openCard();
  await press('Add to');
  expect(mockWallet.flows).toEqual([]);
  expect(await answer(PAYLOAD, payload)).toEqual({
    cardNumber: 'c',
    clientCustomerId: 'W',
    deviceId: 'H',
  });
  await press('Add to');
  await press('Add to');
  expect(mockWallet.flows).toMatchObject([
    { name: 'pushTokenize', given: { ...payload, name: 'Grace' } },
  ]);
  mockWallet.flows[0]?.[end]({ data: { issuerTokenId: 'r' } });
  await pass();
  expect(openRoutes().map(({ name }) => name)).toEqual(routes);
});

test('goes on with a token that waits for a proof of identity', async () => {
  await openCard({ sdkTokenId: { ...token, tokenState: 3 } });
  await answer(PAYLOAD, payload);
  await press('Add to');
  const given = { issuerTokenId: 'r', tokenServiceProvider: 3, network: 4, displayName: 'Travel' };
  expect(mockWallet.flows).toMatchObject([{ name: 'tokenize', given }]);
  mockWallet.flows[0]?.fail({ code: 'CANCELED' });
  await pass();
});

test('prepares a card anew at a tap, and hands it over unless the customer has left', async () => {
  await openCard();
  await refuse(PAYLOAD);
  await press('Add to');
  server.waitingCallTo(PAYLOAD).timeOut();
  await pass();
  screen.getByText('something went wrong');

  await press('Add to');
  await press('Add to');
  act(() => routePush('Language'));
  await answer(PAYLOAD, payload);
  expect(mockWallet.flows).toEqual([]);
  await goBack();
  await press('Add to');
  await answer(PAYLOAD, payload);
  expect(mockWallet.flows).toMatchObject([{ name: 'pushTokenize' }]);
});

test('does without a wallet that the phone lacks', async () => {
  mockWallet.isAvailable = false;
  await openScreen('QuickPass');
  await answer(LIST, [card]);
  screen.getByText('Travel Card');
  await openCard();
  await press('Add to');
  screen.getByText('Can not use Google Wallet on your phone');
  expect(mockWallet.flows).toEqual([]);
});

test('asks nothing about a card that was added', async () => {
  await openCard({ added: true });
  screen.getByText('Added to Google Pay');
  expect(server.calls).toHaveLength(0);
});
