import { screen } from '@testing-library/react-native';
import type { Change } from '@/engine/http/changes';
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { countCardChanges } from '@/services/shared-data/cardFigures';
import type { FakeServer, ServerCall } from './FakeServer';
import { frontRoute } from './openScreen';
import { pass } from './prepareScreenTests';
import { SETTLING_MS, type Tap, tap, type Visit, visit } from './visit';

/** Stands there, or the route that is in front. */
type Sign = string | RegExp | { route: RouteName };

/** A step of a screen that changes something on the server. */
export type Submission = {
  [Name in RouteName]: Visit<Name> & {
    /** From the open screen to the call. The last one sends it. */
    taps: Tap[];
    path: Change;
    answer?: unknown;
    /** Only a success shows this. A screen may show the same whatever comes of it. */
    done?: Sign;
    /** Something that it takes is missing: then nothing is sent. Given is what differs. */
    unmet?: Partial<Pick<Visit<Name>, 'params' | 'before'>> & { taps?: Tap[] };
    /** Stands there in place of the server's reason for a refusal. */
    refused?: string | RegExp;
    /**
     * After a refusal the screen goes on, or gives up what was entered, so that it tells of one that
     * the request is silent about.
     */
    givesUp?: boolean;
    /** What tells how things stand when the answer was lost. */
    look?: { path: string; made: unknown; notMade: unknown };
    /**
     * From what stands there after a lost answer to another call; without it, the same taps. Null where
     * the screen offers that only once it knows how things stand, or the server knows it by its number.
     */
    again?: Tap[] | null;
    /** The same with something else entered, which makes it another one. */
    changed?: Tap[];
    /** How long the screen goes on asking, in milliseconds. */
    patience?: number;
    /** The screen's own text for when nobody can tell. */
    unclear?: RegExp;
    /** Sent once more it does no harm, so that the screen leaves a lost connection to the request. */
    isRepeatable?: boolean;
    /**
     * Made anew it would count twice, so that it is remembered over a restart. Where the server knows it
     * by a number, only another number does.
     */
    costsAgain?: 'always' | 'under another number';
    /** The calls that it makes out of date. */
    refreshes?: string[];
    /** It moves money on the cards. */
    changesCards?: boolean;
  };
}[RouteName];

type Rule = {
  name: string;
  /** Rows without it aren't tried. */
  needs?: 'unmet' | 'look' | 'changed' | 'costsAgain';
  isFor?: (row: Submission) => boolean;
  check: (server: FakeServer, row: Submission) => Promise<void>;
};

/** As long as the server may take for a change. */
const CHANGE_TIMEOUT = 60_000;

const FAILED = /^Failed/;
const NO_CONNECTION = /^Network Error/;
const UNCLEAR = /^We couldn't confirm whether this went through. Please check/;
export const UNEXPECTED = /^An unexpected error/;

/** While a dialog or a toast changes its place, it is drawn twice. */
const isRead = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

/** What the customer reads of how a submission has ended, which is no more than one text. */
const readEnds = ({ unclear = UNCLEAR }: Submission): RegExp[] =>
  [...new Set([unclear, UNCLEAR, FAILED, NO_CONNECTION, UNEXPECTED])].filter(isRead);

const loseConnection = (call: ServerCall) => call.loseConnection();

type Loss = {
  name: string;
  lose: (call: ServerCall) => void;
  /** What the request says of it. */
  told: RegExp;
};

/** The ways to lose an answer. The server may have done what it was asked for. */
const losses: Loss[] = [
  {
    name: 'the connection breaks',
    lose: loseConnection,
    told: NO_CONNECTION,
  },
  { name: 'the time is over', lose: (call) => call.timeOut(), told: UNCLEAR },
];

function expectDone({ done }: Submission, isDone: boolean): void {
  if (done === undefined) return;
  const isShown =
    typeof done === 'object' && 'route' in done ? frontRoute()?.name === done.route : isRead(done);
  expect(isShown).toBe(isDone);
}

/** What holds for every submission, and what it is tried with. */
const rules: Rule[] = [
  {
    name: 'is sent once by two taps, and has what it changes asked for again',
    check: async (server, row) => {
      await visit(server, row);
      await submit(row, 2);
      expect(server.callsTo(row.path)).toHaveLength(1);
      expect(server.waitingCallTo(row.path).request.timeout).toBe(CHANGE_TIMEOUT);

      const { refreshes = [], changesCards = false } = row;
      const asked = server.calls.length;
      const cardChanges = countCardChanges();
      lookAgain(server, row, true);
      await settle(server, row, (call) => call.answer(row.answer));
      expectDone(row, true);
      expect(isRead(FAILED)).toBe(false);
      const later = server.calls.slice(asked).map(({ path }) => path);
      for (const path of refreshes) expect(later).toContainEqual(expect.stringContaining(path));
      expect(countCardChanges() > cardChanges).toBe(changesCards);
    },
  },
  {
    name: 'is not sent while something is missing',
    needs: 'unmet',
    check: async (server, row) => {
      await visit(server, { ...row, ...row.unmet } as Submission);
      for (const one of row.unmet?.taps ?? row.taps) await tap(one);
      expect(server.callsTo(row.path)).toEqual([]);
    },
  },
  {
    name: 'shows why it was refused',
    check: async (server, row) => {
      await visit(server, row);
      await submit(row);
      await settle(server, row, (call) => call.refuse({ code: 1, msg: 'Not today' }));
      expect(isRead(row.refused ?? 'Not today')).toBe(true);
      // Whoever asks all the same how things stand has nothing more to say.
      lookAgain(server, row, false);
      await pass();
      expect(readEnds(row).filter((text) => text !== row.refused)).toEqual([]);
      expectDone(row, false);
    },
  },
  {
    name: 'shows no success when it was refused without a text',
    check: async (server, row) => {
      await visit(server, row);
      await submit(row);
      await settle(server, row, (call) => call.refuse({ code: 1 }));
      expect(isRead(FAILED)).toBe(row.givesUp ?? false);
      lookAgain(server, row, false);
      await pass();
      expect(isRead(FAILED)).toBe(row.givesUp ?? false);
      expectDone(row, false);
    },
  },
  ...losses.flatMap(({ name, lose, told }): Rule[] => [
    {
      name: `says once that it isn’t certain when ${name} and nobody can tell`,
      check: async (server, row) => {
        await visit(server, row);
        await submit(row);
        if (row.look) server.when(row.look.path, lose);
        await settle(server, row, lose);
        await pass(row.patience);
        const text = row.unclear ?? (row.isRepeatable ? told : UNCLEAR);
        expect(readEnds(row)).toEqual([text]);
        expectDone(row, false);
      },
    },
    ...[true, false].map(
      (isMade): Rule => ({
        name: `shows how it stands when ${name} and it was ${isMade ? '' : 'not '}made`,
        needs: 'look',
        check: async (server, row) => {
          await visit(server, row);
          await submit(row);
          lookAgain(server, row, isMade);
          await settle(server, row, lose);
          await pass(row.patience);
          // The server may be at it still, and do what costs again a second time.
          const text = row.unclear ?? (row.costsAgain === 'always' ? UNCLEAR : told);
          expect(readEnds(row)).toEqual(isMade ? [] : [text]);
          expectDone(row, isMade);
        },
      }),
    ),
  ]),
  {
    name: 'is not sent again while nobody can tell, and found to be made later',
    needs: 'look',
    isFor: ({ again }) => again !== null,
    check: async (server, row) => {
      await loseTrace(server, row);
      const again = row.again ?? row.taps;
      await submit({ ...row, taps: again });
      expect(server.callsTo(row.path)).toHaveLength(1);
      lookAgain(server, row, true);
      await submit({ ...row, taps: again });
      expect(server.callsTo(row.path)).toHaveLength(1);
      expectDone(row, true);
    },
  },
  {
    name: 'is not sent again after a restart while nobody can tell',
    needs: 'costsAgain',
    check: async (server, row) => {
      await visit(server, row);
      await submit(row);
      await restart(server, row);
      await visit(server, { ...row, given: undefined } as Submission);
      // The server may be at it still, and only a number keeps it from doing the same twice.
      if (row.costsAgain === 'always') lookAgain(server, row, false);
      else if (row.look) server.when(row.look.path, loseConnection);
      // What leads on to the call doesn't open.
      await submit(row).catch(() => {});
      expect(server.callsTo(row.path)).toHaveLength(1);
      expect(readEnds(row)).toEqual([row.unclear ?? UNCLEAR]);
      expectDone(row, false);
    },
  },
  {
    name: 'is not taken for another one that turns out to be made',
    needs: 'changed',
    check: async (server, row) => {
      await loseTrace(server, row);
      lookAgain(server, row, true);
      await submit({ ...row, taps: row.changed ?? [] });
      expect(isRead(/^Your earlier attempt went through/)).toBe(true);
      expect(server.callsTo(row.path)).toHaveLength(1);
      expectDone(row, false);
    },
  },
];

/** Sends it, and learns neither from the answer nor from the server how it ended. */
async function loseTrace(server: FakeServer, row: Submission): Promise<void> {
  await visit(server, row);
  await submit(row);
  if (row.look) server.when(row.look.path, loseConnection);
  await settle(server, row, loseConnection);
  await pass(row.patience);
}

/** The application is closed before the answer, and knows only what it has kept until then. */
async function restart(server: FakeServer, row: Submission): Promise<void> {
  const { global, creditCard } = appStore.getState();
  screen.unmount();
  // The start loads these, and what waits for the answer would have ended.
  server.when('/queryList/v5', (call) => call.answer({ cardList: creditCard.creditCardList }));
  server.when('/accountLimitInfos', (call) => call.answer({}));
  await settle(server, row, loseConnection);
  appStore.dispatch(globalSlice.actions.setDoubts(global.doubts));
}

/** Holds every submission to the same rules. */
export function checkSubmissions(server: FakeServer, rows: Submission[]): void {
  describe.each(rows.map((row) => [row.what, row] as const))('%s', (_what, row) => {
    const own = rules.filter(
      ({ needs, isFor }) => (!needs || row[needs]) && (!isFor || isFor(row)),
    );
    it.each(own.map((rule) => [rule.name, rule] as const))('%s', (_name, { check }) =>
      check(server, row),
    );
  });
}

async function submit({ taps }: Submission, times = 1): Promise<void> {
  for (const [index, one] of taps.entries()) {
    await tap(one, index === taps.length - 1 ? times : 1);
  }
}

/** From now on the server tells that it was made, or that it wasn't. */
function lookAgain(server: FakeServer, { look }: Submission, isMade: boolean): void {
  if (look) server.when(look.path, (call) => call.answer(isMade ? look.made : look.notMade));
}

async function settle(server: FakeServer, { path }: Submission, how: (call: ServerCall) => void) {
  how(server.waitingCallTo(path));
  // What the answer closes begins to leave only now.
  await pass();
  await pass(SETTLING_MS);
}
