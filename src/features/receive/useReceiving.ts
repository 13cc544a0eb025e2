import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useCardOrAccount } from '@/features/account/offers/useCardOrAccount';
import { useLatest, useLoad, useRefreshOperations, useStaysOpen, useVisit } from '@/hooks';
import { loadAll } from '@/services/requests/loadAll';
import {
  beginReceiving,
  canReceive,
  currencyOf,
  isAccountUsable,
  presentAccount,
  type Receiving,
} from './receiving';

type Stage =
  /** Another screen is in front, or records are missing: no way to receive stays open. */
  | { kind: 'away' }
  /** There is nothing to receive on, or nobody knows. */
  | { kind: 'failed' }
  | { kind: 'receiving' }
  /** The terms of the account are to be accepted, of one currency where the customer chose it. */
  | { kind: 'agreement'; currency?: Currency };

/**
 * What the tab shows. Each visit begins anew, with the account of the present currency or else a card.
 */
export function useReceiving() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const findCardOrAccount = useCardOrAccount();
  const loadMissing = useMissingRecords();
  const [stage, setStage] = useState<Stage>({ kind: 'away' });
  const [receiving, setReceiving] = useState<Receiving>();
  const getReceiving = useLatest(receiving);
  const getStage = useLatest(stage);

  const receive = (next: Receiving) => {
    appStore.dispatch(globalSlice.actions.setDefaultCurrency(currencyOf(next.receiver)));
    setReceiving(next);
  };

  const begin = () => {
    const next = beginReceiving(appStore.getState(), getReceiving());
    if (next) receive(next);
    setStage({ kind: next ? 'receiving' : 'failed' });
  };

  const enter = () => {
    const found = findCardOrAccount();
    if (found === 'agreement') setStage({ kind: 'agreement' });
    if (found === 'ready') begin();
  };

  /** Whoever chose an account and has opened it by that receives on it. */
  const beginWith = (currency: Currency) => {
    appStore.dispatch(globalSlice.actions.setDefaultCurrency(currency));
    begin();
  };

  /** What was on before a payment was approved goes on: the code may have been paid meanwhile. */
  const isToBegin = () => {
    const { kind } = getStage();
    return navigation.isFocused() && (kind === 'away' || kind === 'failed');
  };
  /** The consent may have been given on another page meanwhile. */
  const goOnFromTerms = () => {
    const asked = getStage();
    if (asked.kind !== 'agreement' || !navigation.isFocused()) return;
    const state = appStore.getState();
    const { currency = state.global.defaultCurrency } = asked;
    if (isAccountUsable(state, currency)) beginWith(currency);
  };
  const load = useLoad(
    async () => {
      try {
        await loadMissing();
      } catch (failure) {
        if (isToBegin()) setStage({ kind: 'failed' });
        throw failure;
      }
      if (isToBegin()) enter();
      else goOnFromTerms();
    },
    { on: 'focus' },
  );
  useVisit({
    leave: () => {
      const { index = 0, routes } = navigation.getState() ?? {};
      const isChosenTab = routes?.[index]?.key === key;
      // The terms themselves open above the page that asks for consent.
      setStage((last) => (last.kind === 'agreement' && isChosenTab ? last : { kind: 'away' }));
    },
  });

  return {
    stage,
    receiving,
    isLoading: load.isRunning,
    retry: () => {
      setStage({ kind: 'away' });
      load.refresh();
    },
    receive,
    beginWith,
    askForTerms: (currency: Currency) => setStage({ kind: 'agreement', currency }),
  };
}

/**
 * The home tab keeps the customer's records fresh. Right after a sign-in, or when it has failed, some
 * are missing: having none must not be taken for that.
 */
function useMissingRecords(): () => Promise<void> {
  const { joinCardList, joinData, joinVACard, joinVALimit } = useRefreshOperations();
  const isOpen = useStaysOpen();

  return async () => {
    const { creditCard, repayment, user, global } = appStore.getState();
    const { SGD, USD } = user.virtualAccountInfo;
    const hasCards = creditCard.creditCardList.length > 0;
    // Whoever has nothing at all is sent away, so that is asked anew.
    const asksForAccounts = hasCards ? SGD === undefined && USD === undefined : !SGD && !USD;
    const isOpened = user.isUserOpenVA[global.defaultCurrency];
    const ask = (refresh: () => Promise<unknown>) => pastDuplicates(refresh, isOpen);
    // A card may have been activated, or come, since.
    const canOneReceive = creditCard.creditCardList.some(canReceive);
    const cards = canOneReceive ? undefined : ask(joinCardList);
    // Nobody may be waiting any more when it fails.
    cards?.catch(() => {});
    const missing: (false | (() => Promise<unknown>))[] = [
      repayment.tradeChannelList.length === 0 && (() => joinData('tradeChannel')),
      user.userAgreementList.length === 0 && (() => joinData('userAgreement')),
      asksForAccounts && joinVALimit,
      (asksForAccounts || (isOpened && !user.VACardInfo[global.defaultCurrency])) && joinVACard,
    ];
    const calls = missing.filter((refresh) => refresh !== false);
    const others = loadAll(calls.map(ask));
    // Whoever has an open account needs no card to begin with.
    const hasAccount = () => presentAccount(appStore.getState()) !== undefined;
    if (await others.then(hasAccount, () => false)) return;
    await loadAll(cards ? [others, cards] : [others]);
  };
}
