import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { createToastHost } from '@/kit/overlays/createToastHost';
import { ToastContext } from '@/kit/overlays/useToast';
import { useLoadingToast } from './useLoadingToast';

beforeEach(() => void jest.useFakeTimers());

it.each([
  ['the work is done', (end: () => void) => act(async () => end())],
  ['the screen closes first', (_: () => void, close: () => void) => close()],
])('shows that something is under way until %s', async (_, happen) => {
  const host = createToastHost();
  const { result, unmount } = renderHook(useLoadingToast, {
    wrapper: ({ children }: PropsWithChildren) => (
      <ToastContext value={host}>{children}</ToastContext>
    ),
  });
  let end = () => {};
  const work = new Promise<void>((resolve) => {
    end = resolve;
  });
  void result.current(() => work);
  // As long as the server may take.
  act(() => jest.advanceTimersByTime(60_000));
  expect(host.getState()).toMatchObject({ kind: 'shown', toast: { isLoading: true } });
  await happen(end, unmount);
  expect(host.getState().kind).toBe('leaving');

  host.toast.show('Saved');
  unmount();
  expect(host.getState().kind).toBe('shown');
});
