import { isWaiting } from '@/engine/configuration/cardActivation';
import type { AccountBasicInfo } from '@/engine/store/records/accountRecords';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import type { RootState } from '@/engine/store/rootReducer';

/** Where incoming money goes: to a card, which it repays, or to the account of a currency. */
export type Receiver =
  | { creditTabsFlag: true; selPayeeObj: CreditCardRecord }
  | { creditTabsFlag: false; selPayeeObj: AccountBasicInfo };

/** The receiver, and the active tab by its position among those that are offered. */
export type Receiving = { receiver: Receiver; position: number };

/** The server keeps cards that name no currency in Singapore dollars. */
export const currencyOf = ({ selPayeeObj }: Receiver): Currency => selPayeeObj.currency ?? 'SGD';

/** Cards that are still being made have no number to tell them apart by. */
export const cardKey = ({ customerCardInfoId }: CreditCardRecord) => String(customerCardInfoId);

/** Tells one receiver from another, for what is made for one of them alone. */
export function receiverKey({ creditTabsFlag, selPayeeObj }: Receiver): string {
  return creditTabsFlag ? cardKey(selPayeeObj) : selPayeeObj.currency;
}

/** The account takes no more money. Cards have no such limit. */
export const isOverLimit = ({ creditTabsFlag, selPayeeObj }: Receiver): boolean =>
  !creditTabsFlag && Boolean(selPayeeObj.vaLimitExceededFlag);

/** Where the tabs stand that cards don't have, when all of them are offered. */
const ACCOUNT_POSITIONS: readonly number[] = [0, 3, 4];
const FIRST_FOR_CARDS = 1;

const positionForCards = (position: number) =>
  ACCOUNT_POSITIONS.includes(position) ? FIRST_FOR_CARDS : position;

export const receiveOnCard = (selPayeeObj: CreditCardRecord, position: number): Receiving => ({
  receiver: { creditTabsFlag: true, selPayeeObj },
  position: positionForCards(position),
});

export const receiveOnAccount = (selPayeeObj: AccountBasicInfo, position = 0): Receiving => ({
  receiver: { creditTabsFlag: false, selPayeeObj },
  position,
});

/** Whether money can be sent to a card already. */
export const canReceive = (card: CreditCardRecord): boolean =>
  isIssued(card) && !isWaiting(card, 'cardActivateFlag');

type CustomerState = Pick<RootState, 'creditCard' | 'user' | 'global'>;

/** The account of a currency is open, and its terms are accepted. */
export const isAccountUsable = ({ user }: Pick<CustomerState, 'user'>, currency: Currency) =>
  !user.unAgreementTessary && user.isUserOpenVA[currency];

/** The account of the present currency, where it can receive. */
export function presentAccount(state: CustomerState): AccountBasicInfo | undefined {
  const { defaultCurrency } = state.global;
  const account = state.user.VACardInfo[defaultCurrency];
  return account?.cardNumber && isAccountUsable(state, defaultCurrency) ? account : undefined;
}

/**
 * What a visit of the tab begins with: the account of the present currency, else the first card that
 * can receive. Where none can, the tab says so of the first one. Whoever received on a card before finds
 * the same tab again. There may be nothing to receive on.
 */
export function beginReceiving(state: CustomerState, before?: Receiving): Receiving | undefined {
  const cardPosition = before?.receiver.creditTabsFlag
    ? positionForCards(before.position)
    : undefined;
  const account = presentAccount(state);
  if (account) return receiveOnAccount(account, cardPosition);
  const { creditCardList } = state.creditCard;
  const card = creditCardList.find(canReceive) ?? creditCardList[0];
  return card && receiveOnCard(card, cardPosition ?? FIRST_FOR_CARDS);
}
