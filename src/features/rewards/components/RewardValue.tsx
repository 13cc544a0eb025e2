import { Text } from '@/kit';
import { TextAmount, type TextAmountProps } from '@/kit/display/TextAmount';
import { useCardRewards } from '../useCardRewards';

/** A reward of the card's programme: miles are counted, everything else is money. */
export function RewardValue({ value, deleteSpace, ...textProps }: TextAmountProps) {
  const { programme, statistics } = useCardRewards();
  if (programme === 'MILES') {
    const { variant, color, fontSize, fontWeight = '700' } = textProps;
    return <Text {...{ variant, color, fontSize, fontWeight }}>{String(Number(value) || 0)}</Text>;
  }
  return (
    <TextAmount
      value={value}
      currency={statistics?.currency}
      deleteSpace={deleteSpace}
      {...textProps}
    />
  );
}
