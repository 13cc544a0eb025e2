import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';

/** The name of the issuer's web site, as texts write it. */
export const portalHost = new URL(EXTERNAL_URLS.portal.homepage).hostname;
