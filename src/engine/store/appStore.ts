import { configureStore } from '@reduxjs/toolkit';
import { persistReducer, persistStore } from 'redux-persist';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { persistConfig } from './persistence';
import { rootReducer } from './rootReducer';
import { stopForgottenIntervals } from './stopForgottenIntervals';

// Given to the store in place, the reducer would lose the type of its state.
const reducer = persistReducer(persistConfig, rootReducer);

/** The shared state of the running application. It lives as long as the process. */
export const appStore = configureStore({
  reducer,
  // The state is frozen as it is stored, so the development checks would only cost time.
  middleware: (getDefaultMiddleware) =>
    getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }).concat(
      stopForgottenIntervals,
    ),
});

/** Tells when the saved slices are back: `persistor.getState().bootstrapped`. */
export const persistor = persistStore(appStore, null, () => console.info('[persist] rehydrated'));

void appConfigCache.hydrate();

export type AppDispatch = typeof appStore.dispatch;
