/*
 * Splits its props between a list row and the amount in it; the row's size also picks the amount's
 * text variant, so the two keep matching.
 */
import { KnownAmount, type KnownAmountProps } from './KnownAmount';
import { ListItem, type ListItemProps, valueVariant } from './ListItem';

type AmountItemProps = Pick<ListItemProps, 'label' | 'size' | 'isCompact'> &
  Pick<KnownAmountProps, 'value' | 'currency' | 'color' | 'isUpi'>;

/** The row of an amount. One that nobody knows shows "-". */
export function AmountItem({ label, size, isCompact, ...amount }: AmountItemProps) {
  const value = <KnownAmount {...amount} variant={valueVariant(size)} fontWeight="500" />;
  return <ListItem label={label} size={size} isCompact={isCompact} value={value} />;
}
