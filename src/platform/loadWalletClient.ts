/** Connecting a wallet takes a lot of code, which only those load who do it. */
export const loadWalletClient = () => import('./walletClient');
