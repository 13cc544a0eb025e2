import { useAppSelector } from '@/engine/store/useAppSelector';
import { getCurrentUserId, isThreeDSBioOwner } from './enrollRules';

/** Whether the credential on this device belongs to the signed-in customer. */
export function useLocalThreeDSBio(): boolean {
  const enrolled = useAppSelector(({ global }) => global.hasOpenThreeDSBio);
  const userId = useAppSelector(({ global }) => global.threeDSBioUserId);
  return isThreeDSBioOwner({ enrolled, userId }, getCurrentUserId());
}
