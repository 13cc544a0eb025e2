/*
 * Gives the screen a submit function that opens a service by the first link that is filled in.
 * Most ways just hand the address on; the partner's page is fetched first and then shown as HTML
 * in the web view. Its failures end as a toast here, except those of the app server, which are
 * thrown on.
 */
import { useNavigation } from '@react-navigation/native';
import { messageOf } from '@/engine/utilities/messageOf';
import { useLoadingToast, useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { openAddress } from '@/platform/links';
import { openH5LinkBrowser } from '@/services/phone/openH5LinkBrowser';
import { isRequestFailure } from '@/services/requests/isRequestFailure';
import type { SolvaneService } from '../../api';
import { isPartnerLink, mastercardSolvane } from './partnerPage';

/** Opens a service of the premium card in the way that it names first. */
export function useOpenService() {
  const navigation = useNavigation();
  const toast = useToast();
  const showLoading = useLoadingToast({ isLoading: true, id: 'loadingId' });
  const { t } = useLocalization();
  const { post } = useRequestToast();

  async function openPartnerPage(url: string): Promise<void> {
    try {
      // The loading toast covers the whole fetch, the encrypting of the number included.
      const domtree = await showLoading(() => mastercardSolvane(post, url));
      // The customer may have left meanwhile, and neither the page nor the toast for an empty one
      // belongs on another screen.
      if (!navigation.isFocused()) return;
      if (domtree) navigation.navigate('WebviewPage', { url, domtree, html: true });
      else toast.show(t('common_try_again_login_err'));
    } catch (failure) {
      console.error('[solvane] no partner page', messageOf(failure));
      // Of the app server's failures it tells itself.
      if (isRequestFailure(failure)) throw failure;
      // An error without a message, as for a missing encrypted number, falls back to the general
      // text.
      toast.show(messageOf(failure) || t('common_try_again_login_err'));
    }
  }

  // The order is the precedence. The partner's check must stand before the plain page, which would
  // otherwise take its links too. A service without links does nothing.
  return useSubmit(async (service: SolvaneService) => {
    const { h5LinkBrowser, h5Link, androidLink, telNo } = service;
    if (h5LinkBrowser) await openH5LinkBrowser(h5LinkBrowser);
    else if (h5Link && isPartnerLink(h5Link)) await openPartnerPage(h5Link);
    else if (h5Link) navigation.navigate('WebviewPage', { url: h5Link });
    else if (androidLink) await openAddress(androidLink);
    else if (telNo) await openAddress(`tel:${telNo}`);
  });
}
