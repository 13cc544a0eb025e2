/*
 * Draws the pill at the foot of the panel, whose caption and arrow follow `isExpanded`: the arrow
 * points up while the cards are open and down while they are folded. The state belongs to the
 * caller, as a tap does nothing here but call `onPress`.
 */
import { StyleSheet } from 'react-native';
import { Path } from 'react-native-svg';
import { Icon } from '@/design/icons/Icon';
import { radius } from '@/design/spacing';
import { useScene } from '@/engine/navigation/secondTap';
import { useLocalization } from '@/hooks';
import { Pressable, Text } from '@/kit';
import { CD } from '../homeMetrics';

type StretchButtonProps = { isExpanded: boolean; onPress: () => void };

/** Shows all cards of the panel, or only the first. */
export function StretchButton({ isExpanded, onPress }: StretchButtonProps) {
  const { t } = useLocalization();
  useScene(isExpanded);
  return (
    <Pressable hitSlop={10} onPress={onPress} style={styles.pill}>
      <Text variant="caption-md-500" color="text-on-primary">
        {t(isExpanded ? 'home_cardShrinkD_btnTitle' : 'home_cardShrinkU_btnTitle')}
      </Text>
      <Icon viewBox="0 0 12 12" width={10}>
        <Path
          d={isExpanded ? 'M2.5 7.5L6 4l3.5 3.5' : 'M2.5 4.5L6 8l3.5-3.5'}
          fill="none"
          stroke="#FFFFFF"
          strokeWidth={1.6}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Icon>
    </Pressable>
  );
}

/**
 * Absolute placement takes the pill out of the column, so it adds no height to the panel and lies
 * over whatever reaches the last 10 points plus its own height.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    bottom: 10,
    alignSelf: 'center',
    zIndex: 1,
    width: '23%',
    height: CD.stretchH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: radius.full,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
});
