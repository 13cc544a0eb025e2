/*
 * Shows the page for receiving money as a title bar above an empty status. The View around the bar
 * paints the blue behind it, and the rest of the page is left to the status component.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/i18n/useLocalization';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { NavBar } from '@/kit/layout/NavBar';

/** Stands where a feature will be, and says so. */
export function UpcomingReceive() {
  const { t } = useLocalization();
  return (
    <>
      <View style={styles.top}>
        <NavBar title={t('home_receive')} colorMode="onPrimary" />
      </View>
      <EmptyStatusPage intlKey="cash_centre_empty_title" />
    </>
  );
}

const styles = StyleSheet.create({ top: { backgroundColor: colors.brand.blue } });
