/*
 * Runs openWebview with the browser and routeReplace mocked, and checks where the applicant ends
 * up, what is reported and what is logged. One test lets the sign-on succeed, one changes the
 * customer while the browser is open, and the table goes through ways to fail. Events are read
 * from reportedCalls, an array shared by the tests.
 */
import { routeReplace } from '@/engine/navigation/navigationRef';
import { TokenService } from '@/engine/session/TokenService';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { reportedCalls } from '@/platform/analytics';
import { openSignOnBrowser } from '@/platform/signOnBrowser';
import { quietConsole } from '@/testing/quietConsole';
import { openWebview } from './openWebview';

jest.mock('@/platform/signOnBrowser', () => ({ openSignOnBrowser: jest.fn() }));
// Just routeReplace is replaced; the module's other exports stay real for whatever else imports
// them.
jest.mock('@/engine/navigation/navigationRef', () => ({
  ...jest.requireActual('@/engine/navigation/navigationRef'),
  routeReplace: jest.fn(),
}));

const browser = jest.mocked(openSignOnBrowser);

beforeEach(() => {
  quietConsole();
  // This forgets recorded calls but not implementations, so each test gives the browser its own
  // answer.
  jest.clearAllMocks();
  // Emptied in place, because an imported binding can't be assigned anew.
  reportedCalls.length = 0;
});

const reported = () => reportedCalls.map(({ values }) => values);

it('leads to the form with what the sign-on said, which the log never holds', async () => {
  const url = 'tamrix://callback?code=SECRET&state=1#x';
  browser.mockResolvedValue({ type: 'success', url });
  await openWebview('https://sign-on.example');
  // The address has no skey, and the form still gets the field, as an empty string.
  const callback = { skey: '', code: 'SECRET', state: '1' };
  expect(routeReplace).toHaveBeenCalledWith('MyInfoForm', callback);
  expect(reported()).toEqual([['singpass_complete', expect.anything()]]);
  const log = JSON.stringify(jest.mocked(console.info).mock.calls);
  expect(log).toContain('tamrix://callback');
  expect(log).not.toContain('SECRET');
});

it("never fills another customer's form with what the sign-on said", async () => {
  // The customer changes while the browser's answer is pending, so a successful callback comes
  // back into somebody else's session.
  browser.mockImplementation(async () => {
    await TokenService.getInstance().setToken('next');
    UserInfoService.getInstance().saveUserInfo({ userId: 'next' });
    return { type: 'success', url: 'tamrix://callback?code=SECRET' };
  });
  await openWebview('https://sign-on.example');
  expect(UserInfoService.getInstance().getUserInfo()?.userId).toBe('next');
  expect(routeReplace).not.toHaveBeenCalled();
});

// In order: the browser is dismissed; the callback names an error; it has an error without a name;
// its code has a broken escape, as %E0 begins a UTF-8 sequence that never ends; the browser call
// itself rejects. The last two end in the catch block, which reports the failure's code, or
// 'unknown' where it has none.
it.each([
  [async () => ({ type: 'dismiss' }), 'webview_dismiss'],
  [
    async () => ({ type: 'success', url: 'tamrix://callback?error=access_denied' }),
    'access_denied',
  ],
  [async () => ({ type: 'success', url: 'tamrix://callback?error' }), 'callback_error'],
  [async () => ({ type: 'success', url: 'tamrix://callback?code=%E0' }), 'unknown'],
  [() => Promise.reject(Object.assign(new Error(), { code: 'E1' })), 'E1'],
])('stays where it was and reports why: %#', async (open, error_code) => {
  browser.mockImplementation(open);
  await openWebview('https://sign-on.example');
  expect(routeReplace).not.toHaveBeenCalled();
  const params = { apply_method: 'singpass', result: 'failed', error_code };
  expect(reported()).toEqual([['auth_complete', expect.objectContaining(params)]]);
});
