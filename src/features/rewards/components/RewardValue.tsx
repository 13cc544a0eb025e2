import { Text } from '@/kit';
import { isKnownAmount, KnownAmount, type KnownAmountProps } from '@/kit/display/KnownAmount';
import { useCardRewards } from '../useCardRewards';

/** A reward of the card's programme: miles are counted, everything else is money. */
export function RewardValue(props: KnownAmountProps) {
  const { programme, statistics } = useCardRewards();
  const { value, variant, color, fontSize, fontWeight = '700' } = props;
  if (programme === 'MILES' && isKnownAmount(value)) {
    return <Text {...{ variant, color, fontSize, fontWeight }}>{String(value)}</Text>;
  }
  return <KnownAmount currency={statistics?.currency} {...props} />;
}
