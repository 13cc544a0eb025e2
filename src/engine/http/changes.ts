import { withoutQuery } from '@/engine/utilities/withoutQuery';

/**
 * Every call by which customers change something. The server may carry one out that took it long, so
 * the application waits longer for its answer, and tells the customer when none comes. Whoever adds such
 * a call adds it here. Not among them are signing in, codes that are sent (see `codeCalls`) or checked by
 * themselves (see `codeChecks`), codes to be paid by, marks of what was read, and whatever is sent without
 * anybody waiting for it.
 */
export const changes = [
  // Signing up and in.
  '/velk-service-auth/register',
  '/velk-service-auth/password/reset',
  '/velk-service-auth/password/update',
  '/velk-service-auth/no-password/sign',

  // Settings.
  '/velk-service-user/push/notification/setThreshold',
  '/velk-service-transaction/setting/pay/password',
  '/velk-service-transaction/setting/pay/password/update',
  '/velk-service-transaction/biology/noPassword/pay',

  // Cards.
  '/velk-service-user/customer/card/active/activeRovuv/v2',
  '/velk-service-user/customer/card/binding/verifyCode',
  '/velk-service-user/customer/card/block/submit',
  '/velk-service-user/customer/card/block/undo',
  '/velk-service-user/customer/card/collect/cardControl/update',
  '/velk-service-user/customer/card/collect/updateCardAuthorization',
  '/velk-service-user/customer/card/physical/virtualToPhysical',
  '/velk-service-user/customer/card/replace/submit',
  '/velk-service-user/customer/card/reset/resetRovuv',

  // Approvals of card payments.
  '/velk-transaction/transaction/3ds/biometric/enroll',
  '/velk-transaction/transaction/3ds/challenge/biometric/sign',
  '/velk-transaction/transaction/3ds/challenge/confirm',

  // Payments, repayments and instalments.
  '/velk-service-transaction/unionpay/password/confirm',
  '/velk-service-transaction/unionpay/pay',
  '/velk-service-user/bill/installment/single/submit',
  '/velk-service-user/bill/installment/submit',
  '/velk-service-user/receipt/qrcode/pay',
  '/velk-service-user/remitto/transaction/qrc/order/payment',
  '/velk-virtual-account/v3/virtualAccount/manualRepayment',

  // The account, and top-ups and repayments by the pages of gateways.
  '/velk-service-user/fomoPay/order/create/v2',
  '/velk-service-user/fomoPay/order/submit/v2',
  '/velk-virtual-account/triplea/order/create',
  '/velk-virtual-account/triplea/order/submit',
  '/velk-virtual-account/userAgreement/saveUserAgreement',
  '/velk-virtual-account/v3/virtualAccount/bindCreditCard',
  '/velk-virtual-account/virtualAccount/token/bindThirdToken/v2',
  '/velk-virtual-account/virtualAccount/token/switch',
  '/velk-virtual-account/virtualAccount/token/verificationSign',

  // Transfers and loans. The page of a loan sends its application by the bridge.
  '/velk-service-transaction/fundra/private/v1/loan/apply',
  '/velk-service-user/customer/payeeAccountInfo/addAccount/v2',
  '/velk-service-user/customer/payeeAccountInfo/deleteAccount',
  '/velk-service-user/customer/remitto/payment/createOrder/v2',
  '/velk-service-user/customer/remitto/payment/orderPayment/v2',
  '/velk-service-user/customer/remitto/payment/payeeAccountVerify',

  // Rewards.
  '/velk-apply-online/loyalty/account/update',
  '/velk-apply-online/loyalty/carbonDonate',
  '/velk-apply-online/loyalty/miles/exchange',
  '/velk-apply-online/loyalty/update',

  // Applications and consents.
  '/velk-apply-online/agreement/private/v1/submit-consent',
  '/velk-apply-online/card/apply/agreement/petrane/consent',
  '/velk-apply-online/card/apply/exists/saveApplication',
  '/velk-apply-online/card/apply/exists/submitApplication',
  '/velk-apply-online/card/apply/login/saveApplication/jumio',
  '/velk-apply-online/card/apply/login/saveApplication/manual/v2',
  '/velk-apply-online/card/apply/login/saveApplication/myinfo/v4',
  '/velk-apply-online/card/apply/login/saveSpareApplyCard',
  '/velk-apply-online/card/apply/login/submitSupplementData',
  '/velk-apply-online/card/apply/login/sumbitApplication/v5',
  '/velk-apply-online/kestra-invite/private/v1/submit',
] as const;

export type Change = (typeof changes)[number];

/**
 * Every call that has a code sent, and the two that take another proof: what is printed on a card, and
 * the return from the national sign-on. They change nothing, but given up too early they leave the
 * customer with a code that nothing asks for, or with a sign-on that is used up. So the application waits
 * for them as long as for a change, and tells when no answer comes.
 */
export const codeCalls = [
  // Signing up and in.
  '/velk-service-auth/login/password',
  '/velk-service-auth/password/verificationCode/phone',
  '/velk-service-auth/password/verificationCode/phone/loggedInStatus',
  '/velk-service-auth/register/verificationCode/phone',

  // Cards.
  '/velk-service-transaction/publics/send/otp',
  '/velk-service-user/customer/card/binding/sendCode',
  '/velk-service-user/customer/card/collect/getCardTokenCheck',
  '/velk-service-user/customer/sms/managerRovuvOtp',
  '/velk-service-user/customer/sms/sendOtp',

  // Payments, and whatever a web page asks for.
  '/velk-service-user/bill/installment/sendOtp',
  '/velk-service-user/challenge/private/v1/sendOtp',
  '/velk-service-user/customer/remitto/payment/sendSms/v2',
  '/velk-service-user/receipt/qrcode/send/otp',
  '/velk-transaction/transaction/3ds/biometric/enroll/otp/send',
  '/velk-transaction/transaction/3ds/challenge/otp/send',

  // Applications.
  '/velk-apply-online/card/apply/sendApplyOtp',
  '/velk-apply-online/card/apply/utils/sendOTP',
  '/velk-apply-online/myinfo/thirdParty/callback/v2',
] as const;

export type CodeCall = (typeof codeCalls)[number];

/**
 * Every call that checks a code and does nothing else. A right one is used up then, so whoever gives up
 * early needs another, and never gets through while the server is slow.
 */
const codeChecks = [
  '/velk-service-auth/password/verificationCode/phone/check',
  '/velk-service-auth/register/verificationCode/phone/check',
  '/velk-service-user/challenge/private/v1/verifyOtp',
  '/velk-service-user/customer/sms/managerRovuvVerfiyOtp',
  '/velk-service-user/customer/sms/verifyOtp',
];

const isAmong = (calls: readonly string[], address: string) =>
  calls.includes(withoutQuery(address));

export const isChange = (address = ''): boolean => isAmong(changes, address);

export const isAboutCode = (address = ''): boolean =>
  isAmong([...codeCalls, ...codeChecks], address);
