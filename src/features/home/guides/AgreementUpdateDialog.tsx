/*
 * Asks for consent in a dialog and reports to analytics when it is viewed, closed or left for the
 * full text. Closing and viewing report first and then call the parent, which holds the open state
 * and decides what comes next. Agreeing runs through `useAgreeAgreementUpdate`, which is given the
 * parent's `onAgreed`.
 */
import { useEffect, useEffectEvent } from 'react';
import type { AgreementUpdateInfo } from '@/engine/agreements/agreementUpdate';
import { reportViewedOnce } from '@/engine/agreements/agreementUpdate';
import { useLocalization } from '@/hooks';
import { Button, Dialog } from '@/kit';
import { agreementLinkUrl, trackLegalAgreement } from '@/tracking/trackLegalAgreement';
import { useAgreeAgreementUpdate } from '@/web/agreement/useAgreeAgreementUpdate';

/** Marks in events, and to the agreement's page, what the customer was asked here. */
export const SCENE = 'reconfirm';

type AgreementUpdateDialogProps = {
  isOpen: boolean;
  info: AgreementUpdateInfo;
  onClose: () => void;
  onAgreed: () => void;
  /**
   * The parent has to open the text; the dialog itself only reports the press.
   */
  onViewFull: () => void;
};

/** Asks the customer to agree to a new version of the privacy policy. */
export function AgreementUpdateDialog(props: AgreementUpdateDialogProps) {
  const { isOpen, info, onClose, onAgreed, onViewFull } = props;
  const { t } = useLocalization();
  const { submitting, agree } = useAgreeAgreementUpdate(info, onAgreed, SCENE);
  const { agreementId, agreementVersion, policyUrl } = info;
  const promptParams = { agreement_id: agreementId, current_version: agreementVersion };

  // As an effect event it reads the current `info` without being a dependency of the effect below.
  // `reportViewedOnce` decides whether the event is sent, so mounting the dialog again needn't
  // count as another view.
  const reportView = useEffectEvent(() => {
    if (reportViewedOnce(info)) trackLegalAgreement('reconfirmPromptModalView', promptParams);
  });
  // The empty list ties the report to mounting, so later renders don't repeat it.
  useEffect(() => reportView(), []);

  const closeWithTrack = () => {
    trackLegalAgreement('reconfirmPromptModalClose', promptParams);
    onClose();
  };
  const viewFullWithTrack = () => {
    trackLegalAgreement('privacyPolicyClickLink', {
      link_type: 'privacy_policy',
      target_url: agreementLinkUrl(policyUrl),
      agreement_id: agreementId,
      agreement_version: agreementVersion,
      scene: SCENE,
    });
    onViewFull();
  };

  // While the consent is being submitted the main button is disabled, so a second press can't
  // submit it again. The link to the full text is left out when the address is empty.
  return (
    <Dialog
      isOpen={isOpen}
      onClose={closeWithTrack}
      title={t('agreement_update_title')}
      body={t('agreement_update_desc')}
      primary={{
        label: t('agreement_update_agree'),
        onPress: agree,
        loading: submitting,
        disabled: submitting,
      }}
    >
      {policyUrl !== '' && (
        <Button variant="text" onPress={viewFullWithTrack}>
          {t('agreement_update_view_full')}
        </Button>
      )}
    </Dialog>
  );
}
