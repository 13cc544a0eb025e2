import { fireEvent, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import * as location from '@/platform/location';
import { card } from '@/testing/card';
import { enterRewards } from '@/testing/enterRewards';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { checkSubmissions, type Submission } from '@/testing/submission';
import { typeCode } from '@/testing/typeSmsCode';
import { tick, typeInto } from '@/testing/visit';

jest.mock('@/platform/cameraPermission', () => ({
  getCameraPermission: async () => ({ granted: true, canAskAgain: false }),
}));

jest.mock('@/engine/utilities/getRsaEncrypt', () => ({ getRsaEncrypt: (text: string) => text }));

const { server } = prepareScreenTests();

beforeEach(() => {
  // 14:37 in Singapore.
  jest.setSystemTime(new Date('2027-03-05T06:37:00Z'));
  appStore.dispatch(forgetCustomer());
  appStore.dispatch(globalSlice.actions.setDoubts([]));
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card));
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([card]));
  appStore.dispatch(globalSlice.actions.setPayPwd(true));
  appStore.dispatch(globalSlice.actions.setHasOpenBiometricPayTip(true));
});

const cardCode = { '/managerRovuvOtp': { extendMap: { SESSION_ID: 'S' } } };

const pressSwitch = (index: number) => () => {
  const control = screen.getAllByRole('switch')[index];
  if (control) fireEvent.press(control);
};

const typePin = (digits: string) => () => {
  for (const field of screen.getAllByLabelText('Confirm New Card PIN').slice(-1)) {
    fireEvent.changeText(field, digits);
  }
};

const address = { addressList: [{ countryCode: 'SG', address: '1 Road' }] };

const givenCode = { accountName: 'Kopi', currency: 'SGD', fixedAmountFlag: 1, qrcodeCode: 'TEXT' };

const withPayPassword = {
  '/setting/pay/query': { passwordFlag: true },
  '/qrc/card/check': { cardList: [{ customerCardInfoId: 7 }] },
};

const withoutProofBelow100 = () => {
  const config = { ...appConfigCache.get(), unionPayCVMQuota: 100 };
  jest.spyOn(appConfigCache, 'get').mockReturnValue(config);
  jest.spyOn(location, 'requestLocationPermission').mockResolvedValue(true);
  jest.spyOn(location, 'readPosition').mockResolvedValue({ latitude: 1.5, longitude: 103 });
};

const waitingCard = { ...card, virtualActivateFlag: 2, physicalActivateFlag: 1 };
const cards = (...cardList: object[]) => ({ cardList });

const ann = { id: 1, userId: 9, accountName: 'Ann', bankAccount: '12345', bankCode: '7083' };

const asManualApplicant = () => {
  const { setApplicationType, setChannelApplyNo } = cardApplyProcessSlice.actions;
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.MANUAL));
  appStore.dispatch(setChannelApplyNo('A1'));
};

const passwordKey = { '/passwordPubkey': { keyId: 'a', pubKeyStr: 'K' } };

const arrivedTransfer = { uniteOrderNo: 'R1', currentStatus: 'TS', mccCode: '0000' };

/** Everything by which a customer changes something, one row for each call. */
const submissions: Submission[] = [
  {
    what: 'replacing a card',
    name: 'CardReplacement',
    params: { cardReplayRes: 'L', reCardFee: 20 },
    before: { '/replace/mailingAddress': address, ...cardCode },
    taps: ['Card Replacement', 'Confirm', typeCode],
    path: '/replace/submit',
    unmet: {
      before: { '/replace/mailingAddress': { addressList: [{ countryCode: 'MY' }] } },
      taps: ['Card Replacement'],
    },
    givesUp: true,
    refreshes: ['/queryList/v5'],
    changesCards: true,
    unclear: /your new card was ordered/,
  },
  {
    what: 'switching the magnetic stripe on',
    name: 'MagneticStripe',
    before: { '/queryCardAuthDetail': { foreignPosMagstripe: 'D' } },
    taps: [pressSwitch(0)],
    path: '/updateCardAuthorization',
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
  },
  {
    what: 'switching a kind of transaction off',
    name: 'TransactionControls',
    before: { '/cardControl/query': { localPosMagstripeChipFlag: 1 } },
    taps: [pressSwitch(0)],
    path: '/cardControl/update',
    done: 'Successfully disabled',
    look: {
      path: '/cardControl/query',
      made: { localPosMagstripeChipFlag: 2 },
      notMade: { localPosMagstripeChipFlag: 1 },
    },
  },
  {
    what: 'setting the PIN of a card',
    name: 'CardSetPin',
    params: { newPin: '135790', length: 6 },
    before: { '/reset/passwordPubkey': { pubKeyStr: 'K' } },
    taps: [typePin('135790'), 'Confirm'],
    path: '/resetRovuv',
    done: { route: 'CardPinRelust' },
    unmet: { taps: [typePin('135791'), 'Confirm'] },
    isRepeatable: true,
  },
  {
    what: 'linking a card by its number',
    name: 'EnterCardInfo',
    before: { '/binding/sendCode': { sessionId: 'S' } },
    taps: [typeInto('Credit card number', '5399810000001842'), tick, 'Confirm', typeCode],
    path: '/binding/verifyCode',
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
    path: '/saveUserAgreement',
    done: { route: 'TessaryIndex' },
    unmet: { taps: ['Confirm'] },
    isRepeatable: true,
    refreshes: ['/accountBasicInfos', '/queryUserAgreement'],
  },
  {
    what: 'ordering a top-up by token',
    name: 'TessaryDigitalAssets',
    params: { channelNo: 3 },
    given: () => UserInfoService.getInstance().saveUserInfo({ userId: 1 }),
    before: { '/accountBasicInfos': { sgd: { cardNumber: '885' } } },
    taps: [tick, '5', '0', 'Confirm'],
    path: '/fomoPay/order/create/v2',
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
      '/bill/installment/search': {
        installAmount: 1290.8,
        mobile: '91234567',
        tradingList: [{ productCode: 'P3', term: 3, feeRate: 1.5, firstFee: 15 }],
      },
      '/sendOtp': { otpChars: 'ABC' },
    },
    taps: ['Confirm', typeCode],
    path: '/bill/installment/submit',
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
    path: '/block/submit',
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
    path: '/password/update',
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
    path: '/setting/pay/password',
    done: 'set success',
    givesUp: true,
    unclear: /^Your payment password may/,
  },
  {
    what: 'choosing from which amount on a payment raises an alert',
    name: 'PaymentAlertLimit',
    params: { limit: 500, currency: 'SGD', options: [100, 500], callback: () => {} },
    taps: ['S$ 100 '],
    path: '/setThreshold',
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
    path: '/payeeAccountVerify',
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
    path: '/receipt/qrcode/pay',
    answer: { transactionFlag: true },
    done: { route: 'ResultPage' },
    refreshes: ['/queryList/v5', '/accountLimitInfos'],
    changesCards: true,
    unclear: /this payment went through/,
  },
  {
    what: 'paying by the card network',
    name: 'PayStack',
    params: { QRData: { ...givenCode, payType: 3, amount: 20 } },
    given: withoutProofBelow100,
    before: withPayPassword,
    taps: ['Pay', 'Pay'],
    path: '/unionpay/pay',
    answer: { transactionFlag: true },
    done: { route: 'ResultPage' },
    givesUp: true,
    refreshes: ['/queryList/v5', '/accountLimitInfos'],
    changesCards: true,
    unclear: /this payment went through/,
  },
  {
    what: 'handing in an application',
    name: 'MyInfoForm',
    params: { step: '6' },
    given: () => {
      const { setAppliedRovuv, setMyinfoApplyNo } = cardApplyProcessSlice.actions;
      appStore.dispatch(setAppliedRovuv([{ productId: 2, channelCreditCardId: 1 }]));
      appStore.dispatch(setMyinfoApplyNo('M1'));
    },
    before: {
      '/queryApplicationbyStep/v4': { custName: 'TAN' },
      '/saveApplication/myinfo/v4': { channelApplyNo: 'A1' },
    },
    taps: [/I confirm I have read/, /NOT a US tax resident/, 'Submit'],
    path: '/sumbitApplication/v5',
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
    path: '/manualRepayment',
    answer: { processingState: 2 },
    done: { route: 'ResultPage' },
    changesCards: true,
    unclear: /your last repayment/,
  },
  {
    what: 'repaying a card by tokens',
    name: 'TrapleA',
    params: { orderNo: 'A1' },
    given: () => {
      UserInfoService.getInstance().saveUserInfo({ userId: 1 });
      appStore.dispatch(repaymentSlice.actions.setNoMoreReminders(true));
    },
    before: { '/triplea/order/details': { orderNo: 'A1', repaymentAmount: 80 } },
    taps: [tick, 'Pay with Triple-A'],
    path: '/triplea/order/submit',
    answer: { hostedUrl: 'https://t.example/1' },
    done: { route: 'PaymentWebview' },
    unmet: { taps: ['Pay with Triple-A'] },
    isRepeatable: true,
    changesCards: true,
  },
  {
    what: 'redeeming miles',
    name: 'RedemptionMiles',
    given: () => enterRewards(),
    before: {
      '/activity/search': { activityList: [{ loyaltyProjectId: 'MILES' }] },
      '/statistics/search': { loyaltyProjectId: 'MILES', balance: 12000 },
    },
    taps: ['5000', 'Confirm'],
    path: '/miles/exchange',
    done: { route: 'TabBar' },
    unclear: /could not confirm/,
    refreshes: ['/statistics/search'],
    changesCards: true,
  },
  {
    what: 'offsetting a footprint',
    name: 'CarbonOverview',
    given: () => enterRewards({ loyaltyProjectId: 'CARBON', balance: 5 }),
    before: {
      '/footPrint': {},
      '/statistics/search': { loyaltyProjectId: 'CARBON', balance: 5 },
    },
    taps: ['Make an Offset', 'Confirm'],
    path: '/carbonDonate',
    done: { route: 'EarningsHistory' },
    unclear: /could not confirm/,
    refreshes: ['/statistics/search'],
    changesCards: true,
  },
  {
    what: 'activating a card',
    name: 'Credit',
    before: { '/queryList/v5': cards(waitingCard), ...cardCode, '/managerRovuvVerfiyOtp': {} },
    taps: ['Activate Physical Card', 'Activate', typeCode],
    path: '/activeRovuv/v2',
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
    path: '/block/undo',
    done: 'Your card has been unblocked.',
    givesUp: true,
    look: {
      path: '/queryList/v5',
      made: cards(card),
      notMade: cards({ ...card, cardBlockFlag: 2 }),
    },
    refreshes: ['/queryList/v5'],
  },
  {
    what: 'linking a card to the account',
    name: 'LinkCreditCard',
    before: { '/queryList/v5': cards({ ...card, canLinkVA: 1 }) },
    taps: ['Link', 'Confirm'],
    path: '/bindCreditCard',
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
      typeInto('Enter your mobile phone no.', '81234567'),
      'Confirm',
      'Proceed',
    ],
    path: '/addAccount/v2',
    done: { route: 'TabBar' },
    unmet: { taps: ['Confirm'] },
    look: { path: '/myList', made: { records: [ann] }, notMade: { records: [] } },
    refreshes: ['/myList'],
  },
  {
    what: 'deleting a payee',
    name: 'Remitto',
    before: { '/myList': { records: [ann] } },
    taps: ['Delete Ann', 'Delete'],
    path: '/deleteAccount',
    done: 'No payee yet',
    look: { path: '/myList', made: { records: [] }, notMade: { records: [ann] } },
  },
  {
    what: 'adding a spare card to an application',
    name: 'DemotionCard',
    given: asManualApplicant,
    before: {
      '/querySpareApplyCard': [{ productId: 49, channelCreditCardId: 28, channelCardName: 'Lite' }],
    },
    taps: ['Add to My Application'],
    path: '/saveSpareApplyCard',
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
    path: '/password/update',
    done: /^New password set/,
    unmet: { taps: [typeInto(/again/, 'Abcdefgh123!'), 'Confirm'] },
    unclear: /^Your password may have been changed/,
  },
  {
    what: 'setting a login password in place of a forgotten one',
    name: 'ResetPassword',
    params: { areaCode: '+65', phoneNumber: '81234567', checkCredentials: 'proof', captcha: '12' },
    taps: [typeInto(/password/, 'Abcdefgh123!'), 'Confirm'],
    path: '/password/reset',
    done: /^New password set/,
    unclear: /^Your password may have been changed/,
  },
];

checkSubmissions(server, submissions);
