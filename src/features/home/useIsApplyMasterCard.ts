import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useAppSelector } from '@/engine/store/useAppSelector';

/** Whether the customer is offered one more card: all that they hold take part in the campaign. */
export function useIsApplyMasterCard(): boolean {
  const productCodes = useAppConfig((config) => config.homeEcmMcActivity);
  const cards = useAppSelector(({ creditCard }) => creditCard.creditCardList);
  return (
    cards.length > 0 && cards.every(({ cardProductNo }) => productCodes.includes(cardProductNo))
  );
}
