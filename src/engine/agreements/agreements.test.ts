/*
 * Runs the agreement modules against a scripted server: only the HTTP client and the account's
 * user info are replaced. Each test queues answers per path, calls the public functions and then
 * looks at the results and at the bodies that were posted. The groups follow the flow from the
 * list of agreements to consent records, the Kestra application and the check once per login, and
 * end with small lookups and parsers. Much of what is tested is state kept between calls, so the
 * setup before each test matters.
 */
import { KESTRA_PRODUCT_CODE } from '@/engine/configuration/productFlags';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { announceLoginEnded } from '@/engine/session/loginEnd';
import { TokenService } from '@/engine/session/TokenService';
import { quietConsole } from '@/testing/quietConsole';
import { splitMobile } from './accountPhone';
import { fetchAgreementList, refreshRegisterAgreementUrls } from './agreementList';
import {
  checkAgreementUpdate,
  clearAgreementCachesOnLogout,
  getAgreementUpdateInfo,
  hasAgreedInSession,
  markAgreedInSession,
  reportViewedOnce,
  resolveAgreementById,
} from './agreementUpdate';
import {
  postSingleConsent,
  submitAgreementUpdateConsent,
  submitRegisterAgreementConsent,
} from './consentRecords';
import { isDeclarationChecked } from './declaration';
import { prepareKestraAgreements } from './kestraAgreements';

// Jest lifts these mocks above the imports, so the modules under test already receive the stub
// when they load.
jest.mock('@/engine/http/velkHttpClient', () => ({ velkHttpClient: { post: jest.fn() } }));
jest.mock('@/engine/user/UserInfoService', () => ({
  UserInfoService: {
    getInstance: () => ({ getUserInfo: () => ({ phoneNumberDecode: '+65 8123 4567' }) }),
  },
}));

/**
 * The last two segments of the paths, in the form that `endOf` produces.
 */
const LIST = 'privacy/list';
const CONSENT = 'petrane/consent';
const DECISION = 'privacy/popupDecision';
const PUSH = 'privacy/pushAgreement';

/**
 * The type is in mixed case on purpose: types are compared in upper case, but records must carry
 * them as the server wrote them.
 */
const PRIVACY = {
  agreementId: 'a1',
  agreementType: 'Privacy',
  agreementVersion: '1',
  policyUrl: 'https://policy',
};
/**
 * Has no `policyUrl`, so a search for the privacy link has to pass over it.
 */
const QFC = { agreementId: 'a2', agreementType: 'QFC', agreementVersion: '7' };
const CONSENT_RECORD = {
  ...PRIVACY,
  channel: 'app',
  areaCode: '+65',
  mobileNo: '81234567',
};
/**
 * Three kinds of failure. This one ends the login and isn't tried again; `REFUSAL` is an answer
 * from the server, and `OFFLINE` is an error of transport without one.
 */
const LOGOUT = { code: 11020090, msg: 'signed out', data: null };
const REFUSAL = { code: 5, msg: 'no', data: { field: 'x' } };
const OFFLINE = Object.assign(new Error('Network Error'), { code: 'ERR_NETWORK' });

const post = jest.mocked(velkHttpClient.post);

/** What the server does with the next calls of a path; the last answer holds for all further ones. */
type Answer = { data: unknown } | { refuse: unknown };

let answers: Record<string, Answer[]>;

function endOf(path: string): string {
  return path.split('/').slice(-2).join('/');
}

/**
 * Bodies in the order of posting; the length of the result also serves as the number of requests.
 */
function bodiesOf(path: string): unknown[] {
  return post.mock.calls.filter(([url]) => endOf(url) === path).map(([, body]) => body);
}

beforeEach(() => {
  quietConsole();
  // The login state lives in a module variable and would otherwise carry over from one test to the
  // next.
  clearAgreementCachesOnLogout();
  // No answer is set for `DECISION`: a test that gets as far as the decision has to supply its
  // own, or the request fails.
  answers = {
    [LIST]: [{ data: [PRIVACY, QFC] }],
    [CONSENT]: [{ data: {} }],
    [PUSH]: [{ data: {} }],
  };
  // The reset also drops an implementation that an earlier test put in, such as the promise that
  // never settles.
  post.mockReset().mockImplementation(async (path) => {
    const queue = answers[endOf(path)] ?? [];
    // Answers are used up until one is left, which then stays: a queue of a failure and a success
    // fails once and succeeds from then on.
    const answer = queue.length > 1 ? queue.shift() : queue[0];
    if (!answer || 'refuse' in answer) throw answer?.refuse;
    // The envelope sits inside the client's own `data`, which is why the modules read
    // `answer.data.data`.
    return { data: { code: 0, msg: 'ok', data: answer.data } };
  });
});

describe('the list of agreements', () => {
  test('is asked for once for the same types, however they are written', async () => {
    const lists = await Promise.all([
      fetchAgreementList(' privacy,, PRIVACY '),
      fetchAgreementList('PRIVACY'),
    ]);

    // The identical array, not just an equal one, shows that both callers shared a request.
    expect(lists[1]).toBe(lists[0]);
    expect(bodiesOf(LIST)).toEqual([{ agreementTypes: ['PRIVACY'] }]);
    expect(await fetchAgreementList(' , ,')).toEqual([]);

    await fetchAgreementList('HARBROOK-AGREEMENT');
    await fetchAgreementList('PRIVACY');
    // One request from above plus two here. Only the last list is kept, so the other type
    // displaced `PRIVACY`, and the blank types sent nothing.
    expect(bodiesOf(LIST)).toHaveLength(3);
  });

  // The columns are the name, the queued answers, the expected number of requests and the
  // resulting list. A failure is tried once more, except the end of the login; a null version is
  // read as undefined.
  test.each<[string, Answer[], number, unknown]>([
    ['a server without data', [{ data: {} }], 1, []],
    [
      'an agreement without a version',
      [{ data: [{ ...QFC, agreementVersion: null }] }],
      1,
      [{ ...QFC, agreementVersion: undefined }],
    ],
    ['a failure that passes', [{ refuse: OFFLINE }, { data: [QFC] }], 2, [QFC]],
    ['a failure that stays', [{ refuse: REFUSAL }], 2, []],
    ['the end of the login', [{ refuse: LOGOUT }], 1, []],
  ])('copes with %s', async (_, listAnswers, requests, list) => {
    answers[LIST] = listAnswers;

    expect(await fetchAgreementList('PRIVACY')).toEqual(list);
    expect(bodiesOf(LIST)).toHaveLength(requests);
  });

  // An empty list is dropped from the cache before the caller's await continues, so the second
  // call already sends a new request.
  test('is asked for again after an empty answer', async () => {
    answers[LIST] = [{ data: [] }, { data: [PRIVACY] }];

    expect(await fetchAgreementList('PRIVACY')).toEqual([]);
    expect(await fetchAgreementList('PRIVACY')).toEqual([PRIVACY]);
  });

  test('gives the links of the sign-up, if it arrives soon enough', async () => {
    // The two links are looked up separately, so they may come from different entries, and entries
    // without one are skipped.
    answers[LIST] = [{ data: [QFC, { ...PRIVACY, termsPolicyUrl: 'https://terms' }] }];
    expect(await refreshRegisterAgreementUrls()).toEqual({
      termsUrl: 'https://terms',
      privacyUrl: 'https://policy',
    });

    jest.useFakeTimers();
    // A request that never settles leaves only the time limit to end the wait. `toEqual` treats
    // undefined links as absent, hence the empty object.
    post.mockReturnValue(new Promise(() => undefined));
    const urls = refreshRegisterAgreementUrls();
    await jest.advanceTimersByTimeAsync(2000);
    jest.useRealTimers();
    expect(await urls).toEqual({});
  });
});

describe('consent records', () => {
  test('of the sign-up are posted once per agreement and phone', async () => {
    // The sign-up posts two records per round. First the privacy record is refused and the other
    // accepted; the second round posts only the refused one again, and the third posts nothing.
    // Null marks a record that needed no posting.
    answers[CONSENT] = [{ refuse: LOGOUT }, { data: {} }];

    const outcomes = async () =>
      (await submitRegisterAgreementConsent()).map(({ outcome }) => outcome);
    expect(await outcomes()).toEqual([{ ok: false, err: LOGOUT }, { ok: true }]);
    expect(await outcomes()).toEqual([{ ok: true }, null]);
    expect(await outcomes()).toEqual([null, null]);
    expect(bodiesOf(CONSENT)[0]).toEqual({
      agreementId: 'a1',
      agreementType: 'Privacy',
      agreementVersion: '1',
      agreed: true,
      channel: 'app',
      signupScene: 'AS',
      areaCode: '+65',
      mobileNo: '81234567',
    });
  });

  test('on their way are not posted a second time', async () => {
    await Promise.all([submitRegisterAgreementConsent(), submitRegisterAgreementConsent()]);
    // Two agreements, hence two posts; without sharing there would be four.
    expect(bodiesOf(CONSENT)).toHaveLength(2);
  });

  test.each<[string, Answer[], unknown]>([
    ['success', [{ data: 1 }], { code: 0, msg: 'ok', data: 1 }],
    ['a refusal', [{ refuse: REFUSAL }], REFUSAL],
    ['the end of the login', [{ refuse: LOGOUT }], LOGOUT],
    ['a failure of transport', [{ refuse: OFFLINE }], { code: -1, msg: '', data: null }],
  ])('of a web page hand back %s', async (_, consentAnswers, result) => {
    answers[CONSENT] = consentAnswers;
    // A blank required field is still sent and only warned about, while a blank `channelApplyNo`
    // is left out of the body.
    const record = { ...CONSENT_RECORD, mobileNo: ' ', segmentType: '', channelApplyNo: '  ' };

    expect(await postSingleConsent(record)).toEqual(result);
    expect(bodiesOf(CONSENT)[0]).toEqual({ ...CONSENT_RECORD, mobileNo: ' ' });
    expect(console.warn).toHaveBeenCalledWith(
      '[agreementConsent] 桥版必填字段为空,仍尝试提交',
      expect.objectContaining({ missing: ['mobileNo'] }),
    );
  });

  // The caller gets the server's refusal itself, and the single body below shows that it isn't
  // tried again.
  test('of an updated agreement reject once refused', async () => {
    answers[CONSENT] = [{ refuse: REFUSAL }];

    await expect(submitAgreementUpdateConsent(PRIVACY)).rejects.toBe(REFUSAL);
    expect(bodiesOf(CONSENT)).toEqual([
      expect.objectContaining({ action: 'confirm', agreed: true, agreementId: 'a1' }),
    ]);
  });
});

describe('a Kestra application', () => {
  // The type "other" matches nothing in the list and so yields no record. The "N" applies to the
  // fleet-card agreement: the privacy record is still expected as agreed.
  const application = {
    appliedRovuv: [{ productCode: KESTRA_PRODUCT_CODE }],
    applyExtraParms: { agreementType: 'qfc,privacy,other', segmentType: 'driver', agreed: 'N' },
    isScan: true,
    channelApplyNo: 'n1',
  };

  test('gives its fleet-card agreement and records its consents', async () => {
    expect(await prepareKestraAgreements(application)).toEqual(QFC);
    expect(bodiesOf(CONSENT)).toEqual([
      expect.objectContaining({ agreementType: 'Privacy', agreed: true }),
      expect.objectContaining({
        agreementType: 'QFC',
        agreed: false,
        segmentType: 'DRIVER',
        channel: 'qrcode',
        channelApplyNo: 'n1',
        productCode: KESTRA_PRODUCT_CODE,
      }),
    ]);
  });

  test('goes on without a late list, whose consents are recorded all the same', async () => {
    jest.useFakeTimers();
    const answer = post.getMockImplementation();
    // Delays just the first request, the list, to 2500 ms. That is past the wait of at most 2000
    // ms, so the application goes on without an agreement, and the consents follow 500 ms later.
    post.mockImplementationOnce(async (...request) => {
      await new Promise((resolve) => setTimeout(resolve, 2500));
      return answer?.(...request);
    });

    const agreement = prepareKestraAgreements(application);
    await jest.advanceTimersByTimeAsync(2000);
    expect(await agreement).toBeUndefined();
    expect(bodiesOf(CONSENT)).toHaveLength(0);
    await jest.advanceTimersByTimeAsync(500);
    expect(bodiesOf(CONSENT)).toHaveLength(2);
    jest.useRealTimers();
  });

  test('records nothing on the account of whoever signed in meanwhile', async () => {
    const agreement = prepareKestraAgreements(application);
    // The token changes while the list is still on its way, so the consents would otherwise land
    // on the next account.
    await TokenService.getInstance().setToken('next');
    await agreement;
    expect(bodiesOf(CONSENT)).toHaveLength(0);
  });

  test.each([
    ['another card', { ...application, appliedRovuv: [{ productCode: 'other' }] }],
    ['no types', { ...application, applyExtraParms: undefined }],
  ])('sends nothing for %s', async (_, other) => {
    expect(await prepareKestraAgreements(other)).toBeUndefined();
    // Not even the list is requested.
    expect(post).not.toHaveBeenCalled();
  });
});

describe('the check for an updated agreement', () => {
  // The decision names no type, so that comes from the list's entry, while its address wins over
  // the entry's.
  const decision = { shouldDisplay: true, agreementVersion: '', policyUrl: 'https://new' };
  const update = {
    agreementId: 'a1',
    agreementType: 'Privacy',
    agreementVersion: '1',
    policyUrl: 'https://new',
  };

  test('runs once per login', async () => {
    answers[DECISION] = [{ data: decision }];

    expect(await Promise.all([checkAgreementUpdate(), checkAgreementUpdate()])).toEqual([
      update,
      update,
    ]);
    expect(getAgreementUpdateInfo()).toEqual(update);
    // The list, the push and the decision make three requests, although two callers asked.
    expect(post).toHaveBeenCalledTimes(3);

    announceLoginEnded();
    expect(getAgreementUpdateInfo()).toBeNull();
    await checkAgreementUpdate();
    // The end of the login also drops the list, so all three requests are sent again.
    expect(post).toHaveBeenCalledTimes(6);
  });

  test('is not repeated after a failure', async () => {
    // The second answer would show the dialog, but it is never fetched: the finished check stays
    // with the login even when it failed.
    answers[DECISION] = [{ refuse: REFUSAL }, { data: decision }];

    expect(await checkAgreementUpdate()).toBeNull();
    expect(await checkAgreementUpdate()).toBeNull();
  });

  test('leaves nothing to the next login when it ends too late', async () => {
    answers[DECISION] = [{ data: decision }];

    const check = checkAgreementUpdate();
    // The check writes to the login object it started with, and the logout has put a new one in
    // its place.
    clearAgreementCachesOnLogout();
    await check;
    expect(getAgreementUpdateInfo()).toBeNull();
  });

  // Only a real `true` shows the dialog, not the text. Without an address in the decision, the one
  // from the list is used.
  test.each<[string, object, unknown]>([
    ['a text for true', { ...decision, shouldDisplay: 'true' }, null],
    ['no answer', {}, null],
    ['no address', { shouldDisplay: true }, { ...update, policyUrl: 'https://policy' }],
  ])('understands %s', async (_, data, result) => {
    answers[DECISION] = [{ data }];
    expect(await checkAgreementUpdate()).toEqual(result);
  });

  test('asks nothing about a list without a privacy agreement', async () => {
    answers[LIST] = [{ data: [QFC] }];
    expect(await checkAgreementUpdate()).toBeNull();
    // The list alone: neither the push nor the decision is sent without an agreement to name.
    expect(post).toHaveBeenCalledTimes(1);
  });

  // Nothing is awaited here, so the record of the view must be posted within the call itself.
  test('keeps its marks until the logout', () => {
    markAgreedInSession();
    expect([reportViewedOnce(update), reportViewedOnce(update)]).toEqual([true, false]);
    expect(bodiesOf(CONSENT)).toEqual([expect.objectContaining({ action: 'view' })]);
    expect(bodiesOf(CONSENT)[0]).not.toHaveProperty('agreed');

    clearAgreementCachesOnLogout();
    expect(hasAgreedInSession()).toBe(false);
    expect(reportViewedOnce(update)).toBe(true);
  });
});

// A missing type or version becomes an empty text and the agreement can still be opened, but
// without an address there is nothing to open. Only a `signStatus` of true counts as signed.
test.each<[string, object, unknown]>([
  [
    'signed',
    { signStatus: true, policyUrl: 'https://p', agreementType: 'T', agreementVersion: '2' },
    {
      info: {
        agreementId: 'a9',
        agreementType: 'T',
        agreementVersion: '2',
        policyUrl: 'https://p',
      },
      signed: true,
    },
  ],
  [
    'that says little',
    { policyUrl: 'https://p', agreementType: null, agreementVersion: null },
    {
      info: { agreementId: 'a9', agreementType: '', agreementVersion: '', policyUrl: 'https://p' },
      signed: false,
    },
  ],
  ['without an address', { signStatus: true }, null],
])('finds an agreement %s by its id', async (_, data, result) => {
  answers[DECISION] = [{ data }];
  expect(await resolveAgreementById('a9')).toEqual(result);
});

// The part before the first blank is the area code, and the remaining groups are joined. A number
// without blanks has no area code.
test.each([
  [' +65 8123 4567 ', '+65', '81234567'],
  ['81234567', '', '81234567'],
  [undefined, '', ''],
])('splits the phone %j', (text, areaCode, mobileNo) => {
  expect(splitMobile(text)).toEqual({ areaCode, mobileNo });
});

// `pdpaFlag` must be "Y" in each case. With `need` true the membership flag must be "Y" too, with
// false it is ignored, and when `need` is null or undefined it counts only if the form has a value
// for it.
test.each([
  [{ pdpaFlag: 'Y' }, undefined, true],
  [{ pdpaFlag: 'Y', marlowFlag: null }, null, true],
  [{ pdpaFlag: 'Y', marlowFlag: 'N' }, undefined, false],
  [{ pdpaFlag: 'Y', marlowFlag: 'N' }, false, true],
  [{ pdpaFlag: 'Y' }, true, false],
  [{ pdpaFlag: 'N', marlowFlag: 'Y' }, undefined, false],
])('takes the declaration %j (membership asked for: %s) as checked: %s', (form, need, checked) => {
  expect(isDeclarationChecked(form, need)).toBe(checked);
});
