import type { ScannedProductCode } from '@/engine/store/records/applicationRecords';

type Applicant = { isLoggedIn: boolean; hasCards: boolean };

/** What follows a scanned code. */
export type ScanStep =
  | { kind: 'signIn' }
  /** A further card for a customer who holds one, by the short way. */
  | { kind: 'furtherCard'; page?: string }
  | { kind: 'firstCard' }
  | { kind: 'webPage'; url: string }
  | { kind: 'nothing' };

const BY_SALESMAN = 1;

export function scanStep(
  { action = '1', actionUrl, scanType }: ScannedProductCode,
  applicant: Applicant,
): ScanStep {
  if (action === '2' && actionUrl) return { kind: 'webPage', url: actionUrl };
  if (action !== '1') return { kind: 'nothing' };
  const step = stepWithoutCode(applicant);
  const hasPage = step.kind === 'furtherCard' && scanType === BY_SALESMAN && actionUrl;
  return hasPage ? { ...step, page: actionUrl } : step;
}

/** The same for whoever applies without a code. */
export function stepWithoutCode({ isLoggedIn, hasCards }: Applicant): ScanStep {
  if (!isLoggedIn) return { kind: 'signIn' };
  return { kind: hasCards ? 'furtherCard' : 'firstCard' };
}
