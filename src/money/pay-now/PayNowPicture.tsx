import { useLocalization } from '@/hooks';
import { Center, Image, Spinner, VStack } from '@/kit';
import { PayNowActions } from './PayNowActions';
import type { PayNowQrOrder } from './payNowCode';

const size = { width: 240, height: 240 };

type PayNowPictureProps = {
  order: PayNowQrOrder;
  /** Another code is on its way: nobody should pay this one any more. */
  isReplaced?: boolean;
  onRefresh: () => void;
};

/** A code to pay, which can be made anew and saved for the bank's application. */
export function PayNowPicture({ order, isReplaced, onRefresh }: PayNowPictureProps) {
  const { t } = useLocalization();

  return (
    <VStack style={{ alignItems: 'center', gap: 16 }}>
      {isReplaced ? (
        <Center style={size}>
          <Spinner />
        </Center>
      ) : (
        <Image source={{ uri: order.imageUrl }} alt={t('common_paynow')} style={size} />
      )}
      <PayNowActions order={order} onRefresh={onRefresh} />
    </VStack>
  );
}
