import { isRouteOpen } from '@/engine/navigation/navigationRef';
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';

const { setJumioInfo, setJumioWorkflowData, setJumioApplyNo } = cardApplyProcessSlice.actions;

/** From the check to the spare card, an application sends what the check found out. */
const ROUTES_WITH_CHECK: readonly RouteName[] = [
  'ApplyIDVerification',
  'ApplyCardJumio',
  'DemotionCard',
];

/**
 * What an identity check left behind belongs to one application, and to no later one. It stays while
 * that one is open, below other screens too.
 */
export function forgetIdentityCheck(): void {
  if (ROUTES_WITH_CHECK.some(isRouteOpen)) return;
  appStore.dispatch(setJumioInfo(undefined));
  appStore.dispatch(setJumioWorkflowData(undefined));
  appStore.dispatch(setJumioApplyNo(undefined));
}
