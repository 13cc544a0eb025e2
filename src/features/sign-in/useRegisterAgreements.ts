/*
 * Loads the agreements for registration, names the privacy one for tracking events, and opens the
 * terms or the privacy policy as a web page. The list loaded at the start feeds consentParams and
 * is the second choice for an address. Each opening asks for fresh addresses first, and the
 * built-in ones come last.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import {
  type AgreementUrls,
  fetchAgreementList,
  pickAgreementUrls,
  REGISTER_AGREEMENT_TYPES,
  refreshRegisterAgreementUrls,
} from '@/engine/agreements/agreementList';
import { pickPrivacyAgreement } from '@/engine/agreements/agreementUpdate';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { waitAtMost } from '@/engine/utilities/waitAtMost';
import { useLoad, useLoadingToast, useLocalization, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { isConnected, onReconnected } from '@/platform/network';
import { agreementLinkUrl, trackLegalAgreement } from '@/tracking/trackLegalAgreement';

/** A shorter wait needs no word. */
const UNNOTICED_MS = 300;

/** The agreements that a new customer consents to: how events name them, and the way to read them. */
export function useRegisterAgreements() {
  const navigation = useNavigation();
  const toast = useToast();
  const { t } = useLocalization();
  const showLoading = useLoadingToast({ isLoading: true, title: t('security_loading') });
  const { data: list = [], refresh } = useLoad(() => fetchAgreementList(REGISTER_AGREEMENT_TYPES));
  const urls = pickAgreementUrls(list);
  const hasUrls = Boolean(urls.termsUrl || urls.privacyUrl);

  // While no address is known, the list is loaded again when the network returns. As soon as one
  // is there, the effect runs anew and its cleanup ends the subscription.
  useEffect(() => (hasUrls ? undefined : onReconnected(refresh)), [hasUrls, refresh]);

  const privacy = pickPrivacyAgreement(list);
  // Until the list has come, id and version are undefined, and events sent that early go without
  // them.
  const consentParams = {
    agreement_id: privacy?.agreementId,
    agreement_version: privacy?.agreementVersion,
    scene: 'register',
  };

  const { submit: openAgreement } = useSubmit(async (kind: 'terms' | 'privacy') => {
    if (!(await isConnected())) {
      toast.show({ title: t('common_no_network') });
      return;
    }
    const lookup = refreshRegisterAgreementUrls();
    // A lookup that answers within 300 ms shows no loading toast. A slower one isn't started
    // again: the same promise is awaited under the toast.
    const fresh = (await waitAtMost(lookup, UNNOTICED_MS)) ?? (await showLoading(() => lookup));
    const url = addressOf(kind, fresh, urls);
    // The customer may have gone elsewhere meanwhile.
    if (!navigation.isFocused()) return;

    if (kind === 'privacy') {
      trackLegalAgreement('privacyPolicyClickLink', {
        link_type: 'privacy_policy',
        target_url: agreementLinkUrl(url),
        ...consentParams,
      });
    }
    navigation.navigate('WebviewPage', { url });
  });

  return { consentParams, openAgreement };
}

/**
 * The choice is made for each kind by itself. If the fresh answer has only termsUrl, the privacy
 * link still uses the kept privacyUrl before it falls back to the built-in address.
 */
function addressOf(kind: 'terms' | 'privacy', fresh: AgreementUrls, kept: AgreementUrls): string {
  const { rovuvTnc, privacyPolicy } = EXTERNAL_URLS.legal;
  if (kind === 'terms') return fresh.termsUrl ?? kept.termsUrl ?? rovuvTnc;
  return fresh.privacyUrl ?? kept.privacyUrl ?? privacyPolicy;
}
