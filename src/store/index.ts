import { useSelector } from 'react-redux';
import { combineReducers, legacy_createStore as createStore, type Reducer } from 'redux';
import { persistReducer, persistStore, type PersistConfig } from 'redux-persist';
import { isLoginReplaced } from '@/api/identity';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { withTimeout } from '@/utils/withTimeout';
import { resetPincode, type AppAction } from './actions';
import { restoredState } from './restore';
import { address } from './slices/address';
import { cache } from './slices/cache';
import { cart } from './slices/cart';
import { goldPrice } from './slices/goldPrice';
import { mensProducts } from './slices/mensProducts';
import { pincode } from './slices/pincode';
import { reelsReducer } from './slices/reels';
import { rewards } from './slices/rewards';
import { settings } from './slices/settings';
import { signed } from './slices/signed';
import { supportDetails } from './slices/supportDetails';
import { unlock } from './slices/unlock';
import { userReducer } from './slices/user';
import { zenno } from './slices/zenno';

const combined = combineReducers({
  reelsReducer,
  userReducer,
  supportDetails,
  cart,
  signed,
  settings,
  zenno,
  rewards,
  unlock,
  goldPrice,
  mensProducts,
  address,
  cache,
  pincode,
});

export type RootState = ReturnType<typeof combined>;

const reducer: Reducer<RootState, AppAction> = (state, action) => combined(state, action);

/** Without a state, every slice returns its initial value, whatever the action. */
const initialState = reducer(undefined, resetPincode());

const RESTORE_LIMIT_MS = 5000;

/** True once the saved state has been read. If that fails, nothing is saved, so that a later launch can still read it. */
let maySave = false;

async function readSaved(): Promise<string | null> {
  const text = await withTimeout(RESTORE_LIMIT_MS, keyValue.read(KEYS.store));
  if (text === undefined) throw new Error('The saved state took too long to read');
  maySave = true;
  return text;
}

const persistence: PersistConfig<RootState> = {
  key: 'root1.6',
  storage: {
    getItem: keyValue.get,
    setItem: async (key: string, text: string) => {
      // A tab whose login another one has replaced still holds the former shopper's profile.
      if (maySave && !isLoginReplaced()) await keyValue.set(key, text);
    },
    removeItem: keyValue.remove,
  },
  getStoredState: async () => restoredState(await readSaved(), initialState) as never,
  timeout: 0,
};

/** The app's only store. It is saved shortly after each change. */
export const store = createStore(persistReducer(persistence, reducer));

export const persistor = persistStore(store);

export const useAppSelector = useSelector.withTypes<RootState>();
