import { act, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { receiveSlice } from '@/engine/store/slices/receiveSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { countCardChanges } from '@/services/shared-data/cardFigures';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, layOut, press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

/**
 * Cards and accounts get their PayNow codes from different paths, so the path that is called also
 * tells who receives.
 */
const CODE = '/receipt/qrcode/create/personal';
const CARD_CODE = '/paynowOrder/generateQR';
const ACCOUNT_CODE = '/generateVaQR';
const PAYMENT = '/queryPayNowOrder';

const { dispatch } = appStore;
const { actions } = userSlice;

const account = (currency: 'SGD' | 'USD') => ({
  cardNumber: `N-${currency}`,
  accountId: currency,
  currency,
});
/**
 * The label that tests press, Gold(1234), comes from the product and the end of the display
 * number, while requests for a code carry cardNo.
 */
const card = {
  customerCardInfoId: 7,
  cardNo: 'seven',
  cardProductNo: 'S',
  cardProductName: 'Gold',
  dispalyCardNo: '****1234',
  dispalyCardNo2: '****1234',
  currency: 'SGD',
  currencyBalanceView: 0,
} as const;

// Comes first, as it clears what the test before left in the store; the customer is built up after
// it.
beforeEach(() => {
  dispatch(forgetCustomer());
  dispatch(actions.updateLoginStatus(false));
  dispatch(creditCardSlice.actions.setCreditCardList([card]));
  // These numbers are enough for the whole row of tabs while nothing is hidden.
  const channels = [1, 2, 3, 4, 5].map((channelNo) => ({ channelNo, status: 1 }) as const);
  dispatch(repaymentSlice.actions.setChannelList(channels));
  dispatch(actions.setuserAgreementList([{ agreementType: 1, expirationFlag: '1' }]));
  dispatch(actions.setIsUserOpenVA({ SGD: true, USD: true }));
  dispatch(actions.setVirtualAccount({ SGD: { virtualAccount: 'V' }, USD: undefined }));
  dispatch(actions.setVACardInfo({ SGD: account('SGD'), USD: account('USD') }));
});

const open = () => openScreen('TabBar', { screen: 'Receive' });

/**
 * Opens the list of receivers by its heading and presses one by its label.
 */
async function choose(receiver: string) {
  await press('Receiving Account');
  await press(receiver);
}

it('shows no code of the account once a card receives, and asks about it no more', async () => {
  await open();
  await layOut();
  await press('PayNow');
  await press('S$ 50');
  // The amount is sent in cents and as text: S$ 50 becomes 5000.
  expect(await answer(ACCOUNT_CODE, { paynowQrId: 'A' })).toEqual({
    repaymentCardNo: 'N-SGD',
    repaymentAmount: '5000',
  });
  // Two seconds after the code has come, the tab asks whether it was paid. Status 1 leaves the
  // code on the screen.
  await pass(2000);
  expect(await answer(PAYMENT, { paymentStatus: '1' })).toEqual({ paynowQrId: 'A' });
  screen.getByText('Edit Amount');

  await choose('Gold(1234)');
  expect(screen.queryByText('Edit Amount')).toBeNull();
  // At that pace, six seconds would have brought more questions about code A. The count of one
  // shows that they ended when the card took over.
  await pass(6000);
  expect(server.callsTo(PAYMENT)).toHaveLength(1);

  await press('S$ 100');
  expect(await answer(CARD_CODE, { paynowQrId: 'B' })).toMatchObject({
    repaymentCardNo: 'seven',
    repaymentAmount: '10000',
  });
  await pass(2000);
  // One question about A and one about B.
  expect(server.callsTo(PAYMENT)).toHaveLength(2);
  // Read before the answer, because the answer about the paid code is what raises the count.
  const cardChanges = countCardChanges();
  expect(await answer(PAYMENT, { paymentStatus: '2' })).toEqual({ paynowQrId: 'B' });
  expect(countCardChanges()).toBe(cardChanges + 1);
  expect(frontRoute()).toMatchObject({ name: 'ResultPage', params: { status: 'success' } });
  // A paid code is asked about no more, so the count stays at two.
  await pass(6000);
  expect(server.callsTo(PAYMENT)).toHaveLength(2);
});

it('tells of a payment that came while another one was approved above its code', async () => {
  await open();
  await press('PayNow');
  await press('S$ 50');
  await answer(ACCOUNT_CODE, { paynowQrId: 'A' });
  // The sheet comes to the front while code A is still unpaid. The payment is reported only after
  // the return, and must still lead to the page with the result.
  act(() => navigationRef.navigate('ThreeDSSheet'));
  await pass(3000);
  await goBack();
  await pass(2000);
  expect(await answer(PAYMENT, { paymentStatus: '2' })).toEqual({ paynowQrId: 'A' });
  expect(frontRoute()).toMatchObject({ name: 'ResultPage', params: { status: 'success' } });
});

it('ignores the code that another receiver was waiting for', async () => {
  await open();
  await press('PayNow');
  await press('S$ 50');
  // The receiver changes while the request for the code is open, so its answer comes when the
  // PayNow that sent it is gone.
  await choose('Gold(1234)');
  await answer(ACCOUNT_CODE, { paynowQrId: 'A' });
  expect(screen.queryByText('Edit Amount')).toBeNull();
  // Long enough for a first question about the payment, had the late code been taken up.
  await pass(4000);
  expect(server.callsTo(PAYMENT)).toEqual([]);
});

/** Android has no view for what only lays others out, until that fades or is closed to touches. */
function hasOwnView({ type, props }: ReactTestInstance) {
  // Elements of the platform have a string as their type. Components written in React are skipped,
  // as they draw no view themselves.
  if (typeof type !== 'string') return false;
  // The fallbacks are the values of an unset style, so a view counts only if it fades, refuses
  // touches or forbids being collapsed.
  const { opacity = 1, pointerEvents = 'auto' } = StyleSheet.flatten(props.style) ?? {};
  return props.collapsable === false || opacity !== 1 || pointerEvents === 'none';
}

/**
 * Climbs to the root, whose parent is null, and adds one for each ancestor with a view of its own.
 * The element it starts from isn't counted.
 */
function viewsAround({ parent }: ReactTestInstance): number {
  return parent ? Number(hasOwnView(parent)) + viewsAround(parent) : 0;
}

it('leaves the amount in the same views while its code is made: others would close its keypad', async () => {
  await open();
  await press('PayNow');
  // Taken before the press and compared while the request for the code is still unanswered, the
  // moment at which a blurred or closed wrapper would add a view.
  const views = viewsAround(screen.getByText('S$ 50'));
  await press('S$ 50');
  expect(viewsAround(screen.getByText('S$ 50'))).toBe(views);
});

it('fixes the amount of the personal code, and never shows one that was made for another', async () => {
  // In floating point 19.99 times 100 falls just short of 1999, so the amount expected below also
  // shows that cents are rounded and not cut off.
  dispatch(receiveSlice.actions.setVelkPayAmount(19.99));
  await open();
  await layOut();
  const order = { postscript: '', personalPayType: '1' };
  expect(await answer(CODE, { qrcodeCode: 'fixed' })).toEqual({
    ...order,
    fixedAmountFlag: 1,
    amount: 1999,
    currency: 'SGD',
  });
  screen.getByTestId('qr-code');

  // Without a fixed amount the order changes, so the old code has to vanish before the new one is
  // there. The request then carries flag 0 and amount 0.
  await press('Clear Amount');
  expect(screen.queryByTestId('qr-code')).toBeNull();
  expect(server.lastCallTo(CODE)?.body).toEqual({
    ...order,
    fixedAmountFlag: 0,
    amount: 0,
    currency: 'SGD',
  });
  // A lost connection is tried again by itself after the pause of 2500 ms in usePersonalCode.
  server.lastCallTo(CODE)?.loseConnection();
  await pass(2500);
  await answer(CODE, { qrcodeCode: 'open' });
  screen.getByTestId('qr-code');

  await choose('- USD');
  expect(screen.queryByTestId('qr-code')).toBeNull();
  expect(await refuse(CODE)).toMatchObject({ currency: 'USD' });
  // A refusal isn't repeated, however long one waits. The four calls are the fixed amount, the
  // lost one, its repetition and the refused one for dollars; the next needs a press on Retry.
  await pass(5000);
  expect(server.callsTo(CODE)).toHaveLength(4);
  await press('Retry');
  await answer(CODE, { qrcodeCode: 'dollars' });
  screen.getByTestId('qr-code');
});

it('opens the account that was chosen by its terms, and receives on it', async () => {
  dispatch(actions.setIsUserOpenVA({ USD: false }));
  await open();
  await choose('- USD');
  await press('Confirm');
  await press(/I have read and agree/);
  await press('Confirm');
  expect(await answer('/saveUserAgreement')).toEqual({ agreements: [1], currency: 'USD' });
  // The store learns directly that the dollar account is open, so the refused request after this
  // doesn't keep the tab from receiving on it.
  dispatch(actions.setIsUserOpenVA({ USD: true }));
  await refuse('/accountBasicInfos');
  await answer('/queryUserAgreement', [{ agreementType: 1, expirationFlag: '1' }]);
  screen.getByText('- USD');
  expect(screen.queryByText('PayNow')).toBeNull();
});

it('keeps the page that asks for consent while its terms are read, and no longer', async () => {
  dispatch(actions.setIsUserOpenVA({ USD: false }));
  await open();
  await choose('- USD');
  await press('Confirm');
  await press(/I have read and agree/);
  // Reading the terms puts another screen in front; the tick has to survive the way back.
  act(() => navigationRef.navigate('PDFViewer', { url: '' }));
  await goBack();
  expect(screen.getByRole('checkbox').props.accessibilityState).toMatchObject({ checked: true });

  await press('Confirm');
  // Leaves the tab while the consent is still being saved. Its answer comes too late to change the
  // currency, so the next visit begins with SGD.
  act(() => navigationRef.navigate('TabBar', { screen: 'Home' }));
  await answer('/saveUserAgreement');
  await refuse('/queryUserAgreement');
  expect(appStore.getState().global.defaultCurrency).toBe('SGD');
  act(() => navigationRef.navigate('TabBar', { screen: 'Receive' }));
  await pass();
  screen.getByText('- SGD');
});

it('asks no more for a consent that was given on another page', async () => {
  dispatch(actions.setIsUserOpenVA({ USD: false }));
  await open();
  await choose('- USD');
  await press('Confirm');
  screen.getByRole('checkbox');
  act(() => navigationRef.navigate('Notification'));
  // Stands for a consent given elsewhere while the tab is behind another screen. On the return the
  // page with the checkbox must give way to the account.
  dispatch(actions.setIsUserOpenVA({ USD: true }));
  await goBack();
  expect(screen.queryByRole('checkbox')).toBeNull();
  screen.getByText('- USD');
});

it('opens the first way that a card has in place of one that only others have', async () => {
  const dollarCard = {
    ...card,
    cardNo: 'eight',
    cardProductName: 'Travel',
    currency: 'USD',
  } as const;
  // Both labels end in 1234, so the product is what tells the cards apart in the list.
  dispatch(creditCardSlice.actions.setCreditCardList([card, dollarCard]));
  await open();
  await choose('Gold(1234)');
  await press('Ormint');
  await choose('Travel(1234)');
  screen.getByText('Operated by FOMO Pay');
});

it('begins with a card that can receive, and sends nothing to any other', async () => {
  dispatch(actions.setIsUserOpenVA({ SGD: false, USD: false }));
  // Fails canReceive because it still waits for activation; the next one fails for its empty
  // number. The visit therefore begins with the third card of the list.
  const waiting = { ...card, customerCardInfoId: 8, cardProductName: 'New', cardActivateFlag: 1 };
  const made = { ...card, customerCardInfoId: 9, cardProductName: 'Bare', cardNo: '' };
  dispatch(creditCardSlice.actions.setCreditCardList([waiting, made, card]));
  await open();
  // The press on this card must change nothing: the code that follows is still made for card
  // seven.
  await choose('Bare(1234)');
  await press('S$ 50');
  expect(await answer(CARD_CODE, { paynowQrId: 'B' })).toMatchObject({ repaymentCardNo: 'seven' });
  // Ends the first visit, so that the second begins anew with a list in which no card can receive.
  screen.unmount();

  dispatch(creditCardSlice.actions.setCreditCardList([waiting, made]));
  await open();
  await answer('/queryList/v5', { cardList: [waiting, made] });
  expect(screen.queryByText('S$ 50')).toBeNull();
  await press('My Credit Card');
  expect(frontRoute()?.name).toBe('Credit');
});

it('waits for no card once the account is there', async () => {
  dispatch(creditCardSlice.actions.setCreditCardList([]));
  await open();
  screen.getByText('- SGD');
  screen.getByText('PayNow');
  // The empty list of cards is asked for again, but as the account can receive, a refusal brings
  // up no Retry.
  await refuse('/queryList/v5');
  expect(screen.queryByText('Retry')).toBeNull();
});

it('leads home whoever has nothing to receive on, once that is certain', async () => {
  dispatch(creditCardSlice.actions.setCreditCardList([]));
  dispatch(actions.setIsUserOpenVA({ SGD: false, USD: false }));
  await open();
  // After a refusal it is still open whether there are cards, so the tab offers Retry. Only the
  // empty list that follows makes it certain that there are none.
  await refuse('/queryList/v5');
  await press('Retry');
  await answer('/queryList/v5', { cardList: [] });
  expect(screen.getByText('Please apply for a credit card')).toBeTruthy();
});

it('waits for what the home is asking for, and asks for none of it again', async () => {
  // Drops the customer from beforeEach, so that everything listed below has to be loaded.
  dispatch(forgetCustomer());
  dispatch(actions.updateLoginStatus(true));
  const brought = {
    '/queryList/v5': { cardList: [card] },
    '/queryTradeChannel': [{ channelNo: 2, status: 1 }],
    '/queryUserAgreement': [{ agreementType: 1, expirationFlag: '1' }],
    '/accountLimitInfos': { sgd: { virtualAccount: 'V' } },
    '/accountBasicInfos': { sgd: account('SGD') },
  };
  await openScreen('TabBar', { screen: 'Home' }, []);
  // By now another request would take the place of the home's.
  await pass(4000);
  act(() => navigationRef.navigate('TabBar', { screen: 'Receive' }));
  await pass();
  // The requests were sent before the tab was opened. Answering them is enough to fill it, and one
  // call for each path shows that the tab joined them.
  for (const [path, data] of Object.entries(brought)) await answer(path, data);
  screen.getByText('PayNow');
  for (const path of Object.keys(brought)) expect(server.callsTo(path)).toHaveLength(1);
});

it('asks for no account again of somebody with a card who has none', async () => {
  dispatch(actions.setIsUserOpenVA({ SGD: false, USD: false }));
  // Null says that there is no account, which is an answer; undefined, as in the next test, says
  // that nothing is known yet and makes the tab ask.
  dispatch(actions.setVirtualAccount({ SGD: null, USD: null }));
  await open();
  screen.getByText('Gold(1234)');
  expect(server.callsTo('/accountLimitInfos')).toEqual([]);
});

it('says on a later visit, too, that what it needs could not be loaded', async () => {
  dispatch(actions.setVirtualAccount({ SGD: undefined, USD: undefined }));
  dispatch(actions.setIsUserOpenVA({ SGD: false, USD: false }));
  await open();
  // An empty answer settles that there is no account, so the card can be shown.
  await answer('/accountBasicInfos', {});
  screen.getByText('Gold(1234)');

  // Going to another screen and back makes a later visit, which asks again as the account is still
  // unknown.
  act(() => navigationRef.navigate('SetAmount'));
  await goBack();
  await refuse('/accountBasicInfos');
  // After the refusal not even the card is shown, until Retry brings an answer.
  expect(screen.queryByText('Gold(1234)')).toBeNull();
  await press('Retry');
  await answer('/accountBasicInfos', {});
  screen.getByText('Gold(1234)');
});
