/*
 * Drives the screens through the changes that a customer can make, each described by a row of one
 * table. A row names the screen, the answers the server has ready, the taps that lead to the call,
 * the path of the call and what should be seen afterwards. Modules of the platform are mocked at
 * the top, and a hook brings the store and the clock to the same state before each test, to which
 * a row adds its own by given. The rows go to checkSubmissions together with the server, and a
 * separate test compares their paths with the list of changes, so that a new change needs either a
 * row or a stated exception.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { type Change, changes } from '@/engine/http/changes';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import type * as phoneCheck from '@/platform/identityCheck';
import * as links from '@/platform/links';
import * as location from '@/platform/location';
import { beginApplication } from '@/testing/beginApplication';
import { card } from '@/testing/card';
import { enterRewards } from '@/testing/enterRewards';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import {
  challenge,
  confirmPayment,
  enterPrintedProof,
  offerOfInstalments,
  payee,
  pricedTransfer,
} from '@/testing/readyToPay';
import { checkSubmissions, type Submission, UNEXPECTED } from '@/testing/submission';
import { typeCode } from '@/testing/typeSmsCode';
import { tick, typeInto } from '@/testing/visit';

// Jest lifts its mock calls above the imports, so the screens already receive these modules when
// they load. A factory can't rely on constants of this file for that reason, which is why the
// objects it needs are built inside it.
jest.mock('@/platform/cameraPermission', () => ({
  // Permission is granted at once, so a step that asks for the camera goes on without a dialog
  // that no tap in the table would answer.
  getCameraPermission: async () => ({ granted: true, canAskAgain: false }),
}));

// The objects nest in the order in which they are asked for: loading gives a client, its
// offerConnection gives a link and an approval, and the approval gives the connection. Each step
// resolves, so linking by signature can run to its end without a wallet.
jest.mock('@/platform/loadWalletClient', () => {
  // The request ignores its arguments and answers '0xsigned' to whatever is asked of it. A test
  // that has to tell two kinds of request apart would need more than this.
  const connection = { address: '0xAb', request: async () => '0xsigned', end: async () => {} };
  // The approval is a function beside the link, not a finished connection, so a screen can hand
  // the link on first and wait for the wallet afterwards.
  const offer = { link: 'wc:1', approval: async () => connection };
  return { loadWalletClient: async () => ({ offerConnection: async () => offer }) };
});

// Used by the row that hands in a document asked for later: its tap on the ID verification starts
// the check, and 'Submit' can follow directly because the result is there already.
jest.mock('@/platform/identityCheck', () => {
  const data = { isSuccess: '1', accountId: 'J', workflowExecutionId: 'W' };
  // Typed by the real function through a type-only import, so a change of its parameters or of its
  // result breaks compilation here, while the real module isn't loaded for it.
  const startIdentityCheck: typeof phoneCheck.startIdentityCheck = (_token, _center, listeners) => {
    // The listener is called before startIdentityCheck returns. A caller whose onResult uses the
    // returned function would find it not yet assigned, so the order differs from a check that
    // takes time.
    listeners.onResult({ code: '0000', data });
    // Nothing is left running once the result has been told, so the function handed back has
    // nothing to stop.
    return () => {};
  };
  return { startIdentityCheck };
});

// Text passes through unchanged. Rows can therefore give a public key as short as 'K', which no
// real encryption would accept, and what was typed stays legible in the body of a call.
jest.mock('@/engine/utilities/getRsaEncrypt', () => ({ getRsaEncrypt: (text: string) => text }));

/**
 * Called before the hook below is defined, because Jest runs hooks of this kind in the order of
 * their definition: whatever it prepares is in place when the store is filled. The server it
 * returns is the one that checkSubmissions receives at the end.
 */
const { server } = prepareScreenTests();

// Gives every test the same customer, card and time. Setting the time works only while Jest's fake
// timers are in force. The row for the magnetic stripe depends on the hour: at 14:37 its window is
// expected to start at 14:00 the same day and to end at 14:00 the next, so another time here means
// other dates there.
beforeEach(() => {
  // 14:37 in Singapore.
  jest.setSystemTime(new Date('2027-03-05T06:37:00Z'));
  // Comes ahead of the other dispatches, so that what it clears can't take away the card and the
  // settings that they put in.
  appStore.dispatch(forgetCustomer());
  // Emptied by itself, so that a doubt left over from one row can't change what the next row sees.
  appStore.dispatch(globalSlice.actions.setDoubts([]));
  // The same card is the chosen one and the only one in the list, so a screen finds the same card
  // whichever of the two it reads.
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card));
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([card]));
  // Agrees with the passwordFlag that withPayPassword lets the server answer. The rows that set or
  // change the password choose their task by the type in their parameters instead.
  appStore.dispatch(globalSlice.actions.setPayPwd(true));
  appStore.dispatch(globalSlice.actions.setHasOpenBiometricPayTip(true));
});

/**
 * Needed by the rows that replace, activate and unblock a card, each of which ends its taps with
 * typeCode. The session lies within extendMap here, whereas linking a card by its number gets a
 * sessionId at the top of its answer.
 */
const cardCode = { '/managerRovuvOtp': { extendMap: { SESSION_ID: 'S' } } };

/**
 * Returns a function because the table is built while the file loads, when no screen is drawn yet;
 * the switch is looked up only when the tap is carried out. Without a switch on the screen the
 * lookup throws, but an index past the last one presses nothing, and the mistake shows only later,
 * as a call that wasn't made.
 */
const pressSwitch = (index: number) => () => {
  const control = screen.getAllByRole('switch')[index];
  if (control) fireEvent.press(control);
};

/**
 * Several elements may bear this label, and only the last of them gets the digits. The lookup
 * throws when there is none, so the loop runs exactly once; it also spares a check for undefined
 * that an index would need. The row for the PIN types '135790', equal to its newPin, and its unmet
 * case types '135791', which differs in the last digit.
 */
const typePin = (digits: string) => () => {
  for (const field of screen.getAllByLabelText('Confirm New Card PIN').slice(-1)) {
    fireEvent.changeText(field, digits);
  }
};

/**
 * The country matters to the row that replaces a card: the address with 'SG' leads to the call,
 * while its unmet case gives 'MY' and stops after the first tap.
 */
const address = { addressList: [{ countryCode: 'SG', address: '1 Road' }] };

/**
 * Shared by the three payments made on PayStack, which add an amount of 20 and a payType. The type
 * decides which path is expected: 1 leads to '/receipt/qrcode/pay', 3 to '/unionpay/pay' and 5 to
 * '/qrc/order/payment'.
 */
const givenCode = { accountName: 'Kopi', currency: 'SGD', fixedAmountFlag: 1, qrcodeCode: 'TEXT' };

/**
 * The two answers go together in the rows for PayStack: one says that a payment password exists,
 * the other offers a card to pay with.
 */
const withPayPassword = {
  '/setting/pay/query': { passwordFlag: true },
  '/qrc/card/check': { cardList: [{ customerCardInfoId: 7 }] },
};

/**
 * Lets a payment go through without a further step. The rows that use it pay 20, which is below
 * both quotas of 100, and their taps end after the second 'Pay', while the row that pays a
 * merchant without it needs 'Confirm' as well. An amount of 100 or more in such a row would leave
 * that ground.
 */
const withoutProofBelow100 = () => {
  // Copied before the spy is set, so the real cache is read once and every other setting keeps its
  // value. From then on get returns this one object, and a later update of the cache doesn't show
  // through it.
  const config = { ...appConfigCache.get(), unionPayCVMQuota: 100, remittoQRCQuota: 100 };
  jest.spyOn(appConfigCache, 'get').mockReturnValue(config);
  // Permission and position both resolve at once, so a payment that wants to know where it is made
  // isn't held up by a question to the customer or by the device.
  jest.spyOn(location, 'requestLocationPermission').mockResolvedValue(true);
  jest.spyOn(location, 'readPosition').mockResolvedValue({ latitude: 1.5, longitude: 103 });
};

/**
 * A physical card that waits for activation. The activation row expects physicalActivateFlag to go
 * from 1 to 2, and since the rest of the card is the same in both answers, that flag alone tells
 * whether the change was made.
 */
const waitingCard = { ...card, virtualActivateFlag: 2, physicalActivateFlag: 1 };
/**
 * Puts cards into the form in which '/queryList/v5' answers, so cards(card) is { cardList: [card]
 * }. Called without a card it gives an empty list, not a missing one.
 */
const cards = (...cardList: object[]) => ({ cardList });

/**
 * The row that adds a spare card passes no parameters to its screen, so the kind of application
 * and its number are put into the store instead. The number has to stay 'A1', because both answers
 * to the later look at the applications carry it.
 */
const asManualApplicant = () => {
  const { setApplicationType, setChannelApplyNo } = cardApplyProcessSlice.actions;
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.MANUAL));
  appStore.dispatch(setChannelApplyNo('A1'));
};

/**
 * Spread into the rows that set, change or prove a payment password. The PIN of a card has a key
 * of its own under '/reset/passwordPubkey', so this one doesn't serve there.
 */
const passwordKey = { '/passwordPubkey': { keyId: 'a', pubKeyStr: 'K' } };

/**
 * Serves as the transfer before the customer confirms it and as the answer when the confirmation
 * didn't get through. The answer for a confirmation that did adds verifyFlag 2 and changes nothing
 * else.
 */
const arrivedTransfer = { uniteOrderNo: 'R1', currentStatus: 'TS', mccCode: '0000' };

/**
 * The card before a physical one is ordered. In that row physicalActivateFlag goes from 3 to 1,
 * the value with which waitingCard starts, so the two rows follow one another in the life of a
 * card.
 */
const onlineCard = { ...card, physicalActivateFlag: 3 };

/**
 * Gives three taps, one for each field, so a row has to spread the result into its list. The names
 * are fixed and only the number varies: '881' is sent at first, and '882' makes the changed
 * attempt differ from it in that one field.
 */
const membership = (accountNumber: string) => [
  typeInto('Last / Family Name', 'TAN'),
  typeInto('First / Given Name', 'GRACE'),
  typeInto('KrisFlyer Account Number', accountNumber),
];

/**
 * The programme that the card has already. It stays in the list whether or not the change was
 * made; what tells the two apart is the added entry for 'MILES', with projectStatus '0', and
 * projectModifiableFlag turning false.
 */
const cashRebate = { loyaltyProjectId: 'CASHBACK', projectStatus: '1' };

/**
 * The answer of '/unionpay/create/qrcode' both before the password is typed and in the later look
 * at how the payment ended. Only processState differs, 'CD' here and 'S' once it is made, so
 * amount and merchant must be left alone for the comparison to rest on that field.
 */
const chargedCode = {
  txnId: 'A',
  emvCpqrcPayload: 'A',
  barcodeCpqrcPayload: '6250940000007316',
  processState: 'CD',
  merchantName: 'Kopi',
  trxAmt: 12.5,
  trxCurrency: 'SGD',
};

/** As the page of the gateway does. */
const sayPaid = () => {
  // Written out as text because a web view passes messages on as strings, which the receiver has
  // to parse.
  const data = JSON.stringify({ method: 'fomopayDone', transactionOptions: { id: 1 } });
  // The address has the same host as the one the row opens, as a message from the opened page
  // would. Change both together.
  const nativeEvent = { data, url: 'https://pay.example' };
  // Looked up by the name of the element's type, which the typings don't foresee, hence the cast.
  // The lookup throws unless exactly one web view is drawn, and the event then reaches its
  // onMessage handler.
  fireEvent(screen.UNSAFE_getByType('WebView' as never), 'message', { nativeEvent });
};

/**
 * Brings a signed-in customer with a known phone to the start of an application. Four rows build
 * on it: three pass it as their given, and the one that saves a step by the register calls it
 * first and then adds a number of its own.
 */
const chooseCard = () => {
  beginApplication();
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  // The user info takes the number in base64, so '91234567' is saved as 'OTEyMzQ1Njc='. The plain
  // digits would be a different value to any code that decodes them.
  const phoneNumber = btoa('91234567');
  UserInfoService.getInstance().saveUserInfo({ userId: 1, areaCode: '+65', phoneNumber });
};

/**
 * The one document still asked for. It is in the list before the submission and when that wasn't
 * made; an empty list means that it was.
 */
const passportCheck = { supplementedType: 1, thirdOrderId: 'O1' };

/** Everything by which a customer changes something, one row for each call. */
const submissions: Submission[] = [
  {
    what: 'replacing a card',
    name: 'CardReplacement',
    params: { cardReplayRes: 'L', reCardFee: 20 },
    before: { '/replace/mailingAddress': address, ...cardCode },
    taps: ['Card Replacement', 'Confirm', typeCode],
    path: '/velk-service-user/customer/card/replace/submit',
    done: /^Submitted successfully/,
    costsAgain: 'always',
    unmet: {
      before: { '/replace/mailingAddress': { addressList: [{ countryCode: 'MY' }] } },
      taps: ['Card Replacement'],
    },
    givesUp: true,
    look: {
      path: '/queryList/v5',
      made: cards({ ...card, dispalyCardNo2: '**** 5813' }),
      notMade: cards(card),
    },
    again: null,
    refreshes: ['/queryList/v5'],
    changesCards: true,
    unclear: /your new card was ordered/,
  },
  {
    what: 'switching the magnetic stripe on',
    name: 'MagneticStripe',
    before: { '/queryCardAuthDetail': { foreignPosMagstripe: 'D' } },
    taps: [pressSwitch(0)],
    path: '/velk-service-user/customer/card/collect/updateCardAuthorization',
    done: 'Activated',
    look: {
      path: '/queryCardAuthDetail',
      made: {
        foreignPosMagstripe: 'A',
        foreignPosMagstripeStartDate: '2027-03-05 14:00:00',
        foreignPosMagstripeEndDate: '2027-03-06 14:00:00',
      },
      notMade: { foreignPosMagstripe: 'D' },
    },
    again: null,
  },
  {
    what: 'switching a kind of transaction off',
    name: 'TransactionControls',
    before: { '/cardControl/query': { localPosMagstripeChipFlag: 1 } },
    taps: [pressSwitch(0)],
    path: '/velk-service-user/customer/card/collect/cardControl/update',
    done: 'Successfully disabled',
    look: {
      path: '/cardControl/query',
      made: { localPosMagstripeChipFlag: 2 },
      notMade: { localPosMagstripeChipFlag: 1 },
    },
    again: null,
  },
  {
    what: 'setting the PIN of a card',
    name: 'CardSetPin',
    params: { newPin: '135790', length: 6 },
    before: { '/reset/passwordPubkey': { pubKeyStr: 'K' } },
    taps: [typePin('135790'), 'Confirm'],
    path: '/velk-service-user/customer/card/reset/resetRovuv',
    done: { route: 'CardPinRelust' },
    unmet: { taps: [typePin('135791'), 'Confirm'] },
    isRepeatable: true,
  },
  {
    what: 'linking a card by its number',
    name: 'EnterCardInfo',
    before: { '/binding/sendCode': { sessionId: 'S' } },
    taps: [typeInto('Credit card number', '5399810000001842'), tick, 'Confirm', typeCode],
    path: '/velk-service-user/customer/card/binding/verifyCode',
    done: { route: 'KYCSuccessfully' },
    givesUp: true,
    unclear: /request a new code/,
    look: {
      path: '/queryList/v5',
      made: cards({ ...card, dispalyCardNo2: '**** 1842' }),
      notMade: cards(card),
    },
  },
  {
    what: 'opening an account',
    name: 'TessaryAgree',
    before: { '/accountBasicInfos': {}, '/accountLimitInfos': {}, '/queryUserAgreement': [] },
    taps: [tick, 'Confirm'],
    path: '/velk-virtual-account/userAgreement/saveUserAgreement',
    done: { route: 'TessaryIndex' },
    unmet: { taps: ['Confirm'] },
    isRepeatable: true,
    refreshes: ['/accountBasicInfos', '/queryUserAgreement'],
  },
  {
    what: 'ordering a top-up by token',
    name: 'TessaryDigitalAssets',
    params: { channelNo: 3 },
    // A user has to be saved for this row, as the shared hook saves none itself. The parameter
    // channelNo decides the gateway: 3 leads to the path of this row, while 7 leads to the other
    // top-up further down.
    given: () => UserInfoService.getInstance().saveUserInfo({ userId: 1 }),
    before: { '/accountBasicInfos': { sgd: { cardNumber: '885' } } },
    taps: [tick, '5', '0', 'Confirm'],
    path: '/velk-service-user/fomoPay/order/create/v2',
    answer: { orderNo: 'F1' },
    done: { route: 'PaymentWebview' },
    unmet: { taps: ['5', '0', 'Confirm'] },
    isRepeatable: true,
  },
  {
    what: 'applying to pay a statement in instalments',
    name: 'PartivoPage',
    params: { billAmount: 1500 },
    before: {
      '/bill/installment/search': offerOfInstalments,
      '/sendOtp': { otpChars: 'ABC' },
    },
    taps: ['Confirm', typeCode],
    path: '/velk-service-user/bill/installment/submit',
    costsAgain: 'always',
    answer: { installmentAmount: 1290.8 },
    done: { route: 'ResultPage' },
    givesUp: true,
    changesCards: true,
    unclear: /your application has arrived/,
  },
  {
    what: 'signing up',
    name: 'SetPassword',
    params: { areaCode: '+65', phoneNumber: '81234567', checkCredentials: 'proof' },
    taps: [typeInto(/password/, 'Abcdefgh123!'), 'Confirm'],
    path: '/velk-service-auth/register',
    answer: { token: 'T', userId: 1 },
    done: /^You've registered/,
    unclear: /^Your account may have been created/,
  },
  {
    what: 'blocking a card',
    name: 'CardManagement',
    before: { '/block/query': { cardBlockFlag: 1 } },
    taps: ['Block/Unblock Card', 'Confirm'],
    path: '/velk-service-user/customer/card/block/submit',
    done: 'Your card has been blocked.',
    look: {
      path: '/block/query',
      made: { cardBlockFlag: 2 },
      notMade: { cardBlockFlag: 1 },
    },
    refreshes: ['/queryList/v5'],
  },
  {
    what: 'changing the payment password',
    name: 'PwdVerify',
    params: { type: 'pwdModify' },
    before: { ...passwordKey, '/password/check': {} },
    taps: [...'135790', ...'246801', ...'246801'],
    path: '/velk-service-transaction/setting/pay/password/update',
    done: /^New password set/,
    unmet: { taps: [...'135790', ...'246801', ...'246802'] },
    unclear: /^Your payment password may/,
  },
  {
    what: 'setting a payment password',
    name: 'PwdVerify',
    params: { type: 'set' },
    before: { ...passwordKey, '/publics/send/otp': {} },
    taps: [...'246801', ...'246801', typeCode],
    path: '/velk-service-transaction/setting/pay/password',
    done: 'set success',
    givesUp: true,
    unclear: /^Your payment password may/,
  },
  {
    what: 'choosing from which amount on a payment raises an alert',
    name: 'PaymentAlertLimit',
    params: { limit: 500, currency: 'SGD', options: [100, 500], callback: () => {} },
    taps: ['S$ 100 '],
    path: '/velk-service-user/push/notification/setThreshold',
    refused: /^Something went wrong/,
    look: {
      path: '/getSettings',
      made: { thresholdAmount: 100, availableThresholds: [] },
      notMade: { thresholdAmount: 500, availableThresholds: [] },
    },
  },
  {
    what: 'confirming that a transfer has arrived',
    name: 'RemittoDetail',
    params: { uniteOrderNo: 'R1' },
    before: { '/detail4App': arrivedTransfer },
    taps: [/^Confirm /],
    path: '/velk-service-user/customer/remitto/payment/payeeAccountVerify',
    done: 'Operate Successfully',
    look: {
      path: '/detail4App',
      made: { ...arrivedTransfer, verifyFlag: 2 },
      notMade: arrivedTransfer,
    },
    refreshes: ['/myList'],
  },
  {
    what: 'paying a merchant',
    name: 'PayStack',
    params: { QRData: { ...givenCode, payType: 1, amount: 20 } },
    before: withPayPassword,
    taps: ['Pay', 'Pay', 'Confirm'],
    path: '/velk-service-user/receipt/qrcode/pay',
    costsAgain: 'always',
    answer: { transactionFlag: true },
    done: { route: 'ResultPage' },
    refreshes: ['/queryList/v5', '/accountLimitInfos'],
    changesCards: true,
    unclear: /(this|last) payment went through/,
  },
  {
    what: 'paying by the card network',
    name: 'PayStack',
    params: { QRData: { ...givenCode, payType: 3, amount: 20 } },
    given: withoutProofBelow100,
    before: withPayPassword,
    taps: ['Pay', 'Pay'],
    path: '/velk-service-transaction/unionpay/pay',
    costsAgain: 'always',
    answer: { transactionFlag: true },
    done: { route: 'ResultPage' },
    givesUp: true,
    refreshes: ['/queryList/v5', '/accountLimitInfos'],
    changesCards: true,
    unclear: /(this|last) payment went through/,
  },
  {
    what: 'handing in an application',
    name: 'MyInfoForm',
    params: { step: '6' },
    // The screen gets only the step as a parameter, so the cards applied for and the number 'M1'
    // have to come from the store. The save that precedes the submission answers with another
    // number, 'A1', and that is the one by which the application is found afterwards.
    given: () => {
      const { setAppliedRovuv, setMyinfoApplyNo } = cardApplyProcessSlice.actions;
      // One card is enough for an application that can be handed in. It is an array because a
      // customer may apply for several at once.
      appStore.dispatch(setAppliedRovuv([{ productId: 2, channelCreditCardId: 1 }]));
      appStore.dispatch(setMyinfoApplyNo('M1'));
    },
    before: {
      '/queryApplicationbyStep/v4': { custName: 'TAN' },
      '/saveApplication/myinfo/v4': { channelApplyNo: 'A1' },
    },
    taps: [/I confirm I have read/, /NOT a US tax resident/, 'Submit'],
    path: '/velk-apply-online/card/apply/login/sumbitApplication/v5',
    costsAgain: 'under another number',
    done: { route: 'DemotionCard' },
    unmet: { taps: ['Submit'] },
    look: { path: '/queryUserApplications', made: [{ channelApplyNo: 'A1' }], notMade: [] },
  },
  {
    what: 'repaying a card from the account',
    name: 'VAPay',
    params: { repaymentAmount: 80 },
    before: { '/accountLimitInfos': { sgd: { virtualAccount: '88', availableBalance: 100 } } },
    taps: ['Pay'],
    path: '/velk-virtual-account/v3/virtualAccount/manualRepayment',
    costsAgain: 'always',
    answer: { processingState: 2 },
    done: { route: 'ResultPage' },
    changesCards: true,
    unclear: /your last repayment/,
  },
  {
    what: 'repaying a card by tokens',
    name: 'TrapleA',
    params: { orderNo: 'A1' },
    // Both the user and the setting for reminders have to be in place before the screen is drawn,
    // since the row goes straight to its two taps.
    given: () => {
      UserInfoService.getInstance().saveUserInfo({ userId: 1 });
      // The taps of this row are the tick and the button alone. A reminder shown in between would
      // need a tap that isn't there.
      appStore.dispatch(repaymentSlice.actions.setNoMoreReminders(true));
    },
    before: { '/triplea/order/details': { orderNo: 'A1', repaymentAmount: 80 } },
    taps: [tick, 'Pay with Triple-A'],
    path: '/velk-virtual-account/triplea/order/submit',
    answer: { hostedUrl: 'https://t.example/1' },
    done: { route: 'PaymentWebview' },
    unmet: { taps: ['Pay with Triple-A'] },
    isRepeatable: true,
    changesCards: true,
  },
  {
    what: 'redeeming miles',
    name: 'RedemptionMiles',
    // Called without arguments, unlike in the other rows, so the programme and the balance come
    // from the answers below. Tapping '5000' with 12000 miles leaves 12000 - 5000 = 7000, the
    // balance by which a redemption that was made is recognised.
    given: () => enterRewards(),
    before: {
      '/activity/search': { activityList: [{ loyaltyProjectId: 'MILES' }] },
      '/statistics/search': { loyaltyProjectId: 'MILES', balance: 12000 },
    },
    taps: ['5000', 'Confirm'],
    path: '/velk-apply-online/loyalty/miles/exchange',
    costsAgain: 'always',
    done: { route: 'TabBar' },
    look: {
      path: '/statistics/search',
      made: { loyaltyProjectId: 'MILES', balance: 7000 },
      notMade: { loyaltyProjectId: 'MILES', balance: 12000 },
    },
    refreshes: ['/statistics/search'],
    changesCards: true,
  },
  {
    what: 'offsetting a footprint',
    name: 'CarbonOverview',
    // Repeats the programme and the balance that '/statistics/search' answers, so the screen sees
    // 5 whether it reads the store or asks the server. Change the two together.
    given: () => enterRewards({ loyaltyProjectId: 'CARBON', balance: 5 }),
    before: {
      '/footPrint': {},
      '/statistics/search': { loyaltyProjectId: 'CARBON', balance: 5 },
    },
    taps: ['Make an Offset', 'Confirm'],
    path: '/velk-apply-online/loyalty/carbonDonate',
    costsAgain: 'always',
    done: { route: 'EarningsHistory' },
    refreshes: ['/statistics/search'],
    changesCards: true,
  },
  {
    what: 'activating a card',
    name: 'Credit',
    before: { '/queryList/v5': cards(waitingCard), ...cardCode, '/managerRovuvVerfiyOtp': {} },
    taps: ['Activate Physical Card', 'Activate', typeCode],
    path: '/velk-service-user/customer/card/active/activeRovuv/v2',
    done: 'Your card has been activated.',
    givesUp: true,
    look: {
      path: '/queryList/v5',
      made: cards({ ...waitingCard, physicalActivateFlag: 2 }),
      notMade: cards(waitingCard),
    },
    refreshes: ['/queryList/v5'],
  },
  {
    what: 'unblocking a card',
    name: 'CardManagement',
    params: { isUnlockCard: true },
    before: { '/block/query': { cardBlockFlag: 2 }, ...cardCode },
    taps: ['Confirm', typeCode],
    path: '/velk-service-user/customer/card/block/undo',
    done: 'Your card has been unblocked.',
    givesUp: true,
    look: {
      path: '/queryList/v5',
      made: cards(card),
      notMade: cards({ ...card, cardBlockFlag: 2 }),
    },
    refreshes: ['/queryList/v5'],
    again: ['Block/Unblock Card', 'Confirm', typeCode],
  },
  {
    what: 'linking a card to the account',
    name: 'LinkCreditCard',
    before: { '/queryList/v5': cards({ ...card, canLinkVA: 1 }) },
    taps: ['Link', 'Confirm'],
    path: '/velk-virtual-account/v3/virtualAccount/bindCreditCard',
    done: 'Tessary linked successfully!',
    look: {
      path: '/queryList/v5',
      made: cards({ ...card, vaBinding: 1 }),
      notMade: cards({ ...card, canLinkVA: 1 }),
    },
    refreshes: ['/accountBasicInfos'],
    changesCards: true,
  },
  {
    what: 'adding a payee',
    name: 'AddPayee',
    taps: [
      'Choose bank',
      /^Bank of China/,
      typeInto('Enter payee account no.', '12345'),
      typeInto('Please enter the name of payee account', 'Ann'),
      typeInto('Enter mobile phone no.', '81234567'),
      'Confirm',
      'Proceed',
    ],
    path: '/velk-service-user/customer/payeeAccountInfo/addAccount/v2',
    done: { route: 'TabBar' },
    unmet: { taps: ['Confirm'] },
    look: { path: '/myList', made: { records: [payee] }, notMade: { records: [] } },
    again: ['Confirm', 'Proceed'],
    changed: [typeInto('Please enter the name of payee account', 'Anne'), 'Confirm', 'Proceed'],
    refreshes: ['/myList'],
  },
  {
    what: 'deleting a payee',
    name: 'Remitto',
    before: { '/myList': { records: [payee] } },
    taps: ['Delete Ann', 'Delete'],
    path: '/velk-service-user/customer/payeeAccountInfo/deleteAccount',
    done: 'No payee yet',
    look: { path: '/myList', made: { records: [] }, notMade: { records: [payee] } },
  },
  {
    what: 'adding a spare card to an application',
    name: 'DemotionCard',
    given: asManualApplicant,
    before: {
      '/querySpareApplyCard': [{ productId: 49, channelCreditCardId: 28, channelCardName: 'Lite' }],
    },
    taps: ['Add to My Application'],
    path: '/velk-apply-online/card/apply/login/saveSpareApplyCard',
    answer: true,
    done: { route: 'ResultPage' },
    look: {
      path: '/queryUserApplications',
      made: [{ channelApplyNo: 'A1', cardNames: ['Travel', 'Lite'] }],
      notMade: [{ channelApplyNo: 'A1', cardNames: ['Travel'] }],
    },
  },
  {
    what: 'changing the login password',
    name: 'ModifyLoginPassword',
    params: { checkCredentials: 'proof' },
    taps: [typeInto(/password/, 'Abcdefgh123!'), 'Confirm'],
    path: '/velk-service-auth/password/update',
    done: /^New password set/,
    unmet: { taps: [typeInto(/again/, 'Abcdefgh123!'), 'Confirm'] },
    unclear: /^Your password may have been changed/,
  },
  {
    what: 'setting a login password in place of a forgotten one',
    name: 'ResetPassword',
    params: { areaCode: '+65', phoneNumber: '81234567', checkCredentials: 'proof', captcha: '12' },
    taps: [typeInto(/password/, 'Abcdefgh123!'), 'Confirm'],
    path: '/velk-service-auth/password/reset',
    done: /^New password set/,
    unclear: /^Your password may have been changed/,
  },
  {
    what: 'ordering a physical card',
    name: 'PhysicalCardApply',
    params: { reCardFee: '15', applyPhysicalCardRes: true, cardInfo: onlineCard },
    taps: ['Confirm of issue'],
    path: '/velk-service-user/customer/card/physical/virtualToPhysical',
    costsAgain: 'always',
    done: { route: 'TabBar' },
    unmet: {
      params: { reCardFee: '15', applyPhysicalCardRes: false, cardInfo: onlineCard },
      before: { '/mailingAddress': { addressList: [{ countryCode: 'MY', address: '1 Jalan' }] } },
    },
    look: {
      path: '/queryList/v5',
      made: cards({ ...onlineCard, physicalActivateFlag: 1 }),
      notMade: cards(onlineCard),
    },
    unclear: /your new card was ordered/,
    refreshes: ['/queryList/v5'],
    changesCards: true,
  },
  {
    what: 'applying to pay one transaction in instalments',
    name: 'PartivoPage',
    params: { installType: 'AR', billingCurrencyCode: 'SGD', originTransactionId: 'T1' },
    before: {
      '/single/trialDetail': offerOfInstalments,
      '/single/termTrial': {},
      '/sendOtp': { otpChars: 'ABC' },
    },
    taps: ['Confirm', typeCode],
    path: '/velk-service-user/bill/installment/single/submit',
    costsAgain: 'always',
    answer: { installmentAmount: 1290.8 },
    done: { route: 'ResultPage' },
    givesUp: true,
    unclear: /your application has arrived/,
    changesCards: true,
  },
  {
    what: 'paying an order of a shop by card',
    name: 'PayStack',
    params: { QRData: { ...givenCode, payType: 5, amount: 20 } },
    given: withoutProofBelow100,
    before: withPayPassword,
    taps: ['Pay', 'Pay'],
    path: '/velk-service-user/remitto/transaction/qrc/order/payment',
    costsAgain: 'always',
    answer: { transactionFlag: true },
    done: { route: 'ResultPage' },
    givesUp: true,
    unclear: /(this|last) payment went through/,
    refreshes: ['/queryList/v5', '/accountLimitInfos'],
    changesCards: true,
  },
  {
    what: 'ordering a transfer',
    name: 'CashProgramConfirm',
    params: pricedTransfer,
    before: { '/getCardTokenCheck': {} },
    taps: [enterPrintedProof, confirmPayment],
    path: '/velk-service-user/customer/remitto/payment/createOrder/v2',
    answer: { uniteOrderNo: 'R1' },
    unmet: { taps: [confirmPayment] },
    isRepeatable: true,
  },
  {
    what: 'paying a transfer',
    name: 'CashProgramConfirm',
    params: pricedTransfer,
    before: {
      '/getCardTokenCheck': {},
      '/createOrder/v2': { uniteOrderNo: 'R1' },
      '/sendSms/v2': { otpPrefix: 'ABC' },
    },
    taps: [enterPrintedProof, confirmPayment, typeCode],
    path: '/velk-service-user/customer/remitto/payment/orderPayment/v2',
    costsAgain: 'under another number',
    done: { route: 'RemittoDetail' },
    givesUp: true,
    look: {
      path: '/detail4App',
      made: { uniteOrderNo: 'R1', paymentStatus: 'S' },
      notMade: { uniteOrderNo: 'R1', paymentStatus: 'I' },
    },
    unclear: /this payment went through/,
    changesCards: true,
    again: [typeCode],
  },
  {
    what: 'changing the programme of a card',
    name: 'ChangeBenefits',
    // Matches the loyaltyProjectId of cashRebate, so the store and the list of activities name the
    // same current programme and choosing 'Miles' is a real change.
    given: () => enterRewards({ loyaltyProjectId: 'CASHBACK' }),
    before: { '/activity/search': { activityList: [cashRebate], projectModifiableFlag: true } },
    taps: ['Miles', ...membership('881'), 'Proceed', 'Confirm'],
    path: '/velk-apply-online/loyalty/update',
    done: /^The changes will take effect/,
    unmet: { taps: ['Proceed'] },
    look: {
      path: '/activity/search',
      made: {
        activityList: [cashRebate, { loyaltyProjectId: 'MILES', projectStatus: '0' }],
        projectModifiableFlag: false,
      },
      notMade: { activityList: [cashRebate], projectModifiableFlag: true },
    },
    again: ['Proceed', 'Confirm'],
    changed: [...membership('882'), 'Proceed', 'Confirm'],
    refreshes: ['/activity/search'],
  },
  {
    what: 'amending the account that a reward is paid into',
    name: 'CardOverview',
    // The programme has to be the one that the activity list holds. That list already carries the
    // family name, so the taps fill in only the given name and the account number; the unmet case
    // confirms with both left out.
    given: () => enterRewards({ loyaltyProjectId: 'INVESTMENT' }),
    before: {
      '/activity/search': {
        activityList: [{ loyaltyProjectId: 'INVESTMENT', projectStatus: '1', family: 'TAN' }],
      },
    },
    taps: [
      'Amend iFast Details',
      typeInto(/given name/, 'Grace'),
      typeInto(/iFast account number/, 'a1'),
      'Confirm',
    ],
    path: '/velk-apply-online/loyalty/account/update',
    done: /updated/,
    unmet: { taps: ['Amend iFast Details', 'Confirm'] },
    isRepeatable: true,
    refreshes: ['/activity/search'],
  },
  {
    what: 'ordering a top-up by the other gateway',
    name: 'TessaryDigitalAssets',
    params: { channelNo: 7 },
    // Differs from the first top-up in the setting for reminders, which the repayment by tokens
    // needs as well. The amount is typed in the same way, '5' and then '0', after the tick that
    // the unmet case leaves out.
    given: () => {
      UserInfoService.getInstance().saveUserInfo({ userId: 1 });
      appStore.dispatch(repaymentSlice.actions.setNoMoreReminders(true));
    },
    before: { '/accountBasicInfos': { sgd: { cardNumber: '885' } } },
    taps: [tick, '5', '0', 'Confirm'],
    path: '/velk-virtual-account/triplea/order/create',
    answer: { orderNo: 'A1' },
    unmet: { taps: ['5', '0', 'Confirm'] },
    isRepeatable: true,
  },
  {
    what: 'registering the address of an outside wallet',
    name: 'STAVEL',
    before: { '/getThirdToken/v2': { tokenAddress: '0xAb' }, '/accountBasicInfos': {} },
    taps: [typeInto(/sender's address/, '0xCd'), 'Link'],
    path: '/velk-virtual-account/virtualAccount/token/bindThirdToken/v2',
    answer: 'success',
    done: 'set success',
    isRepeatable: true,
  },
  {
    what: 'linking an outside wallet by its signature',
    name: 'STAVEL',
    // Opening the wallet's address resolves without leaving the app, and the mocked client then
    // supplies the address '0xAb' and the signature. The void discards the spy, so that given
    // returns nothing.
    given: () => void jest.spyOn(links, 'openAddress').mockResolvedValue(),
    before: { '/getThirdToken/v2': {}, '/getNonce': { originalMessage: 'x' } },
    taps: [/^Link Now/, 'Confirm'],
    path: '/velk-virtual-account/virtualAccount/token/verificationSign',
    answer: { bindStatus: 'Y' },
    done: 'set success',
    isRepeatable: true,
  },
  {
    what: 'having tokens go to another account',
    name: 'STAVEL',
    before: {
      '/getThirdToken/v2': { tokenAddress: '0xAb', currency: 'USD' },
      '/accountBasicInfos': { sgd: { accountId: 'V1' } },
    },
    taps: ['Confirm'],
    path: '/velk-virtual-account/virtualAccount/token/switch',
    done: 'Success',
    givesUp: true,
    look: {
      path: '/getThirdToken/v2',
      made: { tokenAddress: '0xAb', currency: 'SGD' },
      notMade: { tokenAddress: '0xAb', currency: 'USD' },
    },
  },
  {
    what: 'proving the payment of a payment code',
    name: 'PaymentCode',
    before: { '/unionpay/create/qrcode': chargedCode, ...passwordKey },
    taps: [() => {}, ...'135790'],
    path: '/velk-service-transaction/unionpay/password/confirm',
    answer: { transactionFlag: true },
    done: { route: 'ResultPage' },
    look: {
      path: '/unionpay/create/qrcode',
      made: { ...chargedCode, processState: 'S' },
      notMade: chargedCode,
    },
    unclear: /this payment went through/,
    patience: 10_000,
    givesUp: true,
    changesCards: true,
    again: null,
  },
  {
    what: 'approving a card payment',
    name: 'ThreeDSSheet',
    // The sheet isn't given its challenge by parameters; the controller opens it, once the
    // customer counts as signed in. Its details come from the answer to '/challenge/detail' below.
    given: () => {
      appStore.dispatch(userSlice.actions.updateLoginStatus(true));
      // Not awaited, and void says that this is meant. The block returns nothing, so whoever runs
      // given isn't kept waiting for a challenge that itself depends on answers of the server.
      void getThreeDSController().openChallenge('C1', 'push');
    },
    before: {
      '/challenge/detail': challenge,
      '/challenge/otp/send': { otpRef: 'R', cooldownSec: 60 },
    },
    taps: ['Confirm', ...'123456'],
    path: '/velk-transaction/transaction/3ds/challenge/confirm',
    done: { route: 'ThreeDSResult' },
    refused: UNEXPECTED,
    unclear: UNEXPECTED,
    changesCards: true,
    look: {
      path: '/challenge/detail',
      made: { ...challenge, status: 'APPROVED', reasonCode: 'APPROVED_OTP' },
      notMade: challenge,
    },
    again: null,
  },
  {
    what: 'switching biometric payment on',
    name: 'PwdVerify',
    params: { type: 'sign' },
    before: passwordKey,
    taps: [...'135790'],
    path: '/velk-service-transaction/biology/noPassword/pay',
    answer: { token: 'T' },
    isRepeatable: true,
  },
  {
    what: 'switching biometric login on',
    name: 'LoginSetting',
    // The tap only presses the first switch, whichever way it stands. Starting from off makes that
    // press switch biometric login on, which is the call the row expects.
    given: () => appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(false)),
    taps: [pressSwitch(0)],
    path: '/velk-service-auth/no-password/sign',
    answer: { secretToken: 'S', token: 'T' },
    isRepeatable: true,
  },
  {
    what: 'paying a gateway by a card that was entered on its page',
    name: 'PaymentWebview',
    params: { provider: 'fomopay', url: 'https://pay.example/?orderNo=7' },
    taps: [sayPaid],
    path: '/velk-service-user/fomoPay/order/submit/v2',
    answer: 'https://bank.example/?a=1',
    isRepeatable: true,
  },
  {
    what: 'saving a step of an application with a checked identity',
    name: 'ApplyCardJumio',
    given: chooseCard,
    before: {
      '/queryLastestApplication': { channelApplyNo: 'A1' },
      '/queryApplicationbyStep/v4': { homeCountryIdNumber: 'E5', email: 'A@A.SG' },
    },
    taps: ['Next'],
    path: '/velk-apply-online/card/apply/login/saveApplication/jumio',
    answer: { channelApplyNo: 'A1' },
    isRepeatable: true,
  },
  {
    what: 'saving a step of an application by the register',
    name: 'MyInfoForm',
    params: { step: '1' },
    // The number is set after chooseCard, so that starting the application can't overwrite it. The
    // phone saved there, area code +65 and 91234567, is the same as the mobile in the answer for
    // this step.
    given: () => {
      chooseCard();
      appStore.dispatch(cardApplyProcessSlice.actions.setMyinfoApplyNo('M1'));
    },
    before: {
      '/queryApplicationbyStep/v4': { custName: 'TAN', mobile: '+65 91234567', email: 'A@B.SG' },
    },
    taps: ['Next'],
    path: '/velk-apply-online/card/apply/login/saveApplication/myinfo/v4',
    answer: { channelApplyNo: 'A1' },
    isRepeatable: true,
  },
  {
    what: 'saving the first step of an existing cardholder',
    name: 'ApplyCardECM',
    given: chooseCard,
    before: { '/exists/queryCustomerInfo': { custName: 'TAN', email: 'A@A.SG' } },
    taps: ['Next'],
    path: '/velk-apply-online/card/apply/exists/saveApplication',
    answer: { channelApplyNo: 'A1' },
    isRepeatable: true,
  },
  {
    what: 'handing in the application of an existing cardholder',
    name: 'ApplyCardECM',
    given: chooseCard,
    before: {
      '/exists/queryCustomerInfo': { custName: 'TAN', email: 'A@A.SG' },
      '/exists/saveApplication': { channelApplyNo: 'A1' },
    },
    taps: ['Next', /I confirm I have read/, /NOT a US tax resident/, 'Next'],
    path: '/velk-apply-online/card/apply/exists/submitApplication',
    costsAgain: 'under another number',
    done: { route: 'ResultPage' },
    unmet: { taps: ['Next', 'Next'] },
    look: { path: '/queryUserApplications', made: [{ channelApplyNo: 'A1' }], notMade: [] },
  },
  {
    what: 'handing in a document that was asked for later',
    name: 'UploadSupportingDocuments',
    params: { channelApplyNo: 'A1' },
    before: {
      '/querySupplementedData': { supplementDatas: [passportCheck] },
      '/getWorkflowToken': { token: 'T' },
    },
    taps: [/ID Verification$/, 'Submit'],
    path: '/velk-apply-online/card/apply/login/submitSupplementData',
    done: { route: 'TabBar' },
    unmet: { taps: [/ID Verification$/] },
    look: {
      path: '/querySupplementedData',
      made: { supplementDatas: [] },
      notMade: { supplementDatas: [passportCheck] },
    },
    again: ['Submit'],
  },
];

/** Changes without a row, and why. */
const exceptions: Partial<Record<Change, string>> = {
  '/velk-apply-online/agreement/private/v1/submit-consent':
    'records the same consent again, and is asked for until it stands',
  '/velk-apply-online/card/apply/agreement/petrane/consent':
    'records the same consent again, and is asked for until it stands',
  '/velk-apply-online/card/apply/login/saveApplication/manual/v2':
    'is sent as the steps of an application with a checked identity are',
  '/velk-apply-online/kestra-invite/private/v1/submit': 'has no screen but a dialog of the home',
  '/velk-service-transaction/fundra/private/v1/loan/apply':
    'is sent by a web page, which tells how it ended',
  '/velk-transaction/transaction/3ds/biometric/enroll':
    'gives this phone a credential, without which nothing has changed',
  '/velk-transaction/transaction/3ds/challenge/biometric/sign':
    'gives this phone a credential, without which nothing has changed',
};

// Demands exactly one of the two. A change with a row and no exception gives true on both sides,
// and one with an exception and no row gives false on both. It fails when neither exists, so a new
// change can't go unnoticed, and also when both do, so an exception has to go once its row is
// written.
it.each(changes)('%s has either a row or a reason to have none', (change) => {
  // Compares whole paths, whereas the answers in before and look are listed under shorter ones. A
  // row whose path is off by a version, such as v2 for v3, leaves its change without a row.
  const hasRow = submissions.some(({ path }) => path === change);
  expect(hasRow).toBe(!(change in exceptions));
});

// Runs while the file loads, the only time at which Jest accepts new tests, so it can't move into
// a hook. It has to stay below the table, since a constant can't be read before the line that
// fills it.
checkSubmissions(server, submissions);
