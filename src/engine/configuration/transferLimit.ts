import type { AppConfig } from './appConfig';

export const builtInTransferLimit = { min: 30, max: 5000, singleMax: 200000 };

/** Selects what may be sent from a card to people. A server's copy without it leaves the built-in one. */
export const transferLimit = ({ priceLimit }: AppConfig) =>
  priceLimit.remittoCashLimit ?? builtInTransferLimit;
