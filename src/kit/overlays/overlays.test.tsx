/*
 * Draws the kit's windows and steps a fake clock through their opening and closing, to check how
 * sheets, dialogs and the modal gate get on with one another. openScreen mounts a screen with one
 * sheet under VELKAlertProvider and returns what the screen can reach: the dialog functions and
 * setSheet. Tests act through these and then look at what is drawn. The gate and the count of
 * native dismissals live in modules, so a test that left them raised would hold back the windows
 * of the next one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement, useEffect, useState } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { appStore } from '@/engine/store/appStore';
import { Application } from '@/testing/Application';
import { Actionsheet } from './Actionsheet';
import { AlertDialog } from './AlertDialog';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';
import { CenterModal } from './CenterModal';
import type { DialogOptions } from './createDialogHost';
import { Dialog } from './Dialog';
import { Modal } from './Modal';
import { setModalGateBlocked } from './modalGate';
import { beginNativeModalDismiss } from './nativeDismissCounter';
import { type DialogHandle, useDialog } from './useDialog';
import { VELKAlertProvider } from './VELKAlertProvider';

beforeEach(() => jest.useFakeTimers());
// Runs in act because components that are still mounted may listen to the gate.
afterEach(() => act(() => setModalGateBlocked(false)));

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Found also while it leaves, when nobody gets at it any more. */
const drawn = (text: string) => screen.getByText(text, { includeHiddenElements: true });

type Reach = DialogHandle & { setSheet: (changes: Partial<BottomSheetProps>) => void };

/** A screen with one sheet, which hands out what its code can reach. */
function Screen({ sheet, onReach }: { sheet: BottomSheetProps; onReach: (reach: Reach) => void }) {
  // Read outside the sheet, so this is the provider's handle; its showDialog passes a dialog on to
  // an open sheet's host when sheetFor finds one.
  const dialog = useDialog();
  const [props, setProps] = useState(sheet);
  useEffect(() => {
    onReach({ ...dialog, setSheet: (changes) => setProps((last) => ({ ...last, ...changes })) });
  }, [dialog, onReach]);
  return <BottomSheet {...props} />;
}

/** What lies in a sheet, and has dialogs of its own. */
function Inside({ onReach }: { onReach: (dialog: DialogHandle) => void }) {
  const dialog = useDialog();
  useEffect(() => onReach(dialog), [dialog, onReach]);
  return <Text>Inside</Text>;
}

function openScreen(sheet: Partial<BottomSheetProps> = {}) {
  const onReach = jest.fn<void, [Reach]>();
  render(
    <Provider store={appStore}>
      <VELKAlertProvider>
        <Screen
          sheet={{ isOpen: false, children: <Text>Content</Text>, ...sheet }}
          onReach={onReach}
        />
      </VELKAlertProvider>
    </Provider>,
  );
  const [reach] = onReach.mock.lastCall ?? [];
  if (!reach) throw new Error('The screen is not mounted');
  return reach;
}

describe('a sheet', () => {
  test('keeps its content while it slides out, and then its window goes', async () => {
    const { setSheet } = openScreen({ isOpen: true, title: 'Accounts' });
    expect(screen.getByText('Accounts')).toBeTruthy();

    act(() => setSheet({ isOpen: false, title: '', children: <Text>Cleared</Text> }));
    // The exit takes 250 ms. A new title and new content came along with the closing, but until
    // the end the sheet draws what it had while it was open.
    await pass(249);
    expect(drawn('Accounts')).toBeTruthy();
    expect(screen.queryByText('Cleared')).toBeNull();
    await pass(1);
    expect(screen.queryByText('Accounts')).toBeNull();
  });

  test('on its way out, is not closed again by the back button', () => {
    const onClose = jest.fn();
    const { setSheet } = openScreen({ isOpen: true, onClose });
    act(() => setSheet({ isOpen: false }));
    fireEvent(drawn('Content'), 'requestClose');
    expect(onClose).not.toHaveBeenCalled();
  });

  test('is out of reach for screen readers while a dialog lies above it', async () => {
    const { showDialog } = openScreen({ isOpen: true });
    act(() => showDialog({ content: 'Sure?' }));
    expect(screen.getByText('Sure?')).toBeTruthy();
    expect(screen.queryByText('Content')).toBeNull();
    fireEvent.press(screen.getByText('Cancel'));
    expect(screen.getByText('Content')).toBeTruthy();
  });

  test('opened again as it leaves, it stays', async () => {
    const { setSheet } = openScreen({ isOpen: true, title: 'Accounts' });
    act(() => setSheet({ isOpen: false }));
    await pass(200);
    act(() => setSheet({ isOpen: true }));
    // The exit was interrupted at 200 of its 250 ms; had it gone on, the sheet would be gone after
    // this second.
    await pass(1000);
    expect(screen.getByText('Accounts')).toBeTruthy();
  });

  test('waits for another window to go, but is not closed by it', () => {
    const end = beginNativeModalDismiss();
    openScreen({ isOpen: true, title: 'Accounts' });
    expect(screen.queryByText('Accounts')).toBeNull();
    act(end);
    expect(screen.getByText('Accounts')).toBeTruthy();
    act(() => void beginNativeModalDismiss());
    expect(screen.getByText('Accounts')).toBeTruthy();
    // Lets the dismissal's one-second timer fire, which brings the shared count back to 0 for the
    // next test.
    act(() => jest.runOnlyPendingTimers());
  });

  test.each([
    [true, 1],
    [false, 0],
  ])(
    'closes by the back button only when dismissible (%s), by its icon always',
    (dismissible, times) => {
      const onClose = jest.fn();
      openScreen({ isOpen: true, dismissible, onClose });
      fireEvent(drawn('Content'), 'requestClose');
      expect(onClose).toHaveBeenCalledTimes(times);
      // The sheet's isOpen stays true whatever onClose is told, so the icon can add a call of its
      // own: 2 in all when dismissible, 1 when not.
      fireEvent.press(screen.getByLabelText('Close'));
      expect(onClose).toHaveBeenCalledTimes(times + 1);
    },
  );
});

describe('a dialog', () => {
  const question: DialogOptions = { title: 'Leave?' };

  test.each([
    ['the screen', {}, 1],
    ['the sheet', { ofSheet: true }, 0],
  ])('of %s shows in the sheet that is open, and outlives it: %j', async (_, kind, times) => {
    const { showDialog, setSheet } = openScreen({ isOpen: true });
    act(() => showDialog({ ...question, ...kind }));
    // Longer than MOVABLE_MS, 300 ms: if the sheet closed sooner after the question, its own
    // dialog would move to the screen as well.
    await pass(1000);
    expect(screen.getAllByText('Leave?')).toHaveLength(1);
    act(() => setSheet({ isOpen: false }));
    await pass(1000);
    expect(screen.queryByText('Content')).toBeNull();
    expect(screen.queryAllByText('Leave?')).toHaveLength(times);
  });

  test('waits in its sheet while an approval has the screen, also one asked for meanwhile', async () => {
    const { showDialog, setSheet } = openScreen({ isOpen: true });
    // Raises the gate, runs meanwhile while the sheet is hidden, and lowers the gate again. For
    // its caller the sheet stays open all along, so its host keeps the dialog.
    const approve = async (meanwhile = () => {}) => {
      act(() => setModalGateBlocked(true));
      await pass(1000);
      expect(screen.queryByText('Content')).toBeNull();
      act(meanwhile);
      act(() => setModalGateBlocked(false));
      await pass(1000);
    };
    act(() => showDialog({ ...question, ofSheet: true }));
    await approve();
    screen.getByText('Leave?');
    // sheetFor also finds a hidden sheet when the owner is the same, so the new question takes the
    // place of 'Leave?' in the same host.
    await approve(() => showDialog({ title: 'Pay?', ofSheet: true }));
    screen.getByText('Pay?');
    // In a window of its own it would lie under the sheet, which opens after it.
    act(() => setSheet({ isOpen: false }));
    await pass(1000);
    expect(screen.queryByText('Pay?')).toBeNull();
  });

  test('asked for by a sheet that has closed does not wait for its next opening', async () => {
    const onReach = jest.fn<void, [DialogHandle]>();
    const { setSheet } = openScreen({ isOpen: true, children: <Inside onReach={onReach} /> });
    act(() => setSheet({ isOpen: false }));
    await pass(1000);
    // useSheetDialogs clears the host when the sheet opens, which ends a question put to it while
    // the sheet was closed.
    act(() => onReach.mock.lastCall?.[0].showDialog(question));
    act(() => setSheet({ isOpen: true }));
    await pass(1000);
    screen.getByText('Inside');
    expect(screen.queryByText('Leave?')).toBeNull();
  });

  test('asked for in the step that closes the sheet, shows on the screen', async () => {
    const { showDialog, setSheet } = openScreen({ isOpen: true });
    // Both calls fall into one batch: the sheet is still registered when showDialog runs, so the
    // question enters its host. When the effects are cleaned up, the sheet leaves openSheets
    // first; only then does takeMovable hand the question to showAtRoot, which can no longer send
    // it back to that sheet.
    act(() => {
      setSheet({ isOpen: false });
      showDialog(question);
    });
    await pass(1000);
    expect(screen.queryByText('Content')).toBeNull();
    expect(screen.getByText('Leave?')).toBeTruthy();
  });

  test('gives way to an approval and comes back as it was', async () => {
    const { showDialog } = openScreen();
    const onClose = jest.fn();
    act(() => showDialog({ ...question, onClose, agreement: { label: 'I agree' } }));
    // The tick lives in the host's state as isAgreed, not in the window, so it outlasts the
    // window's going.
    fireEvent.press(screen.getByText('I agree'));

    act(() => setModalGateBlocked(true));
    await pass(180);
    expect(screen.queryByText('Leave?')).toBeNull();
    act(() => setModalGateBlocked(false));
    expect(screen.getByRole('checkbox', { checked: true })).toBeTruthy();
    expect(onClose).not.toHaveBeenCalled();
  });
});

/** Every window of the kit, open. Whoever adds one adds it here: an approval must never lie under it. */
const windows = {
  Actionsheet: (content) => <Actionsheet isOpen>{content}</Actionsheet>,
  AlertDialog: (content) => <AlertDialog isOpen>{content}</AlertDialog>,
  BottomSheet: (content) => <BottomSheet isOpen>{content}</BottomSheet>,
  CenterModal: (content) => <CenterModal visible>{content}</CenterModal>,
  Modal: (content) => <Modal isOpen>{content}</Modal>,
} satisfies Record<string, (content: ReactElement) => ReactElement>;

// Each window is drawn open and its caller changes nothing, so its going and its return are the
// gate's doing alone.
test.each(Object.entries(windows))('%s makes room for an approval', async (_, draw) => {
  render(draw(<Text>Content</Text>), { wrapper: Application });
  act(() => setModalGateBlocked(true));
  await pass(500);
  expect(screen.queryByText('Content')).toBeNull();
  act(() => setModalGateBlocked(false));
  await pass(500);
  expect(screen.getByText('Content')).toBeTruthy();
});

test('a modal that its caller closes during an approval does not come back', async () => {
  const draw = (isOpen: boolean) => (
    <Modal isOpen={isOpen}>
      <Text>Guide</Text>
    </Modal>
  );
  const { rerender } = render(draw(true));
  expect(screen.getByText('Guide')).toBeTruthy();
  act(() => setModalGateBlocked(true));
  await pass(200);
  expect(screen.queryByText('Guide')).toBeNull();
  // Closed while the gate hides it: once the gate falls, isOpen alone decides, and it is false by
  // then.
  rerender(draw(false));
  act(() => setModalGateBlocked(false));
  expect(screen.queryByText('Guide')).toBeNull();
});

// Repeated texts cannot be told apart by a key made of the text alone, and React may double or
// leave behind children whose keys repeat. Three paragraphs become two here, both 'Same'.
test('a dialog draws texts that read the same as often as it has them, also after a change', () => {
  const { rerender } = render(<Dialog isOpen body={['First', 'Same', 'Same']} />, {
    wrapper: Application,
  });
  rerender(<Dialog isOpen body={['Same', 'Same']} />);
  // Only what is drawn tells of a paragraph that was left behind.
  expect(JSON.stringify(screen.toJSON()).match(/"Same"/g)).toHaveLength(2);
});
