import { flag, listOf, oneOf, openRecord, type Reader, record } from '@/engine/http/readers';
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

/** That the customer had no account or no cards isn't kept: they may have got one since. */
const noLonger = () => undefined;

/** What stands in each saved slice of what the server had told. What can't be read is left out. */
const savedRecords: Partial<Record<string, Reader<object | undefined>>> = {
  localization: openRecord({ lang: oneOf('en', 'zh') }),
  global: openRecord({ homeCurrency: currency, defaultCurrency: currency, payPwdFlag: flag }),
  // Rewards are loaded anew after every start.
  user: openRecord({
    virtualAccountInfo: byCurrency(accountLimitInfo),
    VACardInfo: openRecord({ SGD: accountBasicInfo, USD: accountBasicInfo }),
    totalInfo: byCurrency(cardTotals),
    userAgreementList: listOf(userAgreement),
  }),
  creditCard: openRecord({
    creditCardList: cards,
    isCardListKnown: noLonger,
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
