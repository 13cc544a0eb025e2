/*
 * Brings records saved by older releases to the present shape. `createMigrate` runs the steps
 * above the saved version in ascending order: a record of version 3 passes through both, one of
 * version 5 only through the last.
 */
import type { PersistedState } from 'redux-persist';

/** What releases before version 4 kept beside the slices. */
type GlobalPersisted = {
  isFirstTimeOpenApp?: boolean | null;
  cardApplyCode?: string | null;
  imtokenAddress?: string | null;
};

type SavedRecord = NonNullable<PersistedState> & {
  globalPersisted?: GlobalPersisted;
  global?: Record<string, unknown>;
  cardApply?: Record<string, unknown>;
};

function spreadGlobalPersisted({ globalPersisted, ...record }: SavedRecord): SavedRecord {
  // Without `globalPersisted` the defaults below apply. A saved `false` stays `false`, as `??`
  // replaces only null and undefined.
  const { isFirstTimeOpenApp, cardApplyCode, imtokenAddress } = globalPersisted ?? {};
  // `SavedRecord` has no `wallet`, so the compiler would reject this literal if it were returned
  // directly.
  const migrated = {
    ...record,
    global: { ...record.global, isFirstTimeOpenApp: isFirstTimeOpenApp ?? true },
    cardApply: { ...record.cardApply, cardApplyCode: cardApplyCode ?? undefined },
    wallet: { imtokenAddress: imtokenAddress ?? '' },
  };
  return migrated;
}

function dropLogMessages(record: SavedRecord): SavedRecord {
  if (!record.global) return record;
  const { logMsgs, ...global } = record.global;
  return { ...record, global };
}

/**
 * With nothing saved the state is undefined and passes through untouched.
 */
const step = (migrate: (record: SavedRecord) => SavedRecord) => (state: PersistedState) =>
  state && migrate(state);

/** Each step brings a saved record to the version it is named after; version 5 changed nothing. */
export const migrations = {
  4: step(spreadGlobalPersisted),
  6: step(dropLogMessages),
};
