import { ENV } from '@/engine/environment/env';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { isRecord } from '@/engine/utilities/isRecord';
import { withoutData } from './withoutData';

/**
 * Points the static files that a payload names to the public file server, in place. Answers of the
 * production server alone name the object store; lists inside objects are left as they are. A
 * payload without a value becomes an empty object.
 */
export function formattingCNDUrl(payload: unknown): unknown {
  if (!payload) return withoutData();
  if (ENV.appMode === 'prod' && typeof payload === 'object') rewriteMembers(payload);
  return payload;
}

function rewriteMembers(holder: object): void {
  for (const [name, value] of Object.entries(holder)) {
    if (isRecord(value)) rewriteMembers(value);
    if (typeof value !== 'string' || !value.includes('/velk-public/')) continue;
    Reflect.set(
      holder,
      name,
      value.replace(EXTERNAL_URLS.cdn.minio, () => EXTERNAL_URLS.cdn.s3),
    );
  }
}
