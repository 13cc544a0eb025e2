import { unsignBiometric } from '../api';
import { getHomeEnrollMockOn } from '../offers/enrollMock';
import { useKeepCredential } from './useKeepCredential';

/** Keeps the credential that an enrolment has given, and resolves with whether that succeeded. */
export function useSaveEnrollToken(): (token: string) => Promise<boolean> {
  const keepCredential = useKeepCredential({
    unsign: unsignBiometric,
    failureText: 'threeds_bio_enroll_failed',
  });
  return async (token) => getHomeEnrollMockOn() || keepCredential(token);
}
