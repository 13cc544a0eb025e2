import { act } from '@testing-library/react-native';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { press } from '@/testing/userActions';
import type { ChallengeResult } from './runWithChallenge';
import { useChallengeOtp } from './useChallengeOtp';

const { answer } = prepareScreenTests();

let show: ReturnType<typeof useChallengeOtp>['show'];
function Page() {
  const challenge = useChallengeOtp();
  show = challenge.show;
  return challenge.element;
}

const begin = async (challengeId: string, expireSeconds: number) => {
  const onResult = jest.fn<void, [ChallengeResult]>();
  const request = { path: '/apply', challengeId, challengeType: 'SMS_OTP', maskedMobile: '' };
  act(() => void show({ ...request, expireSeconds }).then(onResult));
  await answer('/sendOtp', { sessionId: 'S' });
  return onResult;
};

it('a code that is typed before the answer to “Resend” waits for it', async () => {
  await openAlone(Page);
  await begin('1', 0);
  await pass(60_000);
  await press('Resend');
  await typeSmsCode('123456');
  await answer('/sendOtp', { sessionId: 'NEW' });
  await pass();
  expect(await answer('/verifyOtp', {})).toMatchObject({ sessionId: 'NEW', otpCode: '123456' });
});

it('a code that is answered when its challenge has expired says nothing of the next one', async () => {
  await openAlone(Page);
  const expired = await begin('1', 5);
  await typeSmsCode('123456');
  await pass(5000);
  expect(expired).toHaveBeenCalledWith(expect.objectContaining({ code: -601 }));

  const next = await begin('2', 0);
  await answer('/verifyOtp', { checkCredentials: 'C' });
  expect(next).not.toHaveBeenCalled();
});
