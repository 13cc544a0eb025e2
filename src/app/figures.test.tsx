/*
 * Checks what a customer reads, or what the server is told, when the server gives certain answers.
 * The table in figures holds one case per row, and the single test at the end plays each of them:
 * beforeEach signs in a customer and selects a card, visit opens the row's screen, the taps follow
 * in order, and then the text on the screen and the last call to a path are compared with what the
 * row expects. The helpers in between build store states, answers and steps for the rows.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { TextInput, VirtualizedList } from 'react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { beginApplication } from '@/testing/beginApplication';
import { card } from '@/testing/card';
import { enterRewards } from '@/testing/enterRewards';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { setServerTime } from '@/testing/setServerTime';
import { type Tap, tap, typeInto, type Visit, visit } from '@/testing/visit';
import { whatStands } from '@/testing/whatStands';

const { server } = prepareScreenTests();

// Sets the common ground for each row, so a given only has to change what is different about its
// case, such as the default currency or the card.
beforeEach(() => {
  // Comes first, since the lines below fill in the customer anew; forgetting after them could take
  // away what they set.
  appStore.dispatch(forgetCustomer());
  appStore.dispatch(globalSlice.actions.setDefaultCurrency('SGD'));
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  // selectCard is a const further down. This works because the callback runs only after the whole
  // module has been evaluated; called directly at this place, the function wouldn't exist yet.
  selectCard();
  // Two rows lean on these values: the frozen enrolment names user 2 and not user 1, and the list
  // of phone numbers for an outside wallet lacks 91234567. The number goes in as Base64, not as
  // plain digits.
  UserInfoService.getInstance().saveUserInfo({
    userId: 1,
    areaCode: '+65',
    phoneNumber: btoa('91234567'),
  });
});

/** What the server says, and what a customer makes of it. */
type Figure = {
  /**
   * Mapping over RouteName and then indexing by it gives a union with one member per route. The
   * name of a row thus settles which Visit it has to fit, and parameters of another screen don't
   * compile.
   */
  [Name in RouteName]: Visit<Name> & {
    taps?: Tap[];
    /** Stands there in the end, read from the top: a figure beside what it is called. */
    reads?: string;
    /** Stands nowhere. */
    never?: string;
    /** What the last call to this path has to say, and maybe more. */
    sends?: { path: string; body: object };
  };
}[RouteName];

/**
 * Puts a new object into the store each time, so the imported card stays as it is for the next
 * test. Fields in more win over those of the card, and nothing is kept from the card selected
 * before unless the caller passes it in.
 */
const selectCard = (more: Partial<CreditCardRecord> = {}) =>
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail({ ...card, ...more }));

/**
 * The three amounts differ so that a mix-up shows: the rows that use them expect 900 as the
 * balance due and 50 as the minimum, and 1200 as neither.
 */
const dues = { cycleDay: 15, outStandingAmt: 1200, statementDueAmount: 900, totalDueAmount: 50 };

/** An account without the terms of any way to top it up. */
const openAccount = {
  '/queryList/v5': { cardList: [] },
  '/queryUserAgreement': ['1', '2', '2'].map((expirationFlag, index) => ({
    agreementType: index + 1,
    expirationFlag,
  })),
  '/accountBasicInfos': { sgd: { cardNumber: '885' } },
  '/accountLimitInfos': { sgd: { virtualAccount: '885' } },
};

/**
 * Leaves out the amount without the fee, because its name depends on the path that answers: rows
 * add it as payableAmount for a statement and as firstTermAmount for a transaction. With 300
 * there, the fee of 15 makes the 315 of firstRepay.
 */
const instalment = { productCode: 'P3', term: 3, firstFee: 15, firstRepay: 315 };

/**
 * Builds the answer of "/queryTradeChannel": offer(5, 2) gives channels 5 and 2 in that order,
 * both with status 1.
 */
const offer = (...channels: number[]) => channels.map((channelNo) => ({ channelNo, status: 1 }));

/**
 * A step for taps, to follow the typing. The query throws unless exactly one TextInput is
 * rendered, so it suits only a screen with a single field.
 */
const leaveField = () => void fireEvent(screen.UNSAFE_getByType(TextInput), 'blur');

/**
 * Stands in for scrolling to the end of a list, which a test without layout can't do. A FlatList
 * renders a VirtualizedList, so it is found as well, but a second list on the screen would make
 * the query throw.
 */
const reachEnd = () => void fireEvent(screen.UNSAFE_getByType(VirtualizedList), 'endReached');

/** Two pages by the number asked for. Something new came between them and pushed one item into both. */
const shiftedPages =
  <Item, Page>(items: Item[], toPage: (items: Item[]) => Page) =>
  ({ pageNum }: { pageNum: number }) =>
    toPage(pageNum === 1 ? items.slice(0, 2) : items.slice(1));

/** What a card in US dollars earns. */
const earnDollars = (loyaltyProjectId: string) => () =>
  enterRewards({ loyaltyProjectId, currency: 'USD', balance: 1 });

/**
 * Gives two answers to spread or pass as before. The amounts are the same for both types, so rows
 * that differ in consumeType differ in nothing else from here; the 9 is what "SpendRewards" shows
 * as US$ 9 cashback.
 */
const tierOf = (consumeType: 'GENERAL' | 'UPGRADE') => ({
  '/benefits/content': [],
  '/classify/search': { categoryList: [], consumeType, consumeAmount: 800, cashBackTotalAmount: 9 },
});

/**
 * The order of the rows doesn't matter, as beforeEach prepares the store again for each. A value
 * in before is the answer to its path, or a function that makes the answer from the request, as
 * shiftedPages does for lists that come in pages.
 */
const figures: Figure[] = [
  {
    what: 'what has to be spent in dollars, and what that earns at most',
    name: 'CardOverview',
    given: earnDollars('CASHBACK'),
    before: tierOf('UPGRADE'),
    reads: 'Amount Spent ≥ US$ 600 Transaction type Cash rebate is capped at US$25',
  },
  {
    what: 'the miles for each dollar',
    name: 'CardOverview',
    given: earnDollars('MILES'),
    before: tierOf('GENERAL'),
    reads: 'earn up to 2.4 miles per US$1 spend',
    never: ' S$',
  },
  {
    what: 'cashback in dollars',
    name: 'SpendRewards',
    given: earnDollars('MORVEX_CASHBACK'),
    before: tierOf('GENERAL'),
    reads: 'earn up to US$ 9 cashback',
    never: ' S$',
  },
  {
    what: 'the benefits to choose from, by dollars spent',
    name: 'ChangeBenefits',
    given: earnDollars('CASHBACK'),
    before: {
      '/activity/search': {
        activityList: [{ loyaltyProjectId: 'CASHBACK', projectStatus: '1' }],
        projectModifiableFlag: true,
      },
    },
    taps: ['Miles'],
    reads: 'miles per US$1 spend',
  },
  {
    what: 'the least offset in dollars',
    name: 'CarbonOverview',
    given: earnDollars('CARBON'),
    before: { '/footPrint': {} },
    taps: ['Make an Offset'],
    reads: 'Minimum carbon credits of US$2',
    never: ' S$',
  },
  {
    what: 'credits that name no currency, in that of the card',
    name: 'CarbonOverview',
    // A function, as in the other rows, so that the store changes within the test and not while
    // the table is being built, when beforeEach would still come after it.
    given: () => {
      enterRewards({ loyaltyProjectId: 'CARBON', currency: undefined, balance: 1 });
      // Read after enterRewards, so that whatever it did to the selected card is carried over into
      // the next line.
      const { selCardDetail } = appStore.getState().creditCard;
      // The currency stands last and so wins over the one in selCardDetail. The balance of 1 has
      // no currency of its own, and must therefore read US$ 1.00 and not S$ 1.00.
      selectCard({ ...selCardDetail, currency: 'USD' });
    },
    before: { '/footPrint': {} },
    reads: 'US$ 1.00',
    never: ' S$',
  },
  {
    what: 'the least fee of a top-up in dollars',
    name: 'TessaryDigitalAssets',
    params: { channelNo: 3 },
    // Replaces the SGD of beforeEach; the fee of 0.03 then reads 3% and the least fee US$ 2. The
    // next row stays with SGD and pays 50: 3% of that is 1.50, which is below the least fee, so
    // 2.00 is charged and the total is 52.00. The row after it goes back and types another 0, and
    // until a new fee is known both figures are a dash.
    given: () => void appStore.dispatch(globalSlice.actions.setDefaultCurrency('USD')),
    before: { '/fomoPay/fee': { fee: 0.03, feeMinium: 2 } },
    reads: '3% of payment amount or US$ 2',
    never: ' S$',
  },
  {
    what: 'a fee of 0.03 is 3 percent, and the least fee counts into the total',
    name: 'TessaryDigitalAssets',
    params: { channelNo: 3 },
    before: { '/fomoPay/fee': { fee: 0.03, feeMinium: 2 } },
    taps: ['5', '0', 'Confirm'],
    reads: 'Payment Amount S$ 52.00 Service Fee S$ 2.00 (3% of payment amount',
  },
  {
    what: 'the fee of one amount isn’t that of the next',
    name: 'TessaryDigitalAssets',
    params: { channelNo: 3 },
    before: { '/fomoPay/fee': { fee: 0.03, feeMinium: 2 } },
    taps: ['5', '0', 'Confirm', 'S$ 50.00', '0'],
    reads: 'Payment Amount - Service Fee - (3% of payment amount',
  },
  {
    what: 'the least payment of a statement isn’t what was paid',
    name: 'CardDetail',
    params: { billTab: 'billed' },
    before: {
      '/queryListBy24Period': [
        {
          customerCreditCardBillInfoId: 1,
          currency: 'SGD',
          totalDueAmount: 50,
          paymentAmount: 900,
        },
      ],
    },
    reads: 'Minimum Payment S$ 50.00',
  },
  {
    what: 'who has repaid everything sees what there was to repay, and that nothing is left',
    name: 'CardDetail',
    params: { billTab: 'billed' },
    before: {
      '/queryListBy24Period': [
        { customerCreditCardBillInfoId: 1, currency: 'SGD', beginBalance: 120, closeBalance: 0 },
      ],
    },
    reads:
      'Current Charges S$ 120.00 Last Statement Balance S$ 120.00 ' +
      'Payment Received/Credit Posted - Statement Balance S$ 0.00',
  },
  {
    what: 'the least payment on the card’s page isn’t all that is due',
    name: 'CardDetail',
    before: { '/queryCustomerTotalInfo': dues },
    reads: 'Balance Due S$ 900.00 Minimum Payment Due S$ 50.00',
  },
  {
    what: 'the least payment isn’t all that is due either where a card to repay is chosen',
    name: 'ChooseCardToPay',
    before: { '/queryList/v5': { cardList: [{ ...card, ...dues }] } },
    reads: 'Balance Due S$ 900.00 Minimum Due S$ 50.00',
  },
  {
    what: 'a card that isn’t linked to the account spends none of its money',
    name: 'CardDetail',
    // The account and the card both hold SGD, so the currency alone can't keep them apart. Looking
    // for "70.00" catches the account's money shown by itself and also added to the card's, as 500
    // + 70 would read 570.00.
    given: () => {
      const SGD = { virtualAccount: '885', balance: 70, availableBalance: 70 };
      // The accounts are keyed by their currency, which is why the constant is named SGD.
      appStore.dispatch(userSlice.actions.setVirtualAccount({ SGD }));
    },
    before: { '/queryCustomerTotalInfo': { cycleDay: 15, currencyBalance: 500 } },
    reads: 'Credit Card Available S$ 500.00',
    never: '70.00',
  },
  {
    what: 'what all cards can still spend is told with the credit line',
    name: 'Credit',
    before: {
      '/queryList/v5': { cardList: [card] },
      '/queryCustomerTotalInfoList': { customerCreditLimit: 5300, currencyBalance: 300 },
    },
    reads: 'Available Balance S$ 5,300.00',
  },
  {
    what: 'a repayment by the card gateway is told in US dollars with its fee',
    name: 'FOMOPay',
    params: { orderNo: 'G1' },
    before: { '/fomoPay/query': { orderNumber: 'G1', amount: 100, feeAmount: 2 } },
    sends: { path: '/fomoPay/convertCurrency', body: { exchangeAmount: '102' } },
  },
  {
    what: 'the first repayment of a loan isn’t that of each month',
    name: 'CashRecordDetail',
    params: { applyNo: 'A1' },
    before: { '/transaction/recordDetail': { firstRefund: 105, monthRefund: 100 } },
    reads: 'First repayment S$ 105.00 Monthly repayment S$ 100.00',
  },
  {
    what: 'a comma before the cents makes no thousands of a repayment',
    name: 'Repayment',
    taps: [typeInto(/^You can also enter/, '12,50'), leaveField],
    reads: '12,50 Invalid input',
  },
  {
    what: 'nor does it of a transfer',
    name: 'CashProgram',
    taps: [typeInto('30 to 200,000', '150,50')],
    reads: '150,50 Invalid input',
  },
  {
    what: 'nothing is due where the server says 0',
    name: 'Credit',
    before: {
      '/queryList/v5': { cardList: [card], sgdCardRepaymentInfo: { outStandingAmtCount: 0 } },
    },
    reads: 'No repayment due in this period',
  },
  {
    what: 'a sum that the server leaves out isn’t nothing due',
    name: 'Credit',
    before: { '/queryList/v5': { cardList: [card], sgdCardRepaymentInfo: {} } },
    reads: 'Travel Card',
    never: 'No repayment due in this period',
  },
  {
    what: 'a customer of whose account there is no data can open one',
    name: 'TabBar',
    params: { screen: 'Home' },
    before: { '/accountLimitInfos': null, '/accountBasicInfos': null },
    taps: ['Tessary'],
    reads: 'Apply Now',
  },
  {
    what: 'a home without shortcuts hasn’t failed to load them',
    name: 'TabBar',
    params: { screen: 'Home' },
    before: {
      '/home/quickEntry': { homeQuickEntryList: [] },
      '/queryList/v5': { cardList: [card] },
    },
    reads: 'Travel Card',
    never: "Couldn't load",
  },
  {
    what: 'money that didn’t move is no completed movement',
    name: 'TessaryTransaction',
    before: {
      '/transactions': { data: [{ orderNumber: 'T1', transactionChannel: '2', orderState: 3 }] },
    },
    reads: 'Payment Failed',
  },
  {
    what: 'the last month ends with the day that it is in Singapore, whatever the phone’s clock says',
    name: 'TessaryTransaction',
    // Singapore is eight hours ahead of UTC, so this moment is 04:00 on 2 March there while it is
    // still 1 March in UTC. The month that ends on that day starts on 2 February; counted from the
    // UTC date, both ends would be a day early.
    given: () => setServerTime('2027-03-01T20:00:00Z'),
    before: { '/transactions': { data: [] } },
    taps: ['Period', 'Last month'],
    sends: { path: '/transactions', body: { startTime: '2027-02-02', endTime: '2027-03-02' } },
  },
  {
    what: 'transactions to split have a second page',
    name: 'PartivoSingleBill',
    before: {
      '/single/list': {
        records: [{ originTransactionId: 1, transactionDate: '2027-03-05' }],
        pages: 2,
      },
    },
    taps: [reachEnd],
    sends: { path: '/single/list', body: { current: 2 } },
  },
  {
    what: 'the first instalment of a statement is due without the fee, which its total has',
    name: 'PartivoPage',
    before: { '/installment/search': { tradingList: [{ ...instalment, payableAmount: 300 }] } },
    reads: 'Amount due: S$ 300.00 One-time processing fee: S$ 15.00 Total: S$ 315.00',
  },
  {
    what: 'so is that of a transaction',
    name: 'PartivoPage',
    params: { installType: 'AR' },
    before: { '/single/trialDetail': { tradingList: [{ ...instalment, firstTermAmount: 300 }] } },
    reads: 'Amount due: S$ 300.00 One-time processing fee: S$ 15.00 Total: S$ 315.00',
  },
  {
    what: 'the principal of an instalment isn’t its fee',
    name: 'PartivoPage',
    before: {
      '/installment/search': { tradingList: [instalment] },
      '/installment/trial': [{ term: 1, payableAmount: 315, termAmount: 300, feeAmount: 15 }],
    },
    taps: ['Repayment Plan'],
    reads: 'Including principal S$300.00 and one-time processing fee S$15.00.',
  },
  {
    what: 'a family name isn’t a given name where miles go to the partner’s programme',
    name: 'RedemptionMiles',
    // The names come with the activity in the answer below, under family and given. They differ,
    // so swapped fields would break the expected text.
    given: () => enterRewards(),
    before: {
      '/activity/search': {
        activityList: [
          { loyaltyProjectId: 'MILES', projectStatus: '1', family: 'TAN', given: 'GRACE' },
        ],
      },
    },
    reads: 'Last / Family Name TAN First / Given Name GRACE',
  },
  {
    what: 'a posting is earned once, whatever came between two pages',
    name: 'EarningsHistory',
    // The first page brings Tea and Kopi, the second Kopi and Toast. Putting them together as they
    // come would read Kopi twice before Toast, which the expected text doesn't allow. In the next
    // row the same overlap meets payments that all have postedTransactionId 0: telling them apart
    // by that id alone would leave one of the three.
    given: () => enterRewards(),
    before: {
      '/history/search': shiftedPages(
        ['Tea', 'Kopi', 'Toast'].map((title) => ({
          title,
          loyaltyProjectId: 'MILES',
          loyaltyAmnt: 5,
        })),
        (listData) => ({ listData, pageCount: 2 }),
      ),
    },
    taps: [reachEnd],
    reads: 'Tea - 5 Kopi - 5 Toast - 5',
  },
  {
    what: 'each pending payment is charged once, though none has an id of its own yet',
    name: 'CardDetail',
    before: {
      '/unbill/queryDetailListByPager': shiftedPages(
        ['Tea', 'Kopi', 'Toast'].map((merchantName) => ({
          merchantName,
          postedTransactionId: 0,
          transactionDate: '2027-03-05 00:00:00',
          transactionAmount: 5,
          transactionCurrencyCode: 'SGD',
          debitCreditIndcator: 'D',
        })),
        (data) => ({ data, pageInfo: { pages: 2 } }),
      ),
    },
    taps: [reachEnd],
    reads: 'Tea S$ 5.00 -- Pending -- Card No. Kopi S$ 5.00 -- Pending -- Card No. Toast',
  },
  {
    what: 'a card is linked to the account of its own currency',
    name: 'LinkCreditCard',
    before: {
      '/queryList/v5': {
        cardList: [
          { ...card, canLinkVA: 1 },
          {
            ...card,
            customerCardInfoId: 8,
            cardProductName: 'Dollar Card',
            currency: 'USD',
            canLinkVA: 1,
          },
        ],
      },
    },
    reads: 'Travel Card',
    never: 'Dollar Card',
  },
  {
    what: 'an application takes the member of staff for no place, and no family name for a given one',
    name: 'ApplyCardJumio',
    // The application is begun first and the extra parameters are set after it, so that beginning
    // can't replace them.
    given: () => {
      beginApplication();
      const { setApplyExtraParms } = cardApplyProcessSlice.actions;
      // Four different values, so that each can be followed into the saved application: S1 has to
      // arrive as salesStaff and L1 as location, while TAN and GRACE keep their places.
      const given = { staff_id: 'S1', location: 'L1', family: 'TAN', given: 'GRACE' };
      appStore.dispatch(setApplyExtraParms(given));
    },
    before: {
      '/queryLastestApplication': { channelApplyNo: 'A1' },
      '/queryApplicationbyStep/v4': { homeCountryIdNumber: 'E5', email: 'A@A.SG' },
    },
    taps: ['Next'],
    sends: {
      path: '/saveApplication/jumio',
      body: { salesStaff: 'S1', location: 'L1', family: 'TAN', given: 'GRACE' },
    },
  },
  {
    what: 'permanent residents go by their identity card and are asked for no passport',
    name: 'ApplyCardManual',
    // The answer below joins residentialStatus "P" to the foreign nationality "MY". The row
    // therefore holds only if the status decides: no passport number is asked for, and the number
    // of the identity card is what gets saved.
    given: () => {
      beginApplication();
      appConfigCache.update({ openManualST: 1 });
    },
    before: {
      '/queryLastestApplication': { channelApplyNo: 'A1' },
      '/queryApplicationbyStep/v4': {
        residentialStatus: 'P',
        custName: 'TAN',
        gender: 'F',
        birthDate: '1990-05-02',
        maritalStatus: 'S',
        icNumber: 'S1234567D',
        nationality: 'MY',
        email: 'A@A.SG',
      },
    },
    taps: ['Next'],
    never: 'Passport Number',
    sends: { path: '/saveApplication/manual/v2', body: { icNumber: 'S1234567D' } },
  },
  {
    what: 'whoever is asked for passport and face later shows more than the passport',
    name: 'UploadSupportingDocuments',
    params: { channelApplyNo: 'A1' },
    before: {
      '/querySupplementedData': { supplementDatas: [{ supplementedType: 1, thirdOrderId: 'O1' }] },
    },
    taps: [/ID Verification$/],
    sends: { path: '/getWorkflowToken', body: { workflowKeyType: '2' } },
  },
  {
    what: 'a card is sent to nobody who lives abroad',
    name: 'CardDetail',
    given: () => {
      // Takes the place of the card that beforeEach selected and differs from it in this flag
      // alone. What stops the card from being issued is the "MY" in the address that the server
      // gives below.
      selectCard({ physicalActivateFlag: 3 });
      appConfigCache.update({ pirelCode: [''] });
    },
    before: { '/mailingAddress': { addressList: [{ countryCode: 'MY' }] } },
    taps: ['Card Details', 'Issue Physical Card'],
    reads: 'You can’t issue Physical Card',
  },
  {
    what: 'an outside wallet is for the phone numbers on the server’s list',
    name: 'TessaryIndex',
    // This list has one number, and it isn't the customer's 91234567. The channels are still
    // offered by the server, so only the list can keep the wallet out. Below, the answer for the
    // agreements stands after the spread of openAccount and replaces the one in it.
    given: () => appConfigCache.update({ ormintOpenoff: ['87654321'] }),
    before: {
      ...openAccount,
      '/queryUserAgreement': [{ agreementType: 1, expirationFlag: '1' }],
      '/queryTradeChannel': offer(4, 6),
      '/transactions': { data: [] },
    },
    taps: ['Digital Asset Top-Up'],
    reads: 'Choose Top-Up Method',
    never: 'Stavel (Ethereum)',
  },
  {
    what: 'money from banks comes to the account once its terms are accepted',
    name: 'TabBar',
    params: { screen: 'Receive' },
    before: { ...openAccount, '/queryTradeChannel': offer(5, 2) },
    taps: ['PayNow'],
    reads: 'You need to agree to the Lomary agreement',
  },
  {
    what: 'money from a gateway waits for its terms, also where it is the only way to receive any',
    name: 'TabBar',
    params: { screen: 'Receive' },
    before: { ...openAccount, '/queryTradeChannel': offer(3) },
    taps: ['Operated by FOMO Pay'],
    reads: 'You need to open a Tessary account to receive payments',
  },
  {
    what: 'who failed to enrol holds up nobody else on the phone',
    name: 'TabBar',
    params: { screen: 'Home' },
    given: () => {
      // The end lies an hour ahead, 3,600,000 milliseconds from now, so the freeze is still
      // running when the screen opens. With a time in the past the row would pass even if the
      // freeze of user 2 counted for user 1.
      const frozen = { userId: '2', until: Date.now() + 3_600_000 };
      appStore.dispatch(globalSlice.actions.setThreeDSEnrollFrozen(frozen));
    },
    reads: 'Enable biometrics for faster online payments',
  },
];

// Each row is wrapped in a pair because it.each spreads an array into arguments: the text fills
// the %s of the title, and the row itself is what the test works with. The const assertion keeps
// the pair a tuple, so row keeps its type.
it.each(figures.map((row) => [row.what, row] as const))('%s', async (_what, row) => {
  await visit(server, row);
  // One after the other, since a step may need what the one before it brought: "Confirm" comes
  // after the digits of the amount, and "Last month" after "Period".
  for (const one of row.taps ?? []) await tap(one);
  // Joins the pieces of text so that a label and its figure can be looked for together: "Balance
  // Due" and "S$ 900.00" become "Balance Due S$ 900.00". Line breaks, non-breaking spaces and runs
  // of spaces each become one plain space, which is how the expected texts are written.
  const shown = whatStands().join(' ').replace(/\s+/g, ' ');
  if (row.reads) expect(shown).toContain(row.reads);
  // Would also hold on an empty screen, so the rows with never have reads or sends beside it.
  // Where ' S$' is looked for, the space in front matters: without it, the "S$" within "US$ 2"
  // would count as a match.
  if (row.never) expect(shown).not.toContain(row.never);
  // If the path was never called there is no body, and the comparison fails instead of being
  // skipped. Only the fields that the row names are compared. A screen may call the same path more
  // than once, as a list does for its second page, so the last call is the one that the taps led
  // to.
  if (row.sends) expect(server.lastCallTo(row.sends.path)?.body).toMatchObject(row.sends.body);
});
