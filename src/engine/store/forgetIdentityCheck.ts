import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';

const { setJumioInfo, setJumioWorkflowData, setJumioApplyNo } = cardApplyProcessSlice.actions;

/** What an identity check left behind belongs to one application, and to no later one. */
export function forgetIdentityCheck(): void {
  appStore.dispatch(setJumioInfo(undefined));
  appStore.dispatch(setJumioWorkflowData(undefined));
  appStore.dispatch(setJumioApplyNo(undefined));
}
