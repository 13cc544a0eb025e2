import { act, renderHook } from '@testing-library/react-native';
import type { OtpSession } from '@/services/requests/otpExchange';
import { noteTold } from '@/services/requests/toldFailures';
import { Application } from '@/testing/Application';
import { resendIntervalOf, useOtpSession } from './useOtpSession';

type Settle = { resolve: (session: OtpSession) => void; reject: (failure: unknown) => void };

let sends: Settle[];
const send = () =>
  new Promise<OtpSession>((resolve, reject) => {
    sends.push({ resolve, reject });
  });

const openScreen = (resumeKey?: string) =>
  renderHook(() => useOtpSession(send, { resumeKey }), { wrapper: Application });

const settle = (index: number, session: OtpSession | { msg: string }) =>
  act(async () => {
    if ('msg' in session) sends[index]?.reject(session);
    else sends[index]?.resolve(session);
  });

beforeEach(() => {
  sends = [];
  jest.useFakeTimers({ now: 0 });
});
afterEach(() => jest.useRealTimers());

it.each([
  [undefined, 60],
  [0, 60],
  [-5, 60],
  ['30', 60],
  [45, 45],
])('an interval of %j seconds counts as %d', (given, seconds) => {
  expect(resendIntervalOf(JSON.parse(JSON.stringify({ resendIntervalSeconds: given })))).toBe(
    seconds,
  );
});

it('sends one code for two starts and opens the sheet with the answer', async () => {
  const { result } = openScreen();
  const starts = [result.current.start(), result.current.start()];
  expect(result.current.show).toBe(false);
  await settle(0, { otpPrefix: 'ABCD', phoneNum: '9123' });
  expect(await Promise.all(starts)).toEqual([result.current.session, result.current.session]);
  expect(sends).toHaveLength(1);
  expect(result.current.panelProps).toMatchObject({
    show: true,
    optPrefix: 'ABCD',
    phoneNum: '9123',
    resendIntervalSeconds: undefined,
    countdownEndsAt: 60_000,
  });
});

it('lets only the newest send count, also when it fails or the exchange was reset', async () => {
  const { result } = openScreen();
  const onSent = jest.fn();
  const onFailed = jest.fn();
  const started = result.current.start();
  act(() => void result.current.panelProps.onResent(onSent, onFailed));
  await settle(1, { msg: 'Too often' });
  expect(onFailed).toHaveBeenCalledWith('Too often');
  await settle(0, { otpPrefix: 'OLD' });
  expect(await started).toEqual({ otpPrefix: 'OLD' });
  expect([result.current.show, result.current.session]).toEqual([false, undefined]);

  const begun = result.current.start();
  act(() => result.current.reset());
  await settle(2, { otpPrefix: 'OLD' });
  await begun;
  expect([result.current.show, result.current.session]).toEqual([false, undefined]);

  act(() => void result.current.panelProps.onResent(onSent, onFailed));
  await settle(3, { otpPrefix: 'NEW' });
  expect(onSent).toHaveBeenCalledTimes(1);
  expect(result.current.session).toEqual({ otpPrefix: 'NEW' });
});

it.each([
  [false, undefined],
  [true, ''],
])('leaves a failure that was told of (%s) to whoever told of it', async (isTold, message) => {
  const { result } = openScreen();
  const onFailed = jest.fn();
  act(() => void result.current.panelProps.onResent(jest.fn(), onFailed));
  const failure = new Error('Network Error');
  if (isTold) noteTold(failure);
  await act(async () => sends[0]?.reject(failure));
  expect(onFailed).toHaveBeenCalledWith(message);
});

it('can start again after a failure', async () => {
  const { result } = openScreen();
  const started = result.current.start();
  const failed = expect(started).rejects.toEqual({ msg: 'x' });
  await settle(0, { msg: 'x' });
  await failed;
  void result.current.start();
  expect(sends).toHaveLength(2);
});

it('reopens a live exchange on a screen that comes back, until its countdown ends', async () => {
  const first = openScreen('change_password:1');
  void first.result.current.start();
  await settle(0, { otpPrefix: 'ABCD' });
  first.unmount();

  jest.setSystemTime(59_999);
  const { result } = openScreen('change_password:1');
  await act(() => result.current.start());
  expect(result.current.panelProps).toMatchObject({
    show: true,
    optPrefix: 'ABCD',
    countdownEndsAt: 60_000,
  });

  jest.setSystemTime(60_000);
  act(() => result.current.close());
  void result.current.start();
  expect(sends).toHaveLength(2);

  const { result: other } = openScreen('change_password:2');
  void other.current.start();
  expect(sends).toHaveLength(3);
});
