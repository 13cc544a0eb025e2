/*
 * Shows the web page of one card and turns the messages it sends into an application. A message
 * first clears what the last application left, then waits for the product list, and either changes
 * the face of the card already chosen or fetches the product named. The outcome goes to the store
 * and on to `dispatchMethod`, or to the recommendation screen. Much of this outlasts an await, so
 * `isOpen` is asked before the screen navigates.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { prepareKestraAgreements } from '@/engine/agreements/kestraAgreements';
import { appStore } from '@/engine/store/appStore';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import {
  useLoadingToast,
  useLocalization,
  useRequestToast,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import { useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { trackAppSignup } from '@/tracking/trackAppSignup';
import { usePageView } from '@/tracking/usePageView';
import { readText } from '@/web/readText';
import { fetchProduct, fetchProducts } from '../api';
import { CardPageView } from '../card-page/CardPageView';
import { createProductLoader } from '../card-page/createProductLoader';
import {
  type CardApplyPageMessage,
  extrasOf,
  isFaceChoice,
  pageTitleKey,
  readPageMessage,
  withChosenFace,
  withFaceExtras,
  withFaceOfPage,
} from '../card-page/pageMessage';
import { clearDataFun } from '../journey/clearData';
import { dispatchMethod, type FlowRoute } from '../journey/methodDispatch';

export type CardDetailParams = {
  url: string;
  /** For events alone. */
  cardName?: string;
};

/**
 * One fixed id lets the notice be shown once and closed from several places.
 */
const LOADING_LIST = 'loading-card-list';

const { dispatch } = appStore;
const { setApplyExtraParms, setAppliedRovuv } = cardApplyProcessSlice.actions;

/** Tells of one card, and begins the application once the customer applies for it on the page. */
export function ApplyCardDetail({ route, navigation }: RouteScreenProps<'ApplyCardDetail'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const showLoading = useLoadingToast();
  const isOpen = useStaysOpen();
  const url = readText(route.params?.url) ?? '';
  // `address` follows the page as it moves and decides the title. `url` stays what the route gave,
  // and the first load and the page view go by it.
  const [address, setAddress] = useState(url);
  // The initializer runs once, so the loader survives renders. The query is built when the loader
  // fetches, not here, and so takes the store as it is then.
  const [products] = useState(() => createProductLoader(() => fetchProducts(post, listQuery())));

  const begin = useEffectEvent(() => {
    // The request tells of its failure. Whoever applies loads the list again.
    if (/\/card-detail|\/equity/.test(url)) products.load().catch(() => {});
    return () => toast.close(LOADING_LIST);
  });
  // Runs once per mount. What `begin` returns becomes the cleanup, which takes the notice down
  // when the screen is left.
  useEffect(() => begin(), []);

  useLayoutEffect(() => {
    navigation.setOptions({ headerTitle: t(pageTitleKey(address)) });
  }, [navigation, t, address]);

  usePageView(
    trackAppSignup,
    'cardDetailPageView',
    () => ({ card_name: readText(route.params?.cardName) }),
    url.includes('/card-detail'),
  );

  // May be called late, while a list is awaited. After the screen has gone its cleanup has already
  // run, so a notice raised then would not be closed by it.
  const showListLoading = () => {
    if (!isOpen() || toast.isActive(LOADING_LIST)) return;
    toast.show({ id: LOADING_LIST, isLoading: true, duration: null });
  };
  // The list's notice goes before `dispatchMethod` shows its own loading. The flow replaces this
  // page, so going back does not lead to it.
  const startApplication = () => {
    toast.close(LOADING_LIST);
    const openFlow = (name: FlowRoute) => {
      if (isOpen()) navigation.replace(name);
    };
    return dispatchMethod({ post, showLoading, openFlow });
  };

  // Goes on with a freshly fetched product, not the one in `list`. A card with `recommend` 0, or a
  // message from 'cardRecommend', is applied for alone; otherwise the item and the list travel on
  // as route params and the store is not given the card yet.
  const chooseProduct = async (message: CardApplyPageMessage, list: ApplyCardProduct[]) => {
    const answer = await fetchProduct(post, message.productId);
    const item = withFaceOfPage(answer, message);
    if (!isOpen() || !item) return;
    if (message.source === 'cardRecommend' || item.recommend === 0) {
      dispatch(setAppliedRovuv([item]));
      await startApplication();
    } else {
      navigation.replace('RecommendCard', { item, recommendations: list });
    }
  };

  const apply = async (message: CardApplyPageMessage) => {
    const list = await products.wait(showListLoading);
    if (!isOpen()) return;
    recordConsents(message, list);
    // Read after the wait, because the clearing in `receive` and the wait itself may have changed
    // the state.
    const { appliedRovuv, applyExtraParms } = appStore.getState().cardApply;
    if (isFaceChoice(message, appliedRovuv)) {
      dispatch(setApplyExtraParms(withFaceExtras(applyExtraParms, extrasOf(message))));
      dispatch(setAppliedRovuv(withChosenFace(appliedRovuv, message)));
      await startApplication();
    } else {
      // Replaces the extras as a whole, where a new face merges into those already there.
      dispatch(setApplyExtraParms(extrasOf(message)));
      await chooseProduct(message, list);
    }
  };

  const { submit: receive } = useSubmit(async (value: unknown) => {
    const message = readPageMessage(value);
    const { isScan, appliedRovuv } = appStore.getState().cardApply;
    // Must be judged before the clearing, which needs to know whether the extras are to stay.
    const keepExtras = isFaceChoice(message, appliedRovuv);
    clearDataFun(isScan, { source: 'CardDetail-apply', keepExtras });
    // Without a failure's own notice, nothing else would end the one that waits.
    if (message?.productId) await apply(message).finally(() => toast.close(LOADING_LIST));
  });

  return <CardPageView url={url} onMessage={receive} onPage={setAddress} />;
}

/**
 * `applicationType` stands after the spread, so the store's own type wins over one that was passed
 * through: 9 there and MANUAL in the store sends MANUAL.
 */
function listQuery() {
  const { passthrough, applicationType } = appStore.getState().cardApply;
  return { ...passthrough, isNewVersion: 1, applicationType };
}

/** In the background: an application never waits for it. */
function recordConsents(message: CardApplyPageMessage, list: readonly ApplyCardProduct[]): void {
  // Compared as text, since the page may send '12' where the list has 12. Without a match
  // `product` is undefined, and so is `appliedRovuv` below.
  const product = list.find(({ productId }) => String(productId) === String(message.productId));
  const { segmentType, agreementType, agreed } = extrasOf(message);
  prepareKestraAgreements({
    appliedRovuv: product && [product],
    applyExtraParms: { segmentType, agreementType, agreed },
    isScan: appStore.getState().cardApply.isScan,
    channelApplyNo: undefined,
  }).catch(() => {});
}
