/*
 * Shows that the phone is waiting for a finger or a face, by a line of text and dots that pulse
 * without end. Each dot runs its own animation from its index, and nothing has to be passed in or
 * stopped from outside.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '@/design/colors';
import { VelkLogoIcon } from '@/design/icons/wordMarks';
import { useLocalization } from '@/hooks';
import { Text, VStack } from '@/kit';

/** Stands in place of the payment's facts while the phone asks for a biometric. */
export function VerifyingArea() {
  const { t } = useLocalization();
  return (
    <VStack style={styles.area}>
      <VelkLogoIcon height={16} color="icon-disabled" />
      <Text variant="body-md" color="text-disabled">
        {t('threeds_bio_verifying')}
      </Text>
      <Dots />
    </VStack>
  );
}

/** Three dots that light up one after the other. */
export function Dots() {
  return (
    <View style={styles.dots}>
      <Dot index={0} />
      <Dot index={1} />
      <Dot index={2} />
    </View>
  );
}

const REST_OPACITY = 0.3;
const STEP_MS = 150;
const FADE = { duration: 300 };

function Dot({ index }: { index: number }) {
  const opacity = useSharedValue(REST_OPACITY);
  useEffect(() => {
    // The dots start 0, 150 and 300 ms after mounting, which makes the light travel.
    const lightUp = withDelay(index * STEP_MS, withTiming(1, FADE));
    // Up to 1 and back to 0.3 takes 600 ms, and -1 repeats it endlessly. Each round ends at the
    // opacity where the next begins, so there is no jump.
    opacity.set(withRepeat(withSequence(lightUp, withTiming(REST_OPACITY, FADE)), -1));
  }, [opacity, index]);
  const light = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return <Animated.View style={[styles.dot, light]} />;
}

const styles = StyleSheet.create({
  area: { height: 97, alignItems: 'center', justifyContent: 'center', gap: 8 },
  dots: { flexDirection: 'row', gap: 4 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: colors.icon.disabled },
});
