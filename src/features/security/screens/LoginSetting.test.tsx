import { fireEvent, screen } from '@testing-library/react-native';
import { biometricStore } from '@/platform/biometricStore';
import { LoginSetting } from './LoginSetting';
import {
  openRoutes,
  openStack,
  pass,
  prepareScreenTests,
  Stack,
  typeSmsCode,
} from './screenStack.fixture';

const phone = prepareScreenTests();

const open = () =>
  openStack(
    <Stack.Screen name="LoginSetting" component={LoginSetting} />,
    ['ModifyLoginPassword'],
    [{ name: 'LoginSetting' }],
  );

async function startChange() {
  fireEvent.press(screen.getByText('Modify Login Password'));
  await pass(1000);
}

test('a code that was sent still counts when the customer comes back', async () => {
  await open();
  await startChange();
  const session = { areaCode: '+65', phoneNumber: '81234567', sessionId: 's', otpPrefix: 'ABC' };
  phone.server.calls[0]?.answer(session);
  await pass();
  screen.unmount();

  await open();
  await startChange();
  expect(screen.getByText(/^Resend 5\d/)).toBeTruthy();
  expect(phone.server.calls).toHaveLength(1);

  await typeSmsCode('123456');
  const { areaCode, phoneNumber, sessionId } = session;
  expect(phone.server.calls[1]?.body).toEqual({
    areaCode,
    phoneNumber,
    sessionId,
    registerCode: '123456',
  });
  phone.server.calls[1]?.answer('proof');
  await pass();
  expect(openRoutes().at(-1)).toMatchObject({
    name: 'ModifyLoginPassword',
    params: { checkCredentials: 'proof' },
  });
});

test('a phone without secure biometrics is sent to its settings', async () => {
  jest.spyOn(biometricStore, 'isAvailable').mockResolvedValue(false);
  await open();
  fireEvent.press(screen.getByRole('switch'));
  expect(screen.getByText('Go to settings')).toBeTruthy();
  expect(phone.server.calls).toHaveLength(0);
});
