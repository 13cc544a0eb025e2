/*
 * Joins the server's eligible cards with the wallet's tokens and leaves out those that the
 * configuration hides. The match comes first, because an added card stays in the list whatever its
 * codes say.
 */
import type { AppConfig } from '@/engine/configuration/appConfig';
import type { WalletEligibleCard } from './api';
import {
  TOKEN_STATE_ACTIVE,
  TOKEN_STATE_PENDING,
  TOKEN_STATE_SUSPENDED,
  type WalletTokenInfo,
} from './offers/useGPayMethods';

export type WalletCardItem = WalletEligibleCard & {
  added: boolean;
  /** What the phone's wallet holds of the card. */
  sdkTokenId?: WalletTokenInfo;
};

type Hidden = AppConfig['mdesCardControl']['notDisplay'];

/**
 * A token in another state, such as one waiting for proof of identity, is still attached to the
 * card but leaves it open to be added.
 */
const ADDED_STATES: readonly number[] = [
  TOKEN_STATE_ACTIVE,
  TOKEN_STATE_PENDING,
  TOKEN_STATE_SUSPENDED,
];

/** The cards that are shown, each with whether the phone's wallet has it. */
export function listWalletCards(
  cards: readonly WalletEligibleCard[],
  tokens: readonly WalletTokenInfo[],
  hidden: Hidden,
): WalletCardItem[] {
  return cards
    .map((card) => {
      const references = card.mdesDataList.map(({ tokenUniqueRef }) => tokenUniqueRef);
      // The first matching token decides: with states 3 and 5 for the same reference, in that
      // order, the card is not added.
      const sdkTokenId = tokens.find(({ issuerTokenId }) => references.includes(issuerTokenId));
      const added = sdkTokenId !== undefined && ADDED_STATES.includes(sdkTokenId.tokenState);
      return { ...card, added, ...(sdkTokenId && { sdkTokenId }) };
    })
    .filter((card) => card.added || !isHidden(card, hidden));
}

const isHidden = (card: WalletEligibleCard, hidden: Hidden): boolean =>
  (['blockCode', 'activationCode', 'accountBlockCode'] as const).some((name) => {
    // One listed code out of the three is enough to hide a card. A code the card lacks can't hide
    // it, nor can a list that the configuration lacks.
    const code = card[name];
    return code !== undefined && hidden?.[name]?.includes(code);
  });
