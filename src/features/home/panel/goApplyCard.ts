/*
 * Prepares the store for a card application and then opens the route that suits the customer,
 * reading the card list at the moment of the call.
 */
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { CARD_ENTRY, trackHome } from '../offers/trackHome';

const { dispatch } = appStore;
const { setApplicationType, setIsECM, setScanCodeData } = cardApplyProcessSlice.actions;

/** Opens a card application: a short one for customers who hold a card in any currency. */
export function goApplyCard(): void {
  trackHome('applyCardClick', CARD_ENTRY);
  const hasCard = appStore.getState().creditCard.creditCardList.length > 0;
  dispatch(setIsECM(hasCard));
  // Data from an earlier scan would otherwise carry over into this application, so it goes before
  // either route opens.
  dispatch(setScanCodeData(undefined));
  if (!hasCard) {
    routeNavigate('ApplyAllKidsRovuv');
    return;
  }
  dispatch(setApplicationType(APPLICATION_TYPE.MYINFO));
  routeNavigate('ApplyCard');
}
