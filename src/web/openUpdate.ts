import { openAddress } from '@/platform/links';
import { openH5LinkBrowser } from '@/services/phone/openH5LinkBrowser';
import { getHost, isLinkHost } from './hostRules';

/**
 * Leads to a newer release: to the store or to a page of the issuer's web site. The system would
 * bring such a page back to this application, so a browser opens it.
 */
export function openUpdate(address: string): Promise<void> {
  return isLinkHost(getHost(address)) ? openH5LinkBrowser(address) : openAddress(address);
}
