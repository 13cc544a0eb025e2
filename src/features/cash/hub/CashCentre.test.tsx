/*
 * Drives the cash centre through its whole course, with the test playing the server. A test opens
 * the hub, answers its request for products, then follows a tap through the card check and the
 * dialogs to the route that ends up in front. Requests are answered or refused one at a time, so
 * the order of those calls mirrors the order in which the screen asks. User, storage and store
 * outlive a single test, which is why the customer, the guide flag and a usable card are set anew
 * before each one.
 */
import { act, screen } from '@testing-library/react-native';
import { LoadingIcon } from '@/design/icons/genericIcons';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { LS } from '@/engine/utilities';
import { reportedCalls } from '@/platform/analytics';
import { postQuietly } from '@/services/requests/postQuietly';
import { bareCard } from '@/testing/card';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { goBack, press } from '@/testing/userActions';
import { fetchProducts } from '../api';
import { getHubProducts } from '../hubProducts';

const { server, answer, refuse } = prepareScreenTests();
const PRODUCTS = '/center/document';
const APPLICATIONS = '/queryUserApplications';

/**
 * Between them they cover a loan whose limit of 0 must still be shown, a product without a limit,
 * and one that boolAllow hides.
 */
const products = [
  { type: 'fundra', title: 'Loan', buttonText: 'Borrow', url: 'https://l.example', maxLoanCash: 0 },
  { type: 'remitto', title: 'Transfer', buttonText: 'Send' },
  { type: 'secret', title: 'Not for you', boolAllow: false },
];

const card = {
  ...bareCard,
  currencyBalanceView: 0,
  activationCode: 'ACTIVE',
  cardBlockFlag: 1,
} as const;

const inactive = { ...card, activationCode: 'INACTIVE', virtualActivateFlag: 1 } as const;

/**
 * Replaces the whole list. Called without cards it leaves none in the store, and a tap on a
 * product then asks the server for them.
 */
const hold = (...cards: (ServerCardRecord & { currencyBalanceView: number })[]) =>
  void appStore.dispatch(creditCardSlice.actions.setCreditCardList(cards));

beforeEach(async () => {
  UserInfoService.getInstance().saveUserInfo({ userId: 7, authorizedStatus: 1 });
  await LS.set('remittoGuide', true);
  hold(card);
});

const openHub = async () => {
  await openScreen('CashCentre');
  await answer(PRODUCTS, products);
};

it('offers what the customer is allowed, and opens it', async () => {
  await openHub();
  expect(screen.queryByText('Not for you')).toBeNull();
  screen.getByText('Max loan up to: S$0.00');
  expect(getHubProducts()).toEqual(['fundra', 'remitto']);
  // The remembered products belong to one customer: user 8 gets undefined, not the list of user 7.
  UserInfoService.getInstance().saveUserInfo({ userId: 8 });
  expect(getHubProducts()).toBeUndefined();
  UserInfoService.getInstance().saveUserInfo({ userId: 7, authorizedStatus: 1 });

  await press('Borrow');
  const url = 'https://l.example?language=en';
  expect(frontRoute()).toMatchObject({ name: 'WebviewPage', params: { url } });
  act(() => navigationRef.goBack());
  await press('Send');
  expect(frontRoute()?.name).toBe('Remitto');
});

it('offers what can be borrowed after the last loan, and counts its page once', async () => {
  await openHub();
  act(() => navigationRef.navigate('CashRecords'));
  await goBack();
  // Coming back to the hub loads the products again, here with a higher limit, while the page view
  // must still have been counted once.
  await answer(PRODUCTS, [{ ...products[0], maxLoanCash: 800 }]);
  screen.getByText('Max loan up to: S$800.00');
  expect(reportedCalls.filter(({ values }) => /page_view/.test(String(values[0])))).toHaveLength(1);
});

it('reports no failure of a load that gives way to the same one from elsewhere', async () => {
  // The request is already under way from outside the screen when the hub makes the same one.
  // Whatever is cancelled on that account must not be reported as a failure, and the products must
  // still appear.
  void fetchProducts(postQuietly);
  await openScreen('CashCentre');
  await answer(PRODUCTS, products);
  await answer(PRODUCTS, products);
  screen.getByText('Borrow');
  expect(JSON.stringify(reportedCalls)).not.toContain('failure');
});

// State 3 counts as under review, as 0 and 1 do. With 2 and 4 nothing is pending, so the customer
// is told that a card is required.
it.each([
  ['Borrow', [3], 'Credit Card Application Under Review', 'Fundra'],
  ['Send', [3], 'Credit Card Application Under Review', 'Remitto'],
  ['Borrow', [2, 4], 'Velk Credit Card Required', 'Fundra'],
  ['Send', [2, 4], 'Velk Credit Card Required', 'Remitto'],
])('guides whoever taps “%s” with applications in %j', async (button, states, title, product) => {
  hold({ ...card, activationCode: 'APPLYING' });
  await openHub();
  await press(button);
  await answer(
    APPLICATIONS,
    states.map((channelApplyState) => ({ channelApplyState })),
  );
  screen.getByText(title);
  // The text has to end in the product's name, so a dialog worded for the other product fails
  // here.
  screen.getByText(new RegExp(`${product}\\.$`));
});

it('takes a customer whose applications are not known on to a card for the product', async () => {
  hold();
  await openHub();
  await press('Borrow');
  // When the cards can't be loaded, the tap ends in a message and the applications aren't even
  // asked for.
  await refuse('/queryList/v5');
  screen.getByText('Failed, please try again');
  expect(server.callsTo(APPLICATIONS)).toHaveLength(0);

  await press('Borrow');
  await answer('/queryList/v5', { cardList: [] });
  // Not knowing the applications doesn't stop the customer: the dialog for someone without a card
  // opens all the same.
  await refuse(APPLICATIONS);
  await press('Add it');
  // The dialog navigates 200 ms after it closes, so 300 is enough to see the new route.
  await pass(300);
  const params = { from: 'cashCentre', product: 'fundra' };
  expect(frontRoute()).toMatchObject({ name: 'EnterCardInfo', params });
});

it('opens nothing for a customer who has gone elsewhere while the cards were loading', async () => {
  hold();
  await openHub();
  await press('Borrow');
  // Proves that the cards are still loading, so their answer comes after the hub has been left.
  screen.UNSAFE_getByType(LoadingIcon);
  act(() => navigationRef.goBack());
  await answer('/queryList/v5', { cardList: [card] });
  expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar']);
});

it('activates the card whose code was entered, and goes on with the product', async () => {
  hold(inactive);
  await openHub();
  await press('Borrow');
  await press('Activate');
  expect(await answer('/managerRovuvOtp', { extendMap: { SESSION_ID: 'S' } })).toMatchObject({
    cardNo1: 'seven',
  });
  // The stored card is swapped after the code was sent. The activation must still name "seven",
  // for which the code was requested, and not "another".
  hold({ ...inactive, cardNo: 'another', creditLimit: 9000 });
  await pass(1000);
  await typeSmsCode('123456');
  await answer('/managerRovuvVerfiyOtp', true);
  await pass(1000);
  expect(await answer('/activeRovuv/v2', {})).toMatchObject({
    cardNumber: 'seven',
    activateType: 2,
  });
  // The cards are loaded again after the activation, and the product then opens without a second
  // tap.
  await answer('/queryList/v5', { cardList: [card] });
  expect(frontRoute()?.name).toBe('WebviewPage');
});

it.each([
  ['after the gate', false, ['TabBar', 'CashCentre']],
  ['past the gate once the card was activated', true, ['TabBar', 'CashCentre', 'WebviewPage']],
])('resumes a product %s, once the products are there', async (_, isActivated, routes) => {
  // With a cardBlockFlag of 2 the gate stays shut, so resuming through it ends in a message, while
  // resuming after an activation goes past it.
  hold({ ...card, cardBlockFlag: 2 });
  await openScreen('CashCentre', {
    resumeAt: 1,
    resumeProduct: 'fundra',
    resumeAfterActivation: isActivated,
  });
  await answer(PRODUCTS, products);
  expect(openRoutes().map(({ name }) => name)).toEqual(routes);
  expect(screen.queryAllByText(/None of your cards/)).toHaveLength(isActivated ? 0 : 1);
  // toEqual overlooks members that are undefined, which is what the screen sets the resume
  // parameters to once it has used them.
  expect(openRoutes()[1]?.params).toEqual({});
  expect(server.callsTo(PRODUCTS)).toHaveLength(1);
});
