/*
 * Drives the mock section of the developers' panel through its rows, as a tester would, and checks
 * the stores, the alerts and the texts that follow. The section is rendered without the panel
 * around it, so openTool and finishClosing play the panel's opening and closing by hand. Actions
 * that wait for the panel to go run only in finishClosing, which is why expectations stand both
 * before and after it. The credential tests put a Map in place of the device's biometric store.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { ENV } from '@/engine/environment/env';
import { flushAfterDebugPanelClosed, setDebugPanelOpen } from '@/engine/inspector/debugPanelOpen';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import { peekPending3ds, takePending3ds } from '@/features/three-ds/offers/parkedChallenge';
import { biometricStore } from '@/platform/biometricStore';
import { Application } from '@/testing/Application';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { installThreeDSDebugBoot } from '../installThreeDSDebugBoot';
import { getThreeDSMock, setThreeDSMock } from '../threeDSMock';
import { MockSection } from './MockSection';

prepareScreenTests();

/**
 * The back handler the section registered last, or null while its top page shows.
 */
let stepBack: (() => void) | null = null;

/** The tool in a panel that its page closes; the panel has gone once the test says so. */
async function openTool(page: string) {
  const onClose = jest.fn();
  render(
    <MockSection
      onNavigate={jest.fn()}
      onClose={onClose}
      onBackHandlerChange={(handler) => {
        stepBack = handler;
      }}
    />,
    { wrapper: Application },
  );
  // Without this flag the bench would have no open panel to wait for, and its actions could run at
  // once.
  setDebugPanelOpen(true);
  await press(page);
  return onClose;
}
/**
 * The flag has to fall before the flush, as it does when the real panel goes. The time passed
 * afterwards lets the released action and its mocked answers come to an end.
 */
async function finishClosing() {
  setDebugPanelOpen(false);
  await act(async () => flushAfterDebugPanelClosed());
  await pass(400);
}

beforeEach(() => {
  jest.replaceProperty(ENV, 'appMode', 'sit');
  installThreeDSDebugBoot();
  // The armed scenario is kept outside the component, so it would last from one test into the
  // next.
  setThreeDSMock(null);
});

describe('the bench', () => {
  const BENCH = '3DS 支付验证（场景台）';
  const OPEN = /^▶ 弹出/;

  it('opens a challenge once the panel has gone, and says why none shows', async () => {
    const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
    const openChallenge = jest.spyOn(getThreeDSController(), 'openChallenge');
    const onClose = await openTool(BENCH);
    await press(OPEN);
    // Nothing is armed yet, so the tap returns before it closes the panel.
    expect(onClose).not.toHaveBeenCalled();

    await press(/^待确认 · 已开通/);
    await press(OPEN);
    expect(onClose).toHaveBeenCalled();
    // The panel was asked to close, but the challenge still waits for it to be gone.
    expect(openChallenge).not.toHaveBeenCalled();
    await finishClosing();
    // The text ends at the colon because openOnBench has no explanation for logged_out.
    expect(alert).toHaveBeenLastCalledWith('3DS 弹框没弹', 'logged_out：');

    appStore.dispatch(userSlice.actions.updateLoginStatus(true));
    await press(/^登录过期/);
    await press(OPEN);
    await finishClosing();
    expect(alert).toHaveBeenLastCalledWith('3DS 弹框没弹', expect.stringMatching(/^auth：.*401/));

    // The same row again: tapping the armed scenario disarms it.
    await press(/^登录过期/);
    expect(getThreeDSMock()).toBeNull();
    await press(/^↺ 重置/);
    appStore.dispatch(userSlice.actions.updateLoginStatus(false));
  });

  it('has a push arm a scenario where none is, and wait for a sign-in', async () => {
    // Empties the place for parked challenges, so the id found below can only come from this push.
    takePending3ds();
    await openTool(BENCH);
    await press(/^▶ 模拟收到/);
    await finishClosing();
    expect(getThreeDSMock()).toBe('pendingNoBio');
    // The id is made at the tap, so it is read back from the store. Had nothing been parked, this
    // would look for "undefined" while the row shows 无, and the test would fail.
    screen.getByText(`idle / 弹层关 / 登录后弹: ${peekPending3ds()?.challengeId}`);
  });

  it('is left by the back of the panel', async () => {
    await openTool(BENCH);
    await act(async () => stepBack?.());
    screen.getByText('未选（连真实后端）');
    expect(stepBack).toBeNull();
  });
});

describe('the self-test of the credentials', () => {
  const stored = new Map<string, string>();
  // Rejects with an object, as the native side does here, while the row is expected to show the
  // bare code. The translation in between is thus tested too.
  const notFound = () => Promise.reject({ code: 'DATA_NOT_FOUND' });

  beforeEach(() => {
    stored.clear();
    jest.spyOn(console, 'error').mockImplementation(() => {});
    jest
      .spyOn(biometricStore, 'encrypt')
      .mockImplementation(async (alias, value) => void stored.set(alias, value));
    jest
      .spyOn(biometricStore, 'decrypt')
      .mockImplementation(async (alias) => stored.get(alias) ?? notFound());
    // Map.delete tells whether the key was there, so clearing an absent credential fails like
    // reading one.
    jest
      .spyOn(biometricStore, 'clear')
      .mockImplementation(async (alias) => (stored.delete(alias) ? undefined : notFound()));
  });

  it('clears the credential for payments alone', async () => {
    stored.set('PAY_TOKEN', 'pay');
    await openTool('3DS 独立凭证自测（真机）');
    await press(/^① /);
    await press(/^② /);
    screen.getByText(/^读 3DS ✓ = selftest-\d+$/);
    await press(/^③ /);
    await press(/^⑤ /);
    screen.getByText(/^支付凭证 ✓/);
    await press(/^② /);
    // The payment credential was read after the clearing and before this, so both halves are
    // shown: the one is gone, the other stays.
    screen.getByText('读 3DS ✗ DATA_NOT_FOUND');
  });

  it('shows no real credential', async () => {
    // Lacks the prefix of the test values, so it counts as a real credential.
    stored.set('THREEDS_TOKEN', 'secret');
    await openTool('3DS 独立凭证自测（真机）');
    await press(/^② /);
    screen.getByText(/^读 3DS ✓/);
    expect(screen.queryByText(/secret/)).toBeNull();
  });

  // The columns are the name, the code the write fails with, and the owner expected afterwards.
  // Only a cancelled prompt brings owner 7 back; after an unclear failure the device stays not
  // enrolled.
  it.each([
    ['is written', undefined, null],
    ['may be written in spite of a failure', 'FAILED', null],
    ['is not written', 'USER_CANCELED', '7'],
  ])('lets no payment be approved with its value, which %s', async (_name, code, ownerAfter) => {
    const owner = () => appStore.getState().global.threeDSBioUserId;
    appStore.dispatch(globalSlice.actions.setThreeDSBioEnrolledFor('7'));
    let ownerAtWriting: string | null | undefined;
    jest.mocked(biometricStore.encrypt).mockImplementation(async () => {
      // Taken in the middle of the write, to prove that the enrolment was forgotten before it and
      // not just after.
      ownerAtWriting = owner();
      if (code) throw { code };
    });
    await openTool('3DS 独立凭证自测（真机）');
    await press(/^① /);
    expect([ownerAtWriting, owner()]).toEqual([null, ownerAfter]);
  });
});
