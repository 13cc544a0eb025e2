import { useLocalization } from '@/hooks';
import { Notification, View } from '@/kit';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { useImpression } from '@/tracking/useImpression';
import type { ImpressionScope } from '@/tracking/useImpressionScope';
import { useLocalThreeDSBio } from '../credential/useLocalThreeDSBio';
import { useThreeDSEnrollFrozen } from '../enrollment/enrollFreeze';

type HomeEnrollTipProps = {
  /** Of the home, so that the tip is reported when it is first seen in a visit. */
  scope: ImpressionScope;
  onEnable: () => void;
};

/** Invites to approve online payments by biometrics, until the customer does on this device. */
export function HomeEnrollTip(props: HomeEnrollTipProps) {
  const isEnrolled = useLocalThreeDSBio();
  const isFrozen = useThreeDSEnrollFrozen();
  return isEnrolled || isFrozen ? null : <Invitation {...props} />;
}

function Invitation({ scope, onEnable }: HomeEnrollTipProps) {
  const { t } = useLocalization();
  const impression = useImpression(scope, () => {
    trackThreeDSOob('enrollmentEntryBannerView', { enroll_source: 'home_banner' });
  });

  return (
    <View {...impression} collapsable={false} style={{ marginBottom: 12 }}>
      <Notification
        type="info"
        message={t('threeds_enroll_tip_text')}
        buttonLabel={t('threeds_enroll_tip_action')}
        onButtonPress={onEnable}
      />
    </View>
  );
}
