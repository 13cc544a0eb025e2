/*
 * Writes an order's status as the text listed for its code under `CURRENT_STATUS`. The colour
 * comes from the same code through `statusColor`, while the caller picks the text variant.
 */
import { useRefreshData } from '@/hooks';
import { Text } from '@/kit';
import type { TextProps } from '@/kit/text/Text';
import type { RemittoOrderRecord } from '../api';
import { statusColor } from './orderStages';

type OrderStatusProps = Pick<TextProps, 'variant'> & { order: RemittoOrderRecord };

/** How an order stands, in the server's words. */
export function OrderStatus({ order: { currentStatus }, variant }: OrderStatusProps) {
  const { getDictValue } = useRefreshData();
  return (
    <Text variant={variant} color={statusColor(currentStatus)}>
      {getDictValue('CURRENT_STATUS', currentStatus)}
    </Text>
  );
}
