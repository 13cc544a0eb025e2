/*
 * Drives the Credit screen through the app's store and routes, with the server's replies given by
 * path. `openList` sets the default currency, opens the screen and answers the first request for
 * the list. The tests then press labels, answer the requests that follow in the order the flow
 * needs, and look at the text, the routes and the store. `answer` also yields the body that was
 * sent, so some tests check a request while they reply to it.
 */
import { act, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { goBack, layOut, press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const LIST = '/queryList/v5';
const TOTALS = '/queryCustomerTotalInfoList';
const LIMITS = '/accountLimitInfos';

/**
 * By default the card has nothing left to do: its detail can be opened and neither flag asks for a
 * button. `more` is spread last, so a test can override any default, even with `undefined`.
 */
const card = (id: number, more: object) => ({
  customerCardInfoId: id,
  cardNo: `no-${id}`,
  cardProductName: `Card ${id}`,
  dispalyCardNo2: `**** ${id}`,
  currency: 'SGD',
  canLinkDetail: 1,
  virtualActivateFlag: 2,
  physicalActivateFlag: 2,
  ...more,
});

/**
 * A count other than 0 keeps the note about there being no period off the page.
 */
const summary = { outStandingAmtCount: 5 };

async function openList(...cardList: object[]) {
  act(() => {
    appStore.dispatch(globalSlice.actions.setDefaultCurrency('SGD'));
    appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
  });
  await openScreen('Credit');
  await answer(LIST, { cardList, sgdCardRepaymentInfo: summary, usdCardRepaymentInfo: {} });
}

const defaultCurrency = () => appStore.getState().global.defaultCurrency;

it('shows one currency at a time, and keeps it once a card is opened', async () => {
  // Totals are requested per currency, so the reply depends on the body: 100 for SGD and 200
  // otherwise.
  server.when(TOTALS, (call) =>
    call.answer({ customerCreditLimit: call.body.currency === 'SGD' ? 100 : 200 }),
  );
  await openList(card(1, {}), card(2, { currency: 'USD' }));
  screen.getByText('Card 1');
  screen.getByText('100.00');
  expect(screen.queryByText('Card 2')).toBeNull();

  await press('USD');
  screen.getByText('Card 2');
  screen.getByText('200.00');
  expect(screen.queryByText('Card 1')).toBeNull();
  // The tab changes only what is shown. The stored default follows when a card is opened, as
  // checked below.
  expect(defaultCurrency()).toBe('SGD');

  await press('Card 2');
  expect(frontRoute()).toMatchObject({ name: 'CardDetail', params: { customerCardInfoId: '2' } });
  expect(defaultCurrency()).toBe('USD');
  expect(appStore.getState().creditCard.selCardDetail?.cardNo).toBe('no-2');

  await goBack();
  // Coming back loads the list again, and the USD card is still the one shown because that
  // currency was kept.
  await answer(LIST, { cardList: [card(1, {}), card(2, { currency: 'USD' })] });
  screen.getByText('Card 2');
});

it('shows the cards that there are when none is in the default currency', async () => {
  await openList(card(2, { currency: 'USD' }));
  screen.getByText('Card 2');
  // With no SGD card there is no tab for it either, and the totals are asked for in USD although
  // the default is SGD.
  expect(screen.queryByText('SGD')).toBeNull();
  expect(await answer(TOTALS, { customerCreditLimit: 200 })).toEqual({ currency: 'USD' });
  screen.getByText('200.00');
});

it('draws the limit of cards and account once both are known, also after another try', async () => {
  // Forgets the customer and logs in again, so that neither the totals nor the account are known
  // at the start.
  appStore.dispatch(forgetCustomer());
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  await openList(card(1, {}));
  await refuse(TOTALS);
  // The totals have failed, but the account limits are still on their way, so no failure is shown
  // yet.
  expect(screen.queryByText("Couldn't load")).toBeNull();
  await answer(LIMITS, { sgd: { virtualAccount: 'V', balance: 50 } });
  await layOut();
  // The account is known now but the totals aren't, so there is no share to draw.
  expect(screen.queryByText(/%/)).toBeNull();
  await press('Retry');
  await answer(TOTALS, { customerCreditLimit: 100, creditLimit: '1,950' });
  await answer(LIMITS, { sgd: { virtualAccount: 'V', balance: 50 } });
  await layOut();
  // The whole is 50 in the account plus a credit limit of 1,950, which makes 2,000, and 100 of
  // that is 5%.
  screen.getByText('5%');
  screen.getByText('2,000.00');
});

/**
 * Goes from the button through the dialog and the code to the point where the activation request
 * is due. That request is left for the caller to answer.
 */
async function activateVirtualCard() {
  await press('Activate Virtual Card');
  await pass(500);
  await press('Activate');
  expect(await answer('/managerRovuvOtp', { otp: 'ABC', extendMap: { SESSION_ID: 'S' } })).toEqual({
    cardNo1: 'no-1',
    decryptFlag: true,
  });
  await pass(500);
  await typeSmsCode('123456');
  await answer('/managerRovuvVerfiyOtp');
}

it('offers no detail of a card that waits for its activation, and activates it with a code', async () => {
  await openList(card(1, { canLinkDetail: 0, virtualActivateFlag: 1, physicalActivateFlag: 1 }));
  await press('Card 1');
  screen.getByText('Please activate card first');
  expect(frontRoute()?.name).toBe('Credit');

  await activateVirtualCard();
  expect(await answer('/activeRovuv/v2')).toMatchObject({ activateType: 2, cardNumber: 'no-1' });
  // The loading sign stays after the activation succeeded, until the list has come anew. The tile
  // is therefore up to date by the time the success text is read.
  screen.getByText('Loading...');
  await answer(LIST, { cardList: [card(1, { physicalActivateFlag: 1 })] });
  expect(screen.queryByText('Activate Virtual Card')).toBeNull();
  screen.getByText('Your card has been activated.');
  screen.getByText('Activate Physical Card');
});

it('offers nothing to do with a card that is still being made, whatever else is known of it', async () => {
  const config = { ...appConfigCache.get(), pirelCode: [''] };
  jest.spyOn(appConfigCache, 'get').mockReturnValue(config);
  const made = { cardNo: '', currency: undefined, canLinkDetail: 0 };
  await openList(
    card(1, {}),
    card(2, { ...made, virtualActivateFlag: 1, physicalActivateFlag: 1 }),
    card(3, { ...made, physicalActivateFlag: 3 }),
  );
  // Flags of 1 and 3 bring up the buttons to activate and to issue on other cards, so their
  // absence here comes from the card still being made.
  expect(screen.queryByText(/^(Activate|Issue)/)).toBeNull();
  // A card without a currency is still listed beside those of the shown one.
  screen.getByText('Card 3');
  await press('Card 2');
  screen.getByText('Processing');
});

it.each([
  [true, 'TessaryIndex', undefined],
  [false, 'TessaryAgree', { currency: 'USD' }],
])(
  'leads from the activation to the account that the card spends from, open: %p',
  async (isOpen, name, params) => {
    // The two currencies get opposite values, so a look at SGD instead of the card's own USD would
    // lead to the wrong route in both rows.
    appStore.dispatch(userSlice.actions.setIsUserOpenVA({ SGD: !isOpen, USD: isOpen }));
    await openList(card(1, { productType: 4, virtualActivateFlag: 1, currency: 'USD' }));
    await activateVirtualCard();
    await answer('/activeRovuv/v2');
    await answer(LIST, { cardList: [] });
    const { btnFun }: { btnFun?: () => void } = Object(frontRoute()?.params);
    act(() => btnFun?.());
    expect(frontRoute()).toMatchObject({ name, params });
    if (isOpen) expect(defaultCurrency()).toBe('USD');
  },
);

it('leaves alone a payment to approve that comes before the end of an activation', async () => {
  await openList(card(1, { productType: 4, virtualActivateFlag: 1 }));
  await activateVirtualCard();
  // The sheet opens while the activation request is still unanswered. The result page then has to
  // go in beneath it, so that the sheet stays in front.
  act(() => routePush('ThreeDSSheet'));
  await answer('/activeRovuv/v2');
  await answer(LIST, { cardList: [] });
  expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar', 'ResultPage', 'ThreeDSSheet']);
});

// A block flag of 2 locks the card and 1 doesn't. The button is there in both cases; the lock only
// disables it and adds the “Blocked” label.
it.each([
  ['Activate Physical Card', { physicalActivateFlag: 1, cardBlockFlag: 2 }, true],
  ['Activate Physical Card', { physicalActivateFlag: 1, cardBlockFlag: 1 }, false],
  ['Issue Physical Card', { physicalActivateFlag: 3, cardBlockFlag: 2 }, true],
  ['Issue Physical Card', { physicalActivateFlag: 3, cardBlockFlag: 1 }, false],
])('offers “%s” for %p, locked: %p', async (name, state, isLocked) => {
  const config = { ...appConfigCache.get(), pirelCode: [''] };
  jest.spyOn(appConfigCache, 'get').mockReturnValue(config);
  await openList(card(1, state));
  const button = screen.getByRole('button', { name });
  expect(button.props.accessibilityState.disabled).toBe(isLocked);
  expect(Boolean(screen.queryByLabelText('Blocked'))).toBe(isLocked);
});

it('keeps the cards when they fail to load anew, and offers others only to who has none', async () => {
  await openList(card(1, {}));
  // Leaving for the detail and coming back makes the page request its list again, which the next
  // step refuses.
  await press('Card 1');
  await goBack();
  await refuse(LIST);
  screen.getByText('Card 1');
  expect(screen.queryByText('No credit card yet')).toBeNull();

  await press('Card 1');
  await goBack();
  await answer(LIST, { cardList: [] });
  screen.getByText('No credit card yet');
  act(() => routePush('Notification'));
  await goBack();
  // That there are none stays on the page while they load again.
  screen.getByText('No credit card yet');
  await press('Apply for Velk Card');
  expect(frontRoute()?.name).toBe('ApplyAllKidsRovuv');
});
