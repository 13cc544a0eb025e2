import { ENV } from '@/engine/environment/env';

/** Whether a link is meant for the test tools of online approval, which only test builds have. */
export function isThreeDSDebugUrl(link: string): boolean {
  return ENV.appMode !== 'prod' && link.includes('__3ds__');
}
