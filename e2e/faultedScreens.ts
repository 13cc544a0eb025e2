/*
 * Pairs screens with the server paths they ask for, as data for the journeys that break those
 * calls. In the fault sweep `opens` says how to reach a screen, the flags say what must happen
 * beforehand, one of `calls` at a time gets a fault, and `shows` must be on the page once the
 * fault is gone. `homeCalls` serves twice: it is spread into the row of the Home tab, and the home
 * journey walks through it and also takes the card list from it by place, the third. Moving its
 * entries changes which call that journey breaks.
 */
import { graceApplications } from '../sandbox/areas/applications/demoData';
import { gracePastOrder } from '../sandbox/areas/payment-codes/demoData';

/**
 * The screens that ask the server, each with its calls: the journeys let every one of these fail in
 * every way. A feature adds a row for each screen of its own.
 */
export type FaultedScreen = {
  /** A tab, or a route that a notification opens; a closed one follows on others alone. */
  opens: { tab: string } | { route: string; parameters?: Record<string, unknown>; isClosed?: true };
  /** It is about the card that was opened last. */
  needsCard?: true;
  /** It opens to those who have repaid the minimum of that card. */
  needsMinimum?: true;
  /** The id of a card whose rewards are opened first: the screen shows those that were opened last. */
  rewardsOf?: string;
  /**
   * Each entry is looked for within the address of a request, so host and query can stay out, but
   * a short path also matches longer ones: `queryCustomerTotalInfo` is found in
   * `queryCustomerTotalInfoList` too. The sweep opens the screen anew for each way of failing and
   * waits up to 15 seconds for the path, then complains if none came. So only calls that go out on
   * every opening belong here, not those that follow a tap. An empty list gives the screen no
   * journey at all, since the list is cut into parts of four and nothing makes zero parts.
   */
  calls: string[];
  /** The answer that goes back, where the screen asks whether to. */
  leavesBy?: string;
  /** What the demo customer reads there once all calls have their answers. */
  shows: string | RegExp;
  /** What a customer reads there who has nothing of the kind. */
  nothing?: string;
};

/**
 * Destructuring takes the first application of the demo data, so the order there decides which one
 * `UploadSupportingDocuments` opens, by its number as `channelApplyNo`. From an empty list it
 * gives undefined, and `unfinished?.number` then leaves the parameter undefined instead of
 * throwing while this module loads, which would take down every journey that imports it. The row
 * expects only `/./`, any character at all, so its text isn't tied to one application; its
 * `nothing` is what catches a failure that reads like an empty list.
 */
const [unfinished] = graceApplications(new Date());
/**
 * The first past order, whose `txnId` opens `PayDetails`. That row also expects "Lotus Tea House",
 * so the id and the text belong together: with another payment first in the demo data, the text
 * has to change as well. The date is read once, when the module loads, and the row keeps the same
 * id however often the sweep opens it. As with the application above, an empty list leads to an
 * undefined `txnId` and not to an error on import.
 */
const [codePayment] = gracePastOrder(new Date());

/**
 * Shared by the rows whose empty list reads the same. During a failure this text counts as a
 * complaint, because a customer would take a lost answer for having no records. It must match what
 * the screens really show: if their wording changes and this doesn't, the check finds nothing and
 * passes without a word. It has to be declared before the table, which reads it while being built.
 */
const NO_RECORDS = 'No records at the moment.';

/** What the home asks whenever it comes to the front. */
export const homeCalls = [
  '/velk-service-user/notification/list',
  '/velk-service-user/customer/info',
  '/velk-service-user/customer/card/collect/queryList/v5',
  '/velk-service-user/customer/card/collect/queryCustomerTotalInfoList',
  '/velk-virtual-account/v3/virtualAccount/accountLimitInfos',
  '/velk-virtual-account/v3/virtualAccount/accountBasicInfos',
  '/velk-virtual-account/userAgreement/queryUserAgreement',
  '/velk-virtual-account/tradeChannel/queryTradeChannel',
  '/velk-service-user/settings/queryAppFrontSetting',
  '/velk-service-user/recommended/card/userMarketingInfo/get',
];

/**
 * Each row gets its own journeys, one for every four calls: the Home tab has the ten of
 * `homeCalls` and one more, so its eleven run as three journeys of 4, 4 and 3. Some values depend
 * on the preparation in the fault journey. `needsCard` means card 5001, the one opened there, and
 * the order numbers "fomopay" and "triplea" are those of the gateway orders it creates. `shows`
 * must be text that appears only with the answers in place, or a screen still broken would pass as
 * recovered. Leave `nothing` out where the screen has no empty state.
 */
export const faultedScreens: FaultedScreen[] = [
  {
    opens: { route: 'PayStack' },
    calls: ['/velk-service-transaction/setting/pay/query'],
    shows: 'Scan QR Code',
  },
  {
    opens: { route: 'PaymentCode' },
    calls: ['/velk-service-transaction/unionpay/create/qrcode'],
    shows: 'Velk Everyday Card',
  },
  {
    opens: { route: 'PayDetails', parameters: { txnId: codePayment?.txnId } },
    calls: ['/velk-service-transaction/unionpay/trans/details'],
    shows: 'Lotus Tea House',
  },
  {
    opens: { route: 'RemittoTransaction' },
    calls: ['/velk-service-user/customer/remitto/query/uniteOrder/pageQuery4app'],
    shows: 'No. RM2600000031',
    nothing: NO_RECORDS,
  },
  {
    opens: { route: 'RemittoDetail', parameters: { uniteOrderNo: 'RM2600000030' } },
    calls: ['/velk-service-user/customer/remitto/query/uniteOrder/detail4App'],
    shows: 'Wei Ming Lim',
  },
  {
    opens: { tab: 'Home' },
    calls: [...homeCalls, '/velk-service-user/home/quickEntry'],
    shows: 'Solvane Card (1848)',
    nothing: 'Add cards',
  },
  {
    opens: { tab: 'Receive' },
    calls: ['/velk-service-user/receipt/qrcode/create/personal'],
    shows: 'Set Amount',
  },
  {
    opens: { tab: 'Profile' },
    calls: ['/velk-service-user/customer/info'],
    shows: 'Grace Tan',
  },
  {
    opens: { route: 'DeviceMgt' },
    calls: ['/velk-service-auth/device'],
    shows: "Grace's old phone",
    nothing: NO_RECORDS,
  },
  {
    opens: { route: 'Notification' },
    calls: ['/velk-service-user/notification/list'],
    shows: 'Double miles from S$600',
    nothing: 'No Notifications',
  },
  {
    opens: { route: 'Notification', parameters: { tab: 'verification' } },
    calls: ['/velk-transaction/transaction/3ds/challenge/list'],
    shows: 'Lighthouse Books',
    nothing: 'No transaction verification records',
  },
  {
    opens: { route: 'ApplicationStatus' },
    calls: ['/velk-apply-online/card/apply/login/queryUserApplications'],
    shows: /Velk Corvel Card/,
    nothing: NO_RECORDS,
  },
  {
    opens: {
      route: 'UploadSupportingDocuments',
      parameters: { channelApplyNo: unfinished?.number },
    },
    calls: ['/velk-apply-online/card/apply/login/querySupplementedData'],
    shows: /./,
    nothing: NO_RECORDS,
  },
  {
    opens: { route: 'PaySetting' },
    calls: ['/velk-service-transaction/setting/pay/query'],
    shows: 'Change Password',
    nothing: 'Not Enabled',
  },
  {
    opens: { route: 'SystemSetting' },
    calls: ['/velk-service-user/push/notification/getSettings'],
    shows: 'S$ 500',
  },
  {
    opens: { route: 'Version' },
    calls: ['/velk-service-user/settings/launch/v2'],
    shows: '3.0.0',
  },
  {
    opens: { route: 'ReferralCard' },
    calls: ['/velk-service-user/customer/paynowVaOrder/generateVaQR'],
    shows: 'my invite code',
  },
  {
    opens: { route: 'ApplyCard' },
    calls: ['/velk-apply-online/card/apply/login/queryRovuvList/v5'],
    shows: 'Velk Travel Card',
    nothing: 'No Cards',
  },
  {
    opens: { route: 'DemotionCard', isClosed: true },
    calls: ['/velk-apply-online/card/apply/login/querySpareApplyCard'],
    shows: /./,
  },
  {
    opens: { route: 'AgreementDetail', parameters: { agreementId: 'terms-2026' } },
    calls: ['/velk-apply-online/agreement/privacy/popupDecision'],
    shows: 'I Agree',
  },
  {
    opens: { route: 'Credit' },
    calls: [
      '/velk-service-user/customer/card/collect/queryList/v5',
      '/velk-service-user/customer/card/collect/queryCustomerTotalInfoList',
    ],
    shows: 'Solvane Card',
    nothing: 'No credit card yet',
  },
  {
    opens: { route: 'Solvane' },
    calls: ['/velk-service-user/elitecard/service/applist/page'],
    shows: 'Airport lounges',
    nothing: NO_RECORDS,
  },
  {
    opens: { route: 'CardDetail', parameters: { customerCardInfoId: '5001' } },
    calls: [
      '/velk-service-user/customer/card/credit/unbill/queryDetailListByPager',
      '/velk-service-user/customer/card/credit/bill/queryListBy24Period',
    ],
    shows: 'Card Management',
    nothing: NO_RECORDS,
  },
  {
    opens: { route: 'Repayment' },
    needsCard: true,
    calls: [
      '/velk-virtual-account/tradeChannel/queryTradeChannel',
      '/velk-virtual-account/v3/virtualAccount/accountLimitInfos',
      '/velk-service-user/fomoPay/fee',
    ],
    shows: 'Pay Minimum',
  },
  {
    opens: { route: 'RepaymentPaynowQR', parameters: { amount: '80' } },
    needsCard: true,
    calls: [
      '/velk-service-user/customer/paynowOrder/generateQR',
      '/velk-service-user/customer/paynowOrder/queryPayNowOrder',
    ],
    leavesBy: 'Pay with another method',
    shows: 'Download QR',
  },
  {
    opens: { route: 'FOMOPay', parameters: { orderNo: 'fomopay' } },
    needsCard: true,
    calls: ['/velk-service-user/fomoPay/convertCurrency'],
    leavesBy: 'Return',
    shows: 'Proceed to Payment',
  },
  {
    opens: { route: 'TrapleA', parameters: { orderNo: 'triplea' } },
    needsCard: true,
    calls: [
      '/velk-virtual-account/triplea/order/details',
      '/velk-virtual-account/triplea/order/convertCurrency',
    ],
    shows: 'Pay with Triple-A',
  },
  {
    opens: { route: 'PartivoPage' },
    needsCard: true,
    needsMinimum: true,
    calls: ['/velk-service-user/bill/installment/search'],
    shows: 'Amount Eligible for Instalment',
  },
  {
    opens: { route: 'PartivoSingleBill' },
    needsCard: true,
    calls: ['/velk-service-user/bill/installment/single/list'],
    shows: 'Lighthouse Books',
    nothing: 'No transactions available for instalment at the moment',
  },
  {
    opens: { route: 'PartivoRecordList' },
    needsCard: true,
    calls: ['/velk-service-user/installment/standard/recordDetail'],
    shows: 'Single Instalment, 6Months',
    nothing: NO_RECORDS,
  },
  {
    opens: { route: 'PartivoRecordDetail', parameters: { orderId: 'PT26000900' } },
    needsCard: true,
    calls: ['/velk-service-user/installment/standard/installmentOrder'],
    shows: 'Partivo 6/6Mth',
  },
  {
    opens: { route: 'CardMagneticReplacement' },
    needsCard: true,
    calls: [
      '/velk-service-user/customer/card/replace/fee',
      '/velk-service-user/customer/card/block/query',
    ],
    shows: 'Damaged',
  },
  {
    opens: {
      route: 'CardReplacement',
      parameters: { cardReplayRes: 'D', reCardFee: '15' },
      isClosed: true,
    },
    needsCard: true,
    calls: ['/velk-service-user/customer/card/replace/mailingAddress'],
    shows: 'Mailing Address',
  },
  {
    opens: { route: 'QuickPass' },
    calls: ['/velk-service-user/card/wallet/mdesList'],
    shows: 'Solvane Card',
    nothing: 'No cards',
  },
  {
    opens: { route: 'CardOverview' },
    rewardsOf: '5001',
    calls: [
      '/velk-apply-online/loyalty/classify/search',
      '/velk-apply-online/loyalty/activity/search',
    ],
    shows: 'Dining',
    nothing: NO_RECORDS,
  },
  {
    opens: { route: 'EarningsHistory' },
    rewardsOf: '5001',
    calls: ['/velk-apply-online/loyalty/history/search'],
    shows: 'Miles Earned',
    nothing: NO_RECORDS,
  },
  {
    opens: { route: 'CarbonOverview' },
    rewardsOf: '5003',
    calls: ['/velk-apply-online/loyalty/footPrint'],
    shows: 'Last 6 months, in kg',
  },
  {
    opens: { route: 'SpendRewards' },
    rewardsOf: '5006',
    calls: [
      '/velk-apply-online/loyalty/classify/search',
      '/velk-apply-online/loyalty/benefits/content',
    ],
    shows: 'Dining',
    nothing: NO_RECORDS,
  },
  {
    opens: { route: 'CardManagement' },
    needsCard: true,
    calls: ['/velk-service-user/customer/card/block/query'],
    shows: 'Block/Unblock Card',
  },
  {
    opens: { route: 'TransactionControls' },
    needsCard: true,
    calls: ['/velk-service-user/customer/card/collect/cardControl/query'],
    shows: 'Local Transactions',
    nothing: 'Some transaction types are disabled',
  },
  {
    opens: { route: 'MagneticStripe' },
    needsCard: true,
    calls: ['/velk-service-user/customer/card/collect/queryCardAuthDetail'],
    shows: 'Automated Activation',
    nothing: 'Deactivated',
  },
  {
    opens: { route: 'TessaryIndex' },
    calls: [
      '/velk-virtual-account/v3/virtualAccount/transactions',
      '/velk-virtual-account/v3/virtualAccount/accountLimitInfos',
      '/velk-virtual-account/v3/virtualAccount/accountBasicInfos',
      '/velk-virtual-account/userAgreement/queryUserAgreement',
      '/velk-virtual-account/tradeChannel/queryTradeChannel',
    ],
    shows: 'View all',
  },
  {
    opens: { route: 'TessaryTransaction' },
    calls: ['/velk-virtual-account/v3/virtualAccount/transactions'],
    shows: 'PayNow Top-Up',
    nothing: 'No transactions found',
  },
  {
    opens: { route: 'ReceivePage' },
    calls: ['/velk-virtual-account/tradeChannel/queryTradeChannel'],
    shows: 'Top-Up Amount',
    nothing: 'Log in to your local bank app.',
  },
  {
    opens: { route: 'STAVEL' },
    calls: ['/velk-virtual-account/virtualAccount/token/getThirdToken/v2'],
    shows: 'The QR code appears once an address is registered.',
  },
  {
    opens: { route: 'TessaryDigitalAssets', parameters: { channelNo: '3' } },
    calls: ['/velk-service-user/fomoPay/fee'],
    shows: 'Top-Up Amount',
  },
  {
    opens: {
      route: 'ReceiveResultOk',
      parameters: { orderNo: 'VT2600000039' },
      isClosed: true,
    },
    calls: ['/velk-virtual-account/virtualAccount/fomoPay/query'],
    shows: /500\.00/,
  },
  {
    opens: { route: 'ResultPageTripleA', parameters: { orderNo: 'triplea' }, isClosed: true },
    calls: ['/velk-virtual-account/triplea/order/details'],
    shows: 'Completed',
  },
  {
    opens: { route: 'LinkCreditCard' },
    calls: ['/velk-service-user/customer/card/collect/queryList/v5'],
    shows: 'Solvane Card',
  },
  {
    opens: { route: 'CashCentre' },
    calls: ['/velk-service-transaction/fundra/private/v1/center/document'],
    shows: 'Apply for Fundra',
    nothing: 'Coming Soon',
  },
  {
    opens: { route: 'Remitto' },
    calls: ['/velk-service-user/customer/payeeAccountInfo/myList'],
    shows: 'Wei Ming Lim',
    nothing: 'No payee yet',
  },
  {
    opens: { route: 'CashRecords' },
    calls: ['/velk-service-transaction/fundra/private/v1/transaction/record'],
    shows: 'Fundra application',
    nothing: 'No transactions found',
  },
  {
    opens: { route: 'CashRecordDetail', parameters: { applyNo: 'FD2600000031' } },
    calls: ['/velk-service-transaction/fundra/private/v1/transaction/recordDetail'],
    shows: 'Cash plan',
  },
];

/** What several screens go by. A second sweep lets these fail from the sign-in on. */
export const sharedCalls = [
  '/velk-service-user/customer/info',
  '/velk-service-user/customer/card/collect/queryList/v5',
  '/velk-service-user/customer/card/collect/queryCustomerTotalInfoList',
  '/velk-service-user/customer/card/collect/queryCustomerTotalInfo',
  '/velk-virtual-account/v3/virtualAccount/accountLimitInfos',
  '/velk-virtual-account/v3/virtualAccount/accountBasicInfos',
  '/velk-virtual-account/userAgreement/queryUserAgreement',
  '/velk-virtual-account/tradeChannel/queryTradeChannel',
  '/velk-service-user/home/quickEntry',
];

/** The screens that show what these calls bring, in the order in which a customer comes by. */
export const sharingScreens: Pick<FaultedScreen, 'opens' | 'shows'>[] = [
  { opens: { tab: 'Home' }, shows: /^Solvane Card \(1848\)/ },
  { opens: { route: 'Credit' }, shows: 'Solvane Card' },
  {
    opens: { route: 'CardDetail', parameters: { customerCardInfoId: '5001' } },
    shows: 'Card Management',
  },
  { opens: { route: 'Repayment' }, shows: 'Pay Minimum' },
  { opens: { route: 'ChooseCardToPay' }, shows: 'Total Balance Due' },
  { opens: { route: 'TessaryIndex' }, shows: 'View all' },
  { opens: { route: 'TessaryToken' }, shows: /0x/ },
  { opens: { tab: 'Receive' }, shows: 'Set Amount' },
];
