import { sentBack } from '@/engine/http/wireAmounts';
import type { ServerAmount } from '@/engine/store/records/currency';
import type { RequestBody } from '@/services/requests/post';
import type { InstalmentOffer, InstalmentTermOption } from './api';

/** "AS" splits the last statement, "AR" a single transaction that no statement shows yet. */
export type InstallType = 'AS' | 'AR';

/** What is to be split. Without a type it is the statement, of which only the first group is read. */
export type InstalmentSubject = {
  installType?: InstallType;
  billAmount?: ServerAmount;
  /** When the statement is due. */
  paymentDate?: string;
  /** Gets the code that confirms the application. */
  phoneNumber?: string;

  installAmount?: ServerAmount;
  billingCurrencyCode?: string;
  accountManagementId?: string;
  cardNumber?: string;
  originTransactionId?: string | number;
  transactionDate?: string;
};

/** Everything that the bodies are made of. */
export type InstalmentRequest = {
  cardNo: string;
  subject: InstalmentSubject;
  offer: InstalmentOffer;
  option: InstalmentTermOption;
};

export const isBill = ({ installType = 'AS' }: InstalmentSubject) => installType === 'AS';

export function offerBody(subject: InstalmentSubject): RequestBody {
  const { installAmount, billingCurrencyCode, accountManagementId } = subject;
  return {
    installAmount: sentBack(installAmount),
    billingCurrencyCode,
    accountManagementId,
    ...transactionOf(subject),
  };
}

export function termBody({ subject, offer, option }: InstalmentRequest): RequestBody {
  return {
    productCode: option.productCode,
    installAmount: sentBack(offer.installAmount),
    accountManagementId: offer.accountManagementId,
    billingCurrencyCode: subject.billingCurrencyCode,
    transactionDate: subject.transactionDate || option.transDate,
    ...transactionOf(subject),
  };
}

export function planBody(request: InstalmentRequest): RequestBody {
  const { subject, option } = request;
  return {
    ...shareOf(request),
    installType: isBill(subject) ? 'AS' : 'AR',
    transDate: subject.transactionDate || option.transDate,
    ...(!isBill(subject) && transactionOf(subject)),
  };
}

/** `opt` holds the code of the text message. */
export function applicationBody(request: InstalmentRequest, code: string): RequestBody {
  const { cardNo, subject, option } = request;
  const application = { ...shareOf(request), term: option.term, opt: code };
  if (isBill(subject)) return { ...application, cardNo };
  return {
    ...application,
    feeFlag: option.feeFlag,
    // The standard rate, also when a lower one is charged.
    feeRate: option.feeRate,
    installFlag: 'AR',
    ...transactionOf(subject),
  };
}

/** The two types have the same figures in different places. */
function shareOf({ subject, offer, option }: InstalmentRequest): RequestBody {
  const { installAmount, accountManagementId } = isBill(subject) ? option : offer;
  return {
    productCode: option.productCode,
    installAmount: sentBack(installAmount),
    accountManagementId,
    installCcy: isBill(subject) ? offer.installCcy : subject.billingCurrencyCode,
  };
}

const transactionOf = ({ cardNumber, originTransactionId }: InstalmentSubject) => ({
  cardNumber,
  originTransactionId,
});
