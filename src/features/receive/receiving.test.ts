/*
 * Checks the rules for receivers and tabs as plain functions, without rendering a screen. The
 * tables cover whom a visit begins with, where the open tab goes when a card takes over, and which
 * tabs a set of channels offers.
 */
import { rootReducer } from '@/engine/store/rootReducer';
import { offeredTabs } from './receiveTabs';
import { beginReceiving, currencyOf, receiveOnAccount, receiveOnCard } from './receiving';

/**
 * A reducer that is given undefined and an action it doesn't know answers with its initial state.
 */
const initial = rootReducer(undefined, { type: 'none' });
const card = { customerCardInfoId: 1, cardNo: 'one', currency: 'SGD' } as never;
const account = { cardNumber: 'N1', accountId: 'A1', currency: 'SGD' } as const;

type Customer = { cards?: never[]; isOpen?: boolean; lacksTerms?: boolean; number?: string };

/**
 * The defaults make a customer with one card, an open SGD account and accepted terms, so a case
 * names just what differs. An empty number is kept, because ?? replaces only null and undefined.
 */
function stateOf({ cards = [card], isOpen = true, lacksTerms = false, number }: Customer) {
  const { creditCard, user, global } = initial;
  return {
    global,
    creditCard: { ...creditCard, creditCardList: cards },
    user: {
      ...user,
      unAgreementTessary: lacksTerms,
      isUserOpenVA: { SGD: isOpen, USD: false },
      VACardInfo: { SGD: { ...account, cardNumber: number ?? 'N1' }, USD: undefined },
    },
  };
}

/**
 * Tab 3 is taken over from a card only, so the case that begins after onAccount starts at 0 again,
 * while the one after onCard keeps 2.
 */
const onAccount = receiveOnAccount(account, 3);
const onCard = receiveOnCard(card, 2);

it.each([
  ['the account', {}, undefined, 'N1', 0],
  ['the account, on its first tab again', {}, onAccount, 'N1', 0],
  ["the account, on the card's last tab", {}, onCard, 'N1', 2],
  ['a card without an account', { isOpen: false }, undefined, 'one', 1],
  ['a card without the terms', { lacksTerms: true }, onAccount, 'one', 1],
  ['a card while the account has no number', { number: '' }, undefined, 'one', 1],
  ['nothing without either', { cards: [], isOpen: false }, onCard, undefined, undefined],
])('begins with %s', (_case, customer: Customer, before, number, position) => {
  const next = beginReceiving(stateOf(customer), before);
  const { selPayeeObj, creditTabsFlag } = next?.receiver ?? {};
  const own = creditTabsFlag ? selPayeeObj?.cardNo : selPayeeObj?.cardNumber;
  expect([own, next?.position]).toEqual([number, position]);
});

// Positions 0, 3 and 4 belong to the account alone and become 1, the first that cards have; 1 and
// 2 stay.
it.each([
  [0, 1],
  [1, 1],
  [2, 2],
  [3, 1],
  [4, 1],
])('takes a card from tab %i to tab %i', (before, after) => {
  const { receiver, position } = receiveOnCard(card, before);
  expect([currencyOf(receiver), position]).toEqual(['SGD', after]);
});

const shown = { usdHidePaynow: false, usdHideLocalTransfer: false };
const hidden = { usdHidePaynow: true, usdHideLocalTransfer: true };

// Both bank transfers hang on the same channel number, so the flag for the local one leaves the
// overseas one in the row. Numbers that belong to no tab give an empty string.
it.each([
  [[1, 2, 3, 4, 5], shown, 'velk_pay paynow ormint back_transfer_local back_transfer_overseas'],
  [[1, 2, 3, 4, 5], hidden, 'velk_pay ormint back_transfer_overseas'],
  [[3], shown, 'ormint'],
  [[6, 7], shown, ''],
])('offers for the channels %j, with %j: %s', (numbers, flags, keys) => {
  const channels = numbers.map((channelNo) => ({ channelNo, status: 1 }) as const);
  expect(
    offeredTabs(channels as never, flags)
      .map(({ key }) => key)
      .join(' '),
  ).toBe(keys);
});
