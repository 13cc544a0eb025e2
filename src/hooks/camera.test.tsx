/*
 * Runs the camera hooks inside `Application`, with spies on the platform's permission, settings
 * and identity modules. `checkCamera` and `openCamer` share one set of cases, which sets the
 * phone's answers with `allow`, starts a check with `run` and then reads how the promise stands.
 * The identity check has its own cases, because a refusal or a failing camera doesn't hold it
 * back.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import * as cameraPermission from '@/platform/cameraPermission';
import * as identityCheck from '@/platform/identityCheck';
import * as links from '@/platform/links';
import { Application } from '@/testing/Application';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { useCheckCamera } from './useCheckCamera';
import { useIdentityCheck } from './useIdentityCheck';
import { useScanQRCode } from './useScanQRCode';

/**
 * Each entry is a hook itself and gives both checks one shape, so that `run` can render either by
 * its key.
 */
const checks = {
  checkCamera: () => {
    const { checkCamera, hasCameraPermissions } = useCheckCamera();
    return { check: checkCamera, isGranted: hasCameraPermissions };
  },
  openCamer: () => {
    const { openCamer, hasQRPermissions } = useScanQRCode();
    return { check: openCamer, isGranted: hasQRPermissions };
  },
};

const granted = { granted: true, canAskAgain: true };
const refused = { granted: false, canAskAgain: true };
const refusedForGood = { granted: false, canAskAgain: false };

/**
 * Sets the permission before the prompt and the answer to it. With one argument the prompt changes
 * nothing, so `allow(refused)` is a user who turns it down. An `Error` makes the request reject.
 * The spy it returns tells whether the prompt was reached.
 */
function allow(present: typeof granted, answer: typeof granted | Error = present) {
  jest.spyOn(cameraPermission, 'getCameraPermission').mockResolvedValue(present);
  return jest.spyOn(cameraPermission, 'requestCameraPermission').mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  });
}

/** Starts a check and tells how it stands once nothing more happens by itself. */
async function run(name: keyof typeof checks) {
  const { result } = renderHook(checks[name], { wrapper: Application });
  // Remains for a promise that doesn't settle, which `checkCamera` returns on purpose after some
  // refusals. Awaiting the check itself would then hang the test.
  let outcome = 'unsettled';
  await act(async () => {
    result.current.check().then(
      () => {
        outcome = 'resolved';
      },
      (reason) => {
        outcome = `rejected with ${reason}`;
      },
    );
  });
  // A function, because the outcome can still change after `run` has returned, as when a button of
  // the dialog is pressed.
  return { result, getOutcome: () => outcome };
}

prepareScreenTests();

const REJECTED = 'rejected with undefined';

describe.each(['checkCamera', 'openCamer'] as const)('%s', (name) => {
  const isScan = name === 'openCamer';

  it('resolves without a prompt, or after it', async () => {
    const request = allow(granted);
    expect((await run(name)).getOutcome()).toBe('resolved');
    expect(request).not.toHaveBeenCalled();
    // A prompt that was closed with the back gesture counts as refused for good.
    for (const present of [refused, refusedForGood]) {
      allow(present, granted);
      const { result, getOutcome } = await run(name);
      expect([getOutcome(), result.current.isGranted]).toEqual(['resolved', true]);
    }
  });

  it('ends a refusal at the prompt in its own way and takes its flag back', async () => {
    allow(granted);
    const { result } = await run(name);
    // Changes the answers under a hook that is still mounted, so its flag has to go from true back
    // to false.
    allow(refused);
    // `void` keeps `act` from waiting for a promise that may stay pending, and `catch` takes the
    // rejection of the scan.
    await act(async () => void result.current.check().catch(() => {}));
    expect(result.current.isGranted).toBe(false);
    expect((await run(name)).getOutcome()).toBe(isScan ? REJECTED : 'unsettled');
    expect(screen.queryByText('Camera permission required') !== null).toBe(isScan);
  });

  it.each([
    ['Go to settings', isScan ? REJECTED : 'unsettled', 1],
    ['Cancel', REJECTED, 0],
  ])('offers the settings after a final refusal: %s', async (button, outcome, openings) => {
    const openSettings = jest.spyOn(links, 'openApplicationSettings').mockResolvedValue();
    allow(refusedForGood);
    const { getOutcome } = await run(name);
    // Both checks wait for the dialog, so whatever differs below comes from the press.
    expect(getOutcome()).toBe('unsettled');
    await act(async () => void fireEvent.press(screen.getByText(button)));
    // Opening the settings grants nothing yet: `checkCamera` stays pending after it and rejects
    // only on “Cancel”, while the scan rejects either way.
    expect([getOutcome(), openSettings.mock.calls.length]).toEqual([outcome, openings]);
  });

  it('tells that the camera failed', async () => {
    allow(refused, new Error('No camera'));
    expect((await run(name)).getOutcome()).toBe(REJECTED);
    screen.getByText(isScan ? 'Unable to access camera' : 'No camera');
  });
});

it.each([
  ['after a refusal too', refusedForGood, false],
  ['where the camera fails', new Error('No camera'), false],
  ['never for who has left meanwhile', granted, true],
])('asks for the camera, then starts the identity check: %s', async (_, answer, leaves) => {
  const start = jest.spyOn(identityCheck, 'startIdentityCheck').mockReturnValue(() => {});
  const { result, unmount } = renderHook(useIdentityCheck, { wrapper: Application });
  const prompt = allow(refused, answer);
  await act(async () => {
    void result.current('token', 'SG');
    // The hook is still waiting for the permission here. When it goes on, the screen has gone, and
    // even a granted camera mustn't start the vendor's check.
    if (leaves) unmount();
  });
  expect(prompt).toHaveBeenCalledTimes(1);
  expect(start).toHaveBeenCalledTimes(leaves ? 0 : 1);
});
