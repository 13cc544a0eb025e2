import { Text } from '../text/Text';
import type { AmountValue } from './currencyObj';
import { TextAmount, type TextAmountProps } from './TextAmount';

export type KnownAmountProps = Omit<TextAmountProps, 'value'> & { value: AmountValue };

/** An amount that the server may not have given: nothing known is never shown as nothing owed. */
export function KnownAmount({ value, ...props }: KnownAmountProps) {
  if (value !== undefined && value !== null) return <TextAmount {...props} value={value} />;
  return (
    <Text variant={props.variant} color={props.color}>
      -
    </Text>
  );
}
