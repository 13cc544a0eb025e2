/*
 * Checks the identity screen from the completed form onwards. The set-up takes each test to the
 * same point, a filled-in passport form above PwdForget in the stack. From there the tests differ
 * in how the check ends: accepted, refused, without a verdict, or after the customer has stepped
 * back.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import * as datePicker from '@/platform/datePicker';
import type { ServerCall } from '@/testing/FakeServer';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';

const { server } = prepareScreenTests();
const source = { key: 'pay', name: 'PayStack' };
const birthDate = '1990-04-18';

beforeEach(async () => {
  // Date counts months from 0, so 3 is April and the picked day equals birthDate.
  jest.spyOn(datePicker, 'pickDate').mockResolvedValue(new Date(1990, 3, 18));
  // PwdForget lies beneath, so that the third refusal has a screen to return to.
  await openScreen('PwdIDRetrieval', { source }, [{ name: 'PwdForget', params: { source } }]);
  fireEvent.press(screen.getByText('Passport'));
  // Typed with spaces and small letters on purpose: the request has to carry E1234567A.
  fireEvent.changeText(screen.getByLabelText('Passport Number'), ' e1234567a ');
  fireEvent.press(screen.getByText('Please choose Date of Birth'));
  await pass();
});

/**
 * The code decides the outcome, whatever the helper's call is named: 0 lets the customer on to the
 * pad, 1 counts as a refusal.
 */
async function submit(code: number) {
  fireEvent.press(screen.getByText('Next'));
  await pass();
  server.calls.at(-1)?.refuse({ code, msg: 'Refused' });
  await pass();
}

test('what the server accepts goes on to the pad as it was sent', async () => {
  await submit(0);
  const extraObj = { idType: 'P', idNumber: 'E1234567A', birthDate };
  expect(server.calls.at(-1)?.body).toEqual(extraObj);
  expect(frontRoute()).toMatchObject({
    name: 'PwdVerify',
    params: { type: 'idModify', extraObj, source },
  });
});

test('the third refusal leads back to the ways of verification', async () => {
  await submit(1);
  await submit(1);
  // After two refusals one attempt is left, so the dialog must not be there yet.
  expect(screen.queryByText(/^Too many failed attempts/)).toBeNull();
  await submit(1);
  expect(screen.getByText(/^Too many failed attempts/)).toBeTruthy();
  fireEvent.press(screen.getByText('Confirm'));
  await pass();
  // One route remains: the identity screen was popped, and no second PwdForget was put on top.
  expect(openRoutes()).toMatchObject([{ name: 'PwdForget', params: { source } }]);
});

test.each<[string, (call: ServerCall) => void]>([
  ['Network Error', (call) => call.loseConnection()],
  ['Failed, please try again', (call) => call.timeOut()],
])('a check without a verdict is told (%s) and counts for nothing', async (text, end) => {
  server.when('certificate/check', end);
  for (let attempt = 1; attempt <= 3; attempt += 1) {
    fireEvent.press(screen.getByText('Next'));
    await pass();
    // One more request per press shows that the form can be sent again after each failure.
    expect(server.calls).toHaveLength(attempt);
  }
  screen.getByText(text);
  // Three counted failures would have brought up the dialog by now.
  expect(screen.queryByText(/^Too many failed attempts/)).toBeNull();
});

test('whoever has gone back is not led on by a late answer', async () => {
  fireEvent.press(screen.getByText('Next'));
  await pass();
  // This Back only returns to the choice of documents. The screen keeps its focus, so a focus
  // check alone would let the late answer through.
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  server.calls.at(-1)?.answer({});
  await pass();
  expect(frontRoute()?.name).toBe('PwdIDRetrieval');
});
