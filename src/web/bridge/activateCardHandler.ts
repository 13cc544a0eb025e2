/*
 * Handles a page's request to activate a card: it checks the arguments, finds the card, makes sure
 * that it can be activated and then waits for the flow that startActivation runs. The steps share
 * one busy flag, which is set when a run begins and cleared when it ends. Refusals are thrown as
 * BridgeRefusal with a code for each reason, while an outcome of the flow, a cancel included,
 * comes back as a normal result.
 */
import { isWaiting } from '@/engine/configuration/cardActivation';
import { isUserFrozen } from '@/engine/configuration/cardBlockFlag';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { ACTIVATE_TYPE } from '@/services/requests/activateCard';
import { ACTIVATE_ERR, BRIDGE_ERR, type BridgeHandler } from './bridgeProtocol';
import { BridgeRefusal, defineCall, invalid, messageOf } from './defineCall';
import { readFailure } from './readFailure';

/** What the page is busy with. The activation is the same for all of them. */
const ACTIVATE_CONTEXTS = ['fundra', 'remitto', 'generic'] as const;

export type ActivationRequest = {
  card: CreditCardRecord;
  context: (typeof ACTIVATE_CONTEXTS)[number];
};

/**
 * In the flow's results, data is filled only along with code 0; cancels and failures carry null
 * and their own code.
 */
export type ActivationResult = {
  code: number;
  msg: string;
  data: { activated: true; customerCardInfoId: number } | null;
};

type ActivateCardOptions = {
  /**
   * A function and not a list, because the cards are read again after loadCardList has resolved.
   */
  getCardList: () => readonly CreditCardRecord[];
  /** Resolves once `getCardList` knows what the server does. */
  loadCardList: () => Promise<unknown>;
  startActivation: (request: ActivationRequest) => Promise<ActivationResult>;
};

/** Lets a page ask for the activation of one of the user's virtual cards, one at a time. */
export function createActivateCardHandler({
  getCardList,
  loadCardList,
  startActivation,
}: ActivateCardOptions): BridgeHandler {
  // Lives as long as this handler, so two handlers made separately don't block each other.
  let isBusy = false;

  // Compares without regard to case: 'aB12' finds a card stored as 'Ab12'. A card that lacks the
  // field never matches, as the reference is a non-empty string.
  const findCard = (reference: string) => {
    const wanted = reference.toLowerCase();
    return getCardList().find((card) => card.cardNoNotDecrypt?.toLowerCase() === wanted);
  };

  /** The page may have opened before any screen has asked for the cards. */
  const loadCard = async (reference: string) => {
    try {
      await loadCardList();
    } catch (failure) {
      // A failure with a code of its own passes that on to the page; one without becomes the
      // network code.
      const { code = BRIDGE_ERR.NETWORK, msg = 'network error' } = readFailure(failure);
      throw new BridgeRefusal(code, msg);
    }
    return findCard(reference);
  };

  return defineCall('activateCard', {
    read: ({ cardNoNotDecrypt, activateType, context }) => {
      if (typeof cardNoNotDecrypt !== 'string' || cardNoNotDecrypt === '') {
        throw invalid('invalid cardNoNotDecrypt');
      }
      if (activateType === ACTIVATE_TYPE.physical) throw invalid('activateType 1 not supported');
      // The comparison is strict: virtual is 2, so the text '2' is refused too.
      if (activateType !== ACTIVATE_TYPE.virtual) throw invalid('invalid activateType');
      // Checked after the arguments, so a malformed call is told what is wrong with it even while
      // another activation runs.
      if (isBusy) {
        throw new BridgeRefusal(ACTIVATE_ERR.BUSY, 'activation already in progress');
      }
      return {
        reference: cardNoNotDecrypt,
        context: ACTIVATE_CONTEXTS.find((known) => known === context) ?? 'generic',
      };
    },
    run: async ({ reference, context }) => {
      isBusy = true;
      try {
        // The cards at hand are searched first, and the server is asked only when the reference
        // isn't among them. A card that is still unknown after that is refused as not found.
        const card = waitingCard(findCard(reference) ?? (await loadCard(reference)));
        return await startActivation({ card, context });
      } catch (failure) {
        // Refusals keep their code, such as the one for an unknown card. Anything else that was
        // thrown is reported as an invalid call with its message.
        if (failure instanceof BridgeRefusal) throw failure;
        throw invalid(messageOf(failure, 'activation flow error'));
      } finally {
        // Runs after a result and after a refusal alike. Without it, one refused card would make
        // later calls answer that an activation is in progress.
        isBusy = false;
      }
    },
  });
}

/** Only a card that the customer can activate. */
function waitingCard(card: CreditCardRecord | undefined): CreditCardRecord {
  if (!card) throw new BridgeRefusal(ACTIVATE_ERR.CARD_NOT_FOUND, 'card not found');
  // Both must hold: the card still waits for its virtual activation, and the user hasn't frozen
  // it. A waiting but frozen card is refused for its state, not as unknown.
  const isEligible = isWaiting(card, 'virtualActivateFlag') && !isUserFrozen(card.cardBlockFlag);
  if (!isEligible) {
    throw new BridgeRefusal(ACTIVATE_ERR.CARD_STATE, 'card not eligible for activation');
  }
  return card;
}
