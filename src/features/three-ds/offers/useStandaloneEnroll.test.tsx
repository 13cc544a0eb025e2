import { fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { biometricStore } from '@/platform/biometricStore';
import type { ServerCall } from '@/testing/FakeServer';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { useImpressionScope } from '@/tracking/useImpressionScope';
import { HomeEnrollTip } from './HomeEnrollTip';
import { StandaloneEnrollOtp } from './StandaloneEnrollOtp';
import { useStandaloneEnroll } from './useStandaloneEnroll';

const { server, answer, refuse } = prepareScreenTests();
const SEND = '/enroll/otp/send';
const ENROLL = '/biometric/enroll';
const UNSIGN = '/biometric/unsign';
const onDone = jest.fn();

function Home() {
  const scope = useImpressionScope();
  const { start, layer } = useStandaloneEnroll(onDone);
  return (
    <>
      <HomeEnrollTip scope={scope} onEnable={() => start('home_banner')} />
      <StandaloneEnrollOtp layer={layer} />
    </>
  );
}

const signIn = (userId: number) => UserInfoService.getInstance().saveUserInfo({ userId });
const mark = () => {
  const { hasOpenThreeDSBio, threeDSBioUserId } = appStore.getState().global;
  return hasOpenThreeDSBio ? threeDSBioUserId : null;
};
const enterCode = async () => {
  for (const digit of '123456') {
    // A wrong code still stands in its cells, above the keypad.
    for (const key of screen.getAllByText(digit).slice(-1)) fireEvent.press(key);
  }
  await pass(1);
};

beforeEach(async () => {
  onDone.mockClear();
  signIn(7);
  appStore.dispatch(globalSlice.actions.setHasOpenThreeDSBio(false));
  appStore.dispatch(globalSlice.actions.setThreeDSEnrollFrozen(null));
  await openAlone(Home);
  await press('Enable');
  await answer(SEND, { otpRef: 'R', phoneMask: '+65 ****4567', cooldownSec: 30 });
  screen.getByText('+65 ****4567');
});

it('keeps the credential for its owner, who is then invited no more', async () => {
  const encrypt = jest.spyOn(biometricStore, 'encrypt').mockResolvedValue();
  await enterCode();
  expect(await answer(ENROLL, { token: 'T' })).toEqual({ otpRef: 'R', otpCode: '123456' });
  expect(encrypt).toHaveBeenCalledWith('THREEDS_TOKEN', 'T', expect.anything());
  expect(mark()).toBe('7');
  expect(onDone.mock.calls).toEqual([['succeeded']]);
  screen.getByText('Biometric authentication enabled');
  expect(screen.queryByText('Enable')).toBeNull();
});

it.each([
  ['USER_CANCELED', /^$/],
  ['GENERATE_KEY_FAILED', /security standards/],
  ['other', /Couldn't enable/],
])('has the server forget a credential that the device can’t keep: %s', async (code, text) => {
  jest.spyOn(biometricStore, 'encrypt').mockRejectedValue({ code });
  await enterCode();
  await answer(ENROLL, { token: 'T' });
  expect(server.callsTo(UNSIGN)).toHaveLength(1);
  expect(mark()).toBeNull();
  expect(onDone.mock.calls).toEqual([['failed']]);
  expect(screen.queryAllByText(text)).toHaveLength(code === 'USER_CANCELED' ? 0 : 1);
});

it('keeps nothing for the customer who signs in meanwhile', async () => {
  const encrypt = jest.spyOn(biometricStore, 'encrypt').mockResolvedValue();
  await enterCode();
  signIn(8);
  await answer(ENROLL, { token: 'T' });
  expect(encrypt).not.toHaveBeenCalled();
  expect(mark()).toBeNull();
});

it('invites nobody again for a day who has entered too many wrong codes', async () => {
  await enterCode();
  await refuse(ENROLL, { code: 16060640, data: { remainingAttempts: 1 } });
  screen.getByText('Incorrect OTP. 1 attempt left');
  await enterCode();
  await refuse(ENROLL, { code: 16060641 });
  expect(screen.queryByText('Enable')).toBeNull();
  await pass(86_400_000);
  expect(screen.queryByText('Enable')).toBeNull();
  await pass(100);
  screen.getByText('Enable');
});

it('opens a closed code again without another message, while it is fresh', async () => {
  await enterCode();
  await refuse(ENROLL, { code: 16060640 });
  await press('Close');
  await press('Enable');
  expect(server.callsTo(SEND)).toHaveLength(1);
  await enterCode();
  await refuse(ENROLL, { code: 16060640 });
  screen.getByText('Incorrect OTP. 1 attempt left');

  await press('Close');
  await pass(30_000);
  await press('Enable');
  await answer(SEND, { otpRef: 'S' });
  await enterCode();
  await refuse(ENROLL, { code: 16060640 });
  screen.getByText('Incorrect OTP. 2 attempts left');
});

it('opens no code of another customer', async () => {
  await press('Close');
  signIn(8);
  await press('Enable');
  expect(server.callsTo(SEND)).toHaveLength(2);
  expect(screen.queryByText('Enter OTP')).toBeNull();
});

it('takes the code that was on its way while the layer was closed', async () => {
  await pass(30_000);
  await press('Resend');
  await press('Resend');
  await press('Close');
  await press('Enable');
  await answer(SEND, { otpRef: 'S' });
  expect(server.callsTo(SEND)).toHaveLength(2);
  screen.getByText('+65 ****4567');
  await enterCode();
  expect(await answer(ENROLL, { token: 'T' })).toMatchObject({ otpRef: 'S' });
});

it.each<[string, (call: ServerCall) => void, string | RegExp]>([
  ['nobody answers', (call) => call.loseConnection(), /^An unexpected error/],
  ['something else is wrong', (call) => call.refuse({ code: 9, msg: 'Not today' }), 'Not today'],
])('calls no code wrong that was not judged, as when %s', async (_, settle, text) => {
  await enterCode();
  expect(screen.queryByLabelText('Close')).toBeNull();
  settle(server.waitingCallTo(ENROLL));
  await pass();
  screen.getByText(text);
  expect(screen.queryByText(/^Incorrect OTP/)).toBeNull();
  expect(onDone).not.toHaveBeenCalled();
});

it.each([
  [16060641, /^Too many incorrect attempts/, 'over'],
  [16060643, /^OTP send limit reached/, 'over'],
  [16060600, /^Unable to enable right now/, 'over'],
  [16060642, /^Too many requests/, 'open'],
  [10010500, /^Couldn't send the OTP/, 'open'],
])('tells why no code was sent: %s', async (code, text, state) => {
  await pass(30_000);
  await press('Resend');
  await refuse(SEND, { code });
  screen.getByText(text);
  expect(screen.queryAllByText('Enter OTP')).toHaveLength(state === 'open' ? 1 : 0);
  expect(onDone).toHaveBeenCalledTimes(state === 'open' ? 0 : 1);
  if (state === 'over') return;

  await press('Close');
  await press('Enable');
  await refuse(SEND, { code });
  screen.getByText(text);
  expect(screen.queryByText('Enter OTP')).toBeNull();
  expect(onDone).not.toHaveBeenCalled();
});
