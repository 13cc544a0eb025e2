import { useState } from 'react';
import { type AgreementUpdateInfo, markAgreedInSession } from '@/engine/agreements/agreementUpdate';
import { submitAgreementUpdateConsent } from '@/engine/agreements/consentRecords';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { errorCodeOf } from '@/tracking/errorCodeOf';
import { trackLegalAgreement } from '@/tracking/trackLegalAgreement';

/** Lets the user agree to a new version of an agreement, from wherever it is offered. */
export function useAgreeAgreementUpdate(
  info: AgreementUpdateInfo | null | undefined,
  onDone: () => void,
  scene: string,
) {
  const toast = useToast();
  const { t } = useLocalization();
  const [submitting, setSubmitting] = useState(false);

  const agree = async (): Promise<void> => {
    if (!info || submitting) return;
    const { agreementId, agreementVersion } = info;
    const params = { agreement_id: agreementId, agreement_version: agreementVersion, scene };
    trackLegalAgreement('agreementConfirmClickConfirm', { ...params, checked: true });
    setSubmitting(true);
    try {
      await submitAgreementUpdateConsent(info);
    } catch (failure) {
      const { msg }: { msg?: string } = Object(failure);
      trackLegalAgreement('agreementConfirmConfirmFailed', {
        ...params,
        error_code: errorCodeOf(failure),
      });
      toast.show(msg || t('common_failed_try_again'));
      setSubmitting(false);
      return;
    }
    trackLegalAgreement('agreementConfirmConfirmSuccess', params);
    markAgreedInSession();
    toast.show(t('agreement_update_agree_toast'));
    onDone();
  };

  return { submitting, agree };
}
