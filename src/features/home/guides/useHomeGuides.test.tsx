/*
 * Tests how the home page's queue picks a step, keeps it and moves on. `openQueue` renders the
 * hook with a full set of inputs, and the tests then change inputs, advance steps or cover the
 * page, looking at `activeId` after each. The walk is asynchronous, so every action goes through
 * an awaited `act`. The hook runs inside real toast and dialog components, because an open one
 * holds the queue back.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import * as agreementUpdate from '@/engine/agreements/agreementUpdate';
import { setDebugPanelOpen } from '@/engine/inspector/debugPanelOpen';
import * as pushRegistration from '@/engine/push/pushRegistration';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { setThreeDSActive } from '@/features/three-ds/offers/sheetState';
import { AlertDialog } from '@/kit/overlays/AlertDialog';
import { ToastProvider } from '@/kit/overlays/ToastProvider';
import { useToast } from '@/kit/overlays/useToast';
import type { HomeGuideInputs } from './homeGuideSteps';
import { useHomeGuides } from './useHomeGuides';

/**
 * A baseline in which the urgent invitations are answered with no and the rest are still open, so
 * `userGuide` comes first. Each test overrides only what it is about.
 */
const newCustomer: HomeGuideInputs = {
  isFocused: true,
  isVipFlagChecked: true,
  reqCardError: false,
  layout: { cdY: 1, addCardButtomY: 1, quickEntryY: 1 },
  creditCardList: [],
  homeApplePayGuideFlag: 0,
  homeNewUserGuideFlag: 0,
  homeNewFeatrueGuideFlag: 0,
  homeCurrencyGuideFlag: 0,
  homeCashHubGuideFlag: 0,
  hasCashHubEntry: true,
  doneBioFaceGuide: false,
  isApplyMasterCardFlag: 1,
  biometricChecked: true,
  isBiometricAvailable: true,
  isEnabledLocalAuth: false,
  isApplyMasterCard: true,
  kestraInvite: null,
  kestraInviteMockKey: null,
  threeDSEnroll: false,
  threeDSEnrollMockKey: null,
};
/**
 * One empty record is enough, since the steps look only at the length of the list.
 */
const withCards = { creditCardList: [{}] as CreditCardRecord[] };
const shownAround = {
  homeNewUserGuideFlag: 1,
  homeNewFeatrueGuideFlag: 1,
  homeCashHubGuideFlag: 1,
};

const checkUpdate = jest.spyOn(agreementUpdate, 'checkAgreementUpdate');

beforeEach(() => {
  // Null means that there is no update to agree to. Not being a device rules out both
  // `threeDSPush` and `notification`.
  checkUpdate.mockResolvedValue(null);
  jest.spyOn(pushRegistration, 'isDevice').mockReturnValue(false);
});

/**
 * Filled in by `Toaster` as it renders, so that a test can open a toast or a dialog from outside
 * the tree.
 */
let toast: ReturnType<typeof useToast>;
let showDialog: (isOpen: boolean) => void;
function Toaster({ children }: { children: ReactNode }) {
  toast = useToast();
  const [isOpen, setOpen] = useState(false);
  showDialog = setOpen;
  return (
    <>
      {children}
      <AlertDialog isOpen={isOpen} />
    </>
  );
}
/**
 * `Toaster` has to sit inside the provider, because it calls `useToast` itself.
 */
const WithToasts = ({ children }: { children: ReactNode }) => (
  <ToastProvider>
    <Toaster>{children}</Toaster>
  </ToastProvider>
);

/** The queue with what it has chosen, and a way to change what it goes by. */
async function openQueue(changes: Partial<HomeGuideInputs> = {}) {
  // Kept whole between changes, because `rerender` replaces all props: two changes in a row must
  // add up.
  let inputs = { ...newCustomer, ...changes };
  const { result, rerender } = renderHook(useHomeGuides, {
    initialProps: inputs,
    wrapper: WithToasts,
  });
  // Lets the promises of the first walk settle before anyone looks at the choice.
  await act(async () => {});
  return {
    activeId: () => result.current.activeId,
    change: (next: Partial<HomeGuideInputs>) => {
      inputs = { ...inputs, ...next };
      return act(async () => rerender(inputs));
    },
    // Reads `result.current` at the time of the call, so the `advance` of the latest render is
    // used.
    advance: (...[id]: Parameters<typeof result.current.advance>) =>
      act(async () => result.current.advance(id)),
  };
}

// The rows rest on pending steps being passed over. With an empty layout `userGuide` waits for its
// positions, `featrueGuide` needs cards, and so `cashHubGuide` is next. With a card error all
// three guides drop out and `bioLogin` follows.
test.each<[string | null, Partial<HomeGuideInputs>]>([
  ['userGuide', {}],
  ['featrueGuide', withCards],
  ['cashHubGuide', { layout: {} }],
  ['bioLogin', { reqCardError: true }],
  ['featrueGuide', { ...withCards, ...shownAround, homeCurrencyGuideFlag: 1 }],
  ['bioLogin', { ...withCards, ...shownAround }],
  ['recommendCard', { ...shownAround, biometricChecked: false }],
  ['recommendCard', { ...shownAround, doneBioFaceGuide: true }],
  [null, { ...shownAround, doneBioFaceGuide: true, isApplyMasterCardFlag: 0 }],
  ['threeDSEnroll', { threeDSEnroll: true }],
  ['userGuide', { threeDSEnroll: undefined, kestraInvite: undefined }],
  [null, { isFocused: false }],
  [null, { isVipFlagChecked: false }],
])('%s comes first for %j', async (id, changes) => {
  expect((await openQueue(changes)).activeId()).toBe(id);
});

test('a step stays until it is advanced; then the walk begins at the top again', async () => {
  const queue = await openQueue({ threeDSEnroll: undefined });
  // The enrollment becomes due while a guide is up, and must not push it aside.
  await queue.change({ isFocused: false, threeDSEnroll: true });
  expect(queue.activeId()).toBe('userGuide');

  // This guide is over only by its stored flag, so the flag is set before advancing; otherwise the
  // new walk would find it due again.
  await queue.change({ homeNewUserGuideFlag: 1 });
  await queue.advance('userGuide');
  expect(queue.activeId()).toBeNull();
  await queue.change({ isFocused: true });
  expect(queue.activeId()).toBe('threeDSEnroll');

  // For a step that lasts one session, advancing is enough; its input is still true here.
  await queue.advance('threeDSEnroll');
  expect(queue.activeId()).toBe('cashHubGuide');
  // A new mock key makes the enrollment count as not yet shown, so it returns once the present
  // guide is over.
  await queue.change({ threeDSEnrollMockKey: 'on' });
  await queue.change({ homeCashHubGuideFlag: 1 });
  await queue.advance('cashHubGuide');
  expect(queue.activeId()).toBe('threeDSEnroll');
});

test.each<[string, (isCovered: boolean) => void]>([
  ['an approval', setThreeDSActive],
  ["the developers' panel", setDebugPanelOpen],
  ['a toast', (isShown) => (isShown ? toast.show('Agreed') : toast.closeAll())],
  ['a dialog', (isOpen) => showDialog(isOpen)],
])('nothing is asked under %s', async (_, cover) => {
  // Opened without focus, so that the cover is in place before the first walk can choose anything.
  const queue = await openQueue({ isFocused: false });
  await act(async () => cover(true));
  await queue.change({ isFocused: true });
  expect(queue.activeId()).toBeNull();
  await act(async () => cover(false));
  expect(queue.activeId()).toBe('userGuide');
  // A cover only keeps a step from being chosen; one that is already up stays.
  await act(async () => cover(true));
  expect(queue.activeId()).toBe('userGuide');
  await act(async () => cover(false));
});

test('an invitation that is no longer played makes way for the next', async () => {
  const queue = await openQueue({ threeDSEnroll: true, threeDSEnrollMockKey: 'on' });
  expect(queue.activeId()).toBe('threeDSEnroll');
  // Nobody calls `advance` here: the queue itself has to drop the active step when its input is
  // withdrawn.
  await queue.change({ threeDSEnroll: false, threeDSEnrollMockKey: null });
  expect(queue.activeId()).toBe('userGuide');
});

test('an answer that comes after the customer has left counts for nothing', async () => {
  const info = { agreementId: '1', agreementType: '', agreementVersion: '', policyUrl: '' };
  let resolve = (_: typeof info) => {};
  // Every call gets this same promise. The first walk is abandoned before it settles, and the
  // second finds it already resolved, which is why the update shows up then.
  checkUpdate.mockReturnValue(new Promise((settle) => (resolve = settle)));
  const queue = await openQueue();
  await queue.change({ isFocused: false });
  await act(async () => resolve(info));
  expect(queue.activeId()).toBeNull();
  await queue.change({ isFocused: true });
  expect(queue.activeId()).toBe('agreementUpdate');
});

test('a check that fails is passed over, and made again the next time', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  checkUpdate.mockRejectedValue(new Error('no connection'));
  // Everything else is ruled out, so only the failing check is left and nothing gets chosen.
  const queue = await openQueue({
    ...shownAround,
    doneBioFaceGuide: true,
    isApplyMasterCard: false,
  });
  expect(queue.activeId()).toBeNull();
  expect(log).toHaveBeenCalledWith(
    '[useHomeGuides] step "agreementUpdate" shouldShow threw:',
    expect.any(Error),
  );
  // Only growth is checked, as the exact number of walks doesn't matter.
  const calls = checkUpdate.mock.calls.length;
  await queue.change({ isApplyMasterCard: true });
  expect(checkUpdate.mock.calls.length).toBeGreaterThan(calls);
  expect(queue.activeId()).toBe('recommendCard');
});
