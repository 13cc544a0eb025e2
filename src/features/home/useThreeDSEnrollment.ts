/*
 * Leads a customer from a tap to the set-up of biometric approval. The device is probed first,
 * then the cards are read, and only after both does the standalone enrolment start or the card
 * form open. A device or a read that fails ends in a toast or a dialog instead. The hook passes
 * `layer` on from the standalone enrolment to its caller.
 */
import { useNavigation } from '@react-navigation/native';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { getHomeEnrollMockNoCard } from '@/features/three-ds/offers/enrollMock';
import { probeDeviceBio } from '@/features/three-ds/offers/homeEnrollment';
import {
  type EnrollSource,
  useStandaloneEnroll,
} from '@/features/three-ds/offers/useStandaloneEnroll';
import { useBiometricSettingsDialog, useLocalization, useReadCards } from '@/hooks';
import { useToast } from '@/kit';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';

/** The pop-up has left by then. */
const AFTER_DIALOG_MS = 400;

/**
 * Sets up the approval of online payments by biometrics. A customer without a card adds one first,
 * which sets it up along the way. `closePopup` ends the pop-up, if it is there.
 */
export function useThreeDSEnrollment(closePopup: () => void) {
  const { start, layer } = useStandaloneEnroll(closePopup);
  const navigation = useNavigation();
  const readCards = useReadCards();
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
    // The banner is no pop-up, so its action runs at once. From elsewhere the pop-up is closed
    // first and the action waits 400 ms.
    const afterDialog = (action: () => void) => {
      if (source === 'home_banner') return action();
      closePopup();
      setTimeout(action, AFTER_DIALOG_MS);
    };
    // Each listed result ends the attempt here; with a different one the switch falls through to
    // the cards.
    switch (await probeDeviceBio()) {
      case 'none':
        trackThreeDSOob('biometricSetupNotEnrolledNoticeView', { reason: 'os_not_enrolled' });
        return afterDialog(() => toast.show({ title: t('threeds_bio_not_enrolled_toast') }));
      case 'locked':
        trackThreeDSOob('biometricSetupLockedNoticeView', { reason: 'os_locked' });
        return afterDialog(() => toast.show({ title: t('threeds_bio_locked_toast') }));
      case 'unavailable':
        return afterDialog(showBioUnavailableDialog);
    }
    // A failed read becomes undefined, which is kept apart from an empty list: undefined asks to
    // try again, an empty list leads to the card form.
    const cards = getHomeEnrollMockNoCard() ? [] : await readCards().catch(() => undefined);
    // The customer may have gone elsewhere meanwhile.
    if (!navigation.isFocused()) return;
    if (!cards) return afterDialog(() => toast.show({ title: t('common_failed_try_again') }));
    if (cards.length > 0) return start(source);
    closePopup();
    routeNavigate('EnterCardInfo', { from: 'threeds', enrollSource: source });
  };

  const onEnrollTipPress = () => {
    trackThreeDSOob('enrollmentEntryClickBanner', { enroll_source: 'home_banner' });
    void startThreeDSEnroll('home_banner');
  };

  return { startThreeDSEnroll, onEnrollTipPress, layer };
}
