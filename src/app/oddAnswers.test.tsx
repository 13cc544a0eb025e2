/*
 * Opens one screen per row of a table while the fake server gives one of its requests data with
 * missing members or members of the wrong kind, and checks that an expected text still appears.
 * The single test at the end works through the table: it puts a card into the shared store,
 * registers the row's answers, opens the screen, lays it out and looks for the text. Answers have
 * to be registered before the screen opens, since it may ask for them as soon as it is drawn. A
 * new case needs only a new row.
 */
import { screen } from '@testing-library/react-native';
import type { RootRoutes, RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { rewardedCardId } from '@/services/shared-data/storeRewards';
import { bareCard } from '@/testing/card';
import { enterRewards } from '@/testing/enterRewards';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { layOut } from '@/testing/userActions';

// Jest lifts this call above the imports, so the screens get this module when they are loaded. A
// scanner leaves for the home at once where there is no camera, and a row that opened one would
// then look for its text on the wrong screen; the permission is therefore granted. The factory
// replaces the whole module: a screen that needs another of its exports would find it undefined
// until it is added here.
jest.mock('@/platform/cameraPermission', () => ({
  getCameraPermission: async () => ({ granted: true, canAskAgain: false }),
}));

/**
 * Called while the file loads, ahead of the beforeEach below. Jest runs such hooks in the order in
 * which they were registered, so any that this call registers come before the ones here. The rows
 * share the one server it returns.
 */
const { server } = prepareScreenTests();

beforeEach(() => {
  enterRewards();
  // The application screens among the rows, 'ApplyCardECM', 'ApplyCardManual' and 'MyInfoForm',
  // give way to 'ApplyCard' for somebody who has chosen no card, so one is put in place before
  // each row. Its ids are numbers, product 2 of channel card 1; the row with the null product
  // answers the same pair as the texts '2' and '1'.
  appStore.dispatch(
    cardApplyProcessSlice.actions.setAppliedRovuv([{ productId: 2, channelCreditCardId: 1 }]),
  );
});

/**
 * A union with one member per route, made by mapping over RouteName and then indexing with it.
 * This ties params to name: a row for 'PayDetails' may bring only what RootRoutes holds for
 * 'PayDetails'. With plain fields of type RouteName and RootRoutes[RouteName], a row could pair
 * one route with the parameters of another and still compile.
 */
type OddAnswer = {
  [Name in RouteName]: {
    kind: string;
    name: Name;
    /**
     * Optional even for routes that can't do without them, so the compiler accepts a row that
     * forgets them. The screen then opens with undefined.
     */
    params?: RootRoutes[Name];
    /**
     * The request that gets the odd answer, written the way server.when takes it. Several rows may
     * share a path, as those for '/queryList/v5' do, because each row is a test of its own.
     */
    path: string;
    /**
     * Unknown on purpose of the table: null, lists and objects with wrong members all fit without
     * a cast. Many lists begin with null and go on with a usable record, which shows that one bad
     * entry doesn't take the others with it. For 'DeviceMgt', the list holds null and then a
     * device whose name is null but whose model is 'Pixel', and 'Pixel' is what has to appear.
     */
    answer: unknown;
    /** What the screen shows all the same. */
    text: string | RegExp;
    /** What other calls have to say. */
    others?: Record<string, unknown>;
  };
}[RouteName];

/** Answers that leave members out, or whose members aren't of the kind that they should be. */
const oddAnswers: OddAnswer[] = [
  // While none is known.
  {
    kind: 'no list of cards',
    name: 'Credit',
    path: '/queryList/v5',
    answer: { sgdCardRepaymentInfo: null },
    text: 'No credit card yet',
  },
  {
    kind: 'nothing said of a payment password',
    name: 'PaySetting',
    path: '/setting/pay/query',
    answer: {},
    text: 'Not Enabled',
  },
  {
    kind: 'a card that has no number yet',
    name: 'Credit',
    path: '/queryList/v5',
    answer: { cardList: [{ customerCardInfoId: 1, cardProductName: 'Everyday' }] },
    text: 'Everyday',
  },
  {
    kind: 'no payees',
    name: 'Remitto',
    path: '/payeeAccountInfo/myList',
    answer: {},
    text: 'No payee yet',
  },
  {
    kind: 'no terms',
    name: 'TabBar',
    params: { screen: 'Receive' },
    path: '/queryUserAgreement',
    answer: null,
    text: 'PayNow',
    others: {
      '/queryTradeChannel': [{ channelNo: 2, status: 1 }],
      '/queryList/v5': { cardList: [{ customerCardInfoId: 1, cardNo: 'one' }] },
      '/accountBasicInfos': {},
    },
  },
  {
    kind: 'no channel for PayNow',
    name: 'ReceivePage',
    path: '/queryTradeChannel',
    answer: null,
    text: 'Log in to your local bank app.',
  },
  {
    kind: 'no transactions to split',
    name: 'PartivoSingleBill',
    path: '/installment/single/list',
    answer: {},
    text: 'No transactions available for instalment at the moment',
  },
  {
    kind: 'no instalments',
    name: 'PartivoRecordList',
    path: '/standard/recordDetail',
    answer: { pages: 0 },
    text: 'No records at the moment.',
  },
  {
    kind: 'no rewards',
    name: 'EarningsHistory',
    path: '/history/search',
    answer: { pageCount: 0 },
    text: 'No records at the moment.',
  },
  {
    kind: 'no documents that are missing',
    name: 'UploadSupportingDocuments',
    params: { channelApplyNo: 'A1' },
    path: '/querySupplementedData',
    answer: {},
    text: 'No records at the moment.',
  },
  {
    kind: 'a card without anything but its numbers',
    name: 'PayStack',
    path: '/queryList/v5',
    answer: { cardList: [null, { customerCardInfoId: '1', cardNo: 12, cardBlockFlag: null }] },
    text: 'Scan QR Code',
    others: { '/accountLimitInfos': { SGD: null }, '/queryUserAgreement': [null] },
  },
  {
    kind: 'no income, no address and a name that is a number',
    name: 'ApplyCardECM',
    path: '/exists/queryCustomerInfo',
    answer: { custName: 7, incomeYear: null, residentAddress: 'x', birthDate: 'soon' },
    text: 'soon',
  },
  {
    kind: 'amounts as texts and null notes',
    name: 'PayDetails',
    params: { txnId: 'UP1' },
    path: '/unionpay/trans/details',
    answer: {
      amount: '12.50',
      currency: 'SGD',
      discountTotalAmt: '1',
      discountDetails: null,
      responseCode: null,
      transactionTime: 0,
    },
    text: '-12.50',
  },
  {
    kind: 'no list of products',
    name: 'CashCentre',
    path: '/center/document',
    answer: { type: 'fundra' },
    text: 'Coming Soon',
  },
  {
    kind: 'a product of null and numbers',
    name: 'CashCentre',
    path: '/center/document',
    answer: [null, { type: 'fundra', title: 5, sellingPoints: [null, { text: 7 }], url: null }],
    text: '7',
  },
  {
    kind: 'a payee without anything but an id',
    name: 'Remitto',
    path: '/payeeAccountInfo/myList',
    answer: { records: [null, { id: '1', accountName: null, isVerify: '2' }] },
    text: 'Unavailable',
  },
  {
    kind: 'a loan of texts and null',
    name: 'CashRecords',
    path: '/transaction/record',
    answer: { cashRecords: [null, { applyNo: 1, applyCash: '900', status: '2', applyTime: null }] },
    text: 'Approved',
    others: { '/pageQuery4app': { data: null } },
  },
  {
    kind: 'a loan without anything',
    name: 'CashRecordDetail',
    params: { applyNo: 'A1' },
    path: '/transaction/recordDetail',
    answer: { cardInfo: null, payeeAccountInfo: 'x', rate: 'x', stageCount: 0, status: '2' },
    text: 'Installments',
  },
  {
    kind: 'a null transfer and amounts as texts',
    name: 'RemittoTransaction',
    path: '/pageQuery4app',
    answer: { data: [null, { uniteOrderNo: 'R1', orderAmount: '12500', currentStatus: 7 }] },
    text: '12.50',
  },
  {
    kind: 'a transfer in unknown stages',
    name: 'RemittoDetail',
    params: { uniteOrderNo: 'R1' },
    path: '/detail4App',
    answer: { uniteOrderNo: 'R1', paymentStatus: null, transferStatus: 'X', refundStatus: 3 },
    text: 'Paying',
  },
  {
    kind: 'a null name',
    name: 'DeviceMgt',
    path: '/device',
    answer: [null, { deviceName: null, deviceModel: 'Pixel', lastLoginTime: 20260502 }],
    text: 'Pixel',
  },
  {
    kind: 'a phone number as a number',
    name: 'TabBar',
    params: { screen: 'Profile' },
    path: '/customer/info',
    answer: { username: null, displayPhoneNumber: 91234567, authorizedStatus: '1' },
    text: /91234567/,
  },
  {
    kind: 'a channel without a number, and another in text',
    name: 'TabBar',
    params: { screen: 'Receive' },
    path: '/queryTradeChannel',
    answer: [null, { status: 1 }, { channelNo: '2', status: 1, maintenanceType: null }],
    text: 'PayNow',
    others: {
      '/queryList/v5': { cardList: [{ customerCardInfoId: 1, cardNo: 'one', currency: 5 }] },
      '/accountBasicInfos': { sgd: null },
      '/queryUserAgreement': [null],
    },
  },
  {
    kind: 'a null shortcut',
    name: 'TabBar',
    params: { screen: 'Home' },
    path: '/home/quickEntry',
    answer: { homeQuickEntryList: [null, [null, { title: 'Deals', zhTitle: null, open: '1' }]] },
    text: 'Deals',
  },
  {
    kind: 'a version as a number',
    name: 'Version',
    path: '/settings/launch/v2',
    answer: { appVersion: 3, appUrl: null },
    text: 'Velk Rovuv',
  },
  {
    kind: 'a null list and a state as a text',
    name: 'ApplicationStatus',
    path: '/queryUserApplications',
    answer: [{ channelApplyNo: 17, cardNames: null, channelApplyState: '0', createTime: null }],
    text: 'Submitted',
  },
  {
    kind: 'nothing in place of an empty list',
    name: 'ApplicationStatus',
    path: '/queryUserApplications',
    answer: null,
    text: 'No records at the moment.',
  },
  {
    kind: 'nothing in place of an empty list',
    name: 'ApplyCard',
    path: '/queryRovuvList/v5',
    answer: null,
    text: 'No Cards',
  },
  {
    kind: 'a null product, and a face without a code',
    name: 'ApplyCard',
    path: '/queryRovuvList/v5',
    answer: [
      null,
      { channelCreditCardId: '1', productList: null },
      {
        channelCreditCardId: '1',
        channelCardName: 5,
        suggestFlag: null,
        productList: [null, { productId: '2', productFaceList: [null, { cardImage: 7 }] }],
      },
    ],
    text: '5',
  },
  {
    kind: 'a null payment and an amount as a number',
    name: 'Notification',
    params: { tab: 'verification' },
    path: '/3ds/challenge/list',
    answer: {
      records: [null, { challengeId: 1, amount: 12, merchantName: 'Shop', display: null }],
      total: 'many',
    },
    text: 'Shop',
  },
  {
    kind: 'a card with amounts and flags as texts and without a currency',
    name: 'Credit',
    path: '/queryList/v5',
    answer: {
      cardList: [
        null,
        { customerCardInfoId: '1', cardNo: 12, cardProductName: 'Everyday', currency: null },
      ],
    },
    text: 'Everyday',
  },
  {
    kind: 'a code without a picture and with numbers as times',
    name: 'RepaymentPaynowQR',
    params: { amount: '80' },
    path: '/paynowOrder/generateQR',
    answer: { paynowQrId: 5, imageUrl: null, qrRequestTime: 0, qrExpireTime: 'soon' },
    text: 'Download QR',
  },
  {
    kind: 'an order with its amount as a text and without a time',
    name: 'ResultPageTripleA',
    params: { orderNo: '17' },
    path: '/triplea/order/details',
    answer: { orderNo: 17, repaymentAmount: '80.5', currencyCode: null, createTime: null },
    text: '80.50',
  },
  {
    kind: 'a null service',
    name: 'Solvane',
    path: '/elitecard/service/applist/page',
    answer: { records: [null, { title: 'Lounges', introduce: null, telNo: 6561234567 }] },
    text: 'Lounges',
  },
  {
    kind: 'a spare card without a number',
    name: 'DemotionCard',
    path: '/querySpareApplyCard',
    answer: [{ productId: 1 }, { productId: 1, channelCreditCardId: '2', channelCardName: 7 }],
    text: '7',
  },
  {
    kind: 'a statement of texts and nulls',
    name: 'PreviousStatementsDetail',
    params: { bill24Period: {} },
    path: '/bill/queryDetailListByPager',
    answer: {
      data: [null, { merchantName: 77, transactionDate: null, transactionAmount: 'n/a' }],
      pageInfo: { pages: '1' },
    },
    text: '77',
  },
  {
    kind: 'an offer with numbers as texts and the other way round',
    name: 'PartivoPage',
    path: '/bill/installment/search',
    answer: {
      installAmount: 'n/a',
      tradingList: [null, { productCode: 3, term: '3', feeRate: null, paymentDate: 20270113 }],
    },
    text: '3 Months',
  },
  {
    kind: 'a null transaction and one without anything',
    name: 'PartivoSingleBill',
    path: '/installment/single/list',
    answer: { records: [null, { originTransactionId: '1', merchantName: 77 }], pages: null },
    text: '77',
  },
  {
    kind: 'a state as a number',
    name: 'PartivoRecordList',
    path: '/standard/recordDetail',
    answer: { records: [null, { orderId: 1, status: 2, installAmount: null }], pages: '1' },
    text: 'In progress',
  },
  {
    kind: 'an order without instalments',
    name: 'PartivoRecordDetail',
    params: { orderId: 1 },
    path: '/standard/installmentOrder',
    answer: { installmentAmount: '90', term: '3', installPlanDTOS: null, createTime: 0 },
    text: '3Months',
  },
  {
    kind: 'amounts that are none',
    name: 'CardOverview',
    path: '/classify/search',
    answer: {
      categoryList: [null, { trxCategoryName: 'Dining', categoryValue: null, totalValue: 'n/a' }],
      cashBackTotalAmount: null,
    },
    text: 'Dining',
  },
  {
    kind: 'a card without tokens',
    name: 'QuickPass',
    path: '/wallet/mdesList',
    answer: [null, { cardNoEncryptV2: 5, cardProductName: 77, mdesDataList: null }],
    text: '77',
  },
  {
    kind: 'a posting without anything',
    name: 'EarningsHistory',
    path: '/history/search',
    answer: { listData: [{ loyaltyAmnt: null, postDate: 5 }], pageCount: '1' },
    text: 'Reward',
  },
  {
    kind: 'months as texts',
    name: 'CarbonOverview',
    path: '/footPrint',
    answer: { footOffsetList: [null, { month: '3', footPrintAmount: '12', offsetAmount: 'x' }] },
    text: 'Mar',
  },
  {
    kind: 'a null address and a phone number as a number',
    name: 'PhysicalCardApply',
    params: { reCardFee: 15, cardInfo: { ...bareCard, currencyBalanceView: 0 } },
    path: '/replace/mailingAddress',
    answer: { addressList: [null, { address: 18, address2: null }], mobilePhone: 91234567 },
    text: '91234567',
  },
  {
    kind: 'a flag as a text and an end that is no day',
    name: 'TransactionControls',
    path: '/cardControl/query',
    answer: { localAtmFlag: '1', localAtmEndDate: 'soon', foreignAtmFlag: null },
    text: /soon/,
  },
  {
    kind: 'a window without times',
    name: 'MagneticStripe',
    path: '/queryCardAuthDetail',
    answer: { foreignPosMagstripe: 'A', foreignPosMagstripeStartDate: 'n/a' },
    text: 'End time',
  },
  {
    kind: 'a state as a text, an amount as a text and no day',
    name: 'TessaryTransaction',
    path: '/virtualAccount/transactions',
    answer: { data: [null, { orderState: '2', amount: '12.50', transactionDate: 'soon' }] },
    text: '+12.50',
  },
  {
    kind: 'an address that is null, of an unknown currency',
    name: 'STAVEL',
    path: '/getThirdToken/v2',
    answer: { tokenAddress: null, userUid: {}, currency: 'XYZ' },
    text: 'The QR code appears once an address is registered.',
  },
  {
    kind: 'a list without PayNow',
    name: 'ReceivePage',
    path: '/queryTradeChannel',
    answer: [null],
    text: 'Log in to your local bank app.',
  },
  {
    kind: 'a name and a number as numbers, and lists that are none',
    name: 'MyInfoForm',
    params: { code: 'C1' },
    path: '/queryApplicationbyStep/v4',
    answer: { custName: 5, mobile: 91234567, residentAddress: [], noahistoryBasics: 'none' },
    text: '5',
    others: { '/thirdParty/callback/v2': { myinfoApplyNo: 1 } },
  },
  {
    kind: 'a name that is null, numbers as numbers, and choices that are none',
    name: 'ApplyCardManual',
    path: '/queryApplicationbyStep/v4',
    answer: { custName: null, passport: 12345678, homeCountryIdNumber: 9, email: 1, gender: {} },
    text: 'Passport Number',
    others: { '/queryLastestApplication': { channelApplyNo: 1 } },
  },
];

// Each row becomes a tuple, whose first two members fill the placeholders of the title: the first
// row reads "no list of cards does Credit no harm". Kinds may repeat, as "nothing in place of an
// empty list" does, as long as the route tells the titles apart. Without "as const" the tuple
// would widen to an array of mixed members, and the third argument could no longer be taken apart
// as a row.
it.each(oddAnswers.map((entry) => [entry.kind, entry.name, entry] as const))(
  '%s does %s no harm',
  async (_kind, _name, { name, params, path, answer, text, others = {} }) => {
    // Screens about a single card find it in the store instead of in their parameters, so it has
    // to be there before they open. The rewards get the id of the same card, so that both speak of
    // one.
    appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(bareCard));
    rewardedCardId.set(bareCard.customerCardInfoId);
    // The row's own answer comes last, so it wins should others name the same path. A null answer
    // remains an entry and is served as null. The row 'no terms' gives four entries: channels,
    // cards and accounts from others, then '/queryUserAgreement' with null. Others may be odd too,
    // such as the null limit for 'PayStack'.
    for (const [asked, data] of Object.entries({ ...others, [path]: answer })) {
      server.when(asked, (call) => call.answer(data));
    }
    // Taken apart, name and params are two separate unions, and the compiler no longer knows that
    // they belong together. The cast silences it here; the pairing was already checked where the
    // row was written.
    await openScreen(name, params as never);
    await layOut();
    // A screen that fails on the data can't show its text, so this lookup also catches crashes. It
    // throws by itself when nothing matches, and accepts several matches, where getByText would
    // fail on a word such as 'PayNow' that appears twice. A string has to equal the whole text of
    // an element: '7' doesn't match '77', and '3 Months' isn't '3Months'. A pattern such as /soon/
    // matches a part. Some texts also prove a conversion: the transfer amount '12500' has to
    // appear as '12.50', and month '3' as 'Mar'.
    expect(screen.getAllByText(text)).not.toHaveLength(0);
  },
);
