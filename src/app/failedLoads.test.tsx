/*
 * Makes the call that a screen depends on fail, and checks that the screen says so instead of
 * looking empty and that its button tries again. Each row names the call, an answer to it and a
 * text which that answer brings. One test body serves all rows: it prepares the open card, visits
 * the screen, goes through the failures that apply, and at last answers and looks for the text.
 * Another test holds the rows and the exceptions against the list of faulted screens. The store is
 * shared, so the customer is forgotten before each test.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { TOAST_EXIT_MS } from '@/kit/overlays/createToastHost';
import { ToastBox } from '@/kit/overlays/ToastBox';
import { noteFiguresAsked } from '@/services/shared-data/cardFigures';
import { rewardedCardId } from '@/services/shared-data/storeRewards';
import { bareCard } from '@/testing/card';
import { enterRewards } from '@/testing/enterRewards';
import type { ServerCall } from '@/testing/FakeServer';
import { SMALL_PHONE, setWindowSize } from '@/testing/layOutAsPhone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { type Visit, visit } from '@/testing/visit';
import { whatNobodyReaches } from '@/testing/whatNobodyReaches';
import { faultedScreens } from '../../e2e/faultedScreens';

// Granted from the start, so that a screen which needs the camera goes straight on to its call and
// isn't held up by asking.
jest.mock('@/platform/cameraPermission', () => ({
  getCameraPermission: async () => ({ granted: true, canAskAgain: false }),
}));

const { server } = prepareScreenTests();
// Set while the module loads, before any screen is opened. The checks with `whatNobodyReaches` are
// thus made where room is scarcest.
setWindowSize(SMALL_PHONE);

beforeEach(() => {
  // What one screen has loaded would spare the next its call.
  appStore.dispatch(forgetCustomer());
  // Comes after the customer is forgotten, so that what it prepares is still there when the screen
  // opens.
  enterRewards();
  // The same ids as in the answer of the ApplyCard row, product 2 of card 1, so that its card
  // counts as one applied for.
  appStore.dispatch(
    cardApplyProcessSlice.actions.setAppliedRovuv([{ productId: 2, channelCreditCardId: 1 }]),
  );
});

/**
 * The three ways to fail: no answer arrives at all, the server answers with an error of its own,
 * or it reports success but sends no data. The last is a failure only for some rows.
 */
const lose = (call: ServerCall) => call.loseConnection();
const refuse = (call: ServerCall) => call.refuse({ code: 5, msg: 'Not now.' });
const sendNothing = (call: ServerCall) => call.answer(null);

/**
 * As a union over the routes, it ties the params of a row to its name, so a row can't be given
 * those of another screen.
 */
type LoadingScreen = {
  /**
   * `what` is left out because the tests here are titled by the name of the route.
   */
  [Name in RouteName]: Omit<Visit<Name>, 'what'> & {
    /** The call that the screen can't do without. */
    path: string;
    /**
     * Holds little more than `text` needs. In PartivoRecordDetail, a plan with term 1 out of a
     * `term` of 3 gives “Partivo 1/3Mth”, and in PartivoRecordList an `installTerm` of 6 gives
     * “Bill Instalment, 6Months”. The type is unknown because each path has its own shape, so the
     * compiler won't notice an answer that doesn't fit.
     */
    answer: unknown;
    /** Stands there once the call is answered. */
    text: string;
    /** What is known of the card that is open. */
    card?: Partial<ServerCardRecord>;
    /** The button that tries again, where it isn't the usual one. */
    retry?: string;
    /** It is about one record, so an answer without data has failed too. */
    needsData?: true;
    /** A refusal is for good, and the screen closes. */
    endsByRefusal?: true;
  };
}[RouteName];

/** Every screen that shows what it loads, but for the exceptions below. */
const screens: LoadingScreen[] = [
  {
    name: 'PayStack',
    path: '/queryList/v5',
    answer: { cardList: [{ customerCardInfoId: 1, cardNo: 'one' }] },
    text: 'Scan QR Code',
    before: { '/accountLimitInfos': {}, '/queryUserAgreement': [] },
  },
  {
    name: 'TabBar',
    params: { screen: 'Receive' },
    path: '/queryTradeChannel',
    answer: [{ channelNo: 2, status: 1 }],
    text: 'PayNow',
    before: {
      '/queryList/v5': { cardList: [{ customerCardInfoId: 1, cardNo: 'one' }] },
      '/accountBasicInfos': {},
      '/queryUserAgreement': [],
    },
  },
  {
    name: 'PayDetails',
    params: { txnId: 'UP1' },
    path: '/unionpay/trans/details',
    answer: { merchantName: 'Kopi Corner' },
    text: 'Kopi Corner',
    retry: 'Failed, please try again',
    needsData: true,
  },
  {
    name: 'ApplyCardECM',
    path: '/exists/queryCustomerInfo',
    answer: { custName: 'GRACE TAN' },
    text: 'GRACE TAN',
  },
  {
    name: 'CashCentre',
    path: '/center/document',
    answer: [{ type: 'fundra', title: 'A loan' }],
    text: 'A loan',
  },
  {
    name: 'Remitto',
    path: '/payeeAccountInfo/myList',
    answer: { records: [{ id: 1, accountName: 'Kopi Corner' }] },
    text: 'Kopi Corner',
  },
  {
    name: 'CashRecords',
    path: '/transaction/record',
    answer: { cashRecords: [{ applyNo: 'A1', title: 'My loan' }] },
    text: 'My loan',
    before: { '/pageQuery4app': { data: [] } },
  },
  {
    name: 'CashRecordDetail',
    params: { applyNo: 'A1' },
    path: '/transaction/recordDetail',
    answer: { status: 1 },
    text: 'Submitted',
    needsData: true,
  },
  {
    name: 'DeviceMgt',
    path: '/device',
    answer: [{ deviceName: 'Pixel' }],
    text: 'Pixel',
  },
  {
    name: 'ApplicationStatus',
    path: '/queryUserApplications',
    answer: [{ channelApplyNo: 'A1', channelApplyState: 0, createTime: '2026-05-02 12:00:00' }],
    text: 'Submitted',
  },
  {
    name: 'UploadSupportingDocuments',
    params: { channelApplyNo: 'A1' },
    path: '/querySupplementedData',
    answer: { supplementDatas: [{ supplementedType: 2, thirdOrderId: 'T1' }] },
    text: 'Passport (ID Page)',
  },
  {
    name: 'Notification',
    path: '/notification/list',
    answer: { notifies: { records: [{ messageId: 1, title: 'Welcome' }], total: 1 } },
    text: 'Welcome',
  },
  {
    name: 'Notification',
    params: { tab: 'verification' },
    path: '/3ds/challenge/list',
    answer: { records: [{ challengeId: '1', merchantName: 'Shop', status: 'APPROVED' }] },
    text: 'Shop',
    before: { '/notification/list': { notifies: { records: [{ messageId: 1 }], total: 1 } } },
  },
  {
    name: 'RemittoTransaction',
    path: '/pageQuery4app',
    answer: { data: [{ uniteOrderNo: 'R1' }], pageInfo: { pages: 1 } },
    text: 'No. R1',
  },
  {
    name: 'RemittoDetail',
    params: { uniteOrderNo: 'R1' },
    path: '/detail4App',
    answer: { uniteOrderNo: 'R1', displayPayeeAccountName: 'Wei Ming Lim' },
    text: 'Wei Ming Lim',
  },
  {
    name: 'ReferralCard',
    path: '/generateVaQR',
    answer: { imageUrl: 'https://a.example/qr.png' },
    text: 'my invite code',
    before: { '/accountBasicInfos': { sgd: { cardNumber: '88' } } },
  },
  {
    name: 'PaySetting',
    path: '/setting/pay/query',
    answer: { passwordFlag: false },
    text: 'Not Enabled',
  },
  {
    name: 'AgreementDetail',
    params: { agreementId: '7' },
    path: '/popupDecision',
    answer: { policyUrl: 'https://a.example', agreementType: 'PRIVACY', agreementVersion: '2' },
    text: 'I Agree',
  },
  {
    name: 'PreviousStatementsDetail',
    params: { bill24Period: { customerCreditCardBillInfoId: 7 } },
    path: '/bill/queryDetailListByPager',
    answer: { data: [{ merchantName: 'Book Shop' }], pageInfo: { pages: 1 } },
    text: 'Book Shop',
  },
  {
    name: 'CardDetail',
    path: '/unbill/queryDetailListByPager',
    answer: { data: [{ merchantName: 'Book Shop' }], pageInfo: { pages: 1 } },
    text: 'Book Shop',
    card: { cycleDay: 19 },
  },
  {
    name: 'CardDetail',
    params: { billTab: 'billed' },
    path: '/queryListBy24Period',
    answer: [{ beginBalance: 120 }],
    text: 'Previous Statements',
    card: { cycleDay: 19 },
  },
  {
    name: 'CardDetail',
    path: '/queryCustomerTotalInfo',
    answer: { cycleDay: 19 },
    text: 'Card Management',
    card: {},
    before: { '/unbill/queryDetailListByPager': { data: [{}], pageInfo: { pages: 1 } } },
  },
  {
    name: 'CardOverview',
    card: {},
    path: '/classify/search',
    answer: { categoryList: [{ trxCategoryName: 'Dining' }] },
    text: 'Dining',
  },
  {
    name: 'SpendRewards',
    card: {},
    path: '/classify/search',
    answer: { categoryList: [{ trxCategoryName: 'Dining' }] },
    text: 'Dining',
    before: { '/benefits/content': [{ benefitCode: 'b' }] },
  },
  {
    name: 'ChangeBenefits',
    card: {},
    path: '/activity/search',
    answer: { activityList: [{ loyaltyProjectId: 'MILES' }] },
    text: 'Carbon Credits',
  },
  {
    name: 'EarningsHistory',
    card: {},
    path: '/history/search',
    answer: { listData: [{ title: 'Miles Earned' }], pageCount: 1 },
    text: 'Miles Earned',
  },
  {
    name: 'RedemptionMiles',
    card: {},
    path: '/activity/search',
    answer: { activityList: [{ loyaltyProjectId: 'MILES', family: 'TAN' }] },
    text: 'TAN',
  },
  {
    name: 'CarbonOverview',
    card: {},
    path: '/footPrint',
    answer: { footPrintOtherInfo: 'Estimated' },
    text: 'Estimated',
  },
  {
    name: 'ApplyCard',
    path: '/queryRovuvList/v5',
    answer: [
      { channelCreditCardId: 1, channelCardName: 'Travel', productList: [{ productId: 2 }] },
    ],
    text: 'Travel',
  },
  {
    name: 'ChooseCardToPay',
    path: '/queryList/v5',
    answer: { cardList: [{ customerCardInfoId: 1, cardNo: 'one', cardProductName: 'Everyday' }] },
    text: 'Everyday',
  },
  {
    name: 'RepaymentPaynowQR',
    params: { amount: 80 },
    path: '/paynowOrder/generateQR',
    answer: { paynowQrId: 'A' },
    text: 'Download QR',
    card: {},
    needsData: true,
  },
  {
    name: 'Repayment',
    // Runs as part of the visit, after `beforeEach` has reset the store, so both settings hold for
    // this row alone. The balance of 60 in the answer is what the expected text shows as S$ 60.
    given: () => {
      appStore.dispatch(userSlice.actions.updateLoginStatus(true));
      // Who comes from the account repays from there.
      appStore.dispatch(repaymentSlice.actions.setRepaymentFrom('TessaryIndex'));
    },
    path: '/accountLimitInfos',
    answer: { sgd: { virtualAccount: '88', availableBalance: 60 } },
    text: '(Available Amount S$ 60)',
    card: { cycleDay: 19, currency: 'SGD' },
    before: { '/queryTradeChannel': [] },
  },
  {
    name: 'FOMOPay',
    params: { orderNo: 'A1' },
    path: '/fomoPay/query',
    answer: { orderNumber: 'A1' },
    text: 'Proceed to Payment',
    card: {},
  },
  {
    name: 'TrapleA',
    params: { orderNo: 'A1' },
    path: '/triplea/order/details',
    answer: { orderNo: 'A1' },
    text: 'Pay with Triple-A',
    card: {},
  },
  {
    name: 'ResultPageTripleA',
    params: { orderNo: 'A1' },
    path: '/triplea/order/details',
    answer: { orderNo: 'A1' },
    text: 'A1',
    needsData: true,
  },
  {
    name: 'Credit',
    path: '/queryList/v5',
    answer: { cardList: [{ customerCardInfoId: 1, cardNo: 'one', cardProductName: 'Everyday' }] },
    text: 'Everyday',
  },
  {
    name: 'Solvane',
    path: '/elitecard/service/applist/page',
    answer: { records: [{ title: 'Lounges' }] },
    text: 'Lounges',
  },
  {
    name: 'CardReplacement',
    params: { cardReplayRes: 'D', reCardFee: 20 },
    path: '/replace/mailingAddress',
    answer: { addressList: [{ countryCode: 'SG', address: '1 Road' }] },
    text: '1 Road',
    card: {},
  },
  {
    name: 'QuickPass',
    path: '/wallet/mdesList',
    answer: [{ cardNoEncryptV2: 'c', cardProductName: 'Travel Card' }],
    text: 'Travel Card',
  },
  {
    name: 'PartivoSingleBill',
    path: '/installment/single/list',
    answer: { records: [{ originTransactionId: 1, merchantName: 'Book Shop' }], pages: 1 },
    text: 'Book Shop',
    card: {},
  },
  {
    name: 'PartivoRecordList',
    path: '/standard/recordDetail',
    answer: { records: [{ orderId: 1, installTerm: 6 }], pages: 1 },
    text: 'Bill Instalment, 6Months',
    card: {},
  },
  {
    name: 'PartivoRecordDetail',
    params: { orderId: 1 },
    path: '/standard/installmentOrder',
    answer: { installmentAmount: 90, term: 3, installPlanDTOS: [{ term: 1 }] },
    text: 'Partivo 1/3Mth',
    card: {},
  },
  {
    name: 'TransactionControls',
    path: '/cardControl/query',
    answer: { localAtmFlag: 1 },
    text: 'Local Transactions',
    card: {},
  },
  {
    name: 'MagneticStripe',
    path: '/queryCardAuthDetail',
    answer: { foreignPosMagstripe: 'D' },
    text: 'Deactivated',
    card: {},
  },
  {
    name: 'PhysicalCardApply',
    params: { reCardFee: 15, cardInfo: { ...bareCard, currencyBalanceView: 0 } },
    path: '/replace/mailingAddress',
    answer: { addressList: [{ address: '18 Lorong Kismis' }] },
    text: '18 Lorong Kismis',
  },
  {
    name: 'TessaryIndex',
    path: '/virtualAccount/transactions',
    answer: { data: [{ transactionChannel: '2', orderState: 1 }] },
    text: 'PayNow Top-Up',
  },
  {
    name: 'TessaryTransaction',
    path: '/virtualAccount/transactions',
    answer: { data: [{ transactionChannel: '2', orderState: 1 }] },
    text: 'PayNow Top-Up',
  },
  {
    name: 'ReceivePage',
    path: '/queryTradeChannel',
    answer: [{ channelNo: 2, status: 1, maintenanceType: 1 }],
    text: 'Top-Up Amount',
  },
  {
    name: 'LinkCreditCard',
    path: '/queryList/v5',
    answer: { cardList: [{ ...bareCard, currency: 'SGD', canLinkVA: 1, cardBlockFlag: 1 }] },
    text: 'Travel Card',
  },
  {
    name: 'MyInfoForm',
    params: { code: 'C1' },
    path: '/queryApplicationbyStep/v4',
    answer: { custName: 'TAN' },
    text: 'TAN',
    before: { '/thirdParty/callback/v2': { myinfoApplyNo: 'M1' } },
    endsByRefusal: true,
  },
  {
    name: 'callback',
    params: { skey: 'S1' },
    path: '/thirdParty/callback/v2',
    answer: { myinfoApplyNo: 'M1' },
    text: 'TAN',
    before: { '/queryApplicationbyStep/v4': { custName: 'TAN' } },
    endsByRefusal: true,
  },
  {
    name: 'STAVEL',
    path: '/getThirdToken/v2',
    answer: {},
    text: 'The QR code appears once an address is registered.',
  },
  {
    name: 'TessaryDigitalAssets',
    path: '/queryTradeChannel',
    answer: [{ channelNo: 3, status: 1 }],
    text: 'Top-Up Amount',
  },
  {
    name: 'TessaryToken',
    // Its address was still to come when it was asked for last.
    given: () => {
      // The number is known already but there is no token address, so “0x12” can only come from
      // the answer. `as const` keeps the currency the literal 'SGD' instead of widening it to a
      // string.
      const account = { currency: 'SGD', cardNumber: '885' } as const;
      appStore.dispatch(userSlice.actions.setVACardInfo({ SGD: account }));
    },
    path: '/accountBasicInfos',
    answer: { sgd: { cardNumber: '885', tokenAddress: '0x12' } },
    text: '0x12',
    needsData: true,
  },
];

/** Screens that load something and have no row. */
const exceptions: Partial<Record<RouteName | 'Home' | 'Profile', string>> = {
  Home: 'tells of each part where it stands',
  Profile: 'shows what is kept of the customer',
  PaymentCode: 'closes, and says so, when there is no code',
  SystemSetting: 'shows the permissions of the phone, and no amount for alerts until it is known',
  Version: 'shows the version that the configuration names',
  DemotionCard: 'says that the application was handed in, whatever becomes of the offer',
  PartivoPage: 'closes once the failure has been read',
  CardManagement: 'takes a card of which nothing is known for a usable one',
  CardMagneticReplacement: 'shows no fee where nobody knows it',
  ReceiveResultOk: 'tells of a success that the gateway has told before',
};

it('has a row or an exception for every screen whose calls are made to fail', () => {
  // An entry opens either a route or a tab, and counts under the name of whichever it has.
  const loading = faultedScreens.map(({ opens }) => ('route' in opens ? opens.route : opens.tab));
  // A tab has no route of its own here: the row for TabBar counts as “Receive”, the screen in its
  // params, so that it can be matched with the name of a tab.
  const rows = screens.map((row) => (row.name === 'TabBar' ? row.params?.screen : row.name));
  // What remains are the faulted screens without a row.
  const lacking = loading.filter((name) => !rows.some((row) => row === name));
  // Both directions count. A new faulted screen with neither row nor exception fails, and so does
  // an exception whose screen has since been given a row. Sorting makes the order of the two lists
  // irrelevant.
  expect(lacking.sort()).toEqual(Object.keys(exceptions).sort());
});

// Several rows may share a name, as the three of CardDetail and the two of Notification do. Their
// tests then have the same title and differ by `path`.
it.each(screens.map((entry) => [entry.name, entry] as const))(
  '%s tells a failure from nothing, and tries again',
  async (_, entry) => {
    // Most buttons read “Retry”; PayDetails is a row that names its own.
    const { path, answer, text, card, retry = 'Retry', endsByRefusal, needsData } = entry;
    // An empty object still opens a card, namely `bareCard` as it is, whereas a row without `card`
    // gives undefined and opens none. With `{ cycleDay: 19 }`, that one field is laid over the
    // bare card.
    const openCard = card && { ...bareCard, ...card };
    appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(openCard));
    // Follows the open card, replacing whatever `beforeEach` left there, so that the reward
    // screens load for the same card that the store holds. Without a card it is undefined.
    rewardedCardId.set(openCard?.customerCardInfoId);
    if (openCard) noteFiguresAsked(openCard);
    // Everything above has to be in place by now, since opening the screen is what sends its
    // calls. Those listed in `before` have their answers ready, while the call to `path` is left
    // waiting.
    await visit(server, entry);
    // Nothing has come back yet, so the screen may claim neither that there is nothing nor that
    // loading failed.
    expect(
      screen.queryByText(/No records|No Notifications|No Cards|No transactions|Couldn't load/),
    ).toBeNull();
    // Asked again after every failure and after the answer, because each of these states lays the
    // screen out anew.
    expect(await whatNobodyReaches()).toEqual([]);

    // Every row loses the connection once, and the flags settle the rest. CashCentre goes through
    // two failures, PayDetails through three, and MyInfoForm through one.
    const failures = [lose];
    // Where a refusal closes the screen, no button would be left to press and the loop couldn't go
    // on.
    if (!endsByRefusal) failures.push(refuse);
    // For a list, no data can simply mean an empty list. Only a screen about one record has to
    // treat it as a failure.
    if (needsData) failures.push(sendNothing);
    // Each turn needs a call under way: the first finds the one sent on opening, and later turns
    // the one sent by the retry of the turn before.
    for (const fail of failures) {
      // Looked up anew in every turn, since a call that has failed can't be ended a second time.
      const call = server.lastCallTo(path);
      if (call) fail(call);
      // So long a loading toast takes to leave.
      await pass(TOAST_EXIT_MS);
      // The text must be absent as long as the call has failed. Otherwise finding it at the end
      // wouldn't show that the answer brought it.
      expect(screen.queryByText(text)).toBeNull();
      // The page has told it: no toast lies on top.
      expect(screen.UNSAFE_queryByType(ToastBox)).toBeNull();
      expect(await whatNobodyReaches()).toEqual([]);
      // `getByText` throws unless there is exactly one match, so this also checks that the button
      // is there and isn't shown twice.
      fireEvent.press(screen.getByText(retry));
      // Gives the retry time to send its call, which the next turn, or the answer after the loop,
      // will look for.
      await pass();
    }
    // After the last retry the screen is waiting again, so the message of the failure must have
    // gone and no empty list may have taken its place.
    expect(
      screen.queryByText(/No records|No Notifications|No Cards|No transactions|Couldn't load/),
    ).toBeNull();

    // Ends the call of the last retry. The screen has failed at least once by now, so this shows
    // that it recovers in place, without being opened again.
    server.lastCallTo(path)?.answer(answer);
    await pass();
    // Needs no `expect` around it, as it throws when the text isn't there.
    screen.getByText(text);
    expect(await whatNobodyReaches()).toEqual([]);
  },
);
