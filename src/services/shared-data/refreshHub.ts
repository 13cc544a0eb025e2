import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import { join } from '@/services/requests/joinable';
import type { Post } from '@/services/requests/post';
import { areCardsKnown } from './areCardsKnown';
import {
  type CardListResult,
  loadCardList,
  loadCardTotals,
  selectCard,
  storeCardList,
} from './cardData';
import { loadAccountLimits, loadAccountRecords, loadPaySetting } from './customerAccount';
import { sharedLists } from './sharedLists';

/** What the screen went by when it was last drawn. */
type DrawnState = { defaultCurrency: Currency; isLogin: boolean };

type CardListKind = 'creditCardList' | 'filterCardList';
type SharedListKind = keyof typeof sharedLists;

/** The operations that load shared data for one screen. */
export function createRefreshHub(post: Post, getDrawn: () => DrawnState) {
  /** The currency that this screen last asked cards for; a late card list goes by it too. */
  let askedCurrency: Currency | undefined;

  async function refreshCards(kind: CardListKind, currency?: Currency): Promise<CardListResult> {
    const { defaultCurrency } = getDrawn();
    const getCurrency = () => askedCurrency ?? defaultCurrency;
    askedCurrency = currency;
    if (kind === 'creditCardList') return loadCardList(post, getCurrency);
    return storeCardList(appStore.getState().creditCard.allRovuvData, getCurrency());
  }

  function refreshData(kind: CardListKind, currency?: Currency): Promise<CardListResult>;
  function refreshData(kind: SharedListKind): Promise<void>;
  function refreshData(kind: CardListKind | SharedListKind, currency?: Currency): Promise<unknown> {
    if (kind === 'creditCardList' || kind === 'filterCardList') return refreshCards(kind, currency);
    // A kind that is not known loads nothing.
    return sharedLists[kind]?.(post) ?? Promise.resolve();
  }

  const joinCardList = () => join(loadCardList, () => refreshCards('creditCardList'));

  async function refreshVALimit(): Promise<void> {
    if (getDrawn().isLogin) await loadAccountLimits(post);
  }

  return {
    refreshData,
    /** For screens that need any cards to begin with: those on their way do. */
    joinCardList,
    /** For screens that show the cards as they are now: while none are known, any will do. */
    renewCardList: (currency?: Currency) =>
      areCardsKnown(appStore.getState())
        ? refreshCards('creditCardList', currency)
        : joinCardList(),
    /** The same for what else a screen can't begin without. */
    joinData: (kind: 'tradeChannel' | 'userAgreement') =>
      join(sharedLists[kind], () => refreshData(kind)),
    joinVALimit: () => join(loadAccountLimits, refreshVALimit),
    joinVACard: () => join(loadAccountRecords, () => loadAccountRecords(post)),
    setCreditCardDetail: (card?: ServerCardRecord) => selectCard(post, card),
    queryTotalInfo: (currency: Currency = getDrawn().defaultCurrency) =>
      loadCardTotals(post, currency),
    refreshVALimit,
    refreshVACard: () => loadAccountRecords(post),
    getPaySettingFun: () => loadPaySetting(post),
  };
}
