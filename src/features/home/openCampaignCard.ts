/*
 * Notes in the store what kind of application begins, then opens the campaign card's web page in
 * the ApplyCardDetail screen.
 */
import { pageAddress } from '@/engine/environment/pageAddress';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import type { Language } from '@/engine/store/slices/localizationSlice';
import { buildSettings } from '@/platform/buildSettings';

const { setApplicationType, setIsECM } = cardApplyProcessSlice.actions;

/** Opens the card of the present campaign, for which a cardholder applies without a form. */
export function openCampaignCard(language: Language): void {
  // Both values are dispatched before the navigation, so the screen that opens can already read
  // them.
  appStore.dispatch(setIsECM(true));
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.MYINFO));
  // The language goes into the address as given: 'en' ends it with language=en.
  const query = `productId=27&channelCreditCardId=17&language=${language}`;
  const url = pageAddress(`/h5/card-detail/${buildSettings.campaignCardPage}?${query}`);
  routeNavigate('ApplyCardDetail', { url });
}
