/*
 * Checks where toasts and dialogs come up and who may still raise them. Components put their
 * handles into variables of the module, so that a test can call them outside a render and even
 * after the component is gone. The login, the user info and the store are shared by the whole
 * file, so tests that sign in or change the language mostly undo it at their end. The tests of
 * customers depend on the order in which the token changes and the page unmounts, because a voice
 * notes login and customer at the unmount.
 */
import { act, render, renderHook, screen, within } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { localizationSlice } from '@/engine/store/slices/localizationSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { Application } from '@/testing/Application';
import { reportFun } from '@/tracking/reportFun';
import { BottomSheet } from './BottomSheet';
import { CenterModal } from './CenterModal';
import { Dialog } from './Dialog';
import { ToastProvider } from './ToastProvider';
import { type DialogHandle, useDialog } from './useDialog';
import { useToast } from './useToast';

// Only the reporting call is replaced; the event names stay real, so the expected `toast_fallback`
// is checked against the constant in use.
jest.mock('@/tracking/reportFun', () => ({
  ...jest.requireActual('@/tracking/reportFun'),
  reportFun: jest.fn(),
}));

// The time of the last report is kept by the module and not by the component, so the faked clock
// has to be in place before the first render.
test('outside every host nothing shows, and that is reported now and then', () => {
  jest.useFakeTimers();
  renderHook(useToast, { wrapper: ToastProvider });
  expect(reportFun).not.toHaveBeenCalled();

  // The effect that reports has no dependency list and runs again on the rerender, yet the clock
  // hasn't moved, so a single report is expected.
  const { result, rerender } = renderHook(useToast);
  rerender({});
  expect(result.current.show('Saved')).toBe('');
  expect(reportFun).toHaveBeenCalledTimes(1);
  expect(reportFun).toHaveBeenCalledWith('logEvent', {
    name: 'toast_fallback',
    params: { screen: 'unknown' },
  });

  // Exactly the interval: a report is skipped only while less than 10,000 ms have passed, so this
  // one goes out.
  jest.advanceTimersByTime(10_000);
  rerender({});
  expect(reportFun).toHaveBeenCalledTimes(2);
});

let toast: ReturnType<typeof useToast>;
const content = <Text>Password</Text>;
const windows = {
  sheet: (isOpen: boolean) => <BottomSheet isOpen={isOpen}>{content}</BottomSheet>,
  dialog: (isOpen: boolean) => <Dialog isOpen={isOpen}>{content}</Dialog>,
  card: (isOpen: boolean) => <CenterModal visible={isOpen}>{content}</CenterModal>,
};
type ScreenWithWindowProps = { kind: keyof typeof windows; isOpen: boolean };
function ScreenWithWindow({ kind, isOpen }: ScreenWithWindowProps) {
  toast = useToast();
  return windows[kind](isOpen);
}

test.each(['sheet', 'dialog', 'card'] as const)(
  "a screen's toast comes up in the %s that is open, and outlasts it",
  async (kind) => {
    jest.useFakeTimers();
    // The async form also lets promises settle between timers, and `act` applies the state updates
    // that result.
    const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
    const { rerender } = render(<ScreenWithWindow kind={kind} isOpen />, { wrapper: Application });
    await pass(500);
    act(() => void toast.show('Wrong password'));
    // This lookup throws unless exactly one Modal is rendered. It is made while the window is
    // open, and the result is used again after closing to show that the toast has left it.
    const window = within(screen.UNSAFE_getByType(Modal));
    // Also at its first moment: screen readers leave out what is wholly transparent.
    expect(window.getByText('Wrong password')).toBeVisible();
    // The search covers the whole tree, so a second copy behind the window would fail here.
    expect(screen.getAllByText('Wrong password')).toHaveLength(1);

    rerender(<ScreenWithWindow kind={kind} isOpen={false} />);
    // The clock stands still here: the toast has to move over at once, not after some delay.
    await pass(0);
    expect(window.queryByText('Wrong password')).toBeNull();
    expect(screen.getByText('Wrong password')).toBeTruthy();
  },
);

let dialog: DialogHandle;
function Payment() {
  toast = useToast();
  dialog = useDialog();
  return null;
}

test('what one customer has set off tells the next one nothing', async () => {
  jest.useFakeTimers();
  const login = TokenService.getInstance();
  await act(() => login.setToken('first'));
  const { rerender } = render(<Payment />, { wrapper: Application });
  await act(() => login.removeToken());
  rerender(<Text>Login</Text>);
  // Reads `toast` and `dialog` when it is called: first they are the handles of the page that is
  // gone, later those of the new one.
  const tell = () =>
    act(() => {
      toast.show('Payment Successful');
      dialog.showDialog({ content: 'Was it paid?' });
    });

  // Payment has unmounted by now, so its voice compares the login and customer noted then with the
  // present ones, and falls silent.
  await act(() => login.setToken('second'));
  tell();
  expect(screen.queryByText(/Payment Successful|Was it paid/)).toBeNull();

  // Kept aside because the next render of Payment overwrites both variables. The new instance has
  // a voice of its own, which is heard.
  const late = { toast, dialog };
  rerender(<Payment />);
  tell();
  act(() => {
    // A silenced `show` gives an empty id, and `close` with an empty id asks the voice again, so
    // nothing of the new customer's is closed.
    late.toast.close(late.toast.show({ isLoading: true }));
    late.toast.closeAll();
    late.dialog.closeDialog();
  });
  await act(() => jest.advanceTimersByTime(1000));
  screen.getByText('Payment Successful');
  screen.getByText('Was it paid?');
  await act(() => login.removeToken());
});

test('whoever has lost their login and signed in again hears how it ended', async () => {
  const login = TokenService.getInstance();
  // The id has to be there both when Payment unmounts and when the toast is shown: the voice
  // compares the two as text, "7" with "7", and a missing id never counts as the same customer.
  UserInfoService.getInstance().saveUserInfo({ userId: 7 });
  await act(() => login.setToken('first'));
  const { rerender } = render(<Payment />, { wrapper: Application });
  await act(() => login.removeToken());
  rerender(<Text>Home</Text>);
  await act(() => login.setToken('second'));
  act(() => void toast.show('Payment Successful'));
  screen.getByText('Payment Successful');
  await act(() => login.removeToken());
});

test('what was set off before a change of language still tells how it ended', () => {
  render(<Payment />, { wrapper: Application });
  // Taken before the change, since a Payment mounted afresh would put another handle in `toast`.
  const late = toast;
  act(() => void appStore.dispatch(localizationSlice.actions.changeLang('zh')));
  act(() => void late.show('Payment Successful'));
  screen.getByText('Payment Successful');
  act(() => void appStore.dispatch(localizationSlice.actions.changeLang('en')));
});

test('a page that was left still tells why the login has ended', async () => {
  const login = TokenService.getInstance();
  await act(() => login.setToken('first'));
  const { rerender } = render(<Payment />, { wrapper: Application });
  rerender(<Text>Home</Text>);
  await act(() => login.removeToken());
  // With nobody signed in there is no next customer to protect, so the voice is heard although its
  // page is gone.
  act(() => void toast.show('Signed in on another phone'));
  screen.getByText('Signed in on another phone');
});
