/*
 * Checks `useLoad` against a fake server that numbers requests in the order they are sent and
 * holds each until the test settles it. Answers can so come late, out of order or as refusals,
 * with a look at the state in between. `useCard` serves the cases on the bare hook, `Devices`
 * those on focus, toasts and the failure page. An additional request anywhere shifts the numbers
 * that later steps rely on.
 */
import { act, renderHook, screen, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { answerOf, listOf, text } from '@/engine/http/readers';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { ToastBox } from '@/kit/overlays/ToastBox';
import { Application } from '@/testing/Application';
import { fakePhone } from '@/testing/fakePhone';
import { goElsewhere, openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';
import { useLoad } from './useLoad';

const { server } = prepareScreenTests();

const answer = async (index: number, data: unknown) => {
  // Waits until the request has gone out, which can take several promise steps after the drawing.
  // A separate `act` then settles it, so that the new state is drawn before the test reads it.
  const call = await act(() => server.call(index));
  await act(async () => call.answer(data));
};
const refuse = async (index: number) => {
  const call = await act(() => server.call(index));
  // A response that arrives, with a code other than 0. Its `msg` is the reason that the page or
  // the toast shows.
  await act(async () => call.refuse({ code: 9, msg: 'No' }));
};

function useCard({ key }: { key: string }) {
  return useLoad((post) => post('/card', { key }).then(answerOf(text)), { key });
}
const openCard = (key: string) =>
  renderHook(useCard, { wrapper: Application, initialProps: { key } });

it('shows an answer by what it was asked for, however late it comes', async () => {
  const { result, rerender } = openCard('a');
  expect(result.current).toMatchObject({ isLoading: true, isRefreshing: false, hasFailed: false });
  await pass();
  rerender({ key: 'b' });
  await answer(1, 'card b');
  expect(result.current).toMatchObject({ data: 'card b', isLoading: false });

  // Request 0 for `a` is still open, so coming back to `a` sends no other. The next visit of `b`
  // sends request 2, and the last one of `a`, after request 0 was answered, sends request 3.
  rerender({ key: 'a' });
  expect(result.current).toMatchObject({ data: undefined, isLoading: true });
  rerender({ key: 'b' });
  await answer(0, 'card a');
  expect(result.current).toMatchObject({ data: undefined, isLoading: true });
  rerender({ key: 'a' });
  await answer(3, 'card a again');
  // The answer for `b` comes last, but `a` is on show by now and keeps its own.
  await answer(2, 'card b again');
  expect(result.current.data).toBe('card a again');
});

it('tells a failed first load, and keeps the data when a later one fails', async () => {
  const { result } = openCard('a');
  await refuse(0);
  expect(result.current).toMatchObject({ isLoading: false, hasFailed: true });

  act(() => result.current.refresh());
  expect(result.current).toMatchObject({ isLoading: true, hasFailed: false });
  await answer(1, 'card');
  act(() => result.current.refresh());
  // With data there, a refresh counts as `isRefreshing`. Without any, as after the failed load
  // above, it counts as `isLoading`.
  expect(result.current).toMatchObject({ isLoading: false, isRefreshing: true });
  await refuse(2);
  expect(result.current).toMatchObject({ data: 'card', isRefreshing: false, hasFailed: false });
});

it('waits for the same request of another screen, and then asks for itself', async () => {
  const first = openCard('a');
  await pass();
  const second = openCard('a');
  await pass();
  expect(server.calls).toHaveLength(1);
  first.unmount();
  await refuse(0);
  // The refusal belonged to the screen that has gone. The second one doesn't take it over as its
  // own failure, but stays loading and sends request 1.
  expect(second.result.current).toMatchObject({ isLoading: true, hasFailed: false });
  await answer(1, 'card');
  expect(second.result.current.data).toBe('card');
});

it('follows a load under way with another when asked again', async () => {
  const { result } = openCard('a');
  await pass();
  act(() => result.current.refresh());
  await answer(0, 'before');
  // The first answer is shown at once, yet the refresh asked for meanwhile is still due as request
  // 1, since this answer may be older than the reason for asking.
  expect(result.current).toMatchObject({ data: 'before', isRefreshing: true });
  await answer(1, 'after');
  expect(result.current).toMatchObject({ data: 'after', isRefreshing: false });
});

function Devices() {
  const devices = useLoad((post) => post('/devices').then(answerOf(listOf(text))), { on: 'focus' });
  // Writes “refreshing” in place of the names, so finding a name also proves that no refresh is
  // shown.
  return (
    <LoadedPage load={devices}>
      {(names) => <Text>{devices.isRefreshing ? 'refreshing' : names.join()}</Text>}
    </LoadedPage>
  );
}

it('tells a failure on the page, with its reason, and in a toast only over what is there', async () => {
  await openAlone(Devices);
  await refuse(0);
  screen.getByText('No');
  // The page gives the reason already. Only when older data stays on the page, as after request 2
  // below, does the toast have to tell it.
  expect(screen.UNSAFE_queryByType(ToastBox)).toBeNull();
  await press('Retry');
  await answer(1, ['phone']);
  await goElsewhere();
  await goBack();
  await refuse(2);
  screen.getByText('phone');
  within(screen.UNSAFE_getByType(ToastBox)).getByText('No');
});

function DevicesOfGroups() {
  useLoad((post) => post('/groups'));
  return <Devices />;
}

it('shows no toast over a failed page, also for what else it fails to load', async () => {
  await openAlone(DevicesOfGroups);
  // Found by path, so the case doesn't depend on which of the two loads is sent first.
  const call = (path: string) => server.lastCallTo(path);
  await act(async () => call('/devices')?.refuse({ code: 9, msg: 'No devices' }));
  await pass();
  await act(async () => call('/groups')?.refuse({ code: 9, msg: 'No groups' }));
  await pass();
  screen.getByText('No devices');
  expect(screen.UNSAFE_queryByType(ToastBox)).toBeNull();
});

it('loads at each focus, and shows the failure page until a retry', async () => {
  await openAlone(Devices);
  await refuse(0);
  screen.getByText("Couldn't load");
  await press('Retry');
  expect(screen.queryByText("Couldn't load")).toBeNull();
  await answer(1, ['phone']);
  screen.getByText('phone');

  await goElsewhere();
  expect(server.calls).toHaveLength(2);
  await goBack();
  // Only whoever asks for a refresh is shown one.
  screen.getByText('phone');
  await answer(2, ['phone', 'tablet']);
  screen.getByText('phone,tablet');
  expect(server.calls).toHaveLength(3);
});

it('takes a return to the application after a minute for a visit of the screen in front', async () => {
  const phone = fakePhone();
  await openAlone(Devices);
  await answer(0, ['phone']);
  const returnAfter = async (awayMs: number) => {
    await phone.leave();
    await phone.comeBack(awayMs);
    await pass();
  };
  // As long as a prompt of the phone may be open.
  await returnAfter(59_000);
  // Even an hour away loads nothing while another screen covers this one. Going back to it then
  // sends a single request, number 1, for the focus.
  await goElsewhere();
  await returnAfter(3_600_000);
  expect(server.calls).toHaveLength(1);
  await goBack();
  await answer(1, ['phone']);
  // Exactly a minute is enough, where 59 seconds weren't, and this time the screen is in front, so
  // request 2 goes out without a change of focus.
  await returnAfter(60_000);
  await answer(2, ['phone', 'tablet']);
  screen.getByText('phone,tablet');
  expect(server.calls).toHaveLength(3);
});
