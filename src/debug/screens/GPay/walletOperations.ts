/*
 * Turns the wallet's methods into a list of labelled operations for the GPay page. Each resolves
 * with the text to show, or with undefined where there is nothing to show, and rejects when the
 * wallet does. The page catches the rejection and asks the operation whether it has words for it.
 */
import type { useGPayMethods } from '@/features/phone-wallet/offers/useGPayMethods';
import type { WalletFailure } from '@/platform/walletServiceTypes';
import { testCard } from './testCard';

/**
 * The label is both the text of the row and the key of its answer, so it must not occur twice.
 */
export type WalletOperation = {
  label: string;
  /** Shown until the wallet has answered. */
  initial?: string;
  /** Resolves with what is shown of the answer. */
  ask: () => Promise<string | undefined>;
  /** Without it, what was shown stays. */
  describeFailure?: (failure: WalletFailure) => string;
};

const { network, tokenServiceProvider, lastDigits, pushRequest, token, queries } = testCard;

/**
 * Makes text of answers that aren't text: true becomes 'true' and an empty list '[]'. A string
 * would gain quotes, so the operations that answer with one are passed on as they are.
 */
const written = async (answer: Promise<unknown>) => JSON.stringify(await answer);
/**
 * Waits for the end but drops the answer, so the row stays as it was. A failure still reaches the
 * caller.
 */
const unseen = async (answer: Promise<unknown>) => void (await answer);
/**
 * { code: 'E7', msg: 'Locked' } becomes 'E7 Locked'.
 */
const codeAndMessage = ({ code, msg }: WalletFailure) => `${code} ${msg}`;

/** Everything that the phone's wallet can be asked, each about a card that doesn't exist. */
export const walletOperations = (wallet: ReturnType<typeof useGPayMethods>): WalletOperation[] => [
  {
    label: 'isGooglePlayServicesAvailable',
    ask: () => written(wallet.isGooglePlayServicesAvailable()),
  },
  {
    label: 'getActiveWalletId',
    initial: '',
    ask: wallet.getActiveWalletId,
    describeFailure: codeAndMessage,
  },
  {
    label: 'getEnvironment',
    initial: '',
    ask: wallet.getEnvironment,
    describeFailure: codeAndMessage,
  },
  {
    label: 'getStableHardwareId',
    initial: '',
    ask: wallet.getStableHardwareId,
    describeFailure: codeAndMessage,
  },
  { label: 'pushTokenize', ask: () => unseen(wallet.pushTokenize2(pushRequest)) },
  { label: 'tokenize', ask: () => unseen(wallet.tokenize(token)) },
  {
    label: 'listTokens',
    initial: '[]',
    ask: () => written(wallet.listTokens()),
    // Shows the whole failure as JSON, in place of the usual code and message.
    describeFailure: (failure) => JSON.stringify(failure),
  },
  {
    label: 'getTokenStatus',
    // With neither an initial text nor a description of failures, this row stays without a value
    // until an answer comes.
    ask: () => written(wallet.getTokenStatus(tokenServiceProvider, token.issuerTokenId)),
  },
  {
    label: 'isTokenized',
    initial: 'false',
    ask: () => written(wallet.isTokenized(network, tokenServiceProvider, lastDigits)),
  },
  {
    label: 'isTokenizedForList',
    initial: '[]',
    ask: () => written(wallet.isTokenizeForList(queries)),
  },
];
