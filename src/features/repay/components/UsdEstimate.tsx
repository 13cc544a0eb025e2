import type { ServerAmount } from '@/engine/store/records/currency';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';

/** What a gateway will charge in US dollars for an amount in Singapore dollars, roughly. */
export function UsdEstimate({ amount = '--' }: { amount: ServerAmount | undefined }) {
  const { t } = useLocalization();
  return (
    <Text variant="body-sm" color="text-sec" textAlign="center">
      {`${t('fomopay_usd_tip1')}${amount}${t('fomopay_usd_tip2')}`}
    </Text>
  );
}
