import { VerificationList } from '@/features/three-ds/offers/VerificationList';

/** The list of online payments by itself, to watch what the mock back end makes of it. */
export function DevThreeDSVerification() {
  return <VerificationList active />;
}
