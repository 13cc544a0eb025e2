import { Text } from '../text/Text';
import type { AmountValue } from './currencyObj';
import { TextAmount, type TextAmountProps } from './TextAmount';

export type KnownAmountProps = Omit<TextAmountProps, 'value'> & { value: AmountValue };

/** What was reckoned with an amount that didn't come is not a number. */
export function isKnownAmount(value: AmountValue): value is number | string {
  return value !== undefined && value !== null && value !== '' && !Number.isNaN(value);
}

/** An amount that the server may not have given: nothing known is never shown as nothing owed. */
export function KnownAmount({ value, ...props }: KnownAmountProps) {
  if (isKnownAmount(value)) return <TextAmount {...props} value={value} />;
  const { leftText, ...textProps } = props;
  return (
    <Text {...textProps}>
      {leftText}
      {leftText ? ' -' : '-'}
    </Text>
  );
}
