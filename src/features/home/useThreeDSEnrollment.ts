import { routeNavigate } from '@/engine/navigation/navigationRef';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { getHomeEnrollMockNoCard } from '@/features/three-ds/offers/enrollMock';
import { probeDeviceBio } from '@/features/three-ds/offers/homeEnrollment';
import { useStandaloneEnroll } from '@/features/three-ds/offers/useStandaloneEnroll';
import { useBiometricSettingsDialog, useLocalization } from '@/hooks';
import { useToast } from '@/kit';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';

const SOURCE = 'home_banner';

/**
 * Sets up the approval of online payments by biometrics. A customer without a card adds one first,
 * which sets it up along the way.
 */
export function useThreeDSEnrollment() {
  const { start, layer } = useStandaloneEnroll();
  const hasCards = useAppSelector(({ creditCard }) => creditCard.creditCardList.length > 0);
  const offerSettings = useBiometricSettingsDialog();
  const toast = useToast();
  const { t } = useLocalization();

  const startFromBanner = async () => {
    trackThreeDSOob('enrollmentEntryClickBanner', { enroll_source: SOURCE });
    switch (await probeDeviceBio()) {
      case 'none':
        trackThreeDSOob('biometricSetupNotEnrolledNoticeView', { reason: 'os_not_enrolled' });
        toast.show({ title: t('threeds_bio_not_enrolled_toast') });
        break;
      case 'locked':
        trackThreeDSOob('biometricSetupLockedNoticeView', { reason: 'os_locked' });
        toast.show({ title: t('threeds_bio_locked_toast') });
        break;
      case 'unavailable':
        trackThreeDSOob('biometricSetupPermissionNoticeView', { reason: 'unavailable' });
        offerSettings(() => {
          trackThreeDSOob('biometricSetupClickOpenSettings', { reason: 'unavailable' });
        });
        break;
      default:
        if (hasCards && !getHomeEnrollMockNoCard()) start(SOURCE);
        else routeNavigate('EnterCardInfo', { from: 'threeds', enrollSource: SOURCE });
    }
  };

  return { startFromBanner, layer };
}
