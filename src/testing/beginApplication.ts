import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';

/** What every application begins with: a card is chosen. */
export function beginApplication(): void {
  const { clearApplication, setAppliedRovuv } = cardApplyProcessSlice.actions;
  appStore.dispatch(clearApplication());
  appStore.dispatch(setAppliedRovuv([{ productId: 1, channelCreditCardId: 1 }]));
}
