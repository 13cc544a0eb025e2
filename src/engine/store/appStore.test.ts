/*
 * Starts the application's store on an in-memory storage and follows what is read, repaired,
 * migrated and written back. Every start loads the store modules anew, as a new process would,
 * while the storage map lives on between starts within a test. Time is faked, so restoring and
 * saving go on only when a test advances the clock. The actions come from the slices imported
 * here, not from the copies inside the started store; they work there because a reducer recognises
 * an action by its type.
 */
import { rootReducer } from './rootReducer';
import { creditCardSlice } from './slices/creditCardSlice';
import { globalSlice } from './slices/globalSlice';
import { userSlice } from './slices/userSlice';
import { walletSlice } from './slices/walletSlice';

/**
 * Jest moves the mock factory below above the imports and lets it refer to outer variables only
 * when their names begin with `mock`.
 */
const mockStorage = new Map<string, string>();
let mockFailingReads = 0;
jest.mock('@/platform/plainStore', () => ({
  plainStore: {
    getItem: async (key: string) => {
      // Only reads of the main record use up the counter. With 2, the first two reads fail and the
      // third succeeds; with infinity the counter never runs down.
      if (key === 'persist:root' && mockFailingReads-- > 0) throw new Error('locked');
      return mockStorage.get(key) ?? null;
    },
    setItem: async (key: string, text: string) => {
      mockStorage.set(key, text);
    },
    setItems: async (texts: Record<string, string>) => {
      for (const [key, text] of Object.entries(texts)) mockStorage.set(key, text);
    },
  },
}));

const RECORD = 'persist:root';
const SAVED = ['localization', 'global', 'user', 'creditCard', 'payee', 'mgm', 'wallet'];

/** Starts the application's store as a new process would, and waits until it has settled. */
async function start({ takes = 100 } = {}) {
  // The isolated registry gives each start its own store and persistor; a plain import would
  // return the same store every time.
  const { appStore, persistor } = await new Promise<typeof import('./appStore')>((resolve) =>
    jest.isolateModules(() => resolve(require('./appStore'))),
  );
  expect(persistor.getState().bootstrapped).toBe(false);
  // Loading the module must not touch the record: until the saved state is back, storage holds
  // exactly what the test put there, or nothing on a first start.
  expect(mockStorage.get(RECORD)).toBe(given);
  // 100 ms are enough for an ordinary start. Tests with failing reads allow more, for the repeated
  // attempts.
  await jest.advanceTimersByTimeAsync(takes);
  expect(persistor.getState().bootstrapped).toBe(true);
  return appStore;
}

const settle = () => jest.advanceTimersByTimeAsync(100);

/**
 * The record as it stood before the start. A test that changes the storage without `store` has to
 * set this too, or the check in `start` fails.
 */
let given: string | undefined;

/** Puts a record into storage; each slice is a JSON text within the JSON record. */
function store(members: Record<string, unknown>) {
  const texts = Object.entries(members).map(([key, value]) => [key, JSON.stringify(value)]);
  given = JSON.stringify(Object.fromEntries(texts));
  mockStorage.set(RECORD, given);
}

function readRecord(): Record<string, Record<string, unknown>> {
  // Undoes the two layers of JSON. Without a record the empty text makes the parser throw, so a
  // missing record fails the test.
  const texts: Record<string, string> = JSON.parse(mockStorage.get(RECORD) ?? '');
  return Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, JSON.parse(text)]));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  mockStorage.clear();
  mockFailingReads = 0;
  given = undefined;
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('the saved record', () => {
  test('a first start writes the seven slices, each as a text, and the version', async () => {
    const appStore = await start();
    const record = readRecord();
    expect(Object.keys(record).sort()).toEqual([...SAVED, '_persist'].sort());
    expect(record._persist?.version).toBe(6);
    expect(record.localization).toEqual({ lang: 'en' });
    // This flag belongs to a single run and is left out of what is saved.
    expect(record.global).not.toHaveProperty('biometricChecked');
    expect(console.info).toHaveBeenCalledWith('[persist] rehydrated');

    appStore.dispatch(walletSlice.actions.setImtokenAddress('0x1'));
    await settle();
    expect(readRecord().wallet).toEqual({ imtokenAddress: '0x1' });
  });

  test('saved members win, new ones keep their initial value, unknown ones stay', async () => {
    // The record already has the current version, so no migration runs and `logMsgs` survives. A
    // record of version 5 loses it, as a test further down shows.
    store({
      _persist: { version: 6, rehydrated: true },
      localization: { lang: 'zh' },
      global: { homeCurrency: 'USD', retired: 1, logMsgs: ['kept: no step runs'] },
    });
    const { localization, global } = (await start()).getState();
    expect(localization.lang).toBe('zh');
    expect(global).toMatchObject({ homeCurrency: 'USD', defaultCurrency: 'SGD', retired: 1 });
    expect(global).toHaveProperty('logMsgs');
  });

  test('what a server told an old release is read like an answer', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    // These members pass through unchanged, including `limitNote`, while the faulty ones are added
    // where the record is built.
    const card = { customerCardInfoId: 7, cardNo: 'x', currencyBalanceView: 5, limitNote: 'kept' };
    const account = { virtualAccount: 'V1', availableBalance: '2.50' };
    store({
      _persist: { version: 6, rehydrated: true },
      localization: { lang: 'fr' },
      global: { homeCurrency: null, defaultCurrency: 'USD', payPwdFlag: '0' },
      creditCard: {
        creditCardList: [{ ...card, cardProductName: null, vaBinding: '1', usedLimit: null }, null],
        creditCardListHome: null,
        allRovuvData: { cardList: null },
        selCardDetail: 7,
        lastPeriodList: null,
      },
      user: {
        virtualAccountInfo: { SGD: { ...account, balance: null }, USD: null },
        isLogin: true,
      },
      payee: { payeeList: {} },
    });
    const { localization, global, creditCard, user, payee } = (await start()).getState();
    expect(localization).toEqual({ lang: 'en' });
    expect(global).toMatchObject({
      homeCurrency: 'SGD',
      defaultCurrency: 'USD',
      payPwdFlag: false,
    });
    // The null entry of the list is dropped and the remaining card is completed: missing or null
    // texts become empty, and the binding '1' becomes the number 1. The other lists and the
    // selected card fall back to their initial values.
    expect(creditCard).toEqual({
      ...creditCardSlice.getInitialState(),
      creditCardList: [
        { ...card, cardProductName: '', cardProductNo: '', dispalyCardNo2: '', vaBinding: 1 },
      ],
    });
    expect(user).toMatchObject({ isLogin: true, virtualAccountInfo: { SGD: account } });
    expect(payee.payeeList).toEqual([]);
  });

  test.each([null, 5])('a list or record that was saved as %j is there again', async (saved) => {
    jest.spyOn(console, 'warn').mockImplementation();
    // An undefined state makes the reducer return the initial values, so lists and records added
    // to a saved slice later are covered without a change here.
    const initial = rootReducer(undefined, { type: 'start' });
    // Hides the outer variable of the same name, which `store` sets from this one.
    const given: Record<string, object> = { _persist: { version: 6, rehydrated: true } };
    const expected: Record<string, object> = {};
    for (const name of SAVED) {
      const members = Object.entries(Reflect.get(initial, name));
      // Picks the lists and records. Members that start as a text, number, flag or null are left
      // out, because null or 5 in their place is not what this test is about.
      const needed = members.filter(([, value]) => value instanceof Object);
      given[name] = Object.fromEntries(needed.map(([member]) => [member, saved]));
      expected[name] = Object.fromEntries(needed);
    }
    store(given);
    expect((await start()).getState()).toMatchObject(expected);
  });

  test('what belongs to one run is gone in the next', async () => {
    const first = await start();
    first.dispatch(globalSlice.actions.setBiometricChecked(true));
    // The period of 1e6 ms is far longer than the time the test lets pass, so the intervals never
    // fire and only their handles matter.
    first.dispatch(globalSlice.actions.setTimers(setInterval(() => {}, 1e6)));
    first.dispatch(userSlice.actions.setTimeId(setInterval(() => {}, 1e6)));
    await settle();
    // The second start finds what the first one saved, and `start` compares the storage with this
    // value.
    given = mockStorage.get(RECORD);

    const second = (await start()).getState();
    expect(second.global).toMatchObject({ biometricChecked: false, timerArr: [] });
    expect(second.user.timerId).toBeUndefined();
  });

  test("a contact of the server's is kept, a built-in one isn't", async () => {
    const appStore = await start();
    // The state has a contact from the start, but it isn't written until the server has supplied
    // one. A saved copy would win over a newer built-in contact.
    expect(readRecord().user).not.toHaveProperty('contactInfo');
    const contact = { email: 'a@example.com', mobile: '+65 6000 0000' };
    appStore.dispatch(userSlice.actions.setContactInfo(contact));
    await settle();
    expect(readRecord().user?.contactInfo).toEqual(contact);
  });

  test('interval handles that an old release saved are not taken over', async () => {
    store({
      _persist: { version: 6, rehydrated: true },
      global: { timerArr: [3, 4] },
      user: { timerId: 5, isLogin: true },
    });
    // A handle means something only in the process that created it. Taken over, 3 or 5 could name
    // an unrelated interval, and clearing it would stop the wrong one.
    const { global, user } = (await start()).getState();
    expect(global.timerArr).toEqual([]);
    expect(user).toMatchObject({ isLogin: true, timerId: undefined });
  });

  // The first text is broken as a whole. The second is a valid record whose only slice is a broken
  // text. Both end in one warning and a new record of the current version.
  test.each(['{"global":', '{"global":"{"}'])('%s starts from the initial values', async (text) => {
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    given = text;
    mockStorage.set(RECORD, text);
    const appStore = await start();
    expect(appStore.getState().global.isFirstTimeOpenApp).toBe(true);
    expect(warn).toHaveBeenCalledTimes(1);
    expect(readRecord()._persist?.version).toBe(6);
  });
});

describe('a storage that fails', () => {
  const saved = { _persist: { version: 6, rehydrated: true }, wallet: { imtokenAddress: '0x1' } };

  test('loses one slice that is unreadable, and no other', async () => {
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    store(saved);
    // One slice is cut off in the middle; the other is valid JSON but holds no members. Both must
    // fall back to their initial values while the wallet keeps its address.
    given = JSON.stringify({
      ...JSON.parse(given ?? ''),
      global: '{"homeCurrency":',
      user: 'null',
    });
    mockStorage.set(RECORD, given);
    const { global, user, wallet } = (await start()).getState();
    expect(wallet.imtokenAddress).toBe('0x1');
    expect([global.homeCurrency, user.isLogin]).toEqual(['SGD', false]);
    // The warnings may tell that a slice was unreadable, but must not quote the customer's data
    // from it.
    expect(JSON.stringify(warn.mock.calls)).not.toContain('homeCurrency');
  });

  test('is read again', async () => {
    store(saved);
    // Two reads fail and the third gives the record, all within the 1000 ms granted.
    mockFailingReads = 2;
    expect((await start({ takes: 1000 })).getState().wallet.imtokenAddress).toBe('0x1');
  });

  test('keeps its record when it never gives it out', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    store(saved);
    mockFailingReads = Number.POSITIVE_INFINITY;
    // The store gives up waiting and starts with initial values, so the application can still be
    // used.
    const appStore = await start({ takes: 3000 });
    appStore.dispatch(walletSlice.actions.setImtokenAddress('0x2'));
    await settle();
    // The change to the wallet stays in memory. Saving it would replace a record that may be
    // readable next time with one that is almost empty.
    expect(mockStorage.get(RECORD)).toBe(given);
  });
});

describe('migrations', () => {
  test('spread the shared record of the oldest releases', async () => {
    // A record without `_persist` counts as older than any version, so every step runs. The shared
    // members move to the slices that use them now, and `openManualST` moves to a storage key of
    // its own.
    store({
      globalPersisted: {
        isFirstTimeOpenApp: false,
        imtokenAddress: '0x1',
        cardApplyCode: 'C1',
        openManualST: 1,
      },
      global: { homeCurrency: 'USD', logMsgs: ['a'] },
      wallet: { retired: 1 },
    });
    const { global, wallet, cardApply } = (await start()).getState();
    expect(global).toMatchObject({ isFirstTimeOpenApp: false, homeCurrency: 'USD' });
    expect(global).not.toHaveProperty('logMsgs');
    // The address has arrived and `retired` is gone, unlike in a record of the current version,
    // where unknown members stay.
    expect(wallet).toEqual({ imtokenAddress: '0x1' });
    expect(cardApply).toMatchObject({ cardApplyCode: 'C1', applicationType: 2 });

    expect(readRecord()).not.toHaveProperty('globalPersisted');
    const configuration = JSON.parse(mockStorage.get('appConfig:v1') ?? '{}');
    expect(configuration.openManualST).toBe(1);
  });

  test('fill in what the oldest releases had not stored', async () => {
    store({ globalPersisted: { isFirstTimeOpenApp: null } });
    const { global, wallet, cardApply } = (await start()).getState();
    // The null doesn't count as an answer, so the initial value true holds.
    expect(global.isFirstTimeOpenApp).toBe(true);
    expect(wallet.imtokenAddress).toBe('');
    expect(cardApply.cardApplyCode).toBeUndefined();
  });

  test('run only above the stored version', async () => {
    // Only steps above version 5 may run. The slices keep their own values, and just the log
    // messages disappear.
    store({
      _persist: { version: 5, rehydrated: true },
      global: { isFirstTimeOpenApp: false, logMsgs: ['a'] },
      wallet: { imtokenAddress: '0x2' },
    });
    const { global, wallet } = (await start()).getState();
    expect(global.isFirstTimeOpenApp).toBe(false);
    expect(global).not.toHaveProperty('logMsgs');
    expect(wallet.imtokenAddress).toBe('0x2');
  });
});

describe('intervals', () => {
  const { setTimers, clearTimers } = globalSlice.actions;
  const { setTimeId, updateLoginStatus, clearFun } = userSlice.actions;

  test('clearing the polling intervals stops them at once', async () => {
    const appStore = await start();
    const poll = jest.fn();
    appStore.dispatch(setTimers(setInterval(poll, 10)));
    appStore.dispatch(setTimers(setInterval(poll, 10)));
    appStore.dispatch(clearTimers());
    expect(appStore.getState().global.timerArr).toEqual([]);
    // Either interval would have fired ten times in these 100 ms if only the list had been
    // emptied.
    jest.advanceTimersByTime(100);
    expect(poll).not.toHaveBeenCalled();
  });

  test.each([
    ['the end of the login', updateLoginStatus(false)],
    ['signing out', clearFun()],
  ])('%s stops the heartbeat, and nothing before it does', async (_, end) => {
    const appStore = await start();
    const beat = jest.fn();
    appStore.dispatch(updateLoginStatus(true));
    appStore.dispatch(setTimeId(setInterval(beat, 10)));
    // Announcing a login that is already under way must leave the heartbeat running, which the
    // single beat after 10 ms shows.
    appStore.dispatch(updateLoginStatus(true));
    jest.advanceTimersByTime(10);
    expect(beat).toHaveBeenCalledTimes(1);

    appStore.dispatch(end);
    expect(appStore.getState().user.timerId).toBeUndefined();
    jest.advanceTimersByTime(100);
    // The count stays at one through another 100 ms, so the interval itself was stopped and not
    // just its handle forgotten.
    expect(beat).toHaveBeenCalledTimes(1);
  });
});
