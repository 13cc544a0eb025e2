import { useAppSelector } from '@/engine/store/useAppSelector';

/**
 * The proof that the application holds for an address in this country. One for another country stays
 * with the application, in case the applicant comes back to it.
 */
export function useAddressProof(country: string | undefined) {
  const stored = useAppSelector((state) => state.cardApply.ocrInfoData);
  return stored?.ocrFileurl && stored.ocrCountryName === country ? stored : undefined;
}
