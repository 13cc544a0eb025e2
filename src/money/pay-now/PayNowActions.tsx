/*
 * Shows the links and the tip under a PayNow code. Refreshing is left to the caller through
 * `onRefresh`, while saving is done here: `useSavePicture` gives a function that downloads the
 * picture at `imageUrl`, files it in the gallery and tells of the outcome in a toast. A tap on the
 * download link does nothing when the order carries no `imageUrl`, since the server's answer may
 * lack one.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { HStack, Link, Text, VStack } from '@/kit';
import { useSavePicture } from '../useSavePicture';
import type { PayNowQrOrder } from './payNowCode';

type PayNowActionsProps = { order: PayNowQrOrder; onRefresh: () => void };

/** What can be done with a code, and how long it is valid. */
export function PayNowActions({ order: { imageUrl }, onRefresh }: PayNowActionsProps) {
  const { t } = useLocalization();
  // The kind becomes the start of the file's name, which goes on with the time in milliseconds, as
  // in `paynow_1000.png`.
  const { submit: save } = useSavePicture('paynow');

  return (
    <VStack style={styles.column}>
      <HStack style={styles.links}>
        <Link onPress={onRefresh} textStyle={styles.link}>
          {t('common_refresh')}
        </Link>
        <View style={styles.divider} />
        <Link onPress={() => imageUrl && save(imageUrl)} textStyle={styles.link}>
          {t('repayment_down_qr')}
        </Link>
      </HStack>
      <Text variant="body-sm" color="text-sec" textAlign="center">
        {`${t('repayment_qr_tip1')}\u00A0`}
        <Text variant="body-sm" color="text-link">
          {t('repayment_qr_tip2')}
        </Text>
        {`\n${t('repayment_qr_tip3')}`}
      </Text>
    </VStack>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 16 },
  links: { alignItems: 'center', gap: 20 },
  divider: { width: 1, height: 14, backgroundColor: colors.borderDivider.strong },
  link: { fontSize: 14 },
});
