import { useAppSelector } from '@/engine/store/useAppSelector';
import { lacksCard } from '@/services/shared-data/areCardsKnown';
import { canPay } from './transferRules';

/** Whether none of the customer's cards can pay a transfer just now. */
export const useIsPayerMissing = () => useAppSelector((state) => lacksCard(state, canPay));
