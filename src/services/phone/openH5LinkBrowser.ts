import { colors } from '@/design/colors';
import { messageOf } from '@/engine/utilities/messageOf';
import { hasInAppBrowser, openInAppBrowser } from '@/platform/inAppBrowser';
import { openAddress } from '@/platform/links';

/** Opens a web page in a browser above the application, or in the system's own. It never fails. */
export async function openH5LinkBrowser(address: string): Promise<void> {
  try {
    if (await hasInAppBrowser()) {
      const result = await openInAppBrowser(address, colors.brand.blue);
      console.info('h5LinkBrowser-result', result);
    } else {
      await openAddress(address);
    }
  } catch (failure) {
    console.error('h5LinkBrowser-error', messageOf(failure));
  }
}
