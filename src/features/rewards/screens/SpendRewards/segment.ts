import type { Language } from '@/engine/store/slices/localizationSlice';
import { withLanguage } from '@/engine/utilities/withLanguage';
import { withParameter } from '@/engine/utilities/withParameter';

/** Whom the co-brand card was issued to. */
export type SegmentProfile = 'driver' | 'passenger';

export function segmentProfile(segmentType: string | undefined): SegmentProfile {
  return segmentType === 'PASSENGER' ? 'passenger' : 'driver';
}

/** The page of the rules, which differ for each profile; nothing when there is none. */
export function rulesAddress(
  page: string,
  language: Language,
  profile: SegmentProfile,
): string | undefined {
  return page ? withParameter(withLanguage(page, language), 'profile', profile) : undefined;
}
