/*
 * Tests the bridge from the text of a message to the script that carries the reply back. The
 * dispatcher is driven with JSON as a page would send it, and the scripts are executed with `new
 * Function` against plain objects that take the place of `window` or `location`. The last group
 * calls the handlers of `defineCall` directly to count their replies. The list of reported calls
 * is shared by the tests, so it is emptied before each of them.
 */
import { reportedCalls } from '@/platform/analytics';
import { quietConsole } from '@/testing/quietConsole';
import type { BridgeContext, BridgeHandlers, BridgeReply } from './bridgeProtocol';
import { buildManifestScript, buildReceiveScript, createGuardedInjector } from './bridgeScripts';
import { createBridgeOnMessage } from './createBridgeOnMessage';
import { defineCall } from './defineCall';

const TRUSTED = 'https://www.localhost/page';
/**
 * Begins with the whole allowed host name, so a check that compared only the start of the host
 * would let it pass.
 */
const STRANGER = 'https://www.localhost.evil.example/page';

beforeEach(() => {
  quietConsole();
  reportedCalls.length = 0;
});

afterEach(() => jest.restoreAllMocks());

/** Runs scripts as a page would, and gives what its own functions and globals have seen. */
function createPage() {
  // `run` hands `page` to the script under the name `window`, so what the script calls or sets
  // there ends up in `received` or on `page`.
  const received: unknown[] = [];
  const page = { __velkBridgeReceive: (reply: unknown) => received.push(reply), __velkBridge: {} };
  const run = (script: string) => new Function('window', script)(page);
  return { page, received, run };
}

const reply = (changes: Partial<BridgeReply> = {}): BridgeReply => ({
  requestId: 'a',
  code: 0,
  msg: '',
  data: null,
  ...changes,
});

describe('the dispatcher', () => {
  function setUp(navigate: BridgeHandlers['navigate'] = jest.fn()) {
    const { received, run } = createPage();
    const onUnhandled = jest.fn();
    const unused = jest.fn();
    const extraHandlers: BridgeHandlers = {
      request: unused,
      activateCard: unused,
      navigate,
      closeWebview: unused,
      setTitle: unused,
      agreementConsent: unused,
    };
    // With `run` as the injector a reply is executed at once, and `received` can be checked right
    // after `send`.
    const receive = createBridgeOnMessage({ extraHandlers, inject: run, onUnhandled });
    const send = (message: unknown, url?: string) =>
      receive({ text: JSON.stringify(message), url });
    return { receive, send, received, onUnhandled };
  }

  // The sender is a foreign host in each case, yet the screen still gets the message: the host is
  // checked only after a handler has been found. 'toString' and '__proto__' name inherited members
  // and must not be found as handlers.
  it.each([
    ['<html>', undefined],
    ['null', null],
    ['5', 5],
    ['["navigate"]', ['navigate']],
    ['{"type":7}', { type: 7 }],
    ['{"type":"toString"}', { type: 'toString' }],
    ['{"type":"__proto__"}', { type: '__proto__' }],
    ['{"type":"apply"}', { type: 'apply' }],
  ])('leaves %s to the screen, whatever its host', (text, parsed) => {
    const { receive, onUnhandled } = setUp();
    receive({ text, url: STRANGER });
    // The number of arguments is part of the check: text that isn't JSON comes alone, while the
    // JSON text 'null' comes with its parsed value `null`.
    expect(onUnhandled.mock.calls).toEqual([parsed === undefined ? [text] : [text, parsed]]);
  });

  // Both types have a handler here, so these messages fail on the host alone. They must reach
  // neither the handler, the screen nor the analytics, and no reply goes back.
  it.each([STRANGER, 'https://evil.example\\@www.localhost/', 'null', '', undefined])(
    'drops a call from %s without a word',
    (url) => {
      const navigate = jest.fn();
      const { send, onUnhandled, received } = setUp(navigate);
      send({ type: 'navigate', payload: { requestId: 'a' } }, url);
      send({ type: 'track', payload: { event: 'visit' } }, url);
      expect(navigate).not.toHaveBeenCalled();
      expect(onUnhandled).not.toHaveBeenCalled();
      expect([received, reportedCalls]).toEqual([[], []]);
    },
  );

  it('hands the events of an allowed page to the analytics', () => {
    const { send, received } = setUp();
    send({ type: 'track', payload: { event: 'visit', params: { page: 'a' } } }, TRUSTED);
    expect(reportedCalls.at(-1)).toMatchObject({ values: ['visit', { page: 'a' }] });
    expect(received).toEqual([]);
  });

  it('brings a reply back and outlives a handler that throws', () => {
    const { send, received } = setUp((payload, { respond, host }) => {
      if (payload === 'throw') throw new Error('broken');
      respond?.(reply({ msg: host }));
    });
    // The first call throws inside the handler and gets no reply. The second shows that the
    // dispatcher still works, so exactly one reply is expected.
    send({ type: 'navigate', payload: 'throw' }, TRUSTED);
    send({ type: 'navigate' }, TRUSTED);
    expect(received).toEqual([reply({ msg: 'www.localhost' })]);
  });
});

describe('scripts', () => {
  it('deliver a reply unchanged, whatever it holds', () => {
    const { received, run } = createPage();
    // Holds quotes, a backslash, a closing script tag and both Unicode line separators, each of
    // which could end or break a string literal if it were pasted into the script as it is.
    const hostile = reply({
      msg: '\u2028\u2029"));alert(1);//</script>\\',
      data: { "'": ['`1`'] },
    });
    const script = buildReceiveScript(hostile);
    run(script);
    expect(received).toEqual([hostile]);
    expect(script).not.toMatch(/[\u2028\u2029]/);
    // This `window` has no receiving function. The script's own `try` has to swallow the resulting
    // TypeError.
    expect(() => new Function('window', script)({})).not.toThrow();
  });

  it('tell a page what it may ask', () => {
    const { page, run } = createPage();
    run(buildManifestScript(false));
    expect(page.__velkBridge).toEqual({
      support: { version: '1.1.0', types: ['track'], features: {} },
    });
    // Runs on the same page as the first manifest: `__velkBridge` is kept, and its `support` is
    // replaced.
    run(buildManifestScript(true));
    expect(page.__velkBridge).toMatchObject({
      support: {
        types: [
          ...['track', 'request', 'activateCard', 'navigate', 'closeWebview', 'setTitle'],
          'agreementConsent',
        ],
        features: { 'request.needOtp': true },
      },
    });
  });

  // One foreign address is enough to hold the script back, whether it comes first or second.
  it.each([
    [[TRUSTED], true],
    [[TRUSTED, TRUSTED], true],
    [[STRANGER, TRUSTED], false],
    [[TRUSTED, STRANGER], false],
    [['about:blank'], false],
  ])('reach the pages %j: %s', (urls, isDelivered) => {
    const inject = jest.fn();
    createGuardedInjector(() => urls, inject)('script');
    expect(inject).toHaveBeenCalledTimes(isDelivered ? 1 : 0);
  });

  // The guard sees two allowed addresses and injects each time. What decides here is the
  // `location.hostname` test inside the script, at the moment it runs.
  it.each([
    ['www.localhost', 1],
    ['www.localhost.evil.example', 0],
    ['', 0],
  ])('do nothing in a page that has slipped in: %s', (hostname, runs) => {
    const page = { location: { hostname }, deliver: jest.fn() };
    const run = (script: string) =>
      new Function('location', 'deliver', script)(page.location, page.deliver);
    createGuardedInjector(() => [TRUSTED, TRUSTED], run)('deliver();');
    expect(page.deliver).toHaveBeenCalledTimes(runs);
  });
});

describe('a call', () => {
  const answerOf = async (handler: ReturnType<typeof defineCall>, payload: unknown) => {
    const respond = jest.fn();
    const context: BridgeContext = { url: TRUSTED, host: 'www.localhost', respond };
    await handler(payload, context);
    return respond.mock.calls;
  };

  it('has exactly one reply, whatever happens', async () => {
    const run = jest.fn();
    const handler = defineCall('navigate', { read: () => null, run });
    // None of these six yields a usable id, so the reply carries an empty `requestId` and `run` is
    // never reached.
    for (const payload of [null, 'text', [], {}, { requestId: '' }, { requestId: 7 }]) {
      expect(await answerOf(handler, payload)).toEqual([
        [reply({ requestId: '', code: -1, msg: 'invalid requestId' })],
      ]);
    }
    expect(run).not.toHaveBeenCalled();

    // The outcomes are used up in order: an empty outcome takes the defaults of a success, an
    // `Error` gives its message, and the rejection with 7, which has no message, gives 'internal
    // error'.
    run.mockReturnValueOnce({}).mockRejectedValueOnce(new Error('broken')).mockRejectedValue(7);
    const payload = { requestId: 'a' };
    expect(await answerOf(handler, payload)).toEqual([[reply()]]);
    expect(await answerOf(handler, payload)).toEqual([[reply({ code: -1, msg: 'broken' })]]);
    expect(await answerOf(handler, payload)).toEqual([
      [reply({ code: -1, msg: 'internal error' })],
    ]);

    // `afterReply` throws only after the reply has gone out, so the page still sees a success and
    // no second reply follows.
    const failing = () => ({
      afterReply: () => {
        throw new Error('late');
      },
    });
    run.mockImplementation(failing);
    expect(await answerOf(handler, payload)).toEqual([[reply()]]);
  });

  it('does nothing where there is no way back into the page', async () => {
    const run = jest.fn();
    const handler = defineCall('navigate', { read: () => null, run });
    await handler({ requestId: 'a' }, { url: TRUSTED, host: 'www.localhost' });
    expect(run).not.toHaveBeenCalled();
  });
});
