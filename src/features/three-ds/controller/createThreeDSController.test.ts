/*
 * Drives the whole controller with the real `threeDS` reducer and an api of mocks that answer from
 * a small `world`. `prepare` builds all of it anew for a test, which then changes the world, the
 * clock or a single answer and checks the outcome, the store and the number of calls. Races are
 * staged with `holdBack`, which stalls one call while something else happens. Work that nobody
 * awaits gets its time through `turns`, or through fake timers where the controller waits to
 * repeat.
 */
import { configureStore } from '@reduxjs/toolkit';
import { threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { areFiguresOld, noteFiguresAsked } from '@/services/shared-data/cardFigures';
import { quietConsole } from '@/testing/quietConsole';
import type { ThreeDSApi, ThreeDSCallResult, ThreeDSFailure } from '../callResults';
import { THREEDS_CODE, THREEDS_VERIFY_CODE } from '../codes';
import type { ChallengeEntry } from '../offers/parkedChallenge';
import { toChallengeDetail } from '../records';
import { createThreeDSController } from './createThreeDSController';

const { ALREADY_HANDLED, NOT_FOUND, NOT_LOGGED_IN } = THREEDS_CODE;
const {
  BIO_LIMIT_EXCEEDED,
  BIO_TOKEN_INVALID,
  OTP_INVALID,
  OTP_LIMIT_EXCEEDED,
  OTP_SEND_RATE_LIMITED,
} = THREEDS_VERIFY_CODE;

const refusedBy = (code: number, data?: unknown): ThreeDSFailure => ({
  ok: false,
  kind: 'business',
  code,
  data,
});
const offline: ThreeDSFailure = { ok: false, kind: 'network', msg: 'Network Error' };
const loginLost: ThreeDSFailure = { ok: false, kind: 'auth', code: NOT_LOGGED_IN };

/** A phone whose clock is wrong by years, and a server whose answers each test gives. */
function prepare() {
  // The slice's reducer is the root here, so `getState` gives the slice's own state, as the
  // controller expects it.
  const store = configureStore({ reducer: threeDSSlice.reducer });
  const world = {
    now: 1_000_000,
    isLoggedIn: true,
    isSheetOpen: false,
    /** By challenge: seconds left, or how it ended. */
    challenges: {} as Record<string, number | string>,
    failure: undefined as ThreeDSFailure | undefined,
  };
  // Builds the record from the world at the moment of the call. With 60 the server's two times are
  // 5000000 and 5060000; their difference has to count, as the phone's clock stands at 1000000.
  const detailOf = (challengeId: string) => {
    const standing = world.challenges[challengeId];
    const isOpen = typeof standing === 'number';
    return toChallengeDetail({
      challengeId,
      status: isOpen ? 'PENDING' : standing,
      serverTime: 5_000_000,
      expiryTime: 5_000_000 + (isOpen ? standing * 1000 : 0),
      decision: standing === 'APPROVED' ? 'APPROVE' : undefined,
    });
  };
  // `failure` is looked up with each call, so once set it breaks all calls built on `give` until
  // it is cleared.
  const give = <Data>(data: Data): ThreeDSCallResult<Data> => world.failure ?? { ok: true, data };
  const api = {
    fetchChallengeDetail: jest.fn(async (id: string) => give(detailOf(id))),
    submitChallenge: jest.fn(async () => give<unknown>(null)),
    fetchPendingList: jest.fn(async () => {
      // Ended challenges are listed too, so the controller has to pass over them by itself.
      const items = Object.keys(world.challenges).map(detailOf);
      return give({ items, total: items.length });
    }),
    sendOtp: jest.fn(async () => give({ otpRef: 'ref', phoneMask: null, cooldownSec: 60 })),
    signBiometric: jest.fn(),
    unsignBiometric: jest.fn(),
  } satisfies ThreeDSApi;
  // The hooks that open and close the sheet also keep `isSheetOpen` in step, since the controller
  // asks for it.
  const hooks = {
    openSheet: jest.fn(() => {
      world.isSheetOpen = true;
    }),
    closeSheet: jest.fn(() => {
      world.isSheetOpen = false;
    }),
    onAuthLost: jest.fn(),
    onLocalBioInvalid: jest.fn(),
  };
  const controller = createThreeDSController({
    ...hooks,
    api,
    dispatch: store.dispatch,
    getState: store.getState,
    // Read through functions, so a test can change the world after the controller was built.
    isLoggedIn: () => world.isLoggedIn,
    isSheetOpen: () => world.isSheetOpen,
    now: () => world.now,
  });
  /** Opens a challenge with a minute left. */
  const show = async (challengeId = 'c1') => {
    // A standing that the test has set before is kept.
    world.challenges[challengeId] ??= 60;
    // Checked here, so a test whose challenge didn't open fails at this point and not at a later
    // assertion.
    expect(await controller.openChallenge(challengeId, 'list')).toBe('opened');
  };
  return { store, world, api, controller, show, ...hooks };
}

/** Holds the answer of the next call back until it is let go. */
function holdBack<Answer>(call: jest.Mock<Promise<Answer>>): () => void {
  // The usual answer is worked out after the release, so it tells of the world as it is then and
  // not as it was when the call began.
  const answer = call.getMockImplementation();
  let letGo = () => {};
  const isFree = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  // Holds for one call; those after it answer at once.
  call.mockImplementationOnce(async (...given) => {
    await isFree;
    return (answer as (...given: unknown[]) => Promise<Answer>)(...given);
  });
  return letGo;
}

/**
 * Five real milliseconds, enough for promise chains on mocks that the controller starts without
 * handing them back.
 */
const turns = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeEach(quietConsole);
afterEach(() => jest.restoreAllMocks());

// For `submit`: what each answer of the server makes of the challenge, and what may not happen
// when answers cross.
describe('a decision', () => {
  const codeProof = { otpCode: '123456', otpRef: 'ref' };

  it.each([
    ['FINGERPRINT', 'approved', 'APPROVED_FINGERPRINT'],
    ['OTP', 'approved', 'APPROVED_OTP'],
    ['REJECT', 'denied', 'USER_DENIED'],
  ] as const)('by %s settles the challenge at once', async (method, status, reasonCode) => {
    const { controller, store, show } = prepare();
    const card = { customerCardInfoId: 1 };
    // Has to come before the decision, so that an approval can make these figures old.
    noteFiguresAsked(card);
    await show();
    expect(await controller.submit(method)).toEqual({ ok: true, retry: false });
    expect(store.getState()).toMatchObject({ status, reasonCode });
    // Money moves with an approval alone; a denial leaves the figures as they are.
    expect(areFiguresOld(card)).toBe(status === 'approved');
  });

  // The last column is the count of wrong codes. A refusal without data adds one; one that leaves
  // a single attempt gives 2. Failures that say nothing of the code leave it at 0.
  it.each([
    ['a wrong code', refusedBy(OTP_INVALID), { retry: true, otpWrong: true }, 'pending', 1],
    [
      'a wrong code that the server counts',
      refusedBy(OTP_INVALID, { remainingAttempts: 1 }),
      { retry: true, otpWrong: true },
      'pending',
      2,
    ],
    [
      'one wrong code too many',
      refusedBy(OTP_LIMIT_EXCEEDED),
      { retry: false, otpWrong: true },
      'denied',
      1,
    ],
    ['a broken connection', offline, { retry: true }, 'pending', 0],
    ['a lost login', loginLost, { retry: false }, 'pending', 0],
    [
      'a payment that the server still works on',
      refusedBy(ALREADY_HANDLED),
      { retry: false, locked: true },
      'pending',
      0,
    ],
  ])('meets %s', async (_name, failure, outcome, status, errCount) => {
    const { controller, api, store, show } = prepare();
    await show();
    // Just the decision fails. The detail that may be asked for afterwards still comes from the
    // world, where `c1` waits, hence `locked` for the payment that was handled already.
    api.submitChallenge.mockResolvedValueOnce(failure);
    expect(await controller.submit('OTP', codeProof)).toEqual({ ok: false, ...outcome });
    expect(store.getState()).toMatchObject({ status, otp: { errCount } });
  });

  it('tells of an approval whose answer got lost', async () => {
    const { controller, api, store, show, world } = prepare();
    await show();
    api.submitChallenge.mockImplementationOnce(async () => {
      // The server takes the approval and the connection breaks on the way back. The controller
      // has to ask for the detail to find out.
      for (const id of Object.keys(world.challenges)) world.challenges[id] = 'APPROVED';
      return offline;
    });
    // No retry: the store has the end by now, and a second decision would be pointless.
    expect(await controller.submit('OTP', codeProof)).toEqual({ ok: false, retry: false });
    // Which leads back to the shop.
    expect(store.getState()).toMatchObject({ status: 'approved', isAnsweredHere: true });
  });

  // The second column is how often `onLocalBioInvalid` is called: for a refused token, but not for
  // the limit.
  it.each([
    [BIO_TOKEN_INVALID, 1],
    [BIO_LIMIT_EXCEEDED, 0],
  ])('by biometrics that is refused with %i leaves the code', async (code, drops) => {
    const { controller, api, store, show, onLocalBioInvalid } = prepare();
    await show();
    api.submitChallenge.mockResolvedValueOnce(refusedBy(code));
    const outcome = await controller.submit('FINGERPRINT', { token: 'old' });
    expect(outcome).toEqual({ ok: false, retry: true, bioWrong: true, bioLimit: true });
    // The challenge stays open, so the user can go on with a code.
    expect(store.getState()).toMatchObject({ status: 'pending', bioSuppressed: true });
    expect(onLocalBioInvalid).toHaveBeenCalledTimes(drops);
  });

  it('that was made elsewhere meanwhile shows as the server has it', async () => {
    const { controller, world, api, store, show } = prepare();
    await show();
    // The server ends the challenge without naming a decision, so the reason has to be the one for
    // another device.
    world.challenges.c1 = 'REJECTED';
    api.submitChallenge.mockResolvedValueOnce(refusedBy(NOT_FOUND));
    // NOT_FOUND counts as handled. The detail then settles the challenge, which leaves neither
    // `locked` nor `retry` to tell.
    expect(await controller.submit('REJECT')).toEqual({ ok: false, retry: false });
    expect(store.getState().reasonCode).toBe('OTHER_DEVICE_HANDLED');
  });

  it('that lost its answer shows as approved, and the cards as charged', async () => {
    const { controller, world, api, store, show } = prepare();
    const card = { customerCardInfoId: 1 };
    noteFiguresAsked(card);
    await show();
    api.submitChallenge.mockResolvedValueOnce(offline);
    await controller.submit('OTP', codeProof);
    // The detail still said 'PENDING' after the broken connection, so nothing counts as paid and
    // the challenge can be answered again.
    expect(areFiguresOld(card)).toBe(false);

    // The first decision has worked after all, and the second meets a challenge that is handled.
    // The detail settles it, and that path has to mark the cards as well.
    world.challenges.c1 = 'APPROVED';
    api.submitChallenge.mockResolvedValueOnce(refusedBy(ALREADY_HANDLED));
    await controller.submit('OTP', codeProof);
    expect(store.getState().status).toBe('approved');
    expect(areFiguresOld(card)).toBe(true);
  });

  it('is sent once by two taps', async () => {
    const { api, controller, show } = prepare();
    await show();
    // Both start before any answer. The first sets 'verifying' before it waits, so the second no
    // longer finds 'pending'.
    const answers = [controller.submit('REJECT'), controller.submit('REJECT')];
    expect((await Promise.all(answers)).map(({ ok }) => ok)).toEqual([true, false]);
    expect(api.submitChallenge).toHaveBeenCalledTimes(1);
  });

  it('is refused without time left, and without a time', async () => {
    const { controller, world, api, store, show } = prepare();
    await show();
    // One millisecond of the minute is left, which still is enough to answer.
    world.now += 59_999;
    await controller.submit('REJECT');
    expect(api.submitChallenge).toHaveBeenCalledTimes(1);

    await show('c2');
    // `c2` got its own minute when it opened, and this uses up exactly that: nothing left means
    // refused.
    world.now += 60_000;
    expect(await controller.submit('OTP')).toEqual({ ok: false, retry: false });
    // An unknown time is treated like none, and the count of calls stays at 1.
    store.dispatch(threeDSSlice.actions.setRemaining(null));
    expect(await controller.submit('OTP')).toEqual({ ok: false, retry: false });
    expect(api.submitChallenge).toHaveBeenCalledTimes(1);
  });

  it('is not undone by what was asked before it', async () => {
    const { controller, api, store, show } = prepare();
    await show();
    // Two stalls, let go in the order in which the calls began: the question about the time first,
    // the decision second.
    const tell = holdBack(api.fetchChallengeDetail);
    const settle = holdBack(api.submitChallenge);
    const refresh = controller.refreshRemaining();
    const decision = controller.submit('OTP', codeProof);
    tell();
    await refresh;
    // The detail arrives while the decision is out and is dropped, so it can't disturb the
    // 'verifying' state.
    expect(store.getState().status).toBe('verifying');
    settle();
    await decision;
    expect(store.getState().status).toBe('approved');
  });

  it('never reaches the payment that came in its place', async () => {
    const { controller, api, store, show } = prepare();
    await show('c1');
    const letGo = holdBack(api.submitChallenge);
    const decision = controller.submit('OTP', codeProof);
    // Empties the store but not the controller's memory, so the changed `challengeId` is what
    // makes the late answer be dropped.
    store.dispatch(threeDSSlice.actions.reset());
    await show('c2');
    letGo();
    expect(await decision).toEqual({ ok: false, retry: false });
    // Without that check the approval of `c1` would settle `c2`.
    expect(store.getState()).toMatchObject({ challengeId: 'c2', status: 'pending' });
  });
});

// For `sendOtp`: one request at a time, one code for a challenge unless forced, and the meaning of
// each refusal.
describe('a code', () => {
  it('is sent once, unless another is asked for', async () => {
    const { controller, api, world, store, show } = prepare();
    await show();
    const letGo = holdBack(api.sendOtp);
    const first = controller.sendOtp();
    // Awaited before the first request is let go: a forced call that waited for it would hang the
    // test here.
    expect(await controller.sendOtp({ force: true })).toMatchObject({ ok: false, silent: true });
    // Stands for a sheet that was left and opened again. It is not awaited yet, since it shares
    // the answer of the first request.
    const fromNextSheet = controller.sendOtp();
    letGo();
    expect(await first).toEqual({ ok: true, retry: false, resent: false });
    expect(await fromNextSheet).toMatchObject({ ok: true, silent: true });
    // The cooldown of 60 seconds, set on the phone's clock.
    expect(store.getState().otp.resendUntil).toBe(world.now + 60_000);
    // Answered from the store without a call, because a code was sent before.
    expect(await controller.sendOtp()).toMatchObject({ ok: true, resent: false });
    expect(await controller.sendOtp({ force: true })).toMatchObject({ ok: true, resent: true });
    // Five calls of `sendOtp`, two requests: the first one and the forced one at the end.
    expect(api.sendOtp).toHaveBeenCalledTimes(2);
  });

  // `rateLimited: false` has to be spelled out for the broken connection, because `toEqual` passes
  // over undefined but not over false.
  it.each([
    [refusedBy(OTP_SEND_RATE_LIMITED), { retry: false, rateLimited: true }, 'pending'],
    [refusedBy(OTP_LIMIT_EXCEEDED), { retry: false }, 'denied'],
    [refusedBy(ALREADY_HANDLED), { retry: false, closed: true, locked: true }, 'pending'],
    [offline, { retry: true, rateLimited: false }, 'pending'],
    [loginLost, { retry: false }, 'pending'],
  ])('that is refused with %j', async (failure, outcome, status) => {
    const { controller, api, store, show } = prepare();
    await show();
    api.sendOtp.mockResolvedValueOnce(failure);
    expect(await controller.sendOtp()).toEqual({ ok: false, ...outcome });
    expect(store.getState().status).toBe(status);
  });
});

describe('a login that is lost', () => {
  it('parks the challenge once, however often the server refuses it', async () => {
    const { controller, world, onAuthLost, show } = prepare();
    await show();
    // From here on the server refuses everything, so all three operations below meet the lost
    // login.
    world.failure = loginLost;
    await controller.submit('REJECT');
    await controller.sendOtp();
    await controller.refreshRemaining();
    // The id is remembered after the first refusal. No entry is known on this path, hence the
    // undefined.
    expect(onAuthLost.mock.calls).toEqual([['c1', undefined]]);
  });

  it('parks the challenge also when the sign-out is through before the answer', async () => {
    const { controller, world, api, store, onAuthLost, show } = prepare();
    await show();
    // The decision is still out when the sign-out replaces the memory and empties the store.
    const letGo = holdBack(api.submitChallenge);
    const decision = controller.submit('REJECT');
    world.isLoggedIn = false;
    controller.onLogout();
    // Set after the call began but before its release, so the held answer is the lost login.
    world.failure = loginLost;
    letGo();
    await decision;
    // The store no longer names the challenge, so it is the change of memory that tells the
    // controller to park it all the same.
    expect(onAuthLost).toHaveBeenCalledTimes(1);
    expect(store.getState().status).toBe('idle');
    expect(world.isSheetOpen).toBe(false);
  });

  // What arrived from outside is kept for after the sign-in; a tap in a list isn't.
  it.each<[ChallengeEntry, number]>([
    ['push', 1],
    ['coldstart', 1],
    ['list', 0],
  ])('keeps what comes by %s for the next one', async (entry, parked) => {
    const { controller, world, onAuthLost } = prepare();
    world.isLoggedIn = false;
    expect(await controller.openChallenge('c1', entry)).toBe('logged_out');
    expect(onAuthLost).toHaveBeenCalledTimes(parked);
  });

  it("drops another customer's challenge and looks for one's own", async () => {
    const { controller, world, api, store, openSheet } = prepare();
    world.challenges.own = 60;
    // One refusal, for the parked challenge. The next detail, of `own`, is answered from the
    // world.
    api.fetchChallengeDetail.mockResolvedValueOnce(refusedBy(NOT_FOUND));
    await controller.openParked({ challengeId: 'other', entry: 'push' });
    // The look for other payments goes on after `openParked`, so it needs a moment.
    await turns();
    expect(store.getState()).toMatchObject({ challengeId: 'own', status: 'pending', error: null });
    // One opening, for `own`: the dropped payment showed no sheet and left no error.
    expect(openSheet).toHaveBeenCalledTimes(1);
  });
});

describe('looking for payments that wait', () => {
  it('opens the most urgent that was not closed, then hangs it on the bubble', async () => {
    const { controller, world, store } = prepare();
    // By time left: `urgent` has 10 seconds and comes first, `late` has 30, and `gone` has ended
    // and may not appear.
    Object.assign(world.challenges, { late: 30, gone: 'EXPIRED', urgent: 10 });
    for (const expected of ['urgent', 'late']) {
      await controller.pullPending('manual');
      expect(store.getState()).toMatchObject({ challengeId: expected, status: 'pending' });
      controller.onSheetDismissed();
      // Set by hand, since this closing is the user's and not a call of the `closeSheet` hook.
      world.isSheetOpen = false;
    }
    // Clears what the closing may have left, so the id found below comes from the pull.
    store.dispatch(threeDSSlice.actions.setBanner(null));
    await controller.pullPending('manual');
    expect(world.isSheetOpen).toBe(false);
    // Both were closed by the user, so no sheet opens by itself; the one with the least time goes
    // to the bubble.
    expect(store.getState().bannerChallengeId).toBe('urgent');

    controller.closeBanner();
    await controller.pullPending('manual');
    // A closed bubble stays closed, though both payments still wait.
    expect(store.getState().bannerChallengeId).toBeNull();
  });

  it('is not done over and over, nor right after a push', async () => {
    const { controller, world, api } = prepare();
    // Moves the clock by `after`, pulls, and gives the number of requests so far, not just those
    // of this pull.
    const pull = async (source: Parameters<typeof controller.pullPending>[0], after: number) => {
      world.now += after;
      await controller.pullPending(source);
      return api.fetchPendingList.mock.calls.length;
    };
    expect(await pull('foreground', 0)).toBe(1);
    // 2999 ms after the last look is still too soon.
    expect(await pull('tab', 2999)).toBe(1);
    // The end of a payment is worth a look at once, however recent the last one.
    expect(await pull('result', 0)).toBe(2);
    controller.notePushOpen();
    expect(await pull('foreground', 2999)).toBe(2);
    // The two steps add up to 3000 ms since the push, which is where the pause ends.
    expect(await pull('foreground', 1)).toBe(3);
  });

  it('leaves the bubble while only the payment just shown waits', async () => {
    const { controller, world, store } = prepare();
    store.dispatch(threeDSSlice.actions.setBanner('c1'));
    world.challenges.c1 = 60;
    // The excluded payment isn't opened again, but it does still wait, so its bubble may stay.
    await controller.pullPending('result', 'c1');
    expect(store.getState().bannerChallengeId).toBe('c1');
    world.challenges = {};
    await controller.pullPending('result', 'c1');
    // Now nothing waits at all, and the bubble goes.
    expect(store.getState().bannerChallengeId).toBeNull();
  });

  describe('is repeated', () => {
    // The repeats hang on timers. The real ones have to be back afterwards, because `turns` would
    // never end on fake ones.
    beforeEach(() => jest.useFakeTimers());
    afterEach(() => jest.useRealTimers());

    type Phone = ReturnType<typeof prepare>;
    const wait = async ({ world }: Phone, milliseconds: number) => {
      // The controller's clock and the fake timers know nothing of each other, so both are moved,
      // the clock first.
      world.now += milliseconds;
      await jest.advanceTimersByTimeAsync(milliseconds);
    };

    // The last column counts the requests within a minute, the first one included: a broken
    // connection gets five repeats, and whatever else happens gets none.
    it.each<[string, ThreeDSFailure, (phone: Phone) => unknown, number]>([
      ['while the connection is broken', offline, () => {}, 6],
      ['never after a refusal', refusedBy(1), () => {}, 1],
      ['never after a lost login', loginLost, () => {}, 1],
      ['no more after a sign-out', offline, ({ controller }) => controller.onLogout(), 1],
      [
        'no more once another look has begun',
        offline,
        async (phone) => {
          await wait(phone, 1);
          // The new look succeeds, so a third request could come just from the repeat that was
          // planned before it.
          phone.world.failure = undefined;
          await phone.controller.pullPending('result');
        },
        2,
      ],
    ])('%s', async (_name, failure, happen, times) => {
      const phone = prepare();
      phone.world.failure = failure;
      await phone.controller.pullPending();
      await happen(phone);
      // In steps of a second, so the clock is never far ahead of the timer that fires. One step of
      // 60000 would show each repeat the end of the minute.
      for (let second = 0; second < 60; second += 1) await wait(phone, 1000);
      expect(phone.api.fetchPendingList).toHaveBeenCalledTimes(times);
    });

    it('without holding up the next return, and finds nothing for the next customer', async () => {
      const phone = prepare();
      const { controller, world, api, store } = phone;
      world.failure = offline;
      await controller.pullPending();
      await wait(phone, 3000);
      await controller.pullPending();
      // The first look, one repeat within the three seconds, and the new return. The repeat may
      // not count as a recent look that blocks the return.
      expect(api.fetchPendingList).toHaveBeenCalledTimes(3);

      world.challenges.c1 = 60;
      // Catches the next repeat, which begins during the wait and is still out when the customer
      // signs out.
      const letGo = holdBack(api.fetchPendingList);
      await wait(phone, 3000);
      // Cleared before the release, so the late answer does carry `c1` and has to be dropped for
      // the change of login.
      world.failure = undefined;
      controller.onLogout();
      letGo();
      await wait(phone, 3000);
      expect(store.getState().challengeId).toBeNull();
    });
  });

  it('tells the next customer nothing of the last', async () => {
    const { controller, world, api, store } = prepare();
    world.challenges.c1 = 60;
    const letGo = holdBack(api.fetchPendingList);
    const pull = controller.pullPending();
    // The list with `c1` arrives after the sign-out and may reach neither the sheet nor the
    // bubble.
    controller.onLogout();
    letGo();
    await pull;
    expect(store.getState()).toMatchObject({ challengeId: null, bannerChallengeId: null });
  });
});

it('turns a challenge that is closed while it loads into the bubble', async () => {
  const { controller, world, api, store, openSheet } = prepare();
  world.challenges.c1 = 60;
  const letGo = holdBack(api.fetchChallengeDetail);
  const opening = controller.openChallenge('c1', 'push');
  // The same challenge is loading already, so the second push starts no other load.
  expect(await controller.openChallenge('c1', 'push')).toBe('busy');
  // Comes while the detail is held back, so the controller has to remember it until the answer is
  // there.
  controller.onSheetDismissed();
  letGo();
  expect(await opening).toBe('dismissed');
  expect(openSheet).not.toHaveBeenCalled();
  expect(store.getState().bannerChallengeId).toBe('c1');
  // A return to the foreground doesn't bring back what the user closed; a tap on the bubble does.
  expect(await controller.openChallenge('c1', 'foreground')).toBe('dismissed');
  expect(await controller.openChallenge('c1', 'banner')).toBe('opened');
});

it('shows a payment again that lost its sheet unanswered', async () => {
  const { controller, world, store, show, openSheet } = prepare();
  await show('c1');
  world.challenges.c2 = 60;
  // From here to `onStackUnmount` the old sheet counts as mounted, also while it slides away.
  controller.onStackMount();
  controller.onSheetDismissed();
  // The push arrives while the sheet slides away.
  await controller.openChallenge('c2', 'push');
  controller.onStackUnmount();
  await turns();
  expect(store.getState().challengeId).toBe('c2');
  // Once for `c1`, once for `c2` during the slide, and once more after the old sheet was gone and
  // had taken that opening with it.
  expect(openSheet).toHaveBeenCalledTimes(3);

  controller.onStackMount();
  controller.onSheetDismissed();
  controller.onStackUnmount();
  await turns();
  // This time the user closed `c2` itself, so the unmount brings nothing back.
  expect(openSheet).toHaveBeenCalledTimes(3);
});

// Each function leads to the same point by another way: `other` has the sheet, and `c1` waits with
// the server.
it.each<[string, (phone: ReturnType<typeof prepare>) => Promise<void>]>([
  [
    'came while another was being answered',
    async ({ controller, store, show }) => {
      await show('other');
      // An open layer for the code means that the user is at work, so the push may not take the
      // sheet.
      store.dispatch(threeDSSlice.actions.setOtpLayerOpen(true));
      expect(await controller.openChallenge('c1', 'push')).toBe('busy');
    },
  ],
  [
    'gave the sheet to a newer one',
    async ({ controller, show }) => {
      await show('c1');
      expect(await controller.openChallenge('other', 'push')).toBe('opened');
    },
  ],
  [
    'came before another during the sign-in',
    async ({ controller }) => {
      // `c1` is not named to the controller here; it can be found in the server's list alone.
      await controller.openParked({ challengeId: 'other', entry: 'push' });
    },
  ],
])('shows a payment that %s, once that one is closed', async (_, meet) => {
  const phone = prepare();
  const { controller, world, api, store } = phone;
  // `other` has less time left, so `c1` comes next just because `other` was closed by the user.
  Object.assign(world.challenges, { c1: 60, other: 30 });
  // The order of a real closing: the user dismisses the sheet, it is gone, and the unmount then
  // lets the controller look for what was left.
  const closeSheet = async () => {
    controller.onStackMount();
    controller.onSheetDismissed();
    world.isSheetOpen = false;
    controller.onStackUnmount();
    await turns();
  };
  await meet(phone);
  await closeSheet();
  expect(store.getState()).toMatchObject({ challengeId: 'c1', status: 'pending' });
  expect(world.isSheetOpen).toBe(true);

  await closeSheet();
  expect(world.isSheetOpen).toBe(false);
  // Both have been closed by now, so the one with less time goes to the bubble in place of a
  // sheet.
  expect(store.getState().bannerChallengeId).toBe('other');
  await closeSheet();
  // Three closings, at most two requests: the server isn't asked after each one, but when a
  // payment is known to be left.
  expect(api.fetchPendingList.mock.calls.length).toBeLessThanOrEqual(2);
});

it('shows a load that failed, and starts it anew', async () => {
  const { controller, world, store, openSheet } = prepare();
  world.challenges.c1 = 60;
  world.failure = offline;
  expect(await controller.openChallenge('c1', 'push')).toBe('error');
  expect(store.getState()).toMatchObject({ status: 'loading', error: 'Network Error' });
  // The sheet opens in spite of the failure, as it is where the error shows.
  expect(openSheet).toHaveBeenCalledTimes(1);
  world.failure = undefined;
  // The failed load may not count as 'busy' or 'already_open', or the challenge could not be tried
  // again.
  expect(await controller.openChallenge('c1', 'list')).toBe('opened');
  expect(store.getState()).toMatchObject({ status: 'pending', error: null });
});

it('hands over a challenge that the server has finished', async () => {
  const { controller, world, store, openSheet } = prepare();
  world.challenges.c1 = 'APPROVED';
  expect(await controller.openChallenge('c1', 'banner')).toBe('settled');
  // The detail gives the decision 'APPROVE', from which the reason is derived; nothing was
  // answered on this phone.
  expect(store.getState()).toMatchObject({ status: 'approved', reasonCode: 'APPROVED_OTP' });
  // It opens although nothing is left to decide, so the user learns how the payment ended.
  expect(openSheet).toHaveBeenCalledTimes(1);
});
