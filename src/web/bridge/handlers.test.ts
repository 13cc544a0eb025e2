/*
 * Tests the handlers of the single calls, and the rules they rest on, through the replies a page
 * would get. `ask` makes a call and resolves with its reply, and `outcomeOf` reduces that to code
 * and message. Requests end at the test server, where a test waits for the call with a given index
 * and then answers, refuses or fails it. The other handlers get their effects as mocks, so a test
 * can also check that a refused call had none.
 */
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { reportedCalls } from '@/platform/analytics';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { type ActivationResult, createActivateCardHandler } from './activateCardHandler';
import { createAgreementConsentHandler } from './agreementConsentHandler';
import type { BridgeHandler, BridgeReply } from './bridgeProtocol';
import { buildRemoveRouteAction, checkNavigation } from './navigationRules';
import {
  createCloseWebviewHandler,
  createNavigateHandler,
  createSetTitleHandler,
} from './pageHandlers';
import { createRequestHandler } from './requestHandler';
import { isListedPath, isSafePath } from './requestRules';

/**
 * Allowed through a prefix, whereas the path below is allowed only as an exact match.
 */
const LOAN = '/velk-service-transaction/fundra/private/v1/loan/apply';
const PAYEES = '/velk-service-user/customer/payeeAccountInfo/myList';

const { server } = prepareScreenTests();

/** Makes a call as a page would; resolves with the reply. */
function ask(handler: BridgeHandler, payload: object, requestId = 'a'): Promise<BridgeReply> {
  return new Promise((respond) => {
    handler({ requestId, ...payload }, { url: '', host: '', respond });
  });
}

const outcomeOf = async (answer: Promise<BridgeReply>) => {
  const { code, msg } = await answer;
  return [code, msg];
};

describe('request', () => {
  const setUp = (showChallenge = jest.fn()) => ({
    showChallenge,
    handler: createRequestHandler({ getLanguage: () => 'zh', showChallenge }),
  });

  // The limit counts the leading slash: 1 + 199 = 200 characters pass, 201 don't. Queries, dot
  // segments, percent escapes, backslashes, line breaks and doubled slashes are refused too, as is
  // whatever isn't text.
  it.each([
    [`/${'a'.repeat(199)}`, true],
    [`/${'a'.repeat(200)}`, false],
    [`${PAYEES}?x=1`, false],
    ['/a/../b', false],
    ['/a%2e%2e/b', false],
    ['//evil.example/a', false],
    ['/a//b', false],
    ['/a\\b', false],
    ['/a\n', false],
    ['https://evil.example', false],
    ['', false],
    [null, false],
  ])('the shape of %s is safe: %s', (path, isSafe) => {
    expect(isSafePath(path)).toBe(isSafe);
  });

  // The listed prefix ends with a slash, which is why '/v10/loan' doesn't pass as part of '/v1/'.
  // An exact path allows nothing beyond itself, not even a trailing slash.
  it.each([
    [PAYEES, true],
    [`${PAYEES}/`, false],
    [LOAN, true],
    ['/velk-service-transaction/fundra/private/v1/', true],
    ['/velk-service-transaction/fundra/private/v10/loan', false],
    ['/velk-service-user/customer/info', false],
  ])('%s is listed: %s', (path, isListed) => {
    expect(isListedPath(path)).toBe(isListed);
    // `null` in place of the rules lifts the restriction, while leaving the argument out applies
    // the built-in list.
    expect(isListedPath(path, null)).toBe(true);
    // The prefixes '/' and '/velk' match nothing, although each of these paths starts with them.
    expect(isListedPath(path, { paths: [], prefixes: ['/', '/velk'] })).toBe(false);
  });

  // The checks run in the order method, shape of the path, list of paths. Methods are compared in
  // lower case only, so 'POST' fails before its valid path is looked at.
  it.each([
    [{ method: 'POST', path: PAYEES }, -1, 'invalid method'],
    [{ method: 'post', path: '/a?b' }, -1, 'invalid path'],
    [{ method: 'get', path: '/velk-service-user/customer/info' }, -2, 'path not allowed'],
  ])('refuses %j', async (payload, code, msg) => {
    const { handler } = setUp();
    expect(await outcomeOf(ask(handler, payload))).toEqual([code, msg]);
    expect(server.calls).toHaveLength(0);
  });

  it('sends a query in the present language, and its answer back', async () => {
    const { handler } = setUp();
    // For a 'get' the `data` of the page travels as query parameters; the 'post' tests find it in
    // the body.
    const answer = ask(handler, { method: 'get', path: PAYEES, data: { page: 1 } });
    const call = await server.call(0);
    expect(call.request).toMatchObject({ method: 'get', params: { page: 1 } });
    expect(call.request.headers.language).toBe('zh');
    call.answer({ total: 0 });
    expect(await answer).toEqual({ requestId: 'a', code: 0, msg: '', data: { total: 0 } });
  });

  it('has ten calls under way at most, each under its own name', async () => {
    const { handler } = setUp();
    const call = { method: 'post', path: PAYEES };
    const names = Array.from({ length: 10 }, (_, index) => `call-${index}`);
    const answers = names.map((name) => ask(handler, { ...call, data: { name } }, name));
    // Ten calls are already under way, yet the reply is -1 and not -4: a repeated id is noticed
    // before the limit is.
    expect(await outcomeOf(ask(handler, call, 'call-3'))).toEqual([-1, 'duplicate requestId']);
    expect(await outcomeOf(ask(handler, call, 'more'))).toEqual([
      -4,
      'too many in-flight requests',
    ]);

    // Ending one call frees both its place and its id, so 'call-0' can be used again. The new
    // request has index 10 because the two refused calls never reached the server.
    (await server.call(0)).refuse({ code: 10030010, msg: 'No.' });
    expect(await outcomeOf(answers[0] as Promise<BridgeReply>)).toEqual([10030010, 'No.']);
    void ask(handler, { ...call, data: { name: 'again' } }, 'call-0');
    expect((await server.call(10)).body).toEqual({ name: 'again' });
  });

  // Names neither a type nor a lifetime, so the tests below also show the defaults 'SMS_OTP' and 0
  // seconds.
  const challenge = { needOtp: true, challenge: { challengeId: 'c', maskedMobile: '****4567' } };

  it('sends the same call again with the proof that the server asked for', async () => {
    const proof = { code: 0, checkCredentials: 'proof', sessionId: 's' };
    const { handler, showChallenge } = setUp(jest.fn(async () => proof));
    // The page supplies a `checkCredentials` of its own. The second request must carry the one
    // that the challenge produced, with the other data kept.
    const data = { term: 12, checkCredentials: 'forged' };
    const answer = ask(handler, { method: 'post', path: LOAN, data });
    (await server.call(0)).answer(challenge);
    const second = await server.call(1);
    expect(second.body).toEqual({ term: 12, challengeId: 'c', checkCredentials: 'proof' });
    // A second demand for proof isn't met with another challenge. It goes to the page as the data
    // of a successful call, and `showChallenge` has run once.
    second.answer(challenge);
    expect(await answer).toMatchObject({ code: 0, data: challenge });
    expect(showChallenge.mock.calls).toEqual([
      [
        {
          path: LOAN,
          challengeId: 'c',
          challengeType: 'SMS_OTP',
          maskedMobile: '****4567',
          expireSeconds: 0,
        },
      ],
    ]);
  });

  it('shows one challenge at a time', async () => {
    // This challenge never settles, so the first call keeps it open for the rest of the test and
    // the second is turned away with -604.
    const { handler, showChallenge } = setUp(jest.fn(() => new Promise(() => {})));
    void ask(handler, { method: 'post', path: LOAN, data: { call: 1 } }, 'first');
    const second = ask(handler, { method: 'post', path: LOAN, data: { call: 2 } }, 'second');
    (await server.call(0)).answer(challenge);
    (await server.call(1)).answer(challenge);
    expect(await outcomeOf(second)).toEqual([-604, 'otp challenge busy']);
    expect(showChallenge).toHaveBeenCalledTimes(1);
    // Two requests in all: neither call was sent a second time, because neither obtained a proof.
    expect(server.calls).toHaveLength(2);
  });

  // The outcome is derived from the code of the envelope: 0 is a success, 10022220 is reported as
  // a replay and not as a failure, and 7 stands for other codes. The event carries the code as
  // text.
  it.each([
    [{ code: 0 }, { result: 'success', submission_type: 'new' }],
    [
      { code: 10022220, msg: '' },
      { result: 'idempotent_replay', submission_type: 'idempotent_replay', error_code: '10022220' },
    ],
    [
      { code: 7, msg: '' },
      { result: 'failure', submission_type: 'new', error_code: '7' },
    ],
  ])('reports a loan application that ends with %j', async (envelope, event) => {
    const { handler } = setUp();
    const answer = ask(handler, { method: 'post', path: LOAN });
    (await server.call(0)).refuse(envelope);
    await answer;
    expect(reportedCalls.at(-1)).toMatchObject({
      values: ['submit_result', { ...event, application_source: 'APP' }],
    });
  });

  // A list, plain text and an object with a nested `null` must all arrive unchanged, since the
  // body isn't required to be an object of named fields.
  it.each([['a', 'list'], 'text', { more: [null] }])(
    'sends %j as the page gave it',
    async (data) => {
      const { handler } = setUp();
      void ask(handler, { method: 'post', path: PAYEES, data });
      expect((await server.call(0)).body).toEqual(data);
    },
  );

  // A code that isn't a number can't be passed on, so the page gets -3 with the server's message.
  // A request without an answer also gives -3, here with the message of the error.
  it('answers -3 when the call got no answer, or none with a code', async () => {
    const { handler } = setUp();
    const unreadable = ask(handler, { method: 'post', path: PAYEES });
    (await server.call(0)).refuse({ code: 'E7' as unknown as number, msg: 'Odd.' });
    expect(await outcomeOf(unreadable)).toEqual([-3, 'Odd.']);

    const answer = ask(handler, { method: 'post', path: LOAN });
    (await server.call(1)).fail(new Error('Network Error'));
    expect(await outcomeOf(answer)).toEqual([-3, 'Network Error']);
    expect(reportedCalls.at(-1)).toMatchObject({
      values: ['submit_result', { result: 'failure', error_code: 'network' }],
    });
  });
});

describe('navigate', () => {
  // Once such a table is given, a route must be in it, its required names must be present, and
  // names beyond the required and optional ones are refused.
  const rules = { Card: { required: ['id'], optional: ['tab'] } };

  // Without a table each non-empty text is accepted as a route, but parameters must still be
  // absent or a plain object: a list and `null` give -301. 'toString' gives -300 because an
  // inherited member is no rule.
  it.each([
    ['Anything', undefined, undefined, 0],
    ['Anything', { id: 1 }, undefined, 0],
    ['', {}, undefined, -300],
    [['Card'], {}, undefined, -300],
    ['Card', [], undefined, -301],
    ['Card', null, undefined, -301],
    ['Card', { id: 1, tab: 2 }, rules, 0],
    ['Card', { tab: 2 }, rules, -301],
    ['Card', { id: 1, more: 2 }, rules, -301],
    ['Card', undefined, rules, -301],
    ['toString', {}, rules, -300],
  ])('%s with %j under %j: %i', (route, params, table, code) => {
    expect(checkNavigation(route, params, table)).toBe(code);
  });

  it('answers before it leaves the page', async () => {
    // One list collects the reply, the push and the removal, so the comparison checks their order
    // and not just that they happened.
    const steps: unknown[] = [];
    const handler = createNavigateHandler({
      push: (route, params) => {
        steps.push([route, params]);
        // Tells whether the push succeeded. The web page is removed only after a success,
        // otherwise the user would lose it without getting the new screen.
        return route === 'Card';
      },
      getWebviewRouteKey: () => 'page-1',
      removeRouteByKey: (key) => steps.push(key),
    });
    const respond = (reply: BridgeReply) => steps.push(reply.code);
    await handler(
      { requestId: 'a', route: 'Card', closeWeb: true },
      { url: '', host: '', respond },
    );
    expect(steps).toEqual([0, ['Card', undefined], 'page-1']);
    steps.length = 0;
    // The reply is still 0 because it leaves before the push is tried. The page doesn't learn that
    // 'Nowhere' led nowhere, and it stays open.
    expect(await outcomeOf(ask(handler, { route: 'Nowhere', closeWeb: true }))).toEqual([0, '']);
    expect(steps).toEqual([['Nowhere', undefined]]);
    expect(await outcomeOf(ask(handler, { route: 'Card', closeWeb: 'true' }))).toEqual([
      -1,
      'invalid closeWeb',
    ]);
  });

  it('takes the page out from below the new screen, but never the last one', () => {
    const state = (...keys: string[]) => ({
      type: 'stack',
      key: 'root',
      stale: false as const,
      routeNames: [],
      index: 0,
      routes: keys.map((key) => ({ key, name: key })),
    });
    // Taking 'page' out of three routes leaves two, and the index becomes 1 so that 'card', the
    // last one, is on top.
    expect(buildRemoveRouteAction(state('tabs', 'page', 'card'), 'page')).toMatchObject({
      payload: { index: 1, routes: [{ key: 'tabs' }, { key: 'card' }] },
    });
    // No action is made when the key is gone already, or when its route is the only one left.
    expect(buildRemoveRouteAction(state('tabs', 'card'), 'page')).toBeUndefined();
    expect(buildRemoveRouteAction(state('page'), 'page')).toBeUndefined();
  });
});

test('closeWebview leaves only a screen that has another below it', async () => {
  const close = jest.fn();
  // Starts with `false` and is switched later on the same handler, which shows that the question
  // is asked anew on each call.
  const canClose = jest.fn(() => false);
  const handler = createCloseWebviewHandler({ canClose, close });
  expect(await outcomeOf(ask(handler, {}))).toEqual([-400, 'cannot close webview']);
  expect(close).not.toHaveBeenCalled();
  canClose.mockReturnValue(true);
  expect(await outcomeOf(ask(handler, {}))).toEqual([0, '']);
  expect(close).toHaveBeenCalledTimes(1);
});

// 64 characters are the longest title accepted, and an empty one is valid. When setting the title
// throws, the page gets a fixed text instead of the error's own message 'gone'.
test.each([
  ['x'.repeat(64), 0, ''],
  ['', 0, ''],
  ['x'.repeat(65), -1, 'title too long'],
  [7, -1, 'invalid title'],
  ['throw', -1, 'set title failed'],
])('setTitle %s: %i', async (title, code, msg) => {
  const setTitle = (text: string) => {
    if (text === 'throw') throw new Error('gone');
  };
  expect(await outcomeOf(ask(createSetTitleHandler({ setTitle }), { title }))).toEqual([code, msg]);
});

describe('agreementConsent', () => {
  // The spaces around the id are deliberate input: they must reach `postConsent` as they are,
  // because the check for blank text doesn't trim what it returns.
  const agreement = { agreementId: ' 1 ', agreementType: 'TERMS', agreementVersion: '2' };
  const phone = { areaCode: '+65', mobileNo: '81234567' };
  const setUp = (mobileNo = phone.mobileNo) => {
    const postConsent = jest.fn(async (_record: object) => ({
      code: 0,
      msg: 'ok',
      data: { id: 1 },
    }));
    const getPhone = () => ({ ...phone, mobileNo });
    return { postConsent, handler: createAgreementConsentHandler({ getPhone, postConsent }) };
  };

  // Each payload breaks one rule: the action is case-sensitive, blank text counts as missing, the
  // number 2 isn't text, and 'true' isn't a boolean. None of them may be posted.
  it.each([
    [{ ...agreement, action: 'Confirm' }, -500, 'invalid action'],
    [{ action: 'view' }, -501, 'missing agreementId'],
    [{ ...agreement, action: 'view', agreementType: '  ' }, -501, 'missing agreementType'],
    [{ ...agreement, action: 'view', agreementVersion: 2 }, -501, 'missing agreementVersion'],
    [{ ...agreement, action: 'confirm', agreed: 'true' }, -503, 'missing agreed'],
  ])('refuses %j', async (payload, code, msg) => {
    const { handler, postConsent } = setUp();
    expect(await outcomeOf(ask(handler, payload))).toEqual([code, msg]);
    expect(postConsent).not.toHaveBeenCalled();
  });

  it('needs the phone of the account', async () => {
    const { handler } = setUp('');
    const answer = ask(handler, { ...agreement, action: 'view' });
    expect(await outcomeOf(answer)).toEqual([-502, 'no account phone']);
  });

  it('posts what the page named, for the phone of the account', async () => {
    const { handler, postConsent } = setUp();
    // Covers the optional fields at once: the page's own `mobileNo` is ignored, the blank
    // `productCode` is left out, `segmentType` is kept, and the empty `channel` falls back to
    // 'app'.
    const stranger = { mobileNo: '90000000', productCode: ' ', segmentType: 'S', channel: '' };
    const view = { ...agreement, ...stranger, action: 'view', agreed: true };
    expect(await ask(handler, view)).toMatchObject({ code: 0, msg: 'ok', data: { id: 1 } });
    const record = { ...agreement, ...phone, signupScene: 'AS', channel: 'app', segmentType: 'S' };
    expect(postConsent.mock.calls).toEqual([[{ ...record, action: 'view' }]]);
    // A view is posted but not tracked; only confirmations are.
    expect(reportedCalls).toEqual([]);
  });

  // Declining is a decision too, so `false` must be posted and not treated as a missing value.
  it.each([true, false])('posts the decision of the page as it was made: %s', async (agreed) => {
    const { handler, postConsent } = setUp();
    await ask(handler, { ...agreement, action: 'confirm', agreed });
    expect(postConsent.mock.lastCall).toEqual([expect.objectContaining({ agreed })]);
  });

  it('reports how a confirmation ended', async () => {
    const { handler, postConsent } = setUp();
    // An answer with a code other than 0 is passed to the page unchanged and tracked as a failure.
    // The `agreed: false` below plays no part in that result.
    postConsent.mockResolvedValueOnce({ code: 9, msg: 'No.', data: { id: 0 } });
    const confirm = { ...agreement, action: 'confirm', agreed: false };
    expect(await outcomeOf(ask(handler, confirm))).toEqual([9, 'No.']);
    expect(reportedCalls.at(-1)).toMatchObject({
      values: ['confirm_result', { result: 'failure', agreement_type: 'TERMS' }],
    });
    // Here the post itself rejects. The page still gets a reply, with -1 and the message of the
    // error.
    postConsent.mockRejectedValueOnce(new Error('broken'));
    expect(await outcomeOf(ask(handler, confirm))).toEqual([-1, 'broken']);
  });
});

describe('activateCard', () => {
  // The flags are spread last, so each card below states just what sets it apart from the default.
  const card = (cardNoNotDecrypt: string, flags: Partial<CreditCardRecord>): CreditCardRecord => ({
    customerCardInfoId: 5,
    cardNo: 'no',
    cardProductNo: 'P',
    cardProductName: 'Card',
    dispalyCardNo2: '**** 1',
    currency: 'SGD',
    currencyBalanceView: 0,
    cardNoNotDecrypt,
    virtualActivateFlag: 1,
    ...flags,
  });
  // Only 'waiting' can be activated. The others are refused with -203: one for its activation
  // flag, one for its block flag, and one because it has no card number yet.
  const cards = [
    card('waiting', { cardBlockFlag: 3 }),
    card('active', { virtualActivateFlag: 2 }),
    card('frozen', { cardBlockFlag: 2 }),
    card('being made', { cardNo: '' }),
  ];
  const setUp = (startActivation = jest.fn()) =>
    createActivateCardHandler({
      getCardList: () => cards,
      loadCardList: async () => {},
      startActivation,
    });

  // The card's name is checked before the type, and both before the card is looked up. The type
  // must be the number 2: 1 has a refusal of its own, and the text '2' is invalid.
  it.each([
    [{ activateType: 2 }, -1, 'invalid cardNoNotDecrypt'],
    [{ cardNoNotDecrypt: 'waiting', activateType: 1 }, -1, 'activateType 1 not supported'],
    [{ cardNoNotDecrypt: 'waiting', activateType: '2' }, -1, 'invalid activateType'],
    [{ cardNoNotDecrypt: 'other', activateType: 2 }, -202, 'card not found'],
    [{ cardNoNotDecrypt: 'active', activateType: 2 }, -203, 'card not eligible for activation'],
    [{ cardNoNotDecrypt: 'frozen', activateType: 2 }, -203, 'card not eligible for activation'],
    [{ cardNoNotDecrypt: 'being made', activateType: 2 }, -203, 'card not eligible for activation'],
  ])('refuses %j', async (payload, code, msg) => {
    expect(await outcomeOf(ask(setUp(), payload))).toEqual([code, msg]);
  });

  it('loads the cards before it says that there is none', async () => {
    // Read through `getCardList` on each call, so the handler sees the new list as soon as the
    // load has replaced it.
    let known: CreditCardRecord[] = [];
    const loadCardList = jest.fn(async () => {});
    const startActivation = jest.fn(async () => ({ code: 0, msg: '', data: null }));
    const handler = createActivateCardHandler({
      getCardList: () => known,
      loadCardList,
      startActivation,
    });
    const payload = { cardNoNotDecrypt: 'waiting', activateType: 2 };

    // The failed load ends the call with -3 and not with 'card not found', since a card can't be
    // called missing while the list is unknown.
    loadCardList.mockRejectedValueOnce(new Error('Network Error'));
    expect(await outcomeOf(ask(handler, payload))).toEqual([-3, 'Network Error']);
    loadCardList.mockImplementationOnce(async () => {
      known = cards;
    });
    expect(await outcomeOf(ask(handler, payload))).toEqual([0, '']);
    expect(await outcomeOf(ask(handler, payload))).toEqual([0, '']);
    // Three calls but two loads: the first failed, the second filled the list, and the third found
    // the card without loading.
    expect(loadCardList).toHaveBeenCalledTimes(2);
  });

  it('activates one card at a time', async () => {
    // Replaced by the resolver of the pending activation once it starts, which lets the test
    // decide when the first call ends.
    let finish = (_result: ActivationResult) => {};
    const start = jest.fn(
      () =>
        new Promise<ActivationResult>((resolve) => {
          finish = resolve;
        }),
    );
    const handler = setUp(start);
    // The name matches 'waiting' regardless of case, and the context 'other' is passed on as
    // 'generic'.
    const payload = { cardNoNotDecrypt: 'WAITING', activateType: 2, context: 'other' };
    const first = ask(handler, payload);
    // The first activation is still open, so the same card is refused with -204 and nothing is
    // started twice.
    expect(await outcomeOf(ask(handler, payload))).toEqual([
      -204,
      'activation already in progress',
    ]);
    expect(start.mock.calls).toEqual([[{ card: cards[0], context: 'generic' }]]);
    finish({ code: -200, msg: 'user cancelled', data: null });
    expect(await outcomeOf(first)).toEqual([-200, 'user cancelled']);
    // Reaching this activation shows that a cancelled one releases the lock. The rejection is
    // plain text and not an `Error`, so the page gets the fixed message.
    start.mockRejectedValueOnce('gone');
    expect(await outcomeOf(ask(handler, payload))).toEqual([-1, 'activation flow error']);
  });
});
