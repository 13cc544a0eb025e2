/*
 * Gives a function that looks up an agreement by its id, under a loading toast, and opens its
 * page. The lookup runs through useSubmit; once it is done, the screen must still be in front
 * before anything is shown, tracked or opened.
 */
import { useNavigation } from '@react-navigation/native';
import { resolveAgreementById } from '@/engine/agreements/agreementUpdate';
import { useLoadingToast, useLocalization, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { agreementLinkUrl, trackLegalAgreement } from '@/tracking/trackLegalAgreement';

const SCENE = 'notification';

/** Opens the agreement that a message is about. A tap while one is being looked for counts for nothing. */
export function useOpenAgreement(): (agreementId: string | undefined) => Promise<void> {
  const { t } = useLocalization();
  const toast = useToast();
  const showLoading = useLoadingToast();
  const navigation = useNavigation();

  const { submit } = useSubmit(async (agreementId: string | undefined) => {
    if (!agreementId) return;
    const agreement = await showLoading(() => resolveAgreementById(agreementId));
    // The customer may have gone elsewhere meanwhile.
    if (!navigation.isFocused()) return;

    // Nothing found is told in a toast, and the customer stays on the message.
    if (!agreement) {
      toast.show({ title: t('common_failed_try_again') });
      return;
    }
    const { info, signed } = agreement;
    trackLegalAgreement('privacyPolicyClickLink', {
      link_type: 'privacy_policy',
      target_url: agreementLinkUrl(info.policyUrl),
      agreement_id: info.agreementId,
      agreement_version: info.agreementVersion,
      scene: SCENE,
    });
    // The signed state comes from the lookup and not from the message, so the page shows how
    // things stand now.
    navigation.navigate('AgreementDetail', { ...info, signed, scene: SCENE });
  });
  return submit;
}
