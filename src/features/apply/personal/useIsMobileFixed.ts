import { useAppSelector } from '@/engine/store/useAppSelector';

/** Whoever holds the account of some cards is known by the number, which can't be changed then. */
export const useIsMobileFixed = (): boolean =>
  useAppSelector(({ cardApply }) => Boolean(cardApply.appliedRovuv[0]?.imtokenFlag));
