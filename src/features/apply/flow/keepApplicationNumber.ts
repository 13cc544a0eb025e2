import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import type { SavedStep } from '../api';

/** Whatever is saved or uploaded from now on belongs to this application. */
export function keepApplicationNumber({ channelApplyNo }: SavedStep): void {
  if (!channelApplyNo) return;
  appStore.dispatch(cardApplyProcessSlice.actions.setChannelApplyNo(channelApplyNo));
}
