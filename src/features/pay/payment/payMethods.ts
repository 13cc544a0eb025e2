import { isWaiting } from '@/engine/configuration/cardActivation';
import { isUserFrozen } from '@/engine/configuration/cardBlockFlag';
import type { AccountLimitInfo } from '@/engine/store/records/accountRecords';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';
import { type Currency, currency as readCurrency } from '@/engine/store/records/currency';
import { amountNumber } from '@/engine/utilities/amounts';
import {
  type AccountsByCurrency,
  accountIn,
  availableAmount,
} from '@/services/shared-data/availableAmount';
import { getPaymentAccount } from '../getPaymentAccount';
import { isReadyToPay, isUnionPayCard } from '../paymentCodeCards';
import { PAY_TYPE, type QRData } from '../qrData';

/** A card or the Tessary account, and whether it can pay what is asked for. */
export type PayMethod = {
  title: string;
  /** What it has left, in major units. While that isn't known, the server judges whether it can pay. */
  price: number;
  isTessary: boolean;
  /** By this number the server knows it. */
  accountNo: string;
  customerCardInfoId?: number;
  /** It isn't for codes of this kind, and not shown. */
  hide: boolean;
  /** It is shown, and can't pay. */
  forbidden: boolean;
  /** A card to be activated, or an account whose terms were not accepted. */
  unActive: boolean;
  cardBlockFlag?: number | string;
  currency?: Currency;
  cardActivateFlag?: number;
  vaBinding?: number;
  cardProductNo?: string;
  cardNoEncryptV2?: string;
};

/** More than these are folded away at first. */
const SHOWN_AT_FIRST = 2;

/** The card network's codes, and the orders that are paid like them. */
export const isUnionPayFamily = ({ payType }: Pick<QRData, 'payType'>) =>
  payType === PAY_TYPE.unionPay ||
  payType === PAY_TYPE.unionPayPage ||
  payType === PAY_TYPE.cardOrder;

/** A cardholder's own code: a transfer, with its fee and its limits. */
export const isPersonalTransfer = ({
  payType,
  personalPayType,
}: Pick<QRData, 'payType' | 'personalPayType'>) =>
  payType === PAY_TYPE.individual && personalPayType === 1;

/** Merchants are paid by card alone, and those of the card network by its own cards. */
export function lacksCardForMerchant(
  { payType }: Pick<QRData, 'payType'>,
  cards: readonly CreditCardRecord[],
): boolean {
  if (payType === PAY_TYPE.individual) return false;
  const needsUnionPay = payType === PAY_TYPE.unionPay || payType === PAY_TYPE.unionPayPage;
  return !cards.some((card) => isReadyToPay(card) && (!needsUnionPay || isUnionPayCard(card)));
}

export type PayerSources = {
  QRData: QRData;
  virtualAccountInfo: AccountsByCurrency;
  unAgreementTessary: boolean;
  payableCardList: readonly CreditCardRecord[];
  /** The customer may open an account in US dollars. */
  canHoldDollars: boolean;
  /** What the account is called. */
  accountTitle: string;
};

/** What can pay an amount, the account first, and which of them is offered. */
export function buildPayMethods(amount: number, sources: PayerSources) {
  const { QRData, virtualAccountInfo, payableCardList } = sources;
  const account = accountIn(virtualAccountInfo, QRData.currency);
  const tessaryInfo =
    QRData.payType !== PAY_TYPE.cardOrder && account?.virtualAccount ? account : undefined;
  const lacksDollars =
    QRData.payType === PAY_TYPE.individual && QRData.currency === 'USD' && account === null;
  const cards = payableCardList.filter(
    (card) => isIssued(card) && !isUserFrozen(card.cardBlockFlag),
  );
  const list = [
    ...(tessaryInfo ? [accountMethod(tessaryInfo, amount, sources)] : []),
    ...(lacksDollars && sources.canHoldDollars ? [unopenedAccount(sources)] : []),
    ...cards.map((card) => cardMethod(card, amount, sources)),
  ];
  const usable = list.filter(({ hide, forbidden }) => !hide && !forbidden);
  return {
    list,
    tessaryInfo,
    showViewAll: usable.length > SHOWN_AT_FIRST,
    selected: usable.find((method) => !method.unActive && canSelect(method)),
  };
}

/** The methods that the payer sees. Whatever pays is always among them. */
export function shownMethods(
  list: readonly PayMethod[],
  isFolded: boolean,
  selected: PayMethod | undefined,
): PayMethod[] {
  const isShown = (method: PayMethod, place: number) =>
    !isFolded || place < SHOWN_AT_FIRST || method.accountNo === selected?.accountNo;
  return list.filter((method, place) => !method.hide && isShown(method, place));
}

export const canSelect = ({ hide, forbidden, cardBlockFlag }: PayMethod) =>
  !hide && !forbidden && !isUserFrozen(cardBlockFlag);

function accountMethod(
  account: AccountLimitInfo,
  amount: number,
  { QRData, unAgreementTessary, accountTitle }: PayerSources,
): PayMethod {
  const price = amountNumber(account.availableBalance);
  const currency = account.currency ?? readCurrency(QRData.currency);
  return {
    title: accountTitle,
    price,
    isTessary: true,
    accountNo: account.virtualAccount ?? '',
    hide: isUnionPayFamily(QRData) || currency !== QRData.currency,
    forbidden: QRData.payType === PAY_TYPE.merchant || (!unAgreementTessary && price < amount),
    unActive: unAgreementTessary,
    cardBlockFlag: account.cardBlockFlag ?? 1,
    currency,
  };
}

/** No card pays a person in US dollars: an account could, once its terms are accepted. */
const unopenedAccount = ({ accountTitle }: PayerSources): PayMethod => ({
  title: accountTitle,
  price: 0,
  isTessary: true,
  accountNo: '',
  hide: false,
  forbidden: false,
  unActive: true,
  currency: 'USD',
});

function cardMethod(
  card: CreditCardRecord,
  amount: number,
  { QRData, virtualAccountInfo }: PayerSources,
): PayMethod {
  const price = availableAmount(card, virtualAccountInfo);
  const isOwnCode = !isUnionPayFamily(QRData);
  return {
    title: getPaymentAccount(card),
    price,
    isTessary: false,
    accountNo: card.cardNo,
    customerCardInfoId: card.customerCardInfoId,
    hide: isOwnCode && QRData.currency === 'USD',
    forbidden: isOwnCode && isReadyToPay(card) && price < amount,
    unActive: isWaiting(card, 'cardActivateFlag'),
    cardBlockFlag: card.cardBlockFlag,
    currency: card.currency,
    cardActivateFlag: card.cardActivateFlag,
    vaBinding: card.vaBinding,
    cardProductNo: card.cardProductNo,
    cardNoEncryptV2: card.cardNoEncryptV2,
  };
}
