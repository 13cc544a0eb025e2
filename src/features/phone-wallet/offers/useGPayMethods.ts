import { flag, listOf, number, type Read, record, required, text } from '@/engine/http/readers';
import { walletService } from '@/platform/walletService';
import type { WalletFailure, WalletService } from '@/platform/walletServiceTypes';

export const TOKEN_STATE_PENDING = 2;
export const TOKEN_STATE_NEEDS_IDENTITY_VERIFICATION = 3;
export const TOKEN_STATE_SUSPENDED = 4;
export const TOKEN_STATE_ACTIVE = 5;

const walletTokenInfo = record({
  issuerTokenId: required(text),
  tokenState: required(number),
  tokenServiceProvider: required(number),
  network: required(number),
});

/** A card as the phone's wallet holds it. */
export type WalletTokenInfo = Read<typeof walletTokenInfo>;

export type TokenizedQuery = { network: number; tsp: number; fpan: string };

type Data = Record<string, unknown>;
type Start = (
  wallet: WalletService,
  succeed: (result: { data: Data }) => void,
  fail: (failure: WalletFailure) => void,
) => void;

const isGooglePlayServicesAvailable = (): Promise<boolean> =>
  new Promise((resolve) => {
    if (!walletService) return resolve(false);
    walletService.isGooglePlayServicesAvailable(({ data }) =>
      resolve(flag(data.isGooglePlayServicesAvailable) ?? false),
    );
  });

/** Resolves with what the wallet answers. Without one, or without Google's services, nobody ever would. */
const ask = async (start: Start): Promise<Data> => {
  const isAvailable = await isGooglePlayServicesAvailable();
  return new Promise((resolve, reject) => {
    if (walletService && isAvailable) start(walletService, ({ data }) => resolve(data), reject);
    else reject({ code: 'NO_WALLET', msg: 'This phone has no wallet service' });
  });
};

const isTokenized = async (network: number, tsp: number, fpan: string): Promise<boolean> => {
  const data = await ask((wallet, ...ends) => wallet.isTokenized(network, tsp, fpan, ...ends));
  return flag(data.isTokenized) ?? false;
};

const pushTokenize = async (request: string): Promise<string | undefined> =>
  text((await ask((wallet, ...ends) => wallet.pushTokenize(request, ...ends))).issuerTokenId);

const methods = {
  isGooglePlayServicesAvailable,
  getActiveWalletId: async () =>
    text((await ask((wallet, ...ends) => wallet.getActiveWalletId(...ends))).activeWalletId),
  getStableHardwareId: async () =>
    text((await ask((wallet, ...ends) => wallet.getStableHardwareId(...ends))).stableHardwareId),
  pushTokenize,
  pushTokenize2: (request: object) => pushTokenize(JSON.stringify(request)),
  tokenize: async (token: object): Promise<void> => {
    await ask((wallet, ...ends) => wallet.tokenize(JSON.stringify(token), ...ends));
  },
  listTokens: async (): Promise<WalletTokenInfo[]> =>
    listOf(walletTokenInfo)(
      (await ask((wallet, ...ends) => wallet.listTokens(...ends))).listTokens,
    ),
  isTokenized,
  /** What can't be checked stays as it was. */
  isTokenizeForList: <Item extends TokenizedQuery>(items: readonly Item[]) =>
    Promise.all(
      items.map(async (item): Promise<Item & { isTokenize?: boolean }> => {
        try {
          return { ...item, isTokenize: await isTokenized(item.network, item.tsp, item.fpan) };
        } catch (failure) {
          console.warn('[quickpass] a card was not checked', failure);
          return item;
        }
      }),
    ),
  getTokenStatus: (tsp: number, tokenRef: string) =>
    ask((wallet, ...ends) => wallet.getTokenStatus(tsp, tokenRef, ...ends)),
  getEnvironment: async () =>
    text((await ask((wallet, ...ends) => wallet.getEnvironment(...ends))).environment),
};

/** The phone's wallet, one promise an operation. */
export const useGPayMethods = () => methods;
