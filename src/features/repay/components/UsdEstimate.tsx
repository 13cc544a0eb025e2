import type { ServerAmount } from '@/engine/store/records/currency';
import { useLoad, useLocalization, useRequestToast } from '@/hooks';
import { Text } from '@/kit';
import { convertToUsd, type Gateway } from '../api';

type UsdEstimateProps = { gateway: Gateway; amount: ServerAmount };

/** What a gateway will charge in US dollars for an amount in Singapore dollars, roughly. */
export function UsdEstimate({ gateway, amount }: UsdEstimateProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { data: estimate = '--' } = useLoad(() => convertToUsd(post, gateway, amount), {
    on: 'mount',
    key: amount,
  });
  return (
    <Text variant="body-sm" color="text-sec" textAlign="center">
      {`${t('fomopay_usd_tip1')}${estimate}${t('fomopay_usd_tip2')}`}
    </Text>
  );
}
