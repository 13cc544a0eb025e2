/*
 * Imitates the phone's wallet for the sandbox build in a browser; in other builds the export is
 * undefined. Both ways of adding a card ask in a dialog and, once it is confirmed, write a token
 * to local storage. Listing and status calls read that storage again each time, so tokens outlast
 * a reload of the page.
 */
import { isSandboxBuild } from './sandboxBuild';
import { phoneText, showStandInDialog } from './standInDialog';
import type { WalletService } from './walletServiceTypes';

const STORE_KEY = 'phoneWallet';
const ACTIVE = 5;

type Token = {
  issuerTokenId: string;
  tokenState: number;
  tokenServiceProvider: number;
  network: number;
};

const readTokens = (): Token[] => JSON.parse(localStorage.getItem(STORE_KEY) ?? '[]');

/**
 * Replaces the token of the same id or adds a new one, so an id occurs once: keeping "a" after "a"
 * and "b" leaves "b", "a".
 */
function keep(token: Token): void {
  const others = readTokens().filter(({ issuerTokenId }) => issuerTokenId !== token.issuerTokenId);
  localStorage.setItem(STORE_KEY, JSON.stringify([...others, token]));
}

/** A wallet in which a dialog decides whether a card is added. */
const standIn: WalletService = {
  isGooglePlayServicesAvailable: (succeed) =>
    succeed({ data: { isGooglePlayServicesAvailable: true } }),
  getActiveWalletId: (succeed) => succeed({ data: { activeWalletId: 'sandbox-wallet' } }),
  getStableHardwareId: (succeed) => succeed({ data: { stableHardwareId: 'sandbox-phone' } }),
  pushTokenize: (request, succeed, fail) => {
    const { issuerInitiatedDigitizationData, network, tokenServiceProvider, displayName } =
      JSON.parse(request);
    // The request's own data serves as the id, so adding the same card data again replaces its
    // token. As a string it can match the strict comparison in `getTokenStatus`.
    const issuerTokenId = String(issuerInitiatedDigitizationData);
    void addInDialog(displayName).then((isAdded) => {
      if (!isAdded) return fail({ code: 'CANCELED', msg: 'The card was not added' });
      keep({ issuerTokenId, tokenState: ACTIVE, tokenServiceProvider, network });
      succeed({ data: { issuerTokenId } });
    });
  },
  tokenize: (token, succeed, fail) => {
    // The name is only for the dialog. The rest is stored as it came, so it has to bring the
    // `issuerTokenId` by which the token is found later.
    const { displayName, ...known } = JSON.parse(token);
    void addInDialog(displayName).then((isAdded) => {
      if (!isAdded) return fail({ code: 'CANCELED', msg: 'The card was not added' });
      // The state comes last to win over one in the request.
      keep({ ...known, tokenState: ACTIVE });
      succeed({ data: {} });
    });
  },
  listTokens: (succeed) => succeed({ data: { listTokens: readTokens() } }),
  isTokenized: (_network, _tsp, _fpan, succeed) => succeed({ data: { isTokenized: false } }),
  getTokenStatus: (_tsp, tokenRef, succeed, fail) => {
    const token = readTokens().find(({ issuerTokenId }) => issuerTokenId === tokenRef);
    if (token) succeed({ data: token });
    else fail({ code: 'NOT_FOUND', msg: 'The wallet has no such token' });
  },
  getEnvironment: (succeed) => succeed({ data: { environment: 'SANDBOX' } }),
};

const addInDialog = (card: unknown) =>
  showStandInDialog({
    title: phoneText('Phone wallet', '手机钱包'),
    subtitle: phoneText(
      `Stands in for the wallet that adds ${card}.`,
      `代替手机钱包添加${card}的步骤。`,
    ),
    confirmText: phoneText('Add card', '添加卡片'),
  });

export const walletService = isSandboxBuild ? standIn : undefined;
