/** @jest-environment jsdom */
import { showBiometricPrompt } from './biometricStandIn';
import * as dialogs from './confirmInDialog';
import { startIdentityCheck } from './identityCheck.web';
import * as system from './systemLocale';
import { walletService } from './walletService.web';

// Put in place before the imports are evaluated, since the wallet is chosen when its module loads
// and would otherwise be undefined.
jest.mock('./sandboxBuild', () => ({ isSandboxBuild: true }));

const ignore = () => {};

test.each([
  ['identity check', () => startIdentityCheck('', '', { onResult: ignore, onError: ignore })],
  ['biometric prompt', () => showBiometricPrompt({ title: '登录' })],
  ['wallet', () => walletService?.tokenize('{"displayName":"卡"}', ignore, ignore)],
])('what stands in for the %s of a Chinese phone speaks Chinese', async (_, open) => {
  jest.spyOn(system, 'getSystemLocale').mockReturnValue('zh-CN');
  // Answers like a user who declines, so nothing waits for a click and the finished dialog can be
  // read from the argument.
  const confirm = jest.spyOn(dialogs, 'confirmInDialog').mockResolvedValue(false);
  await open();
  const [dialog] = confirm.mock.lastCall ?? [];
  // A single Latin letter, such as a leftover "Cancel", fails this.
  expect(dialog?.textContent).toMatch(/^[^A-Za-z]+$/);
});
