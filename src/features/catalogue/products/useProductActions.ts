/*
 * Turns taps in the product list into tracking, store changes and navigation. A tap is tracked
 * first, then `learnMoreStep` or `applyStep` decides where it leads, and `take` carries that step
 * out. Applying for a single card goes through the store: the product is written there before
 * `dispatchMethod` starts the flow.
 */
import { useNavigation } from '@react-navigation/native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { useLoadingToast, useRequestToast, useSubmit } from '@/hooks';
import { openAddress } from '@/platform/links';
import { APPLY_METHOD_BY_TYPE } from '@/tracking/applicationParams';
import { trackAppSignup } from '@/tracking/trackAppSignup';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { clearDataFun } from '../journey/clearData';
import { dispatchMethod } from '../journey/methodDispatch';
import { type CatalogueItem, isZenthe } from './productList';
import { applyStep, learnMoreStep, type ProductStep } from './productSteps';

/** What taps in the product list do. */
export function useProductActions(products: ApplyCardProduct[]) {
  const navigation = useNavigation();
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();

  const { submit: apply } = useSubmit((product: ApplyCardProduct) => {
    // `dispatchMethod` isn't handed the product, so the choice has to be in the store before the
    // call.
    appStore.dispatch(cardApplyProcessSlice.actions.setAppliedRovuv([product]));
    return dispatchMethod({ post, showLoading, openFlow: (name) => navigation.navigate(name) });
  });

  const take = (step: ProductStep, item: CatalogueItem) => {
    switch (step.kind) {
      case 'outside':
        // Without an address the tap does nothing, and a failure to open one is swallowed.
        if (step.address) openAddress(step.address).catch(() => {});
        return;
      case 'premium':
        navigation.navigate('WebviewPage', { url: appConfigCache.get().vipWebUrl });
        return;
      case 'detail':
        navigation.navigate('ApplyCardDetail', { url: step.url ?? '', cardName: step.cardName });
        return;
      case 'apply':
        // `applyStep` sends the other card outside before it can reach this step; the check
        // narrows the type for `apply`, which takes a product.
        if (!isZenthe(item)) void apply(item);
        return;
      case 'addOns':
        if (!isZenthe(item)) {
          // The whole list goes along as recommendations, the tapped card included if it is in
          // there.
          navigation.navigate('RecommendCard', { item, recommendations: products });
        }
    }
  };

  return {
    learnMore: (item: CatalogueItem, index: number) => {
      trackClick(item, index, 'card');
      const step = learnMoreStep(item);
      // Taps that lead outside are left out of this event; `trackClick` has counted them already.
      if (step.kind !== 'outside') {
        trackAppSignup('productListClickLearnMore', { card_name: item.channelCardName });
      }
      take(step, item);
    },
    apply: (item: CatalogueItem, index: number) => {
      trackClick(item, index, 'apply_now');
      if (!isZenthe(item)) {
        // Has to come before `take`, which may put the new product into the store: clearing
        // belongs to the journey before it.
        clearDataFun(appStore.getState().cardApply.isScan, { source: 'ApplyList-applyNow' });
      }
      take(applyStep(item), item);
    },
  };
}

function trackClick(
  { channelCardName }: CatalogueItem,
  index: number,
  click_area: 'card' | 'apply_now',
): void {
  // Positions are counted from 1, so index 0 is reported as 1.
  trackCardApplication('cardListClickCard', {
    card_name: channelCardName,
    card_position: index + 1,
    apply_method: APPLY_METHOD_BY_TYPE[appStore.getState().cardApply.applicationType],
    click_area,
  });
}
