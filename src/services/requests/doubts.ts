import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { serverNow } from '@/engine/http/serverClock';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { type Doubt, globalSlice } from '@/engine/store/slices/globalSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { getApplicationState, whenInFront } from '@/platform/applicationState';
import { isOutcomeUnclear } from './errorPolicy';

const DAY_MS = 24 * 3_600_000;

/** Longer than the application waits for an answer. */
const LONGEST_WORK_MS = 90_000;

/**
 * Where Android makes all pages anew as the customer comes back, or the server has ended their login, the
 * old pages are gone by then.
 */
const OLD_PAGES_MS = 1000;

const presentCustomer = () => String(UserInfoService.getInstance().getUserInfo()?.userId);

const readDoubts = () => appStore.getState().global.doubts;

const storeDoubts = (doubts: readonly Doubt[]) =>
  appStore.dispatch(globalSlice.actions.setDoubts(doubts));

/**
 * What the customer has paid or ordered of a kind without learning how it ended, or only the one with
 * this reference. It outlives the application: whoever begins anew after a lost connection would
 * otherwise pay twice.
 */
export function doubtsAbout(matter: string, reference?: string): readonly Doubt[] {
  const customer = presentCustomer();
  return readDoubts().filter(
    (doubt) =>
      doubt.customer === customer &&
      doubt.matter === matter &&
      (reference === undefined || doubt.reference === reference),
  );
}

const openDoubt = (matter: string, reference: string): Doubt | undefined =>
  doubtsAbout(matter, reference).find((doubt) => !isOver(doubt));

/** The customer has set this one off within a day, and hasn't learnt how it ended. */
export const isInDoubt = (matter: string, reference: string): boolean =>
  openDoubt(matter, reference) !== undefined;

/** With what was in doubt about the same before it. */
type Attempt = Doubt & { earlier: Doubt | undefined };

/** What is kept of an attempt, to tell later what became of it. */
type Trace = {
  /** All that the customer has entered, but no secret such as a card's security code. */
  entries?: unknown;
  /** What the server had before. */
  before?: Doubt['before'];
  /** Whose it is, where somebody else may be here by now. */
  customer?: string;
};

/** To be kept before the call is sent: its answer may find nobody. */
export function keepDoubt(matter: string, reference: string, trace: Trace = {}): Attempt {
  const earlier = openDoubt(matter, reference);
  const { entries, before, customer = presentCustomer() } = trace;
  const print = printOf(entries);
  const doubt = { customer, matter, reference, print, before, since: serverNow() };
  endDoubt(doubt);
  storeDoubts([...readDoubts(), doubt]);
  return { ...doubt, earlier };
}

/** Tells entries from others without keeping them. */
export const printOf = (entries: unknown): string | undefined =>
  entries === undefined ? undefined : bytesToHex(sha256(utf8ToBytes(JSON.stringify(entries))));

/** This attempt has failed for certain. That says nothing of an earlier one, which may be why. */
export const endAttempt = ({ earlier, ...attempt }: Attempt): void =>
  replaceDoubt(attempt, earlier);

type Sent<Answer> = { attempt: Attempt } & (
  | { isLost: false; answer: Answer }
  /** The server may have carried it out. The doubt stays until somebody finds out. */
  | { isLost: true; answer?: undefined; failure: unknown }
);

/**
 * Sends what a second time would cost money, and keeps a doubt about it: the answer may find neither the
 * screen nor the application. It is the caller's to look for an earlier doubt before, and to end this one
 * when the customer hears how it ended. Rejects if it was certainly refused: then nothing is in doubt,
 * unless it already was.
 */
export async function sendOnce<Answer>(
  { matter, reference, ...trace }: Trace & Pick<Doubt, 'matter' | 'reference'>,
  send: () => Promise<Answer>,
): Promise<Sent<Answer>> {
  const attempt = keepDoubt(matter, reference, trace);
  try {
    return { attempt, isLost: false, answer: await send() };
  } catch (failure) {
    if (isOutcomeUnclear(failure)) return { attempt, isLost: true, failure };
    endAttempt(attempt);
    throw failure;
  }
}

/** The customer whose it is knows how it ended. Another may be here by then. */
export const endDoubt = (doubt: Doubt): void => replaceDoubt(doubt, undefined);

function replaceDoubt({ customer, matter, reference }: Doubt, other: Doubt | undefined): void {
  const isOther = (doubt: Doubt) =>
    doubt.customer !== customer || doubt.matter !== matter || doubt.reference !== reference;
  storeDoubts(readDoubts().flatMap((doubt) => (isOther(doubt) ? doubt : (other ?? []))));
}

/**
 * For a doubt whose end the customer is just told. While they are in another application they can't read
 * it, and before they are back Android may close this one or make all its pages anew, or their login may
 * end: until then the doubt stays. It stays, too, where there is no page just now to tell them.
 */
export function endWhenRead(doubt: Doubt): void {
  const pages = presentPages();
  const login = presentLogin();
  void whenPagesStay().then(() => {
    if (pages && pages === presentPages() && login === presentLogin()) endDoubt(doubt);
  });
}

const presentPages = () => (navigationRef.isReady() ? navigationRef.current : null);
const presentLogin = () => TokenService.getInstance().getLogin();

async function whenPagesStay(): Promise<void> {
  if (getApplicationState() !== 'background') return;
  await whenInFront();
  await new Promise((resolve) => setTimeout(resolve, OLD_PAGES_MS));
}

/** After a day nothing comes any more of what the server hasn't done by then. */
export const isOver = ({ since }: Doubt) => serverNow() - since > DAY_MS;

/** Soon after it was sent the server may be at it, and shows nothing of it yet. */
export const mayBeUnderWay = ({ since }: Doubt) => serverNow() - since < LONGEST_WORK_MS;

export type Outcome = 'done' | 'notDone' | 'unknown';

/**
 * What became of it by what the server shows. Only what is certainly not done may be sent again: the
 * doubt ends then. One about something done is to be ended when the customer has heard of it.
 */
export async function findOutcome(
  doubt: Doubt,
  isSeen: () => Promise<boolean | undefined>,
): Promise<Outcome> {
  const isDone = await isSeen().catch(() => undefined);
  // The answer may be about somebody else, who has signed in meanwhile.
  if (doubt.customer !== presentCustomer()) return 'unknown';
  if (isDone) return 'done';
  if (isDone === undefined ? !isOver(doubt) : mayBeUnderWay(doubt)) return 'unknown';
  endDoubt(doubt);
  return 'notDone';
}
