import { fireEvent, screen } from '@testing-library/react-native';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { fill, press } from '@/testing/userActions';

const { answer } = prepareScreenTests();

it('stays open while the code is checked, since the tabs open from here alone', async () => {
  await openScreen('Login');
  await fill('Enter your mobile phone no.', '81234567');
  await fill('Please enter your password', 'password');
  fireEvent.press(screen.getByRole('button', { name: 'Login' }));
  await answer('/login/password', { isNeedSMSOTP: 1, sessionId: 'S', otpPrefix: 'ABC' });
  await typeSmsCode('123456');
  await press('Sign up now');
  expect(frontRoute()?.name).toBe('Login');
});
