export type WalletFailure = { code: string; msg: string };

type Succeed = (result: { data: Record<string, unknown> }) => void;
type Fail = (failure: WalletFailure) => void;
type Call<Given extends unknown[] = []> = (
  ...given: [...given: Given, succeed: Succeed, fail: Fail]
) => void;

/** What the native module of the phone's wallet offers. A flow that is cancelled has failed. */
export type WalletService = {
  isGooglePlayServicesAvailable: (succeed: Succeed) => void;
  /** Creates a wallet where the phone has none yet, or nobody could add their first card. */
  getActiveWalletId: Call;
  getStableHardwareId: Call;
  /** Takes the JSON text of a push-provisioning request. */
  pushTokenize: Call<[request: string]>;
  /** Takes the JSON text that names a token, and has its holder prove who they are. */
  tokenize: Call<[token: string]>;
  listTokens: Call;
  isTokenized: Call<[network: number, tsp: number, fpan: string]>;
  getTokenStatus: Call<[tsp: number, tokenRef: string]>;
  getEnvironment: Call;
};
