import {
  createMigrate,
  createTransform,
  type PersistConfig,
  type PersistedState,
} from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { appConfigCache, PERSISTED_STORE_KEY } from '@/engine/configuration/appConfigCache';
import { isRecord } from '@/engine/utilities/isRecord';
import { buildSettings } from '@/platform/buildSettings';
import { plainStore } from '@/platform/plainStore';
import { migrations } from './migrations';
import type { RootState } from './rootReducer';
import { readSavedRecords } from './savedRecords';
import type { GlobalState } from './slices/globalSlice';
import type { UserState } from './slices/userSlice';

const VERSION = 6;

/** Interval handles of another run would name timers of this one, so they are also dropped on restore. */
const globalTransform = createTransform<Partial<GlobalState>, Partial<GlobalState>>(
  ({ biometricChecked, timerArr, ...saved }) => saved,
  ({ timerArr, ...restored }) => restored,
  { whitelist: ['global'] },
);

/** Until the server has told another one, each release brings its own contact. */
const userTransform = createTransform<Partial<UserState>, Partial<UserState>>(
  ({ timerId, contactInfo, ...saved }) =>
    contactInfo?.mobile === buildSettings.contactMobile ? saved : { ...saved, contactInfo },
  ({ timerId, ...restored }) => restored,
  { whitelist: ['user'] },
);

const recordsTransform = createTransform((state) => state, readSavedRecords);

/** The pauses before each new attempt to read a record that the storage didn't give, in milliseconds. */
const READ_PAUSES = [100, 500, 2000];

/** What couldn't be read may be whole, so it isn't replaced by the little that this run knows. */
let isOutOfReach = false;

/** The configuration's restore still reads what old releases left in the record: writes wait for it. */
const storage = {
  ...plainStore,
  async setItem(key: string, text: string) {
    await appConfigCache.hydrate();
    if (!isOutOfReach) await plainStore.setItem(key, text);
  },
};

async function readText(): Promise<string | null> {
  for (const pause of READ_PAUSES) {
    try {
      return await plainStore.getItem(PERSISTED_STORE_KEY);
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return plainStore.getItem(PERSISTED_STORE_KEY);
}

async function readRecord({ transforms = [] }: PersistConfig<RootState>): Promise<PersistedState> {
  let text: string | null;
  try {
    text = await readText();
  } catch (failure) {
    isOutOfReach = true;
    console.warn('[persist] the storage fails, this run saves nothing', failure);
    return undefined;
  }
  const record = text && parseRecord(text, 'record');
  if (!record) return undefined;

  const slices: Record<string, unknown> = {};
  for (const [name, sliceText] of Object.entries(record)) {
    const slice = parseRecord(String(sliceText), name);
    if (!slice) continue;
    slices[name] = transforms.reduceRight((state, { out }) => out(state, name, record), slice);
  }
  return slices as PersistedState;
}

/** What can't be read counts as never saved. The parser's error would quote personal data. */
function parseRecord(text: string, name: string): Record<string, unknown> | undefined {
  try {
    const value: unknown = JSON.parse(text);
    if (isRecord(value)) return value;
  } catch {}
  console.warn(`[persist] ${name} is unreadable and starts from its initial values`);
  return undefined;
}

export const persistConfig: PersistConfig<RootState> = {
  key: 'root',
  storage,
  version: VERSION,
  whitelist: ['localization', 'global', 'user', 'creditCard', 'payee', 'mgm', 'wallet'],
  transforms: [globalTransform, userTransform, recordsTransform],
  getStoredState: readRecord,
  migrate: createMigrate(migrations),
  stateReconciler: autoMergeLevel2,
  // A slow read must never count as an empty record, which the next write would then replace.
  timeout: 0,
};
