import { Text } from '../text/Text';
import { TextAmount, type TextAmountProps } from './TextAmount';

/** An amount that the server may not have given: nothing known is never shown as nothing owed. */
export function KnownAmount(props: TextAmountProps) {
  if (props.value !== undefined && props.value !== null) return <TextAmount {...props} />;
  return (
    <Text variant={props.variant} color={props.color}>
      -
    </Text>
  );
}
