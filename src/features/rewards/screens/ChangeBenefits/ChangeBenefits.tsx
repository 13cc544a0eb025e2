import { OfSelectedCard } from '../../components/OfSelectedCard';
import { WithProgrammes } from '../../components/WithProgrammes';
import { ChangeForm } from './ChangeForm';

/** Lets the customer choose what a card earns from the next billing period on. */
export function ChangeBenefits() {
  return (
    <OfSelectedCard>
      {(card) => (
        <WithProgrammes card={card}>
          <ChangeForm card={card} />
        </WithProgrammes>
      )}
    </OfSelectedCard>
  );
}
