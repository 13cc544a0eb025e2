import { isRecord } from '@/engine/utilities/isRecord';
import { keepEqual } from '@/engine/utilities/keepEqual';
import { plainStore } from '@/platform/plainStore';
import type { AppConfig } from './appConfig';
import { fittingValues } from './fittingValues';
import { initialAppConfig } from './initialAppConfig';

const STORAGE_KEY = 'appConfig:v1';
/** What was built into the release that saved the copy. */
const BUILT_IN_KEY = 'appConfig:builtIn';
/** Where the plain store has the saved slices of the state. */
export const PERSISTED_STORE_KEY = 'persist:root';

type Listener = () => void;
type JsonRecord = Record<string, unknown>;

/**
 * Holds the one current `AppConfig`: the built-in values, under the last copy kept on the device,
 * under whatever the server has sent since. A record is never changed in place, so an unchanged key
 * keeps its identity and readers can compare by it.
 */
class AppConfigCache {
  private config: AppConfig = initialAppConfig;
  private hydrated = false;
  private hydrating: Promise<void> | undefined;
  private readonly listeners = new Set<Listener>();
  private receivedWhileRestoring: Partial<AppConfig> | undefined;

  subscribe = (listener: Listener): (() => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  /** Restores the copy on the device, once; resolves when that is over, however it went. */
  hydrate(): Promise<void> {
    if (this.hydrated) return Promise.resolve();
    this.hydrating ??= this.doHydrate();
    return this.hydrating;
  }

  /** Lays a server's reply over the current record, key by key, and keeps the result. */
  update(partial: Partial<AppConfig>): void {
    const received = withKnownValues(fittingValues(this.normalize(partial)), this.config);
    this.config = { ...this.config, ...received };
    if (this.hydrating && !this.hydrated) {
      this.receivedWhileRestoring = { ...this.receivedWhileRestoring, ...received };
    } else {
      this.save().catch(() => {});
    }
    this.emit();
  }

  get(): AppConfig {
    return this.config;
  }

  private async doHydrate(): Promise<void> {
    try {
      await this.restore();
    } catch {
      // The record in force stays in force; the next update writes a readable copy.
    }
    this.hydrated = true;
    if (this.receivedWhileRestoring) this.save().catch(() => {});
    this.emit();
  }

  private async restore(): Promise<void> {
    const stored = await plainStore.getItem(STORAGE_KEY);
    if (stored) {
      const builtIn = await plainStore.getItem(BUILT_IN_KEY);
      this.layOverBuiltIn(withoutBuiltIn(parseRecord(stored), builtIn));
      return;
    }
    const legacy = await this.readLegacyApolloFields();
    if (!legacy) return;
    this.layOverBuiltIn(withoutBuiltIn(legacy, null));
    await this.save();
  }

  /** What the server sent during the restore is newer than the copy on the device. */
  private layOverBuiltIn(stored: JsonRecord): void {
    this.config = { ...initialAppConfig, ...fittingValues(stored), ...this.receivedWhileRestoring };
  }

  /** The configuration keys that older builds kept within the persisted store. */
  private async readLegacyApolloFields(): Promise<JsonRecord | null> {
    try {
      const persisted = await plainStore.getItem(PERSISTED_STORE_KEY);
      if (!persisted) return null;
      const { globalPersisted } = parseRecord(persisted);
      if (typeof globalPersisted !== 'string' || !globalPersisted) return null;
      const fields = Object.entries(parseRecord(globalPersisted));
      return Object.fromEntries(fields.filter(([key]) => Object.hasOwn(initialAppConfig, key)));
    } catch {
      return null;
    }
  }

  private normalize(partial: Partial<AppConfig>): Partial<AppConfig> {
    const reminder: unknown = partial.vaLimitExceededReminder;
    if (typeof reminder !== 'string') return partial;
    return { ...partial, vaLimitExceededReminder: parseReminder(reminder) };
  }

  private save(): Promise<void> {
    return plainStore.setItems({
      [STORAGE_KEY]: JSON.stringify(this.config),
      [BUILT_IN_KEY]: JSON.stringify(initialAppConfig),
    });
  }

  private emit(): void {
    for (const listener of [...this.listeners]) listener();
  }
}

/**
 * What the server has sent of a copy: the rest belongs to the release that saved it, and the present one
 * brings its own. Old releases don't tell the two apart. Of theirs the bank account goes in any case, or
 * customers would send money to one that may be closed.
 */
function withoutBuiltIn(copy: JsonRecord, builtIn: string | null): JsonRecord {
  if (builtIn === null) {
    const { bankInfo, ...others } = copy;
    return others;
  }
  const known = parseRecord(builtIn);
  const isSent = ([key, value]: [string, unknown]) =>
    JSON.stringify(value) !== JSON.stringify(known[key]);
  return Object.fromEntries(Object.entries(copy).filter(isSent));
}

/** What the server repeats keeps its identity too: a reply with nothing new draws nothing anew. */
function withKnownValues(received: Partial<AppConfig>, known: AppConfig): Partial<AppConfig> {
  const entries = Object.entries(received).map(([key, value]) => [
    key,
    keepEqual(Reflect.get(known, key), value),
  ]);
  return Object.fromEntries(entries);
}

function parseRecord(text: string): JsonRecord {
  const value: unknown = JSON.parse(text);
  if (!isRecord(value)) throw new TypeError('Not a record');
  return value;
}

function parseReminder(text: string): AppConfig['vaLimitExceededReminder'] {
  try {
    return JSON.parse(text);
  } catch {
    return {};
  }
}

export const appConfigCache = new AppConfigCache();
