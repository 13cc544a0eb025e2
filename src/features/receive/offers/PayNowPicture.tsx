/*
 * Shows the picture of a PayNow order, with links below it to ask for a new code and to save the
 * picture, and a hint under them. The order belongs to the caller: onRefresh only asks for another
 * one, and isReplaced bridges the time until that one is handed in.
 */
import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { Center, HStack, Image, Link, Spinner, Text, VStack } from '@/kit';
import type { PayNowQrOrder } from './payNowCode';
import { useSavePicture } from './useSavePicture';

type PayNowPictureProps = {
  order: PayNowQrOrder;
  side?: number;
  /** Another code is on its way: nobody should pay this one any more. */
  isReplaced?: boolean;
  onRefresh: () => void;
};

/** A code to pay, which can be made anew and saved for the bank's application. */
export function PayNowPicture({ order, side = 240, isReplaced, onRefresh }: PayNowPictureProps) {
  const { t } = useLocalization();
  const { submit: save } = useSavePicture('paynow');
  // Without a URL the save link stays where it is, but a press on it does nothing.
  const { imageUrl } = order;
  // Shared by the picture and the spinner, so the links and the hint keep their place when one
  // gives way to the other.
  const size = { width: side, height: side };

  return (
    <VStack style={styles.column}>
      {isReplaced ? (
        <Center style={size}>
          <Spinner />
        </Center>
      ) : (
        <Image source={{ uri: imageUrl }} alt={t('common_paynow')} style={size} />
      )}
      <HStack style={styles.links}>
        <Link onPress={onRefresh} textStyle={styles.link}>
          {t('common_refresh')}
        </Link>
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
  links: { gap: 40 },
  link: { fontSize: 14 },
});
