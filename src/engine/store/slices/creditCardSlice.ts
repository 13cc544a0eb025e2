/*
 * Holds the customer's cards in several lists, the card that is open and that card's statements.
 * The same card can stand in more than one of these places, so a change to it has to reach each
 * copy. Plain setters go through keepEqual, which keeps the old reference when an answer brings
 * nothing new. The shown balance is worked out only when a card is opened; lists are stored as
 * they are given.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { amountNumber } from '@/engine/utilities/amounts';
import { keepEqual } from '@/engine/utilities/keepEqual';
import type {
  CardListAnswer,
  CardRepaymentInfo,
  CreditCardRecord,
  ServerCardRecord,
  StatementPeriodRecord,
  StatementTransactionRecord,
} from '../records/cardRecords';
import { memberSetter } from './memberSetter';

export type CreditCardState = {
  creditCardList: CreditCardRecord[];
  /** A list has come, though it may be empty. */
  isCardListKnown: boolean;
  /** The cards of the home currency. */
  creditCardListHome: CreditCardRecord[];
  /** The cards of the currency that was last asked for. */
  creditCardListFilter: CreditCardRecord[];
  allRovuvData: CardListAnswer;
  selCardDetail: CreditCardRecord | undefined;
  selBillDetail: StatementTransactionRecord | undefined;
  /** The statements of the selected card, the newest first. */
  lastPeriodList: StatementPeriodRecord[] | undefined;
  /**
   * Follows `lastPeriodList` as its first entry, so it is set and cleared together with it.
   */
  lastBillPeriod: StatementPeriodRecord | undefined;
  allCardReapaymentInfo: CardRepaymentInfo | undefined;
  /** "1" when some card gives premium status. */
  vipFlag: '' | '1';
};

const noCards: CardListAnswer = {
  cardList: [],
  sgdCardRepaymentInfo: undefined,
  usdCardRepaymentInfo: undefined,
};

const initialState: CreditCardState = {
  creditCardList: [],
  isCardListKnown: false,
  creditCardListHome: [],
  creditCardListFilter: [],
  allRovuvData: noCards,
  selCardDetail: undefined,
  selBillDetail: undefined,
  lastPeriodList: undefined,
  lastBillPeriod: undefined,
  allCardReapaymentInfo: undefined,
  vipFlag: '',
};

/** Adds the available credit as it is shown: 0 for an overdrawn card. */
export function withBalanceView(card: ServerCardRecord): CreditCardRecord {
  const balance = amountNumber(card.currencyBalance);
  // An unreadable or absent balance gives NaN and is left undefined, so that unknown is not
  // mistaken for 0. Otherwise -25.3 becomes 0 and "1,120.5" becomes 1120.5.
  return { ...card, currencyBalanceView: Number.isNaN(balance) ? undefined : Math.max(balance, 0) };
}

const setter = memberSetter<CreditCardState>(keepEqual);

export const creditCardSlice = createSlice({
  name: 'creditCard',
  initialState,
  reducers: {
    setAllRovuvData(state, { payload }: PayloadAction<CardListAnswer | undefined>) {
      state.allRovuvData = keepEqual(state.allRovuvData, payload ?? noCards);
    },
    setCreditCardDetail(state, { payload }: PayloadAction<ServerCardRecord | undefined>) {
      // Statements belong to one card, so opening another or closing this one drops them, while a
      // refresh of the same card keeps them. The comparison must come before `selCardDetail` is
      // overwritten below.
      if (payload?.customerCardInfoId !== state.selCardDetail?.customerCardInfoId) {
        state.lastPeriodList = undefined;
        state.lastBillPeriod = undefined;
      }
      state.selCardDetail = payload ? withBalanceView(payload) : undefined;
    },
    setLastPeriodList(state, { payload }: PayloadAction<StatementPeriodRecord[] | undefined>) {
      state.lastPeriodList = payload;
      // Undefined periods (not known) and an empty list (none yet) both leave no last statement;
      // only `lastPeriodList` tells the two apart.
      state.lastBillPeriod = payload?.[0];
    },
    setCardBlockFlag(state, { payload }: PayloadAction<ServerCardRecord['cardBlockFlag']>) {
      // Changes the open card alone; the copies in the lists keep their flag until `noteCardBlock`
      // or a new list comes.
      if (state.selCardDetail) state.selCardDetail.cardBlockFlag = payload;
    },
    /** For what has become of one card, wherever it stands. */
    noteCardBlock(
      { selCardDetail, creditCardList, creditCardListHome, creditCardListFilter, allRovuvData },
      { payload }: PayloadAction<Pick<ServerCardRecord, 'customerCardInfoId' | 'cardBlockFlag'>>,
    ) {
      const lists = [creditCardList, creditCardListHome, creditCardListFilter];
      // Immer drafts each place separately, even where two lists hold the same object, so every
      // occurrence is visited and written.
      for (const card of [selCardDetail, ...lists.flat(), ...allRovuvData.cardList]) {
        // Also skips the missing entry when no card is open, since undefined never equals a
        // numeric id.
        if (card?.customerCardInfoId !== payload.customerCardInfoId) continue;
        card.cardBlockFlag = payload.cardBlockFlag;
      }
    },
    setCreditCardList: setter('creditCardList'),
    setIsCardListKnown: setter('isCardListKnown'),
    setCreditCardListHome: setter('creditCardListHome'),
    setCreditCardListFilter: setter('creditCardListFilter'),
    setBillDetail: setter('selBillDetail'),
    setAllCardReapaymentInfo: setter('allCardReapaymentInfo'),
    setVipFlag: setter('vipFlag'),
  },
});
