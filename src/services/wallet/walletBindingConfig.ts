import { ENV } from '@/engine/environment/env';

export const walletBindingConfig = {
  /** The chain on which a wallet signs, by its number among all chains. */
  chainId: ENV.chainId || 'eip155:1',
  /** Has the wallet add the customer's card account. */
  requestMethod: 'imToken_addVELKCardAccount',
  openAppUrl: 'imtokenv2://',
} as const;

/** Ethereum, Polygon, Arbitrum and Sepolia. */
export const WALLET_CHAINS = ['eip155:1', 'eip155:137', 'eip155:42161', 'eip155:11155111'];
