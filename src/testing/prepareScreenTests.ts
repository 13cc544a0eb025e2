import { act } from '@testing-library/react-native';
import { reportedCalls } from '@/platform/analytics';
import { FakeServer, type ServerCall } from './FakeServer';
import { pass } from './pass';
import { expectEverythingDrawn, quietConsole } from './quietConsole';

export { pass };

/**
 * Begins every file of screen tests. Each test finds a server without calls, a quiet console, no
 * reported events, and a clock that stands until `pass` moves it. A test in which something couldn't
 * be drawn has failed, whatever stood in for it.
 *
 *     const { answer, refuse, server } = prepareScreenTests();
 *
 *     it('keeps the name when the server refuses another', async () => {
 *       server.when('/device/list', (call) => call.answer([{ name: 'Phone' }]));
 *       await openScreen('DeviceMgt');
 *       await fill('Name', 'Tablet');
 *       await press('Save');
 *       expect(await refuse('/device/name')).toEqual({ name: 'Tablet' });
 *       screen.getByText('Phone');
 *     });
 *
 * `openScreen` takes the screen as its route entry describes it, so nothing has to be set up but
 * what the customer has. `openAlone` is for hooks and components that need any screen around them.
 */
export function prepareScreenTests() {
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

  const settle = async (path: string, how: (call: ServerCall) => void) => {
    await pass();
    const call = server.waitingCallTo(path);
    how(call);
    await pass();
    return call.body;
  };

  return {
    server,
    /** Answers the call that waits at this path, and gives what was sent with it. */
    answer: (path: string, data?: unknown) => settle(path, (call) => call.answer(data)),
    /** The same for a refusal. */
    refuse: (path: string, refusal?: Parameters<ServerCall['refuse']>[0]) =>
      settle(path, (call) => call.refuse(refusal)),
  };
}
