import { useAppSelector } from '@/engine/store/useAppSelector';
import { areCardsKnown } from '@/services/shared-data/areCardsKnown';
import { canPay } from './transferRules';

/** Whether none of the customer's cards can pay a transfer just now. */
export const useIsPayerMissing = (): boolean =>
  useAppSelector((state) => areCardsKnown(state) && !state.creditCard.creditCardList.some(canPay));
