/*
 * Sends the user's consent to an agreement and reports the click and its outcome to analytics and
 * in a toast. A failure leaves the state as it was, so agree can be called again; a success locks
 * the hook and then calls onDone.
 */
import { useState } from 'react';
import { type AgreementUpdateInfo, markAgreedInSession } from '@/engine/agreements/agreementUpdate';
import { submitAgreementUpdateConsent } from '@/engine/agreements/consentRecords';
import { useSubmit } from '@/hooks';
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
  /** Whoever offers the agreement closes now, and nobody agrees a second time meanwhile. */
  const [isDone, setDone] = useState(false);

  const { isBusy, submit } = useSubmit(async () => {
    // Does nothing without an agreement or after a recorded consent, so neither case counts as a
    // click.
    if (!info || isDone) return;
    const { agreementId, agreementVersion } = info;
    const params = { agreement_id: agreementId, agreement_version: agreementVersion, scene };
    trackLegalAgreement('agreementConfirmClickConfirm', { ...params, checked: true });
    try {
      await submitAgreementUpdateConsent(info);
    } catch (failure) {
      // Object() turns a thrown null or undefined into an empty object, so reading msg can't throw
      // here. A missing or empty msg then gives the general text.
      const { msg }: { msg?: string } = Object(failure);
      trackLegalAgreement('agreementConfirmConfirmFailed', {
        ...params,
        error_code: errorCodeOf(failure),
      });
      toast.show(msg || t('common_failed_try_again'));
      return;
    }
    trackLegalAgreement('agreementConfirmConfirmSuccess', params);
    // Reached only after the server has accepted, since the catch above returns. A refused consent
    // is therefore never marked as agreed for the session.
    markAgreedInSession();
    toast.show(t('agreement_update_agree_toast'));
    setDone(true);
    onDone();
  });

  // Stays true after a success, not just during the request, so callers that show a lasting agreed
  // state have to allow for that.
  return { submitting: isBusy || isDone, agree: submit };
}
