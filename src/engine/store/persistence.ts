import {
  createMigrate,
  createTransform,
  getStoredState,
  type PersistConfig,
  type PersistedState,
} from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { plainStore } from '@/platform/plainStore';
import { migrations } from './migrations';
import type { RootState } from './rootReducer';
import type { GlobalState } from './slices/globalSlice';
import type { UserState } from './slices/userSlice';

const VERSION = 6;

/** Interval handles of another run would name timers of this one, so they are also dropped on restore. */
const globalTransform = createTransform<Partial<GlobalState>, Partial<GlobalState>>(
  ({ biometricChecked, timerArr, ...saved }) => saved,
  ({ timerArr, ...restored }) => restored,
  { whitelist: ['global'] },
);

const userTransform = createTransform<Partial<UserState>, Partial<UserState>>(
  ({ timerId, ...saved }) => saved,
  ({ timerId, ...restored }) => restored,
  { whitelist: ['user'] },
);

/** The configuration's restore still reads what old releases left in the record: writes wait for it. */
const storage = {
  ...plainStore,
  async setItem(key: string, text: string) {
    await appConfigCache.hydrate();
    await plainStore.setItem(key, text);
  },
};

async function readRecord(config: PersistConfig<RootState>): Promise<PersistedState> {
  try {
    return (await getStoredState(config)) as PersistedState;
  } catch {
    // The error may quote the record, which holds personal data.
    console.warn('[persist] the saved record is unreadable, starting from the initial values');
    return undefined;
  }
}

export const persistConfig: PersistConfig<RootState> = {
  key: 'root',
  storage,
  version: VERSION,
  whitelist: ['localization', 'global', 'user', 'creditCard', 'payee', 'mgm', 'wallet'],
  transforms: [globalTransform, userTransform],
  getStoredState: readRecord,
  migrate: createMigrate(migrations),
  stateReconciler: autoMergeLevel2,
  // A slow read must never count as an empty record, which the next write would then replace.
  timeout: 0,
};
