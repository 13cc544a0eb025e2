import { getRecommenderCode } from '@/engine/configuration/applicationChannel';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { TrackParams } from './defineTracker';

/** Where the user is, and through whom a card application that may be under way began. */
export function coreJourneyCommonParams(): TrackParams {
  const { applyExtraParms, scanCodeData, scanCodeOrgData } = appStore.getState().cardApply;
  return {
    page_name: navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined,
    platform: 'android',
    staff_id: applyExtraParms?.staff_id || undefined,
    location: applyExtraParms?.location || undefined,
    ref_id: getRecommenderCode(scanCodeData, scanCodeOrgData) || undefined,
  };
}
