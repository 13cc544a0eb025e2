import { UserInfoService } from '@/engine/user/UserInfoService';
import { createObservable } from '@/engine/utilities/createObservable';
import type { MockDevice } from '../offers/mockBackEnd';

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

export function bioEnrollInputsUnderMock(
  device: MockDevice | null,
  inputs: EnrollInputs,
): EnrollInputs {
  return device ? { isBiometricAvailable: true, enrolled: device.hasFingerprint } : inputs;
}

/** After a payment the invitation to enrol comes once in each login. */
const wasPrompted = createObservable(false);

export const shouldPromptBioEnroll = () => !wasPrompted.get();
export const markBioEnrollPrompted = () => wasPrompted.set(true);
export const resetBioEnrollPrompt = () => wasPrompted.set(false);
