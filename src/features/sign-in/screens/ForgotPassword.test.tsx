import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Application, createFakeServer } from '@/hooks/application.fixture';
import { ForgotPassword } from './ForgotPassword';

const navigation = { navigate: jest.fn() };
let server: ReturnType<typeof createFakeServer>;

beforeEach(async () => {
  for (const level of ['info', 'error', 'warn'] as const) {
    jest.spyOn(console, level).mockImplementation(() => {});
  }
  jest.clearAllMocks();
  server = createFakeServer();
  const props = { navigation } as unknown as ComponentProps<typeof ForgotPassword>;
  render(<ForgotPassword {...props} />, { wrapper: Application });
  await act(async () => {});
});

afterEach(() => server.stop());

const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));
const type = (placeholder: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getByPlaceholderText(placeholder), text));

async function askForCode() {
  await type('Enter your mobile phone no.', '81234567');
  await type('Please enter the answer', '12');
  await press('Confirm');
  return server.call(0);
}

it('asks for the number before it fetches a captcha', async () => {
  await press('Get captcha');
  expect(screen.getByText('Phone number is a required field')).toBeTruthy();
  expect(server.calls).toHaveLength(0);

  await type('Enter your mobile phone no.', '812');
  expect(screen.queryByText('Phone number is a required field')).toBeNull();
  await press('Get captcha');
  expect((await server.call(0)).body).toEqual({ areaCode: '+65', phoneNumber: '812' });
});

it('fetches another captcha when the code was refused', async () => {
  const send = await askForCode();
  expect(send.body).toEqual({ areaCode: '+65', phoneNumber: '81234567', captcha: '12' });
  await act(async () => send.refuse({ code: 1, msg: 'Wrong answer.' }));
  expect((await server.call(1)).path).toBe('/velk-service-auth/password/captcha/img');
  expect(screen.queryByText('Mobile Phone Number Verification')).toBeNull();
});

it.each([
  ['credentials', 1],
  [null, 0],
])('goes on with the answer %s to a code: %s screen', async (answer, screens) => {
  const send = await askForCode();
  await act(async () => send.answer({ sessionId: 'S', otpPrefix: 'ABC' }));
  await act(async () =>
    fireEvent.changeText(screen.getByLabelText('Please enter the OTP below.'), '123456'),
  );
  const check = await server.call(1);
  expect(check.body).toMatchObject({ captcha: '12', registerCode: '123456', sessionId: 'S' });
  await act(async () => check.answer(answer));

  expect(screen.getByPlaceholderText('Please enter the answer').props.value).toBe('');
  expect(navigation.navigate.mock.calls).toEqual(
    Array(screens).fill([
      'ResetPassword',
      {
        areaCode: '+65',
        phoneNumber: '81234567',
        captcha: '',
        checkCredentials: 'credentials',
      },
    ]),
  );
});
