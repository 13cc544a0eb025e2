/*
 * Tests the enrolment mock through the store the application reads it from, with fake timers in
 * place of its delay. The mock keeps its state in module variables, so what one test leaves behind
 * reaches the next unless it is switched off.
 */
import { ENV } from '@/engine/environment/env';
import { getEnrollMock, getHomeEnrollMockNoCard } from '@/features/three-ds/offers/enrollMock';
import { setHomeEnrollMockNoCard, setHomeEnrollMockOn } from './enrollmentMock';
import { MOCK_OTP_OK } from './mockOtp';

const { appMode } = ENV;

beforeEach(() => {
  jest.useFakeTimers();
  ENV.appMode = 'sit';
});
afterEach(() => {
  // Has to come before the mode is restored, because the setter does nothing in production.
  setHomeEnrollMockOn(false);
  ENV.appMode = appMode;
});

const enroll = async (code: string) => {
  // Not awaited yet: the answer hangs on a fake timer, which the next line moves on by the mock's
  // delay of 400 ms.
  const answer = getEnrollMock()?.mockEnroll(code);
  await jest.advanceTimersByTimeAsync(400);
  return answer;
};
const sendCode = async () => {
  const answer = getEnrollMock()?.mockSendEnrollOtp();
  await jest.advanceTimersByTimeAsync(400);
  return answer;
};
const frozen = { ok: false, code: 16060641 };

it('plays an enrolment that three wrong codes end, until it is switched on again', async () => {
  setHomeEnrollMockOn(true);
  expect(await enroll('000000')).toMatchObject({ data: { remainingAttempts: 2 } });
  expect(await enroll(MOCK_OTP_OK)).toMatchObject({ ok: true });
  // The count starts over at 2, since the right code in between cleared the first mistake.
  for (const remainingAttempts of [2, 1]) {
    expect(await enroll('000000')).toMatchObject({ data: { remainingAttempts } });
  }
  expect(await enroll('000000')).toMatchObject(frozen);
  expect(await sendCode()).toMatchObject(frozen);
  // Once frozen, even the right code is refused.
  expect(await enroll(MOCK_OTP_OK)).toMatchObject(frozen);

  setHomeEnrollMockOn(false);
  setHomeEnrollMockOn(true);
  expect(await sendCode()).toMatchObject({ ok: true });
});

it('plays a customer without a card only while it is on', () => {
  setHomeEnrollMockNoCard(true);
  // The choice is kept but hidden until the mock is on.
  expect(getHomeEnrollMockNoCard()).toBe(false);
  setHomeEnrollMockOn(true);
  expect(getHomeEnrollMockNoCard()).toBe(true);
  setHomeEnrollMockNoCard(false);
  expect(getHomeEnrollMockNoCard()).toBe(false);
});

it('plays nothing in production', () => {
  ENV.appMode = 'prod';
  setHomeEnrollMockOn(true);
  expect(getEnrollMock()).toBeNull();
});
