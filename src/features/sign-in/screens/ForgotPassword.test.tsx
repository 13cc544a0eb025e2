/*
 * Drives the screen from the phone number to the proven code, with the test answering each server
 * request by hand. Requests are numbered in the order in which they were sent, so server.call(0)
 * is a test's first one, be it for a captcha or for a code. The later tests use askForCode to get
 * as far as the request for a code and go on from there.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { goBack } from '@/testing/userActions';

const { server } = prepareScreenTests();

beforeEach(() => openScreen('ForgotPassword'));

/** Doesn't wait for what the handler waits for: the server's answer. */
const after = (action: () => void) => act(async () => action());
const press = (name: string) => after(() => void fireEvent.press(screen.getByText(name)));
const type = (field: ReactTestInstance, text: string) =>
  after(() => void fireEvent.changeText(field, text));
const typeNumber = (text: string) =>
  type(screen.getByPlaceholderText('Enter your mobile phone no.'), text);
/**
 * Finds the field even while it is hidden from accessibility, so its value can be read at any
 * point of the flow.
 */
const captchaField = () =>
  screen.getByPlaceholderText('Please enter the answer', { includeHiddenElements: true });

async function askForCode() {
  await typeNumber('81234567');
  await type(captchaField(), '12');
  await press('Confirm');
  return server.call(0);
}

// The first press must show the message and send nothing.
it('asks for the number before it fetches a captcha', async () => {
  await press('Get captcha');
  expect(screen.getByText('Phone number is a required field')).toBeTruthy();
  expect(server.calls).toHaveLength(0);

  // Three digits are too few for +65, yet typing them removes the message and they are enough to
  // fetch a captcha. The full rule for the number doesn't hold this request back.
  await typeNumber('812');
  expect(screen.queryByText('Phone number is a required field')).toBeNull();
  await press('Get captcha');
  expect((await server.call(0)).body).toEqual({ areaCode: '+65', phoneNumber: '812' });
});

it('shows the captcha that the server knows last, however often it is asked for', async () => {
  await typeNumber('81234567');
  await press('Get captcha');
  await act(async () => (await server.call(0)).answer('first'));
  // Once there is a captcha, its image carries this label, and a press on it fetches the next one.
  const image = screen.getByLabelText('Get captcha');
  await after(() => void fireEvent.press(image));
  // This press comes before the previous one has been answered, so two requests are open at once.
  // The picture must end up as the answer to the later one, 'third'.
  await after(() => void fireEvent.press(image));
  for (const [index, answer] of ['second', 'third'].entries()) {
    await act(async () => (await server.call(index + 1)).answer(answer));
  }
  expect(JSON.stringify(screen.toJSON())).toContain('base64,third');
});

// Call 1 is the new picture, fetched without another press, and the code sheet must not have
// opened.
it('fetches another captcha when the code was refused', async () => {
  const send = await askForCode();
  expect(send.body).toEqual({ areaCode: '+65', phoneNumber: '81234567', captcha: '12' });
  await act(async () => send.refuse({ code: 1, msg: 'Wrong answer.' }));
  expect((await server.call(1)).path).toBe('/velk-service-auth/password/captcha/img');
  // The old answer would be wrong.
  expect(captchaField().props.value).toBe('');
  expect(screen.queryByText('Mobile Phone Number Verification')).toBeNull();
});

// A string as the answer proves the number and opens ResetPassword; null proves nothing and leaves
// the customer on this screen.
it.each([
  ['credentials', 'ResetPassword'],
  [null, 'ForgotPassword'],
])('the answer %s to a code leads to "%s"', async (answer, route) => {
  const send = await askForCode();
  // The code proves the number that it was sent to, whatever the form says by then.
  await typeNumber('87654321');
  await act(async () => send.answer({ sessionId: 'S', otpPrefix: 'ABC' }));
  await typeSmsCode('123456');
  const check = await server.call(1);
  expect(check.request.timeout).toBe(60_000);
  expect(check.body).toEqual({
    areaCode: '+65',
    phoneNumber: '81234567',
    captcha: '12',
    registerCode: '123456',
    sessionId: 'S',
  });
  await act(async () => check.answer(answer));

  expect(captchaField().props.value).toBe('');
  expect(frontRoute()?.name).toBe(route);
  if (!answer) return;
  // The captcha is blank here although the check was sent with '12', so the used answer doesn't
  // travel on to the next screen.
  expect(frontRoute()?.params).toEqual({
    areaCode: '+65',
    phoneNumber: '81234567',
    captcha: '',
    checkCredentials: answer,
  });
});

// The check is still open when the customer leaves. Its late answer, which would otherwise open
// ResetPassword, must not put a screen on top of the tabs.
it('leads nowhere once the customer has gone back', async () => {
  const send = await askForCode();
  await act(async () => send.answer({ sessionId: 'S' }));
  await typeSmsCode('123456');
  await goBack();
  await act(async () => (await server.call(1)).answer('credentials'));
  expect(frontRoute()?.name).toBe('TabBar');
});
