/*
 * Shows a card's page and begins an application from its message, without a product list of its
 * own. The earlier choice is read and judged first, then old data is cleared, then either the
 * chosen face is changed or the product is fetched. A card applied for alone goes through the
 * store to `dispatchMethod`; another goes to the recommendation screen.
 */
import { useLayoutEffect } from 'react';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import {
  useLoadingToast,
  useLocalization,
  useRequestToast,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { readText } from '@/web/readText';
import { fetchProduct } from '../api';
import { CardPageView } from '../card-page/CardPageView';
import {
  isFaceChoice,
  readPageMessage,
  referralOf,
  withChosenFace,
  withFaceExtras,
} from '../card-page/pageMessage';
import { clearDataFun } from '../journey/clearData';
import { dispatchMethod, type FlowRoute } from '../journey/methodDispatch';

const { dispatch } = appStore;
const { setApplyExtraParms, setAppliedRovuv } = cardApplyProcessSlice.actions;

/** Shows what a card entitles to, and begins the application once the customer applies there. */
export function ApplyCardEquity({ route, navigation }: RouteScreenProps<'ApplyCardEquity'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();
  const isOpen = useStaysOpen();
  const url = readText(route.params?.url) ?? '';

  // The title goes by the address the route gave and does not follow the page as it moves. The
  // layout effect sets it before the screen is painted.
  useLayoutEffect(() => {
    const title = url.includes('card-detail/') ? 'my_info_card_title' : 'apply_card';
    navigation.setOptions({ headerTitle: t(title) });
  }, [navigation, t, url]);

  const startApplication = () => {
    const openFlow = (name: FlowRoute) => {
      if (isOpen()) navigation.replace(name);
    };
    return dispatchMethod({ post, showLoading, openFlow });
  };

  const { submit: receive } = useSubmit(async (value: unknown) => {
    const message = readPageMessage(value);
    // Taken before the clearing on purpose: the face choice below builds on these earlier values,
    // not on what the clearing leaves.
    const { isScan, appliedRovuv, applyExtraParms } = appStore.getState().cardApply;
    const keepExtras = isFaceChoice(message, appliedRovuv);
    clearDataFun(isScan, { source: 'CardEquity-apply', keepExtras });
    // Stands after the clearing, so a value that is no message clears as well but starts nothing.
    if (!message) return;

    if (keepExtras) {
      dispatch(setApplyExtraParms(withFaceExtras(applyExtraParms, referralOf(message))));
      dispatch(setAppliedRovuv(withChosenFace(appliedRovuv, message)));
      await startApplication();
      return;
    }

    dispatch(setApplyExtraParms(referralOf(message)));
    const product = await showLoading(() => fetchProduct(post, message.productId));
    if (!isOpen()) return;
    // `withChosenFace` works on lists, hence the list of one. Should it come back empty, the
    // fetched product is used as it is.
    const [item = product] = withChosenFace([product], message);
    // One reason is enough: `recommend` 1 with `fixedLimit` '1' is still applied for alone. The
    // limit is compared as text, so a number 1 would not count.
    const isAlone =
      message.source === 'cardRecommend' || item.recommend === 0 || item.fixedLimit === '1';
    if (isAlone) {
      dispatch(setAppliedRovuv([item]));
      await startApplication();
    } else {
      // No list was loaded here, so there is nothing to recommend from.
      navigation.replace('RecommendCard', { item, recommendations: [] });
    }
  });

  return <CardPageView url={url} onMessage={receive} />;
}
