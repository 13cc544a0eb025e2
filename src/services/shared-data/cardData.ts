import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { answerOf, dataOf, onceKnown, setOrNot } from '@/engine/http/readers';
import { appStore } from '@/engine/store/appStore';
import {
  type CardListAnswer,
  type CardRepaymentInfo,
  type CreditCardRecord,
  cardChanges,
  cardListAnswer,
  cardTotals,
  firstCardListAnswer,
  isIssued,
  type ServerCardRecord,
} from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import { creditCardSlice, withBalanceView } from '@/engine/store/slices/creditCardSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { joinable } from '@/services/requests/joinable';
import type { Post } from '@/services/requests/post';
import { noteFiguresAsked, noteFiguresFailed } from './cardFigures';

export type CardListResult = CardListAnswer & {
  /** The cards of the currency that was asked for. */
  cardListFilter: CreditCardRecord[];
};

/** The list of a customer with many cards takes the server long. */
const CARD_LIST_TIMEOUT = 60000;

const { dispatch } = appStore;
const {
  setAllCardReapaymentInfo,
  setAllRovuvData,
  setCardBlockFlag,
  setCreditCardDetail,
  setCreditCardList,
  setCreditCardListFilter,
  setIsCardListKnown,
  setVipFlag,
} = creditCardSlice.actions;

/** Of the currency only what `getCurrency` says when the answer is here counts. */
export const loadCardList = joinable(
  async (post: Post, getCurrency: () => Currency): Promise<CardListResult> => {
    const answer = await requestCardList(post);
    dispatch(setIsCardListKnown(true));
    return storeCardList(answer, getCurrency());
  },
);

const readCardList = onceKnown(
  () => appStore.getState().creditCard.creditCardList.length > 0,
  answerOf(cardListAnswer),
  dataOf(firstCardListAnswer),
);

function requestCardList(post: Post) {
  const path = '/velk-service-user/customer/card/collect/queryList/v5';
  const body = { isHome: 0, isNewVersion: 1 };
  const request = post(path, body, { timeout: CARD_LIST_TIMEOUT });
  return forSameCustomer(request.then(readCardList));
}

/** What is due on all cards of one currency. */
export function repaymentInfoOf(
  { sgdCardRepaymentInfo, usdCardRepaymentInfo }: Omit<CardListAnswer, 'cardList'>,
  currency: Currency,
): CardRepaymentInfo | undefined {
  return currency === 'SGD' ? sgdCardRepaymentInfo : usdCardRepaymentInfo;
}

/** Writes an answer of the card list, and what follows from it for one currency, to the store. */
export function storeCardList(
  answer: CardListAnswer<ServerCardRecord>,
  currency: Currency,
): CardListResult {
  dispatch(setAllCardReapaymentInfo(repaymentInfoOf(answer, currency)));
  const cardList = answer.cardList.map(withBalanceView);
  const cardListFilter = cardList.filter((card) => card.currency === currency);

  dispatch(setVipFlag(cardList.some(({ vipFlag }) => setOrNot(vipFlag)) ? '1' : ''));
  followList(cardList);
  dispatch(setCreditCardList(cardList));
  dispatch(setCreditCardListFilter(cardListFilter));
  dispatch(setAllRovuvData({ ...answer, cardList }));
  return { ...answer, cardList, cardListFilter };
}

/**
 * The card that is open now takes over its block state, and nothing else, from the list. One that was
 * still being made takes over everything once it has its number.
 */
function followList(cardList: readonly CreditCardRecord[]): void {
  const open = selectedCard();
  const listed = cardList.find((card) => card.customerCardInfoId === open?.customerCardInfoId);
  if (!open || !listed) return;
  if (!isIssued(open) && isIssued(listed)) dispatch(setCreditCardDetail({ ...open, ...listed }));
  else dispatch(setCardBlockFlag(listed.cardBlockFlag));
}

/**
 * Holds what the server has just said of a card's block: the card list tells the same later, or fails
 * to load.
 */
export function noteCardBlock(
  customerCardInfoId: number,
  cardBlockFlag: ServerCardRecord['cardBlockFlag'],
): void {
  dispatch(creditCardSlice.actions.noteCardBlock({ customerCardInfoId, cardBlockFlag }));
}

/** The totals under way, for those who want to know how they end. */
let pendingTotals: { cardId: number; request: Promise<void> } | undefined;

/** Selects a card at once and adds its totals when they come; without a card nothing is selected. */
export async function selectCard(post: Post, card?: ServerCardRecord): Promise<void> {
  dispatch(setCreditCardDetail(card));
  if (!card) return;

  const totals = { cardId: card.customerCardInfoId, request: loadCardDetails(post, card) };
  pendingTotals = totals;
  try {
    await totals.request;
  } finally {
    if (pendingTotals === totals) pendingTotals = undefined;
  }
}

/** Sees to it that the selected card has its totals; those that are under way count. */
export async function completeSelectedCard(post: Post): Promise<void> {
  const card = selectedCard();
  if (!card || card.cycleDay !== undefined) return;
  const isPending = pendingTotals?.cardId === card.customerCardInfoId;
  await (isPending ? pendingTotals?.request : selectCard(post, card));
}

async function loadCardDetails(post: Post, card: ServerCardRecord): Promise<void> {
  const { customerCardInfoId, cardProductName } = card;
  const path = '/velk-service-user/customer/card/collect/queryCustomerTotalInfo';
  const isSelected = () => selectedCard()?.customerCardInfoId === customerCardInfoId;
  noteFiguresAsked(card);
  const totals = await forSameCustomer(
    pastDuplicates(() => post(path, { customerCardInfoId }), isSelected).then(dataOf(cardChanges)),
  ).catch((failure) => {
    noteFiguresFailed(card);
    throw failure;
  });
  // The user may have opened another card meanwhile, and the card list may have changed this one.
  const selected = selectedCard();
  if (!selected || !isSelected()) return;
  // Whoever reads it takes a missing cycle for totals that are still to come.
  const { cycleDay = selected.cycleDay ?? 0 } = totals;
  dispatch(setCreditCardDetail({ ...selected, ...totals, cycleDay, cardProductName }));
}

function selectedCard(): CreditCardRecord | undefined {
  return appStore.getState().creditCard.selCardDetail;
}

/** Loads what the cards of one currency add up to. Screens are of use without it: it never fails. */
export async function loadCardTotals(post: Post, currency: Currency): Promise<void> {
  const path = '/velk-service-user/customer/card/collect/queryCustomerTotalInfoList';
  try {
    const totals = await forSameCustomer(post(path, { currency }).then(dataOf(cardTotals)));
    dispatch(userSlice.actions.setTotalInfo({ [currency]: totals }));
  } catch {}
}
