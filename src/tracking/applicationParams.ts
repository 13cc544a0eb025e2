import { segmentTypeOf } from '@/engine/configuration/applicationChannel';
import { appStore } from '@/engine/store/appStore';
import { APPLICATION_TYPE, type CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import type { TrackParams } from './defineTracker';
import { joinScalars } from './joinNames';

/** What events call the ways to apply; the others have no name. */
export const APPLY_METHOD_BY_TYPE: Readonly<Record<number, string>> = {
  [APPLICATION_TYPE.MYINFO]: 'singpass',
  [APPLICATION_TYPE.JUMIO]: 'jumio',
  [APPLICATION_TYPE.MANUAL]: 'manual',
  [APPLICATION_TYPE.ECM]: 'ecm',
};

/** The cards that an application is for: the present one, if no other is given. */
export function appliedCardNames(
  { appliedRovuv }: Pick<CardApplyState, 'appliedRovuv'> = appStore.getState().cardApply,
): string | undefined {
  return joinScalars(appliedRovuv.map(({ channelCardName }) => channelCardName));
}

const segments: Readonly<Record<string, TrackParams>> = {
  DRIVER: { segment_type: 'driver', segment_code: 'A', is_ab_selected: true },
  PASSENGER: { segment_type: 'passenger', segment_code: 'B', is_ab_selected: true },
};

/** As whom the applicant wants the Kestra card; nothing for other cards. */
export function kestraSegmentParams(): TrackParams {
  return segments[segmentTypeOf(appStore.getState().cardApply.applyExtraParms)] ?? {};
}
