/*
 * Tests the saving of a form with a phone number, from the button through the code sheet to the
 * request. A small form joins the hook to a button and the real `OTPInputPanel`, and the tests
 * settle its requests for sending a code and for saving. They follow when a code is asked for,
 * which number it belongs to, and that `onSaved` runs once for a save.
 */
import { screen } from '@testing-library/react-native';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { useRequestToast } from '@/hooks';
import { Button } from '@/kit';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { press } from '@/testing/userActions';
import { sendApplyOtp } from '../api';
import { useConfirmedSave } from './useConfirmedSave';

const { server, answer, refuse } = prepareScreenTests();
const OWN = '+65 91234567';
const OTHER = '+65 87654321';
const onSaved = jest.fn();
/**
 * Read anew at each `getMobile`, so a test can change the number between two steps, as typing in a
 * form would.
 */
let mobile = OTHER;

function Form() {
  const { post } = useRequestToast();
  const saving = useConfirmedSave({
    getMobile: () => mobile,
    needsCode: (number) => number !== OWN,
    sendCode: (number) => sendApplyOtp(post, number),
    restartCodes: ['12060070'],
    save: async (code) => Object(await post('/save', { mobile, ...code })),
    onSaved,
  });
  return (
    <>
      <Button variant="primary" onPress={saving.submit} loading={saving.isBusy}>
        Next
      </Button>
      <OTPInputPanel {...saving.panelProps} />
    </>
  );
}

beforeEach(() => {
  onSaved.mockClear();
  mobile = OTHER;
});

const sendCodeFor = async (number: string) => {
  await press('Next');
  expect(await answer('/sendApplyOtp', { otpPrefix: 'ABC' })).toEqual({ mobileNo: number });
  await pass(1000);
};

test('a known number is saved at once', async () => {
  mobile = OWN;
  await openAlone(Form);
  await press('Next');
  expect(await answer('/save', { channelApplyNo: 'A1' })).toEqual({
    mobile: OWN,
    otp: '',
    otpPrefix: '',
  });
  expect(onSaved.mock.calls).toEqual([[{ channelApplyNo: 'A1' }]]);
});

test('another number is saved once, by its code, after a wrong one too', async () => {
  await openAlone(Form);
  await sendCodeFor(OTHER);
  await typeSmsCode('111111');
  await refuse('/save', { code: 12060070, msg: 'Wrong code' });
  expect(screen.getAllByText('Wrong code')).not.toHaveLength(0);
  expect(onSaved).not.toHaveBeenCalled();
  await typeSmsCode('123456');
  expect(await answer('/save', { channelApplyNo: 'A1' })).toMatchObject({
    otp: '123456',
    otpPrefix: 'ABC',
  });
  expect(onSaved).toHaveBeenCalledTimes(1);
  // The refusal is one of `restartCodes`, but the sheet is still open, so no new code is sent by
  // itself and the second try uses the prefix of the first.
  expect(server.callsTo('/sendApplyOtp')).toHaveLength(1);
});

test('a code that the server no longer takes is replaced, and nothing saved meanwhile', async () => {
  mobile = OWN;
  await openAlone(Form);
  await press('Next');
  // Changed while the save is under way: the refusal then finds a number that needs a code and no
  // open sheet, which is when a code is sent unasked.
  mobile = OTHER;
  await refuse('/save', { code: 12060070, msg: 'Expired' });
  await answer('/sendApplyOtp', { otpPrefix: 'XYZ' });
  expect(server.callsTo('/save')).toHaveLength(1);
});

test('a number that was changed since is not saved by the code of the one before', async () => {
  await openAlone(Form);
  await sendCodeFor(OTHER);
  await typeSmsCode('123456');
  await answer('/save', { applyRovuvFlag: 1 });
  await pass(1000);
  // The code was sent for the number before, so this one doesn't match it and gets its own code
  // instead of a second save.
  mobile = '+65 80000000';
  await sendCodeFor(mobile);
  expect(server.callsTo('/save')).toHaveLength(1);
});

test('a code that could not be sent is asked for again', async () => {
  await openAlone(Form);
  await press('Next');
  // The failed sending must forget the number again. If it were still noted as having a code, the
  // next press would save without one.
  await refuse('/sendApplyOtp', { code: 5, msg: 'Busy' });
  await sendCodeFor(OTHER);
  expect(server.callsTo('/save')).toHaveLength(0);
});
