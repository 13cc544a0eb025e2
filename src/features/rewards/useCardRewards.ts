import { useAppSelector } from '@/engine/store/useAppSelector';

/** The selected card with what its reward programme has come to. */
export function useCardRewards() {
  const card = useAppSelector(({ creditCard }) => creditCard.selCardDetail);
  const statistics = useAppSelector(({ user }) => user.equityStatistics);
  return { card, statistics, programme: statistics?.loyaltyProjectId };
}
