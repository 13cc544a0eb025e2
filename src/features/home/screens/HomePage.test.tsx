/*
 * Runs the whole home screen against a fake server. A test opens the home, answers or refuses the
 * waiting calls one by one, and then checks the texts, the store, the requests sent or the routes
 * opened. The order of those answers is often the very thing under test, so it can't be changed
 * freely. Each test starts with a signed-in customer whose home is in Singapore dollars, and some
 * name a call by only the end of its path.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { navigationRef, routeNavigate } from '@/engine/navigation/navigationRef';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { RefreshControl } from '@/kit';
import { reportedCalls } from '@/platform/analytics';
import { postQuietly } from '@/services/requests/postQuietly';
import { loadCardList } from '@/services/shared-data/cardData';
import { fakePhone } from '@/testing/fakePhone';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, layOut, press } from '@/testing/userActions';

const cardList = '/velk-service-user/customer/card/collect/queryList/v5';
const customerInfo = '/velk-service-user/customer/info';
const totals = '/velk-service-user/customer/card/collect/queryCustomerTotalInfoList';
const update = '/velk-service-auth/userInfo/update';
const quickEntries = '/velk-service-user/home/quickEntry';

const { answer, refuse, server } = prepareScreenTests();

beforeEach(async () => {
  // The store is shared by all tests here, so the customer of the last one goes first. The
  // currency set next would otherwise be at risk of being forgotten again.
  appStore.dispatch(forgetCustomer());
  appStore.dispatch(globalSlice.actions.setHomeCurrency('SGD'));
  // With an `authorizedStatus` of 1 the customer gets past the identity check. The test of the
  // shortcuts sets it to 0 and lands on `KYC`.
  UserInfoService.getInstance().saveUserInfo({ userId: 1, username: 'Ann', authorizedStatus: 1 });
  await TokenService.getInstance().setToken('token');
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
});

const openHome = () => openScreen('TabBar', { screen: 'Home' }, []);

const dollarCard = {
  customerCardInfoId: 7,
  cardNo: 'a',
  cardProductNo: 'PIR001',
  cardProductName: 'Travel Card',
  dispalyCardNo2: '**** 4092',
  currency: 'USD',
  statementDueAmount: 420,
  canLinkDetail: 1,
};
/**
 * No card in Singapore dollars is among these, which is what makes the home switch to US dollars
 * by itself.
 */
const dollarCards = {
  cardList: [dollarCard],
  sgdCardRepaymentInfo: { balanceDueCount: 0 },
  usdCardRepaymentInfo: { balanceDueCount: 420 },
};

/** Leaves the home for another screen and comes back. */
async function visitAgain() {
  act(() => routeNavigate('Notification'));
  await goBack();
}

const record = { userId: 1, defaultCurrency: 'SGD' };

// The customer's record says SGD while the cards say USD. Either answer may come first, and both
// orders have to end in the same state with a single update sent.
test.each([
  ['the cards come last', [customerInfo, cardList]],
  ['the cards come first', [cardList, customerInfo]],
])('a customer whose cards are all in dollars has a home in dollars when %s', async (_, order) => {
  await openHome();
  for (const path of order) await answer(path, path === cardList ? dollarCards : record);
  expect(server.callsTo(update).map(({ body }) => body)).toEqual([{ defaultCurrency: 'USD' }]);
  expect(server.lastCallTo(totals)?.body).toEqual({ currency: 'USD' });
  expect(appStore.getState().global).toMatchObject({
    defaultCurrency: 'USD',
    usdHidePaynow: true,
    onlyUSDCurrency: true,
  });
  // The card and the dollar repayment info both carry 420, and the page shows the figure twice.
  expect(screen.getAllByText('420.00')).toHaveLength(2);

  // On the second visit a card in Singapore dollars has joined the list. The record now says USD,
  // so the home stays with that and no second update goes out.
  await visitAgain();
  await answer(customerInfo, { ...record, defaultCurrency: 'USD' });
  await answer(cardList, { cardList: [dollarCard, { ...dollarCard, currency: 'SGD' }] });
  expect(appStore.getState().global.homeCurrency).toBe('USD');
  expect(server.callsTo(update)).toHaveLength(1);
});

// `homeCurrency` belongs to the home and may change behind another screen. `defaultCurrency` and
// `usdHidePaynow` reach other screens too, so they wait until the home is in front again.
test('an answer behind another screen leaves that one its currency', async () => {
  await openHome();
  act(() => routeNavigate('Notification'));
  await answer(cardList, dollarCards);
  await answer(customerInfo, record);
  expect(appStore.getState().global).toMatchObject({
    homeCurrency: 'USD',
    defaultCurrency: 'SGD',
    usdHidePaynow: false,
  });
  await goBack();
  expect(appStore.getState().global).toMatchObject({ defaultCurrency: 'USD', usdHidePaynow: true });
});

test('whoever comes back to the home after a while sees it as it is now', async () => {
  const phone = fakePhone();
  await openHome();
  await answer(cardList, { cardList: [] });
  await phone.leave();
  await phone.comeBack(60_000);
  // This answers a list asked for on the return after a minute. The first one was empty, so the
  // card can only come from here.
  await answer(cardList, { cardList: [{ ...dollarCard, currency: 'SGD' }] });
  screen.getByText('Travel Card');
});

test('a card that names no currency is among those in Singapore dollars', async () => {
  await openHome();
  // Taking `currency` out leaves a card without that key at all. The home is in SGD, so the name
  // shows only if the card is counted there.
  const { currency, ...made } = dollarCard;
  await answer(cardList, { cardList: [{ ...made, cardNo: null, dispalyCardNo2: null }] });
  screen.getByText('Travel Card');
});

test('the currency chosen meanwhile outlasts answers to older calls', async () => {
  // The flag lets the customer switch currencies. Tests that press one either set it here or get
  // it with the customer's record.
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
  await openHome();
  await press('USD');
  await answer(customerInfo, { defaultCurrency: 'SGD', multiCurrencyFlag: 1 });
  expect(appStore.getState().global.homeCurrency).toBe('USD');
  // The one update is that of the tap. The older record with SGD neither turns the home back nor
  // sends another.
  expect(server.callsTo(update)).toHaveLength(1);

  await answer(cardList, dollarCards);
  expect(screen.getAllByText('420.00')).toHaveLength(2);
  // That of other screens may differ.
  act(() => void appStore.dispatch(globalSlice.actions.setDefaultCurrency('SGD')));
  expect(screen.getAllByText('420.00')).toHaveLength(2);
  // The home's filtered list keeps its dollar card although the default currency has moved to SGD.
  expect(appStore.getState().creditCard.creditCardListFilter).toHaveLength(1);
});

test('answers change nothing for whoever has chosen, be it what was there before', async () => {
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
  await openHome();
  await press('USD');
  // Going back to the currency that was there at first still counts as a choice. Comparing the old
  // value with the new one wouldn't show it, and the USD in the next answer would win.
  await press('SGD');
  await answer(customerInfo, { ...record, defaultCurrency: 'USD', multiCurrencyFlag: 1 });
  expect(appStore.getState().global.homeCurrency).toBe('SGD');

  // The server hears of the last choice last.
  expect(await answer(update, { userId: 1 })).toEqual({ defaultCurrency: 'USD' });
  expect(await answer(update, { userId: 1 })).toEqual({ defaultCurrency: 'SGD' });
});

test('whoever has cards in dollars alone can look at the other currency for longer than a visit', async () => {
  await openHome();
  await answer(cardList, dollarCards);
  await answer(customerInfo, { ...record, multiCurrencyFlag: 1 });
  // This settles the update that the home sends by itself, from SGD to USD. The tap on SGD below
  // makes the second one.
  await answer(update, { userId: 1 });
  await press('SGD');
  await answer(update, { userId: 1 });
  await visitAgain();
  await answer(cardList, dollarCards);
  await answer(customerInfo, { ...record, multiCurrencyFlag: 1 });
  expect(appStore.getState().global.homeCurrency).toBe('SGD');
  // The cards are still all in dollars on the next visit, but the automatic switch isn't repeated,
  // so the count stays at two.
  expect(server.callsTo(update)).toHaveLength(2);
});

test('the currency chosen outlasts a visit while the server is still being told', async () => {
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
  await openHome();
  await answer(customerInfo, { userId: 1, defaultCurrency: 'SGD', multiCurrencyFlag: 1 });
  await press('USD');
  // The update is still open during this visit, so the SGD in the record is older than the choice
  // and is passed over.
  await visitAgain();
  await answer(customerInfo, { userId: 1, defaultCurrency: 'SGD', multiCurrencyFlag: 1 });
  expect(appStore.getState().global.homeCurrency).toBe('USD');

  // Once the update is settled, the record counts again. The SGD that it brings on the next visit
  // therefore replaces the chosen USD.
  await answer(update, { userId: 1, defaultCurrency: 'USD' });
  await visitAgain();
  await answer(customerInfo, { userId: 1, defaultCurrency: 'SGD', multiCurrencyFlag: 1 });
  expect(appStore.getState().global.homeCurrency).toBe('SGD');
});

test('a failed card list reads as no lack of cards, and takes none away', async () => {
  await openHome();
  await refuse(cardList);
  // A dash stands for an unknown number of cards, while the 0 further down comes from an answer.
  // Only the latter may be treated as having no cards.
  screen.getByText('ZAVED (-)');
  expect(screen.queryByText('Welcome to Velk Rovuv App')).toBeNull();
  await press('Retry');
  expect(screen.queryByText('Retry')).toBeNull();
  await answer(cardList, { ...dollarCards, cardList: [] });
  screen.getByText('ZAVED (0)');
  // A refused reload keeps what the last answer said, first an empty list and then, in dollars,
  // the card.
  await visitAgain();
  await refuse(cardList);
  screen.getByText('Add cards');

  await act(async () => appStore.dispatch(globalSlice.actions.setHomeCurrency('USD')));
  await visitAgain();
  await answer(cardList, dollarCards);
  await visitAgain();
  await refuse(cardList);
  screen.getByText('Travel Card');
});

test('what can be spent shows once it is known, and can be asked for again', async () => {
  await openHome();
  await answer(cardList, { cardList: [{ ...dollarCard, currency: 'SGD' }] });
  await refuse(totals);
  // The totals have failed, but the account's limits are still awaited. The text after the dash is
  // "SGD", so there is no "Retry" yet.
  expect(pageText()).toContain('MAX. SPEND LIMIT S$ - SGD');
  await refuse('/accountLimitInfos');
  expect(pageText()).toContain('MAX. SPEND LIMIT S$ - Retry');
  await press('Retry');
  await answer(totals, { customerCreditLimit: 1, currencyBalance: 2 });
  // Who has no account may get no data of one.
  await answer('/accountLimitInfos', null);
  // The figure is `currencyBalance` for a customer with a card and no account. With an account and
  // no card, the same totals give the 1.00 of `customerCreditLimit` in a later test.
  expect(pageText()).toContain('MAX. SPEND LIMIT S$ 2.00');
});

test('whoever has neither a card nor an account has nothing to spend, whatever the totals say', async () => {
  await openHome();
  await refuse(totals);
  await answer('/accountLimitInfos', {});
  // It isn't a failure as long as the cards are on their way.
  expect(screen.queryByText('Retry')).toBeNull();
  await answer(cardList, { cardList: [] });
  // Without a card or an account the amount is certain to be zero, so the failed totals no longer
  // matter and there is no need for a retry.
  expect(pageText()).toContain('MAX. SPEND LIMIT S$ 0.00');
});

test('whoever holds cards applies for another one, and comes back to the home', async () => {
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
  await openHome();
  await answer(cardList, dollarCards);
  // The only card is in dollars, so this side has none to show. The application is still the short
  // one for card holders, as `goApplyCard` counts cards of any currency.
  await press('SGD');
  screen.getByText('You have not applied for a SGD card yet.', { exact: false });
  await press('Apply for cards');
  expect(frontRoute()?.name).toBe('ApplyCard');
  await goBack();
  expect(frontRoute()?.name).toBe('TabBar');
});

test('a sensor that is busy puts the invitation to biometric login off, and no more', async () => {
  const { sensors } = fakePhone();
  const { setHomeNewUserGuideFlag, setHomeNewFeatrueGuideFlag, setHomeCashHubGuideFlag } =
    globalSlice.actions;
  // The guides are marked as seen, which leaves the invitation as the one to come up within the
  // second that `pass` lets go by.
  for (const seen of [setHomeNewUserGuideFlag, setHomeNewFeatrueGuideFlag, setHomeCashHubGuideFlag])
    appStore.dispatch(seen(1));
  const invitation = /enable login by Touch ID/;

  sensors.strong = 'busy';
  await openHome();
  await answer(cardList, dollarCards);
  await pass(1000);
  expect(screen.queryByText(invitation)).toBeNull();
  // The home is opened afresh for the second half. A busy sensor must not be remembered as a
  // refusal, or the invitation would stay away here too.
  screen.unmount();

  sensors.strong = 'ready';
  await openHome();
  await answer(cardList, dollarCards);
  await pass(1000);
  screen.getByText(invitation);
});

test('cards that another screen has asked for are waited for', async () => {
  void loadCardList(postQuietly, () => 'SGD');
  await pass();
  await openHome();
  // The call made before the home opened is still running, and the home joins it in place of
  // sending its own.
  expect(server.callsTo(cardList)).toHaveLength(1);
  // Even after four seconds and another request from elsewhere, an unanswered list must not pass
  // for an empty one.
  await pass(4000);
  void loadCardList(postQuietly, () => 'SGD');
  await pass();
  expect(screen.queryByText('Welcome to Velk Rovuv App')).toBeNull();
  await answer(cardList, { cardList: [{ ...dollarCard, currency: 'SGD' }] });
  expect(screen.getByText('Travel Card')).toBeTruthy();
});

/** Notes what would open in place of opening it. */
function noteOpenedRoutes() {
  // The replaced `dispatch` navigates nowhere, so the home stays in front and several taps can be
  // tried in a row. The returned function lists all routes noted so far, not just the new ones.
  const dispatch = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => {});
  return () =>
    dispatch.mock.calls.map(([action]) => {
      const { name, params } = Object(action).payload;
      return params ? [name, params] : [name];
    });
}

/** All texts in the order of the page. */
const pageText = () =>
  screen
    .getAllByText(/./, { includeHiddenElements: true })
    .map(({ props }) => [props.children].flat().join(''))
    .join(' ')
    .replace(/\s+/g, ' ');

test('each figure stands under its own name', async () => {
  await openHome();
  await answer(cardList, { ...dollarCards, cardList: [] });
  await answer(totals, { customerCreditLimit: 1, currencyBalance: 2 });
  // The figures from 1 to 5 all differ, so a value under the wrong name can't go unnoticed.
  const account = { virtualAccount: 'V', availableBalance: 3, balance: 4, withholdAmount: 5 };
  await answer('/accountLimitInfos', { sgd: account });
  await answer('/accountBasicInfos', { sgd: { tenRovuvFlag: 1 } });
  await press('Tessary');
  expect(pageText()).toContain('MAX. SPEND LIMIT S$ 1.00');
  expect(pageText()).toContain(
    'Available Spend Limit S$ 3.00 Total Balance S$ 4.00 Withhold S$ 5.00',
  );
});

// In the first row the card waits for activation and has no details to open, so the tap leads
// nowhere. In the second the tap passes the id on as the text "7", although the card carries the
// number 7.
test.each([
  [{ cardActivateFlag: 1, canLinkDetail: 0 }, 1, []],
  [{ cardActivateFlag: 2, canLinkDetail: 1 }, 0, [['CardDetail', { customerCardInfoId: '7' }]]],
])(
  'of a card with %j, %i waits for activation, and a tap opens %j',
  async (flags, count, opened) => {
    await openHome();
    await answer(cardList, {
      ...dollarCards,
      cardList: [{ ...dollarCard, ...flags, currency: 'SGD' }],
    });
    expect(screen.queryAllByText('To activate')).toHaveLength(count);
    const openedRoutes = noteOpenedRoutes();
    await press('Travel Card');
    expect(openedRoutes()).toEqual(opened);
  },
);

test('an account is opened only once it is known that there is none', async () => {
  await openHome();
  await press('Tessary');
  const openedRoutes = noteOpenedRoutes();
  // Neither an open call nor, further down, a refused one says that the account is missing. Only
  // the empty answer does, and the offer to apply appears with it.
  expect(screen.queryByText('Apply Now')).toBeNull();
  await answer(totals, {});
  await refuse('/accountLimitInfos');
  expect(screen.queryByText('Apply Now')).toBeNull();
  screen.getByText("Couldn't load");
  // Other parts of the page may have a "Retry" of their own, so the last one is taken.
  fireEvent.press(screen.getAllByText('Retry').at(-1) as ReactTestInstance);
  await pass();
  await answer('/accountLimitInfos', {});
  await press('Apply Now');
  expect(openedRoutes()).toEqual([['TessaryAgree']]);
});

test('the bell counts the unread messages', async () => {
  await openHome();
  await answer('/notification/list', { notifies: { records: [] }, unRead: 3 });
  screen.getByLabelText('Notifications (3)');
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  // An answer without `unRead` takes the number off the label, which is then plain
  // "Notifications".
  await answer('/notification/list', { notifies: { records: [] } });
  await press('Notifications');
  expect(frontRoute()?.name).toBe('Notification');
});

/** The events since the last call, without what every event tells. */
const takeEvents = () =>
  reportedCalls.splice(0).flatMap(({ operation, values: [name, params] }) => {
    // The fields named here are taken out so that `own` holds only what is special to an event.
    // `splice(0)` empties the log as it reads, and calls other than "logEvent" drop out.
    const { flow, module, language, entry_source, ...own } = Object(params);
    return operation === 'logEvent' ? [[flow ?? '', module ?? '', name, own]] : [];
  });

test('shortcuts report their tap and open what the customer may use', async () => {
  await openHome();
  const shortcut = { zhTitle: '', imageUrl: '/icon.svg', open: 1 };
  // The list mixes a group of shortcuts with single ones, and both have to be read.
  await answer(quickEntries, {
    homeQuickEntryList: [
      [
        { ...shortcut, title: 'Cards', appPath: 'Credit' },
        { ...shortcut, title: 'Closed', open: 0 },
      ],
      { ...shortcut, title: 'Union Pay Offers', showSeq: 3, outLinkUrl: 'https://example.com' },
      { ...shortcut, title: 'Apply', appPath: 'ApplyAllKidsRovuv' },
    ],
  });
  const openedRoutes = noteOpenedRoutes();
  // Throws away what opening the home has reported, so that the list below holds only the taps.
  takeEvents();

  expect(screen.queryByText('Closed')).toBeNull();
  // The home still waits for them, and goes on to.
  await pass(4000);
  // The cards aren't known yet, so the tap is held: it neither asks for an application nor opens
  // anything until the list arrives.
  await press('Cards');
  expect(screen.queryByText('Please apply credit card first')).toBeNull();
  expect(screen.queryByText('Add cards')).toBeNull();
  await answer(cardList, { cardList: [] });
  expect(screen.getByText('Please apply credit card first')).toBeTruthy();
  await press('Union Pay Offers');
  await press('Apply');
  expect(openedRoutes()).toEqual([
    ['WebviewPage', { url: 'https://example.com' }],
    ['ApplyAllKidsRovuv'],
  ]);

  UserInfoService.getInstance().saveUserInfo({ authorizedStatus: 0 });
  await press('Cards');
  // The identity check comes before the one for cards, since this customer has no card either and
  // yet gets `KYC`.
  expect(openedRoutes().at(-1)).toEqual(['KYC']);

  const entry = { source_page: 'home', journey_step: 'card_entry' };
  // Four taps make five events, because the application is reported in its own flow as well as on
  // the home. Taps on "Cards" count even when the customer is turned away.
  expect(takeEvents()).toEqual([
    ['home', 'card_management', 'click', {}],
    ['home', 'unionpay_offers', 'click', { position: 3 }],
    ['card_application', 'home', 'click_apply_entry', expect.objectContaining(entry)],
    ['home', 'apply_card', 'click', entry],
    ['home', 'card_management', 'click', {}],
  ]);
});

test('shortcuts that could not be loaded can be asked for again, also by pulling down', async () => {
  await openHome();
  await refuse(quickEntries);
  await press('Retry');
  // An answer without data is still an answer, so the failure goes away although there is nothing
  // to show.
  await answer(quickEntries, null);
  expect(screen.queryByText("Couldn't load")).toBeNull();
  const { onRefresh } = screen.UNSAFE_getByType(RefreshControl).props;
  act(() => onRefresh());
  await answer(quickEntries, { homeQuickEntryList: [{ title: 'Deals' }] });
  screen.getByText('Deals');
  act(() => onRefresh());
  // A refused refresh leaves the loaded shortcuts in place and shows no failure over them.
  await refuse(quickEntries);
  screen.getByText('Deals');
});

test('any "Retry" brings back the whole home', async () => {
  const lost = [cardList, totals, '/accountLimitInfos', quickEntries];
  await openHome();
  for (const path of lost) await refuse(path);
  const retries = screen.getAllByText('Retry').length;
  // Four lost calls make three buttons, as the spend limit rests on both the totals and the
  // account's limits.
  expect(retries).toBe(3);
  for (let place = 0; place < retries; place += 1) {
    // The buttons are looked up anew in each round because a retry redraws them. Refusing all four
    // calls again brings them back for the next place.
    fireEvent.press(screen.getAllByText('Retry')[place] as ReactTestInstance);
    await pass();
    for (const path of lost) await refuse(path);
  }
});

test('banners come from the configuration and report their tap', async () => {
  await openHome();
  const items = ['a.png', 'b.png'].map((name) => ({ bannerImageUrl: `https://x.example/${name}` }));
  await act(async () => appConfigCache.update({ indexBannerData: { open: 1, en: items, zh: [] } }));
  await layOut();
  // A layout of no size follows the real one, and the banners have to stay usable after it.
  await layOut({ x: 0, y: 0, width: 0, height: 0 });
  takeEvents();
  await press('Banner 2 of 2');
  // The same banner is counted from 0 in `banner_index` and from 1 in `position`. Its id is the
  // last part of the picture's address.
  expect(takeEvents()).toMatchObject([
    ['', '', 'banner_click', { banner_index: 1, banner_total_count: 2, click_action: 'unknown' }],
    ['home', 'banner', 'click', { banner_id: 'b.png', position: 2 }],
  ]);
});

test('a double tap on a banner opens one screen', async () => {
  await openHome();
  const banner = { bannerImageUrl: 'https://x.example/a.png', appPath: 'MarktingRuleView' };
  await act(async () =>
    appConfigCache.update({ indexBannerData: { open: 1, en: [banner], zh: [] } }),
  );
  await layOut();
  const picture = screen.getByLabelText('Banner 1 of 1');
  // Both presses fall into one `act`, so the screen isn't drawn anew between them and a guard
  // can't rely on that.
  act(() => {
    fireEvent.press(picture);
    fireEvent.press(picture);
  });
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual([
    'TabBar',
    'MarktingRuleView',
  ]);
});
