/*
 * Presses the buttons of the DevDebug page in one run and checks the token and the toasts, with
 * the update check and the dictionary cache replaced by spies.
 */
import { screen } from '@testing-library/react-native';
import * as dictionaryFile from '@/engine/dictionary/dictionaryFile';
import { TokenService } from '@/engine/session/TokenService';
import * as updates from '@/platform/updates';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { DevDebug } from './DevDebug';

prepareScreenTests();

it('ends the login on this phone alone, and tells what the other tools have done', async () => {
  const tokens = TokenService.getInstance();
  // Without a token to begin with, the check after the logout would prove nothing.
  await tokens.setToken('T');
  await openAlone(DevDebug);
  await press('Logout');
  expect(tokens.hasLogin()).toBe(false);

  jest.spyOn(updates, 'checkForUpdate').mockResolvedValue(undefined);
  await press('check updata');
  screen.getByText('No update available');

  // Rejects once: the first press shows no toast of its own, so the earlier text still stands. The
  // second press succeeds and brings the new one.
  const clear = jest.spyOn(dictionaryFile, 'clearDictCache').mockRejectedValueOnce('locked');
  await press('清除字典缓存');
  screen.getByText('No update available');
  clear.mockResolvedValueOnce();
  await press('清除字典缓存');
  screen.getByText(/^字典缓存已清除/);
});
