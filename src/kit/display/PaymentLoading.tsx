/*
 * Draws a logo, an optional caption and three dots that light up one after another. A counter kept
 * by a hook steps on by timer, and the dot whose index equals it is the bright one. Each dot then
 * glides its own opacity on the animation side, so React renders once a turn and not once a frame.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { colors } from '@/design/colors';
import { GrayLogoIcon, WhiteLogoIcon } from '@/design/icons/applicationIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { Text } from '../text/Text';
import { useGlide } from '../useGlide';

type PaymentLoadingProps = {
  /** "gray" is for light backgrounds. */
  type?: 'gray' | 'white';
  small?: boolean;
  showPaying?: boolean;
};

const looks = {
  gray: { Logo: GrayLogoIcon, dotColor: colors.icon.secondary },
  white: { Logo: WhiteLogoIcon, dotColor: colors.background.white },
};

const sizes = {
  large: { logo: { width: 98, height: 40 }, dot: 10, gap: 24, caption: 'subtitle-md' },
  small: { logo: { width: 49, height: 20 }, dot: 5, gap: 8, caption: 'caption-md-500' },
} as const;

/** The animation of a payment in progress. */
export function PaymentLoading({ type, small, showPaying }: PaymentLoadingProps) {
  const { t } = useLocalization();
  // Anything but "gray", a missing type included, gets the white look.
  const { Logo, dotColor } = looks[type === 'gray' ? 'gray' : 'white'];
  const { logo, dot, gap, caption } = sizes[small ? 'small' : 'large'];
  const brightDot = useBrightDot();

  return (
    <View style={styles.column}>
      <Logo {...logo} />
      {showPaying && (
        <Text variant={caption} color="text-sec" style={styles.caption}>
          {t('common_Paying')}
        </Text>
      )}
      <View style={[styles.dots, { gap }]}>
        {[0, 1, 2].map((index) => (
          <Dot key={index} size={dot} color={dotColor} isBright={brightDot === index} />
        ))}
      </View>
    </View>
  );
}

/** How long each dot in turn is the bright one, and the pause without any. */
const turns = [400, 400, 400, 300] as const;

function useBrightDot() {
  // Runs from 0 to 3. There is no dot with index 3, so that turn is the pause.
  const [turn, setTurn] = useState(0);

  useEffect(() => {
    // From turn 3, (3 + 1) % 4 is 0, so the first dot follows the 300 ms pause and a round takes
    // 1500 ms.
    const timer = setTimeout(() => setTurn((turn + 1) % turns.length), turns[turn]);
    // Without this a timer would still set state after the component has gone.
    return () => clearTimeout(timer);
  }, [turn]);

  return turn;
}

function Dot({ size, color, isBright }: { size: number; color: string; isBright: boolean }) {
  const brightness = isBright ? 1 : 0.3;
  // Lasts as long as a dot's turn, so one dot fades while the next brightens.
  const opacity = useGlide(brightness, { from: brightness, duration: 400, easing: Easing.linear });
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return (
    <Animated.View
      style={[{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }, pulse]}
    />
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  caption: { marginTop: 4 },
  dots: { flexDirection: 'row', marginTop: 24 },
});
