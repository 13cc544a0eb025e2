import { OfRewardedCard } from '../../components/OfRewardedCard';
import { WithProgrammes } from '../../components/WithProgrammes';
import { ChangeForm } from './ChangeForm';

/** Lets the customer choose what a card earns from the next billing period on. */
export function ChangeBenefits() {
  return (
    <OfRewardedCard>
      {(card) => (
        <WithProgrammes card={card}>
          <ChangeForm card={card} />
        </WithProgrammes>
      )}
    </OfRewardedCard>
  );
}
