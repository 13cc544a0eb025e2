import { recordsOf } from '../../world/records';
import type { World } from '../../world/World';

type Consent = { agreementId: string; areaCode: string; mobileNo: string };

/** Every answer to an agreement, also those given before there is an account. */
export const consentsOf = recordsOf((_world: World): Consent[] => [
  { agreementId: 'privacy-2026', areaCode: '+65', mobileNo: '81234567' },
]);
