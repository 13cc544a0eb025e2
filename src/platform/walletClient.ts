import './randomValues';
import { SignClient } from '@walletconnect/sign-client';

// Stays at 2.21, the last line under a licence that fits this application.
type Client = Awaited<ReturnType<typeof SignClient.init>>;
type ClientOptions = NonNullable<Parameters<typeof SignClient.init>[0]>;

export type WalletClientOptions = Required<
  Pick<ClientOptions, 'projectId' | 'relayUrl' | 'metadata'>
>;

/** What the application may ask of a wallet, on the chains of its accounts. */
export type WalletScope = { chains: string[]; methods: string[] };

/** A connection that the holder of a wallet has agreed to. */
export type WalletConnection = {
  /** Of the account that they chose. */
  address: string;
  /** Rejects when they refuse. `onSent` is told once the wallet can know of it. */
  request: <Answer>(call: WalletCall, onSent?: () => void) => Promise<Answer>;
  end: () => Promise<void>;
};

export type WalletCall = { chainId: string; method: string; params: unknown[] };

export type WalletOffer = {
  /** Leads a wallet here. */
  link: string;
  /** Rejects when its holder refuses, or after some minutes. */
  approval: () => Promise<WalletConnection>;
};

let client: Promise<Client> | undefined;

/** Offers wallets a connection. `onEnd` hears of the end that one of them makes to it. */
export async function offerConnection(
  options: WalletClientOptions,
  scope: WalletScope,
  onEnd: () => void,
): Promise<WalletOffer> {
  client ??= startClient(options).catch((failure) => {
    client = undefined;
    throw failure;
  });
  const started = await client;
  const { uri = '', approval } = await started.connect({
    optionalNamespaces: { eip155: { ...scope, events: [] } },
  });
  return { link: uri, approval: async () => connectionOf(started, await approval(), onEnd) };
}

async function startClient(options: WalletClientOptions): Promise<Client> {
  const started = await SignClient.init({
    ...options,
    telemetryEnabled: false,
    logger: 'silent',
    storage: createMemoryStorage(),
  });
  // In a browser it would wait for a server that vouches for web sites.
  started.core.verify.register = async () => undefined;
  return started;
}

/** Connections end with the application, and their keys are never written down. */
function createMemoryStorage(): NonNullable<ClientOptions['storage']> {
  const items = new Map<string, unknown>();
  return {
    getKeys: async () => [...items.keys()],
    getEntries: async <Item>() => [...items] as [string, Item][],
    getItem: async <Item>(key: string) => items.get(key) as Item | undefined,
    setItem: async (key, value) => void items.set(key, value),
    removeItem: async (key) => void items.delete(key),
  };
}

type Session = Awaited<ReturnType<Awaited<ReturnType<Client['connect']>>['approval']>>;

function connectionOf(
  started: Client,
  { topic, namespaces }: Session,
  onEnd: () => void,
): WalletConnection {
  const noteEnd = (ended: { topic: string }) => {
    if (ended.topic === topic) onEnd();
  };
  started.on('session_delete', noteEnd);
  started.on('session_expire', noteEnd);

  const [account = ''] = Object.values(namespaces).flatMap(({ accounts }) => accounts);
  return {
    address: account.slice(account.lastIndexOf(':') + 1),
    request: async ({ chainId, ...request }, onSent) => {
      const noteSent = (sent: { topic: string }) => {
        if (sent.topic === topic) onSent?.();
      };
      started.once('session_request_sent', noteSent);
      try {
        return await started.request({ topic, chainId, request });
      } finally {
        started.off('session_request_sent', noteSent);
      }
    },
    end: async () => {
      started.off('session_delete', noteEnd);
      started.off('session_expire', noteEnd);
      await started.disconnect({ topic, reason: { code: 6000, message: 'User disconnected.' } });
    },
  };
}
