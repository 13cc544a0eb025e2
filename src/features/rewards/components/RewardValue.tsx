import { Text } from '@/kit';
import { KnownAmount, type KnownAmountProps } from '@/kit/display/KnownAmount';
import { useCardRewards } from '../useCardRewards';

/** A reward of the card's programme: miles are counted, everything else is money. */
export function RewardValue({ value, deleteSpace, ...textProps }: KnownAmountProps) {
  const { programme, statistics } = useCardRewards();
  if (programme === 'MILES' && value !== undefined) {
    const { variant, color, fontSize, fontWeight = '700' } = textProps;
    return <Text {...{ variant, color, fontSize, fontWeight }}>{String(Number(value) || 0)}</Text>;
  }
  return (
    <KnownAmount
      value={value}
      currency={statistics?.currency}
      deleteSpace={deleteSpace}
      {...textProps}
    />
  );
}
