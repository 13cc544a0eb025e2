import { UserInfoService } from '@/engine/user/UserInfoService';
import { createObservable } from '@/engine/utilities/createObservable';
import { SCENARIOS_WITHOUT_CREDENTIAL } from '../offers/mockBackEnd';

/** The signed-in customer, as this device's credential names its owner. */
export function getCurrentUserId(): string | null {
  return String(UserInfoService.getInstance().getUserInfo()?.userId ?? '') || null;
}

/** Whether this device can approve a challenge, by what it holds and what the server says of it. */
export function isThreeDSBioEnrolled(serverEnrolled: boolean | null, localOwner: boolean): boolean {
  return localOwner && serverEnrolled !== false;
}

export function isThreeDSBioOwner(
  mark: { enrolled: boolean; userId: string | null },
  currentUserId: string | null,
): boolean {
  return mark.enrolled && mark.userId !== null && mark.userId === currentUserId;
}

type EnrollInputs = { isBiometricAvailable: boolean; enrolled: boolean };

export function canPromptBioEnroll({ isBiometricAvailable, enrolled }: EnrollInputs): boolean {
  return isBiometricAvailable && !enrolled;
}

/** What a mock scenario makes of the device; one with real biometrics leaves it as it is. */
export function bioEnrollInputsUnderMock(
  scenario: string | null,
  inputs: EnrollInputs,
): EnrollInputs {
  if (!scenario || scenario === 'realBio') return inputs;
  return {
    isBiometricAvailable: true,
    enrolled: !SCENARIOS_WITHOUT_CREDENTIAL.includes(scenario),
  };
}

/** After a payment the invitation to enrol comes once in each login. */
const wasPrompted = createObservable(false);

export const shouldPromptBioEnroll = () => !wasPrompted.get();
export const markBioEnrollPrompted = () => wasPrompted.set(true);
export const resetBioEnrollPrompt = () => wasPrompted.set(false);
