import { routeNavigate } from '@/engine/navigation/navigationRef';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { getHomeEnrollMockNoCard } from '@/features/three-ds/offers/enrollMock';
import { probeDeviceBio } from '@/features/three-ds/offers/homeEnrollment';
import { useStandaloneEnroll } from '@/features/three-ds/offers/useStandaloneEnroll';
import { useBiometricSettingsDialog, useLocalization } from '@/hooks';
import { useToast } from '@/kit';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';

/** The pop-up has left by then. */
const AFTER_DIALOG_MS = 400;

type EnrollSource = 'home_popup' | 'home_banner';

/**
 * Sets up the approval of online payments by biometrics. A customer without a card adds one first,
 * which sets it up along the way. `closePopup` ends the pop-up, if it is there.
 */
export function useThreeDSEnrollment(closePopup: () => void) {
  const { start, layer } = useStandaloneEnroll(closePopup);
  const hasCards = useAppSelector(({ creditCard }) => creditCard.creditCardList.length > 0);
  const offerSettings = useBiometricSettingsDialog();
  const toast = useToast();
  const { t } = useLocalization();

  const showBioUnavailableDialog = () => {
    trackThreeDSOob('biometricSetupPermissionNoticeView', { reason: 'unavailable' });
    offerSettings(() => {
      trackThreeDSOob('biometricSetupClickOpenSettings', { reason: 'unavailable' });
    });
  };

  const startThreeDSEnroll = async (source: EnrollSource) => {
    const afterDialog = (action: () => void) => {
      if (source === 'home_banner') return action();
      closePopup();
      setTimeout(action, AFTER_DIALOG_MS);
    };
    switch (await probeDeviceBio()) {
      case 'none':
        trackThreeDSOob('biometricSetupNotEnrolledNoticeView', { reason: 'os_not_enrolled' });
        afterDialog(() => toast.show({ title: t('threeds_bio_not_enrolled_toast') }));
        break;
      case 'locked':
        trackThreeDSOob('biometricSetupLockedNoticeView', { reason: 'os_locked' });
        afterDialog(() => toast.show({ title: t('threeds_bio_locked_toast') }));
        break;
      case 'unavailable':
        afterDialog(showBioUnavailableDialog);
        break;
      default:
        if (hasCards && !getHomeEnrollMockNoCard()) return start(source);
        closePopup();
        routeNavigate('EnterCardInfo', { from: 'threeds', enrollSource: source });
    }
  };

  const onEnrollTipPress = () => {
    trackThreeDSOob('enrollmentEntryClickBanner', { enroll_source: 'home_banner' });
    void startThreeDSEnroll('home_banner');
  };

  return { startThreeDSEnroll, onEnrollTipPress, layer };
}
