import {
  flag,
  listOf,
  number,
  oneOf,
  openRecord,
  type Reader,
  record,
  required,
  setOrNot,
  text,
  withDefault,
} from '@/engine/http/readers';
import {
  accountBasicInfo,
  accountLimitInfo,
  payeeRecord,
  referralInfo,
  userAgreement,
} from './records/accountRecords';
import {
  cardListAnswer,
  cardRepaymentInfo,
  cardTotals,
  serverCardRecord,
  statementPeriod,
  statementTransaction,
} from './records/cardRecords';
import { currency } from './records/currency';

const cards = listOf(serverCardRecord);
const periods = listOf(statementPeriod);

const byCurrency = <Value>(read: Reader<Value>) => record({ SGD: read, USD: read });

/** For what is taken over from no earlier run. */
const notKept = () => undefined;

const doubt = openRecord({
  customer: required(text),
  matter: required(text),
  reference: required(text),
  since: required(number),
});

/**
 * What stands in each saved slice of what the server had told, and every list and record that screens
 * count on. What can't be read is left out.
 */
const savedRecords: Partial<Record<string, Reader<object | undefined>>> = {
  localization: openRecord({ lang: oneOf('en', 'zh') }),
  global: openRecord({
    // Nothing changes them, so each release brings its own.
    currencyOptions: notKept,
    homeCurrency: currency,
    defaultCurrency: currency,
    payPwdFlag: setOrNot,
    doubts: listOf(doubt),
  }),
  // Rewards are loaded anew after every start.
  user: openRecord({
    customer: text,
    contactInfo: record({ email: withDefault(text, ''), mobile: required(text) }),
    isUserOpenVA: byCurrency(flag),
    virtualAccountInfo: byCurrency(accountLimitInfo),
    VACardInfo: openRecord({ SGD: accountBasicInfo, USD: accountBasicInfo }),
    totalInfo: byCurrency(cardTotals),
    userAgreementList: listOf(userAgreement),
  }),
  creditCard: openRecord({
    creditCardList: cards,
    // Whoever had no cards may have got one since.
    isCardListKnown: notKept,
    creditCardListHome: cards,
    creditCardListFilter: cards,
    allRovuvData: cardListAnswer,
    selCardDetail: serverCardRecord,
    selBillDetail: statementTransaction,
    // Without a list nobody knows the periods: an empty one says that there are none.
    lastPeriodList: (value) => (Array.isArray(value) ? periods(value) : undefined),
    lastBillPeriod: statementPeriod,
    allCardReapaymentInfo: cardRepaymentInfo,
  }),
  payee: openRecord({ payeeList: listOf(payeeRecord), selPayeeDetail: payeeRecord }),
  mgm: openRecord({ mgmData: referralInfo }),
};

/**
 * Earlier releases have saved the server's records just as they came, and later ones read other
 * members of them. So what was saved is read like an answer before screens count on it again.
 */
export function readSavedRecords<Slice>(slice: Slice, name: PropertyKey): Slice {
  return (savedRecords[String(name)]?.(slice) as Slice | undefined) ?? slice;
}
