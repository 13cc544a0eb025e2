/*
 * Works out, from the app configuration and the cards chosen in the store, which extra consents a
 * declaration has to show, and passes the partner's agreement along with the two flags.
 */
import { isHarbrookApplyCard } from '@/engine/configuration/productFlags';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useHarbrookAgreement } from '@/features/application-documents/offers/harbrookAgreement';

/** Which consents the chosen cards need besides the usual ones. */
export function useConsents() {
  const members = useAppConfig(({ nestclubProduct }) => nestclubProduct);
  const products = useAppSelector(({ cardApply }) => cardApply.appliedRovuvFlat);
  const showHarbrook = useAppSelector(({ cardApply }) =>
    isHarbrookApplyCard(cardApply.appliedRovuv),
  );
  // Ids are compared as numbers, so a product held as '12' matches a configured 12. Without chosen
  // products the flag is false.
  return {
    showMarlowFlag: products.some(({ productId }) => members.includes(Number(productId))),
    showHarbrook,
    harbrookAgreement: useHarbrookAgreement(showHarbrook),
  };
}
