import { useSyncExternalStore } from 'react';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { createObservable } from '@/engine/utilities/createObservable';
import { createRounds } from '@/engine/utilities/createRounds';
import { buildSettings } from '@/platform/buildSettings';
import { openAddress } from '@/platform/links';
import { loadWalletClient } from '@/platform/loadWalletClient';
import type { WalletConnection } from '@/platform/walletClient';
import { WALLET_CHAINS, walletBindingConfig } from './walletBindingConfig';

const { chainId, requestMethod, openAppUrl } = walletBindingConfig;
const SIGN_METHOD = 'personal_sign';

type Wallet = {
  /** The view that offers a connection is open. */
  isConnecting: boolean;
  connection?: WalletConnection;
};

const wallet = createObservable<Wallet>({ isConnecting: false });
/** An offer is void once there is another, or the connection has ended. */
const offers = createRounds();
/** The wallet is on this phone, and has to be in front for its holder to answer. */
let isOnThisPhone = false;

export const useWallet = () => useSyncExternalStore(wallet.subscribe, wallet.get);
export const getWallet = wallet.get;

export const openConnectView = () => wallet.set({ ...wallet.get(), isConnecting: true });
export const closeConnectView = () => wallet.set({ ...wallet.get(), isConnecting: false });

/** An offer that wallets can take, whether or not the view is still open then. */
export type ConnectOffer = {
  link: string;
  /** Resolves with whether a wallet has taken it. */
  outcome: Promise<boolean>;
};

export async function offerWallet(): Promise<ConnectOffer> {
  const isValid = offers.begin();
  const { offerConnection } = await loadWalletClient();
  const options = {
    projectId: buildSettings.walletProjectId,
    relayUrl: buildSettings.walletRelayUrl,
    metadata: describeApplication(),
  };
  const scope = { chains: chainsFrom(chainId), methods: [SIGN_METHOD, requestMethod] };
  const { link, approval } = await offerConnection(options, scope, () => {
    if (isValid()) wallet.set({ isConnecting: false });
  });

  const connect = async () => {
    const connection = await approval();
    if (isValid()) wallet.set({ isConnecting: false, connection });
    else await end(connection);
    return true;
  };
  return { link, outcome: connect().catch(() => false) };
}

/** Ends the connection, and whatever could still become one. */
export async function disconnectWallet(): Promise<void> {
  offers.begin();
  isOnThisPhone = false;
  const { connection, isConnecting } = wallet.get();
  if (connection || isConnecting) wallet.set({ isConnecting: false });
  if (connection) await end(connection);
}

async function end(connection: WalletConnection): Promise<void> {
  // Here it has ended, whether or not the wallet hears of it.
  await connection.end().catch((failure) => console.warn('[wallet] end not told', failure));
}

/** Takes an offer to the wallet on this phone; rejects where there is none. */
export async function openWalletWith(link: string): Promise<void> {
  await openAddress(`${openAppUrl}wc?uri=${encodeURIComponent(link)}`);
  isOnThisPhone = true;
}

export const openWalletApplication = () => openAddress(openAppUrl);

/** Has the connected account sign a text. */
export function signWithWallet(connection: WalletConnection, text: string): Promise<string> {
  const params = [toHex(text), connection.address];
  return connection.request<string>({ chainId, method: SIGN_METHOD, params }, () => {
    if (isOnThisPhone) openWalletApplication().catch(() => {});
  });
}

/** Has the wallet add the customer's card account; resolves with its answer. */
export function addCardToWallet({ request, address }: WalletConnection): Promise<unknown> {
  return request({ chainId, method: requestMethod, params: [address] });
}

const toHex = (text: string) =>
  `0x${[...new TextEncoder().encode(text)].map((byte) => byte.toString(16).padStart(2, '0')).join('')}`;

/** A wallet takes the first chain for the one that is in use. */
const chainsFrom = (first: string) => [first, ...WALLET_CHAINS.filter((chain) => chain !== first)];

/** How the application shows itself to the wallet's holder. */
function describeApplication() {
  return {
    name: 'VELK ZAVED',
    description: 'VELK ZAVED',
    url: EXTERNAL_URLS.portal.homepage,
    icons: [EXTERNAL_URLS.static.appIcon],
    redirect: { native: buildSettings.appScheme, universal: buildSettings.walletRedirectUrl },
  };
}
