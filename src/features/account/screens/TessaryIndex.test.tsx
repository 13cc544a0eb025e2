/*
 * Opens the account's home against a fake server and checks where its tiles lead under different
 * terms, limits, linked cards and channels. The helper openHome sets the standing answers and then
 * opens the page; requests without a standing answer, such as the saving of consents, wait until a
 * test answers or refuses them. Store flags have to be set before the page opens, since they
 * decide whether the guide covers it and whether a currency switch is there. Several tests change
 * the route or the data while a request is still waiting.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import type { ServerCall } from '@/testing/FakeServer';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const { setTessaryFirstOpenGuideFlag, setTessaryCurrencyGuideFlag, setDefaultCurrency } =
  globalSlice.actions;
const SAVE = '/saveUserAgreement';
const LIMITS = '/accountLimitInfos';
const BASICS = '/accountBasicInfos';
const CHANNELS = '/queryTradeChannel';

/**
 * The position gives the kind of terms: account is 1, bank 2 and token 3. In these tests '1'
 * stands for accepted terms, '2' for terms never accepted and '0' for changed ones.
 */
type Flags = [account: string, bank: string, token: string];

/** Opens the home of an account whose owner stands so to its terms. */
async function openHome(
  flags: Flags,
  basic: object = {},
  tellChannels = (call: ServerCall) => call.answer([{ channelNo: 4, status: 1 }]),
) {
  // The flags ['2', '1', '2'] become agreements of type 1 and 3 that are missing and one of type 2
  // that is accepted.
  const agreements = flags.map((expirationFlag, index) => ({
    agreementType: index + 1,
    expirationFlag,
  }));
  server.when('/queryUserAgreement', (call) => call.answer(agreements));
  // The extra fields come last and so win over the card number given here. No usd part is sent,
  // which makes the SGD account the one that exists.
  server.when('/accountBasicInfos', (call) =>
    call.answer({ sgd: { cardNumber: '885', ...basic } }),
  );
  server.when('/accountLimitInfos', (call) => call.answer({ sgd: { virtualAccount: '885' } }));
  server.when(CHANNELS, tellChannels);
  server.when('/transactions', (call) => call.answer({ data: [] }));
  await openScreen('TessaryIndex');
}

// Every test starts signed in, on SGD and with both guides off; the test of the guide turns its
// flag on again before it opens the page.
beforeEach(() => {
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  appStore.dispatch(setDefaultCurrency('SGD'));
  appStore.dispatch(setTessaryFirstOpenGuideFlag(false));
  appStore.dispatch(setTessaryCurrencyGuideFlag(0));
});

const BANK = 'Bank Top-Up';
const DIGITAL = 'Digital Asset Top-Up';

// The first row also shows the order of the checks: none of the terms are accepted there, yet the
// limit is what the customer is told of. In the fourth, the changed bank terms do not hold up a
// tile for tokens.
it.each<[string, Flags, object, string, string | RegExp]>([
  ['an account over its limit', ['2', '2', '2'], { vaLimitExceededFlag: 1 }, BANK, 'Got It'],
  ['changed terms of bank transfers', ['1', '0', '1'], {}, BANK, /^The Lomary agreement has/],
  ['terms of tokens never accepted', ['1', '1', '2'], {}, DIGITAL, /^Ormint receives/],
  ['nothing in the way of tokens', ['1', '0', '1'], {}, DIGITAL, 'Choose Top-Up Method'],
  [
    'a linked card that takes no tokens',
    ['1', '1', '1'],
    { creditCardNumber: '1', cardProductNo: 'UNP001' },
    DIGITAL,
    /^This feature is currently unavailable/,
  ],
])('answers a tile by %s', async (_case, flags, basic, tile, text) => {
  await openHome(flags, basic);
  await press(tile);
  screen.getByText(text);
  expect(frontRoute()?.name).toBe('TessaryIndex');
});

it('offers no empty choice of ways to top up while nobody knows them', async () => {
  // Channels left in the store would let the sheet open in spite of the refusal, so the list is
  // emptied first.
  appStore.dispatch(repaymentSlice.actions.setChannelList([]));
  await openHome(['1', '1', '1'], {}, (call) => call.refuse());
  await press(DIGITAL);
  expect(screen.queryByText('Choose Top-Up Method')).toBeNull();
  // The second press has to ask again; a refusal that was remembered would keep the sheet shut.
  server.when(CHANNELS, (call) => call.answer([{ channelNo: 4, status: 1 }]));
  await press(DIGITAL);
  screen.getByText('Choose Top-Up Method');
});

it('opens the bank top-up where the terms are accepted', async () => {
  // The changed token terms, '0' in the last place, must not stop a bank top-up.
  await openHome(['1', '1', '0']);
  await press(BANK);
  expect(frontRoute()?.name).toBe('ReceivePage');
});

it('takes every consent that is missing, sends them and goes on', async () => {
  await openHome(['2', '1', '2']);
  await press(DIGITAL);
  // Nothing is ticked yet, so this confirmation must send nothing; nor must the next one, with one
  // box of two ticked.
  await press('Confirm');
  fireEvent.press(screen.getAllByRole('checkbox')[1] as never);
  await press('Confirm');
  expect(server.callsTo(SAVE)).toHaveLength(0);

  fireEvent.press(screen.getAllByRole('checkbox')[0] as never);
  await press('Confirm');
  // Both missing consents go out in one request: flags 1 and 3 were '2', so the list is [1, 3],
  // without the bank terms accepted before.
  expect(await answer(SAVE)).toEqual({ agreements: [1, 3], currency: 'SGD' });
  await pass(1000);
  screen.getByText('Choose Top-Up Method');
});

it('stays where it is when a consent could not be recorded', async () => {
  await openHome(['1', '2', '1']);
  await press(BANK);
  fireEvent.press(screen.getByRole('checkbox'));
  await press('Confirm');
  await refuse(SAVE);
  // Time passes before the check, so that a step forward taken with a delay would be caught too.
  await pass(1000);
  expect(frontRoute()?.name).toBe('TessaryIndex');
});

it('leads nobody on who has left before the consent was recorded', async () => {
  await openHome(['1', '2', '1']);
  await press(BANK);
  fireEvent.press(screen.getByRole('checkbox'));
  await press('Confirm');
  // The customer moves on while the save is waiting; its answer must not open the bank top-up over
  // the new page.
  act(() => navigationRef.navigate('TessaryToken'));
  await answer(SAVE);
  expect(frontRoute()?.name).toBe('TessaryToken');
});

it('repays from the account only once its terms were accepted', async () => {
  appStore.dispatch(repaymentSlice.actions.setRepaymentFrom('HomePage'));
  await openHome(['2', '1', '1']);
  await press('Repayment');
  expect(frontRoute()?.name).toBe('TessaryAgree');
  // The detour through the terms must keep where the repayment was started from.
  expect(appStore.getState().repayment.repaymentFrom).toBe('HomePage');
});

// Each row gives the multi-currency flag and the currency guide flag expected afterwards: with one
// currency it stays 0, with several it becomes 2.
it.each([
  [0, 0],
  [1, 2],
])(
  'guides a newcomer once; with several currencies (%i) that covers their switch',
  async (multi, flag) => {
    appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(multi));
    appStore.dispatch(setTessaryFirstOpenGuideFlag(true));
    await openHome(['1', '1', '1']);
    for (const button of ['Next', 'Next', 'I got it']) await press(button);
    const { tessaryFirstOpenGuideFlag, tessaryCurrencyGuideFlag } = appStore.getState().global;
    expect([tessaryFirstOpenGuideFlag, tessaryCurrencyGuideFlag]).toEqual([false, flag]);
    // The setup before each test does not touch this flag, so it is put back by hand.
    appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(0));
  },
);

it('shows no balance and opens no entry before it knows the account, and asks again', async () => {
  // Clears what is known of the customer, so that the page starts without any account data.
  appStore.dispatch(forgetCustomer());
  server.when('/queryUserAgreement', (call) => call.answer([]));
  server.when('/queryTradeChannel', (call) => call.answer([]));
  server.when('/transactions', (call) => call.answer({ data: [] }));
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
  await openScreen('TessaryIndex');
  // Whether there is a USD account is not known yet, so the press must not lead to its terms.
  await press('USD');
  expect(frontRoute()?.name).toBe('TessaryIndex');
  // The two requests end differently: the card is known now but the balance is not, so a retry has
  // to be offered.
  await refuse(LIMITS);
  await answer(BASICS, { sgd: { cardNumber: '885', tenRovuvFlag: 1 } });
  expect(screen.queryByText('Withheld')).toBeNull();
  await press('Retry');
  await answer(LIMITS, { sgd: { virtualAccount: '885', balance: 80 } });
  screen.getByText('80.00');
  // A string has to match the whole text, so '80.00' does not count as '0.00'; this looks for a
  // balance of zero shown by mistake.
  expect(screen.queryByText('0.00')).toBeNull();
  await refuse(BASICS);

  // Takes the card data away again, so the tile has to wait for a fresh answer before it can
  // decide. That answer then reports the limit.
  act(() => void appStore.dispatch(userSlice.actions.setVACardInfo({ SGD: undefined })));
  await press(BANK);
  expect(frontRoute()?.name).toBe('TessaryIndex');
  await answer(BASICS, { sgd: { cardNumber: '885', vaLimitExceededFlag: 1 } });
  screen.getByText('Got It');
});

it('leads at once to the terms of the other account where it is known that there is none', async () => {
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
  await openHome(['1', '1', '1']);
  // The number of requests before the press is kept, to prove that the known absence of a USD
  // account leads on without asking again.
  const asked = server.callsTo(LIMITS).length;
  await press('USD');
  expect(frontRoute()).toMatchObject({ name: 'TessaryAgree', params: { currency: 'USD' } });
  expect(server.callsTo(LIMITS)).toHaveLength(asked);
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(0));
});
