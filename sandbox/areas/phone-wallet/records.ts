import { customerRecords } from '../../world/records';

/** What the wallets of a customer's phones call a card, by the card's id. */
export const walletTokensOf = customerRecords(() => new Map<number, string>());
