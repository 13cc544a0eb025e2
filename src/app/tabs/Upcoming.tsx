import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import type { MessageKey } from '@/i18n/locales';
import { useLocalization } from '@/i18n/useLocalization';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { NavBar } from '@/kit/layout/NavBar';

/** Pay opens above the tabs, from where there is a way back. */
export function UpcomingPay() {
  const navigation = useNavigation();
  const isAboveTabs = useRoute().name === 'PayStack';
  return (
    <TitledUpcoming title="routeName_pay" onBack={isAboveTabs ? navigation.goBack : undefined} />
  );
}

export function UpcomingReceive() {
  return <TitledUpcoming title="home_receive" />;
}

/** Stands where a feature will be, and says so. */
function TitledUpcoming({ title, onBack }: { title: MessageKey; onBack?: () => void }) {
  const { t } = useLocalization();
  return (
    <>
      <View style={styles.top}>
        <NavBar title={t(title)} onBack={onBack} colorMode="onPrimary" />
      </View>
      <EmptyStatusPage intlKey="cash_centre_empty_title" />
    </>
  );
}

const styles = StyleSheet.create({ top: { backgroundColor: colors.brand.blue } });
