import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import { prefetchAgreementList } from '@/engine/agreements/agreementUpdate';
import { refreshAppConfig } from '@/engine/configuration/refreshAppConfig';
import { ENV } from '@/engine/environment/env';
import { failedLoads } from '@/engine/http/failedLoads';
import { deleteLogsFile } from '@/engine/logging/fileLogger';
import { registerForPushNotificationsAsync } from '@/engine/push/pushRegistration';
import { uploadPushToken } from '@/engine/push/uploadPushToken';
import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import type { RootState } from '@/engine/store/rootReducer';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { createRounds } from '@/engine/utilities/createRounds';
import { keepEqual } from '@/engine/utilities/keepEqual';
import { useRefreshOperations, useRequestToast, useReturn, VISIT_AFTER_MS } from '@/hooks';
import { loadCardList } from '@/services/shared-data/cardData';
import { startLoads } from '@/services/shared-data/startLoads';
import {
  type CustomerInfo,
  fetchCustomerInfo,
  loadUnreadCount,
  updateDefaultCurrency,
} from './api';
import { createLoadFollower } from './createLoadFollower';
import { useQuickEntries } from './quick-entries/useQuickEntries';
import { type CurrencySettling, settleCurrency } from './settleCurrency';
import { spendLimitOf } from './spendLimitOf';

const { dispatch } = appStore;
const {
  clearTimers,
  setHomeCurrency,
  setHomeCurrencyGuideFlag,
  setMultiCurrencyFlag,
  setTessaryCurrencyGuideFlag,
} = globalSlice.actions;
const { setScanCodeData, setScanCodeOrgData } = cardApplyProcessSlice.actions;

const firstLoads = {
  refreshing: false,
  /** Nobody knows yet whether there are cards. The first visit begins with their load. */
  cardLoading: true,
  reqCardError: false,
  /** What can be spent, and whether there is an account, is on its way. */
  figuresLoading: true,
  /** A card list has come or failed since the page was mounted. */
  isVipFlagChecked: false,
};

const withChange = (loads: typeof firstLoads, change: Partial<typeof firstLoads>) =>
  keepEqual(loads, { ...loads, ...change });

/**
 * Asks for everything that the signed-in screens share, at every visit of the tab and when the page
 * is pulled down. Each call stands alone; what fails leaves the last known values in the store.
 */
export function useHomeRefresh() {
  const { post } = useRequestToast();
  const { refreshData, queryTotalInfo, refreshVALimit, refreshVACard } = useRefreshOperations();
  const isFocused = useIsFocused();
  const [loads, changeLoads] = useReducer(withChange, firstLoads);
  const [customerName, setCustomerName] = useState(verifiedName);
  const [accountLoads] = useState(createLoadFollower);
  const [figureLoads] = useState(createLoadFollower);
  const [currencyUpdates] = useState(createLoadFollower);
  /** The customer's own, of the currency. */
  const [choices] = useState(createRounds);
  const { quickEntries, loadQuickEntries } = useQuickEntries();

  /** The home stays in this currency even when the server can't be told. */
  const tellCurrency = (currency: Currency) => {
    currencyUpdates.follow(updateDefaultCurrency(post, currency)).catch(() => {});
  };

  const refreshCustomer = async (settling: CurrencySettling, atStart: RootState) => {
    const wasTold = !currencyUpdates.isRunning();
    const info = await fetchCustomerInfo(post);
    UserInfoService.getInstance().saveUserInfo(info);
    setCustomerName(verifiedName());

    // What the server was only being told is newer.
    if (wasTold) settling.takeOwn(info.defaultCurrency);
    applyCustomerInfo(info, atStart);
  };

  /** The calls of this refresh asked for the other currency. */
  const showCardsOf = (currency: Currency) => {
    void refreshData('filterCardList', currency);
    void loadFigures(currency);
  };

  const loadFigures = async (currency: Currency, account?: Promise<unknown>) => {
    if (!areFiguresKnown(currency)) changeLoads({ figuresLoading: true });
    const told = account?.catch((failure) => {
      // The page says so itself.
      if (!areFiguresKnown(currency)) failedLoads.note(failure);
    });
    await figureLoads.follow(Promise.all([queryTotalInfo(currency), told]));
    changeLoads({ figuresLoading: figureLoads.isRunning() });
  };

  const loadCards = async (settling: CurrencySettling, currency: Currency) => {
    const reqCardError = await lastOfCards(refreshData('creditCardList', currency)).then(
      () => false,
      () => true,
    );
    if (!reqCardError) settling.settle();
    changeLoads({ cardLoading: false, refreshing: false, isVipFlagChecked: true, reqCardError });
  };

  const getData = () => {
    const atStart = appStore.getState();
    const { homeCurrency } = atStart.global;
    // What is known stays on the page meanwhile, also that there are no cards.
    if (loads.reqCardError) changeLoads({ cardLoading: true });
    startLoads.repeatMissing();

    const settling = settleCurrency(choices.follow(), showCardsOf);
    const settled = [refreshCustomer(settling, atStart), loadCards(settling, homeCurrency)];

    // The request hook has told the user of whatever fails; the rest goes on.
    void Promise.allSettled([
      loadUnreadCount(post),
      Promise.all(settled).then(() => settling.finish(tellCurrency)),
      loadFigures(homeCurrency, accountLoads.follow(refreshVALimit())),
      refreshVACard(),
      refreshData('userAgreement'),
      refreshData('tradeChannel'),
      refreshAppConfig(post),
      refreshData('mgmData'),
      loadQuickEntries(),
    ]);
  };

  const visit = () => {
    getData();
    if (ENV.appMode === 'prod') void deleteLogsFile();
    void uploadPushToken(post, 'home_focus', registerForPushNotificationsAsync);
    prefetchAgreementList();
  };
  const beginVisit = useEffectEvent(visit);
  useReturn(visit, VISIT_AFTER_MS);

  useEffect(() => {
    if (isFocused) beginVisit();
    dispatch(setScanCodeData(undefined));
    dispatch(setScanCodeOrgData(undefined));
    dispatch(clearTimers());
  }, [isFocused]);

  const changeCurrency = (currency: Currency) => {
    choices.begin();
    // A card list that is still on its way goes by this currency, too.
    void refreshData('filterCardList', currency);
    dispatch(setHomeCurrency(currency));
    void loadFigures(currency);
    tellCurrency(currency);
  };

  const pullToRefresh = () => {
    changeLoads({ refreshing: true });
    getData();
  };

  return {
    ...loads,
    retry: getData,
    vaLoading: accountLoads.isRunning,
    quickEntries,
    customerName,
    changeCurrency,
    pullToRefresh,
  };
}

function areFiguresKnown(currency: Currency): boolean {
  return spendLimitOf(appStore.getState(), currency) !== undefined;
}

/** The same request of another screen may go in place of this one: then its answer counts. */
function lastOfCards(load: Promise<unknown>): Promise<unknown> {
  return load.catch((failure) => {
    const next = loadCardList.underWay();
    return next ? lastOfCards(next) : Promise.reject(failure);
  });
}

function verifiedName(): string {
  const { authorizedStatus, username } = UserInfoService.getInstance().getUserInfo() ?? {};
  return (authorizedStatus === 1 && username) || '';
}

function applyCustomerInfo({ multiCurrencyFlag }: CustomerInfo, { global }: RootState): void {
  dispatch(setMultiCurrencyFlag(multiCurrencyFlag ?? 0));
  if (!multiCurrencyFlag) return;

  if (!global.homeCurrencyGuideFlag && global.homeNewFeatrueGuideFlag) {
    dispatch(setHomeCurrencyGuideFlag(1));
  }
  if (!global.tessaryCurrencyGuideFlag && !global.tessaryFirstOpenGuideFlag) {
    dispatch(setTessaryCurrencyGuideFlag(1));
  }
}
