/*
 * Derives from the stored appliedRovuv whether the phone field is read-only.
 */
import { useAppSelector } from '@/engine/store/useAppSelector';
import { isMobileFixed } from '../flow/mainProduct';

export const useIsMobileFixed = (): boolean =>
  useAppSelector(({ cardApply }) => isMobileFixed(cardApply.appliedRovuv));
