/*
 * Covers what the password login must keep to around its main path: where it may lead while it is
 * busy, what it forgets on the way to a reset, and when it loads the area codes.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { fill, goBack, press } from '@/testing/userActions';

const { answer, server } = prepareScreenTests();

it('stays open while the code is checked, since the tabs open from here alone', async () => {
  await openScreen('Login');
  await fill('Enter your mobile phone no.', '81234567');
  await fill('Please enter your password', 'password');
  fireEvent.press(screen.getByRole('button', { name: 'Login' }));
  // This answer asks for an SMS code after the password. Until the code is settled the screen
  // counts as busy, so the press on the sign-up button must leave Login in front.
  await answer('/login/password', { isNeedSMSOTP: 1, sessionId: 'S', otpPrefix: 'ABC' });
  await typeSmsCode('123456');
  await press('Sign up now');
  expect(frontRoute()?.name).toBe('Login');
});

it('has no old password left for whoever comes back with a new one', async () => {
  await openScreen('Login');
  await fill('Enter your mobile phone no.', '81234567');
  await fill('Please enter your password', 'old');
  // Three characters are too short for the form's rule, which leaves a message as well as a value
  // that both have to be gone after the return.
  fireEvent.press(screen.getByRole('button', { name: 'Login' }));
  await pass();
  screen.getByText('password must be at least 8 characters');
  await press('Forgot Password?');
  expect(frontRoute()?.name).toBe('ForgotPassword');
  await goBack();
  screen.getByDisplayValue('81234567');
  expect(screen.queryByDisplayValue('old')).toBeNull();
  expect(screen.queryByText('password must be at least 8 characters')).toBeNull();
});

it('offers the area codes that the start could not load, for it may have been offline', async () => {
  appConfigCache.update({ areaCodeDisplayMode: 1 });
  await openScreen('Login');
  // Under this setting a press on the code is what requests the list.
  await press('+65');
  const malaysia = { areaCode: '+60', descEn: 'Malaysia', descZh: '马来西亚' };
  const singapore = { areaCode: '+65', descEn: 'Singapore', descZh: '新加坡' };
  await answer('/area/codes/get', [malaysia, singapore]);
  await press('Malaysia');
  screen.getByText('+60');

  // Opening the list again uses the codes that are already there, so the count of requests stays
  // at one.
  await press('+60');
  expect(server.callsTo('/area/codes/get')).toHaveLength(1);
});
