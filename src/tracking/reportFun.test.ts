import { clearRecords, getRecords } from '@/engine/inspector/inspectorStore';
import * as analytics from '@/platform/analytics';
import { quietConsole } from '@/testing/quietConsole';
import { reportFun } from './reportFun';

// The inspector keeps records in test builds only.
jest.mock('@/engine/environment/env', () => {
  const actual = jest.requireActual('@/engine/environment/env');
  return { ...actual, ENV: { ...actual.ENV, appMode: 'sit' } };
});

const { reportedCalls } = analytics;

beforeEach(() => {
  quietConsole();
  reportedCalls.length = 0;
  clearRecords();
});

afterEach(() => jest.restoreAllMocks());

const sent = () => reportedCalls.map(({ operation, values }) => [operation, ...values]);
const inspected = () => getRecords().map((record) => [record.eventName, record.trackResult]);

it('sends every kind to its operation and keeps a record of it', () => {
  reportFun('logAppOpen');
  reportFun('setUserId', null);
  reportFun('logLogin', { method: 'biometric' });
  reportFun('logEvent', { name: 'click', params: { index: 0, gone: undefined } }, 'H5');
  expect(sent()).toEqual([
    ['logAppOpen'],
    ['setUserId', null],
    ['logLogin', { method: 'biometric' }],
    ['logEvent', 'click', { index: 0 }],
  ]);
  expect(inspected()).toEqual([
    ['logAppOpen', 'success'],
    ['setUserId', 'success'],
    ['logLogin', 'success'],
    ['click', 'success'],
  ]);
  expect(getRecords().map(({ source }) => source)).toEqual(['RN', 'RN', 'RN', 'H5']);
});

it('keeps the screen views of developer screens out of the inspector alone', () => {
  for (const screen_name of ['DevDebug', 'Home']) {
    reportFun('logEvent', { name: 'screen_view', params: { screen_name } });
    reportFun('logScreenView', { screenName: screen_name });
  }
  expect(sent()).toHaveLength(4);
  expect(inspected()).toEqual([
    ['screen_view', 'success'],
    ['logScreenView', 'success'],
  ]);
});

it('sends an event without the parameters that no service takes, and says so', () => {
  reportFun('logEvent', {
    name: 'submit',
    params: { 'a b': 1, nested: {}, kept: 'x'.repeat(101), none: null },
  });
  expect(sent()).toEqual([
    [
      'logEvent',
      'velk_sanitize_dropped',
      {
        kind: 'keys_dropped',
        reason: 'invalid_param_key_or_value',
        hint: 'submit',
        dropped_count: 2,
      },
    ],
    ['logEvent', 'submit', { kept: 'x'.repeat(100), none: null }],
  ]);
});

it.each([
  ['card-detail.view', 'card_detail_view'],
  ['x'.repeat(60), 'x'.repeat(40)],
  [undefined, ''],
])('refuses an event named %s and alerts with the hint "%s"', (name, hint) => {
  const params: Record<string, unknown> = {};
  params.self = params;
  reportFun('logEvent', { name, params });
  expect(sent()).toEqual([
    [
      'logEvent',
      'velk_sanitize_dropped',
      expect.objectContaining({ kind: 'event_dropped', hint, dropped_count: 0 }),
    ],
  ]);
  expect(inspected()).toEqual([[name ?? '', 'success']]);
});

it('goes on when the service rejects, fails or is missing', async () => {
  const service = analytics.analyticsService;
  if (!service) throw new Error('The tests have an analytics service');
  const reporter = { log: jest.fn(), recordError: jest.fn() };
  jest.replaceProperty(analytics, 'crashReporter', reporter);
  jest.spyOn(service, 'setUserId').mockRejectedValue(new Error('offline'));
  reportFun('setUserId', 'U1');
  await Promise.resolve();
  expect(reporter.log).toHaveBeenCalledWith('analytics: setUserId name=setUserId');
  // As a native module gets it
  expect(JSON.parse(JSON.stringify(reporter.recordError.mock.calls))).toEqual([
    [
      {
        message: 'analytics SDK reject: op=setUserId ctx=U1 err=Error: offline',
        stack: expect.stringContaining('at '),
      },
      'AnalyticsSDKError',
    ],
  ]);

  jest.spyOn(service, 'logAppOpen').mockImplementation(() => {
    throw new Error('broken');
  });
  reportFun('logAppOpen');
  jest.replaceProperty(analytics, 'analyticsService', null);
  reportFun('logSignUp', { method: 'phoneNumber' });
  expect(inspected()).toEqual([
    ['setUserId', 'success'],
    ['logAppOpen', 'failed'],
    ['logSignUp', 'sending'],
  ]);
});
