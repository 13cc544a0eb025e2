import type { ScannedProductCode } from '@/engine/store/records/applicationRecords';

/** What follows a scanned code. */
export type ScanStep =
  /** `page` is that of the card which the code is about. */
  { kind: 'application'; page?: string } | { kind: 'webPage'; url: string } | { kind: 'nothing' };

const BY_SALESMAN = 1;

export function scanStep({ action = '1', actionUrl, scanType }: ScannedProductCode): ScanStep {
  if (action === '2' && actionUrl) return { kind: 'webPage', url: actionUrl };
  if (action !== '1') return { kind: 'nothing' };
  return { kind: 'application', page: scanType === BY_SALESMAN ? actionUrl : undefined };
}
