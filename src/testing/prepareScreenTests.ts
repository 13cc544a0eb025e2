import { act } from '@testing-library/react-native';
import { reportedCalls } from '@/platform/analytics';
import { FakeServer } from './FakeServer';
import { expectEverythingDrawn, quietConsole } from './quietConsole';

/**
 * Gives the tests of a file, or of a group, a server that each of them finds without calls, a quiet
 * console, no reported events, and a clock that `pass` moves. A test in which something couldn't be
 * drawn has failed, whatever stood in for it:
 *
 *     const { server } = prepareScreenTests();
 */
export function prepareScreenTests(): { server: FakeServer } {
  const server = new FakeServer();
  beforeEach(() => {
    jest.useFakeTimers();
    quietConsole();
    reportedCalls.length = 0;
    server.start();
  });
  afterEach(async () => {
    expectEverythingDrawn();
    await act(() => server.stop());
    jest.useRealTimers();
    jest.restoreAllMocks();
  });
  return { server };
}

/** Lets everything happen that is due within this time. */
export const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
