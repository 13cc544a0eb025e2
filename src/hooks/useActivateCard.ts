import { ACTIVATE_FLAG } from '@/engine/configuration/cardActivation';
import { ACTIVATE_TYPE, activateCard } from '@/services/requests/activateCard';
import { useOutcome } from './useOutcome';
import { useRenewedCard } from './useRenewedCard';
import { useRequestToast } from './useRequestToast';

/**
 * Gives the function that activates a card after a code that was right. It rejects when the card isn't
 * active, and the customer has been told by then.
 */
export function useActivateCard() {
  const { post } = useRequestToast();
  const renewCard = useRenewedCard();
  const { tellFailure, settle } = useOutcome();

  return async (cardId: number, activation: Parameters<typeof activateCard>[1]): Promise<void> => {
    const isPhysical = activation.activateType === ACTIVATE_TYPE.physical;
    const flag = isPhysical ? 'physicalActivateFlag' : 'virtualActivateFlag';
    try {
      await settle({
        send: () => activateCard(post, activation),
        isMade: async () => (await renewCard(cardId))?.[flag] === ACTIVATE_FLAG.ACTIVE,
      });
    } catch (failure) {
      // The sheet of the code has gone.
      tellFailure(failure);
      throw failure;
    }
  };
}
