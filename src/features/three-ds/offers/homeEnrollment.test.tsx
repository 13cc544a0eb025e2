import { renderHook } from '@testing-library/react-native';
import { ENV } from '@/engine/environment/env';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import {
  getHomeEnrollMockOn,
  mockEnroll,
  mockSendEnrollOtp,
  setHomeEnrollMockOn,
} from './enrollMock';
import { useHomeEnrollDecision } from './homeEnrollment';
import { MOCK_OTP_OK } from './mockBackEnd';

const { server } = prepareScreenTests();
const { appMode } = ENV;

afterEach(() => {
  setHomeEnrollMockOn(false);
  ENV.appMode = appMode;
});

const able = { ready: true, bioAvailable: true, localEnrolled: false };

describe('the invitation on the home page', () => {
  it.each([
    ['the server wants it', { shouldDisplay: true }, true],
    ['the server leaves it out', { shouldDisplay: 1 }, false],
    ['the server fails', undefined, false],
  ])('when %s', async (_name, data, decision) => {
    const { result } = renderHook(useHomeEnrollDecision, { initialProps: able });
    expect(result.current).toBeUndefined();
    server.when('/guide/decision', (call) => (data ? call.answer(data) : call.refuse()));
    await pass();
    expect(result.current).toBe(decision);
  });

  it('asks the server only for those who could enrol, and drops an answer that comes late', async () => {
    const { result, rerender } = renderHook(useHomeEnrollDecision, {
      initialProps: { ...able, ready: false },
    });
    expect(result.current).toBeUndefined();
    rerender({ ...able, bioAvailable: false });
    expect(result.current).toBe(false);
    await pass();
    expect(server.calls).toHaveLength(0);

    rerender(able);
    await pass();
    rerender({ ...able, localEnrolled: true });
    server.when('/guide/decision', (call) => call.answer({ shouldDisplay: true }));
    await pass();
    expect(result.current).toBe(false);
  });
});

it('plays an enrolment that three wrong codes end, and no production build plays it', async () => {
  ENV.appMode = 'prod';
  setHomeEnrollMockOn(true);
  expect(getHomeEnrollMockOn()).toBe(false);
  ENV.appMode = 'sit';
  setHomeEnrollMockOn(true);

  const settle = async <Answer,>(call: Promise<Answer>) => {
    await pass(400);
    return call;
  };
  expect(await settle(mockEnroll('000000'))).toMatchObject({ data: { remainingAttempts: 2 } });
  expect(await settle(mockEnroll(MOCK_OTP_OK))).toMatchObject({ ok: true });
  for (const remainingAttempts of [2, 1]) {
    expect(await settle(mockEnroll('000000'))).toMatchObject({ data: { remainingAttempts } });
  }
  for (const frozen of [mockEnroll('000000'), mockSendEnrollOtp(), mockEnroll(MOCK_OTP_OK)]) {
    expect(await settle<unknown>(frozen)).toMatchObject({ ok: false, code: 16060641 });
  }
  setHomeEnrollMockOn(false);
  setHomeEnrollMockOn(true);
  expect(await settle(mockSendEnrollOtp())).toMatchObject({ ok: true });
});
