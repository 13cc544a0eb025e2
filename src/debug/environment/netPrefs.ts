import { type Read, record, text } from '@/engine/http/readers';
import { buildSettings } from '@/platform/buildSettings';
import { plainStore } from '@/platform/plainStore';

const KEY = '@velk_debug_net_prefs';

const netPrefs = record({
  /** The preset test server. It and an address of the developer's own exclude each other. */
  env: text,
  customBaseUrl: text,
  grayEnv: text,
  /** "21" or "-1" while encryption is forced on or off. */
  encipherMode: text,
  /** The mode of the build that wrote the choices. */
  appMode: text,
});

/** What a developer chose for the requests of a test build, kept for its next start. */
export type NetPrefs = Read<typeof netPrefs>;

let lastTurn: Promise<unknown> = Promise.resolve();

/** Each step begins once the one before has ended, so that no change is lost to another. */
function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
  const turn = lastTurn.then(step);
  lastTurn = turn.catch(() => {});
  return turn;
}

/**
 * The choices that a build of this mode has kept, if any. Those of another mode are deleted: a build
 * installed over another one starts clean. Fails when what is stored can't be read.
 */
export function loadNetPrefs(): Promise<NetPrefs | undefined> {
  return inTurn(async () => {
    const stored = await plainStore.getItem(KEY);
    if (stored === null) return undefined;
    const prefs = parse(stored);
    if (prefs.appMode === buildSettings.appMode) return prefs;
    await plainStore.removeItem(KEY);
    return undefined;
  });
}

/** Keeps the given choices beside the others; one that is `undefined` is dropped. */
export async function keepNetPrefs(choices: NetPrefs): Promise<void> {
  try {
    await inTurn(async () => {
      const stored = await plainStore.getItem(KEY);
      const kept = { ...readOrDrop(stored), ...choices, appMode: buildSettings.appMode };
      await plainStore.setItem(KEY, JSON.stringify(kept));
    });
  } catch (failure) {
    console.warn('[DebugCenter] persist netPrefs failed', failure);
  }
}

/** What can't be read gives way to the next choice, or none would ever be kept again. */
function readOrDrop(stored: string | null): NetPrefs {
  try {
    return stored === null ? {} : parse(stored);
  } catch {
    return {};
  }
}

function parse(stored: string): NetPrefs {
  const prefs = netPrefs(JSON.parse(stored));
  if (!prefs) throw new Error('What is stored holds no choices');
  return prefs;
}
