import type { ENV } from '@/engine/environment/env';

type Store = typeof import('./inspectorStore') & typeof import('./captureWebViewNavigation');

/** The inspector as a build of the given mode starts it. */
function start(appMode: (typeof ENV)['appMode'] = 'sit'): Store {
  let store: Store | undefined;
  jest.isolateModules(() => {
    require('@/engine/environment/env').ENV.appMode = appMode;
    store = {
      ...require('./inspectorStore'),
      ...require('./captureWebViewNavigation'),
    };
  });
  if (!store) throw new Error('The module was not loaded');
  return store;
}

const http = { kind: 'http', source: 'RN' } as const;
const track = { kind: 'track', source: 'RN' } as const;

afterEach(() => jest.restoreAllMocks());

it('keeps nothing in production', () => {
  const store = start('prod');
  expect(store.addRecord(http)).toBeUndefined();
  store.captureWebViewNavigation('https://example.com');
  expect(store.getRecords()).toEqual([]);
});

it('keeps the newest 150 records and counts all, until they are cleared', () => {
  const store = start();
  for (let count = 0; count < 151; count += 1) store.addRecord(http);
  const ids = store.getRecords().map((record) => record.id);
  expect([ids.length, ids[0], ids.at(-1), store.getTotalCount()]).toEqual([150, '2', '151', 151]);

  const listener = jest.fn();
  store.subscribe(listener);
  store.updateRecord('1', { failed: true });
  expect(listener).not.toHaveBeenCalled();
  store.clearRecords();
  expect([store.getRecords().length, store.getTotalCount()]).toEqual([0, 0]);
  expect(store.addRecord(http)).toBe('152');
});

it('cuts long answers and keeps long requests', () => {
  const store = start();
  const longest = 'x'.repeat(store.MAX_BODY_SIZE);
  store.addRecord({ ...http, requestData: `${longest}x`, responseData: longest });
  store.updateRecord('1', { wireResponseData: [longest] });
  expect(store.getRecords()[0]).toMatchObject({
    requestData: `${longest}x`,
    responseData: longest,
    wireResponseData: {
      __inspectorTruncated: true,
      size: store.MAX_BODY_SIZE + 4,
      preview: `["${longest}`.slice(0, store.MAX_BODY_SIZE),
    },
  });
});

it('keeps an answer as it came, whatever the application makes of it', () => {
  const store = start();
  const answer = { code: 401, msg: 'Signed out' as string | undefined };
  store.addRecord({ ...http, responseData: answer });
  answer.msg = undefined;
  expect(store.getRecords()[0]?.responseData).toEqual({ code: 401, msg: 'Signed out' });
});

it('gives the same list of a kind until a record of that kind changes', () => {
  const store = start();
  store.addRecord(http);
  store.addRecord(track);
  const requests = store.getRecordsByKind('http');
  store.updateRecord('2', { trackResult: 'success' });
  expect(store.getRecordsByKind('http')).toBe(requests);
  store.updateRecord('1', { pending: false });
  expect(store.getRecordsByKind('http')).not.toBe(requests);
});

it('tells every listener, also after one that fails', () => {
  const store = start();
  jest.spyOn(console, 'error').mockImplementation();
  const listener = jest.fn();
  store.subscribe(() => {
    throw new Error('view gone');
  });
  const stop = store.subscribe(listener);
  store.addRecord(http);
  stop();
  store.addRecord(http);
  expect(listener).toHaveBeenCalledTimes(1);
});

it('records a web page each time that its address changes', () => {
  const store = start();
  for (const url of ['A', 'A', 'B', 'A', '', 5]) store.captureWebViewNavigation(url);
  expect(store.getRecords().map((record) => record.url)).toEqual(['A', 'B', 'A']);
});
