/*
 * Shows the invitation to enrol and reports what the customer does with it. Declining ends the
 * step, while accepting starts the enrolment and leaves the dialog open. The enrolment itself
 * lives in the hook's result that is passed in, and its layer for the code is drawn in one of two
 * places, depending on whether the dialog is open.
 */
import { useEffect } from 'react';
import { OtpLayer, ResultDialog } from '@/features/three-ds/offers/enrollDialog';
import { reportHomeEnrollExposure } from '@/features/three-ds/offers/homeEnrollment';
import { StandaloneEnrollOtp } from '@/features/three-ds/offers/StandaloneEnrollOtp';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import type { useThreeDSEnrollment } from '../useThreeDSEnrollment';

type ThreeDSEnrollDialogProps = {
  isOpen: boolean;
  enrollment: ReturnType<typeof useThreeDSEnrollment>;
  advance: () => void;
};

const enroll_source = 'home_popup';

/**
 * Invites to approve online payments by biometrics. The code that this takes is entered above the
 * dialog, or in a window of its own when the enrolment was begun elsewhere on the page.
 */
export function ThreeDSEnrollDialog({ isOpen, enrollment, advance }: ThreeDSEnrollDialogProps) {
  const { t } = useLocalization();
  const { layer, startThreeDSEnroll } = enrollment;

  // Depends on isOpen alone, so a render in between reports nothing, and opening again counts as a
  // new exposure.
  useEffect(() => {
    if (!isOpen) return;
    reportHomeEnrollExposure();
    trackThreeDSOob('enrollmentEntryPopupView', { enroll_source });
  }, [isOpen]);

  const closeEnrollPopup = () => {
    trackThreeDSOob('enrollmentEntryClickPopupClose', { enroll_source });
    advance();
  };
  // Doesn't call advance: the dialog has to stay, since the code is entered on top of it. The
  // promise is dropped, so nothing here waits for the outcome.
  const enableFromPopup = () => {
    trackThreeDSOob('enrollmentEntryClickPopupEnable', { enroll_source });
    void startThreeDSEnroll(enroll_source);
  };

  // The two places for the layer exclude each other by isOpen; without that the entry of the code
  // would show twice.
  return (
    <>
      <ResultDialog
        visible={isOpen}
        title={t('threeds_bio_enable_title')}
        actions={[
          { variant: 'secondary', label: t('threeds_btn_cancel'), onPress: closeEnrollPopup },
          { variant: 'primary', label: t('threeds_bio_enable_ok'), onPress: enableFromPopup },
        ]}
        onClose={closeEnrollPopup}
        overlay={isOpen && layer && <OtpLayer {...layer} />}
      >
        <Text variant="body-md" textAlign="center">
          {t('threeds_bio_enable_content')}
        </Text>
      </ResultDialog>
      <StandaloneEnrollOtp layer={isOpen ? null : layer} />
    </>
  );
}
