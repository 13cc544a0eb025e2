/*
 * Presents a short introduction with a drawing, and leaves both ways out to the parent: continuing
 * and closing only call back. It keeps no state, so it stays open until the parent changes
 * `visible`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import {
  AlertDialog,
  AlertDialogCloseButton,
  AlertDialogContent,
  MainButton,
  ScrollView,
  Text,
} from '@/kit';

type ApplePayGuideDialogProps = {
  visible: boolean;
  onContinue: () => void;
  onClose: () => void;
};

/** Introduces payments with the phone's wallet. */
export function ApplePayGuideDialog({ visible, onContinue, onClose }: ApplePayGuideDialogProps) {
  const { t } = useLocalization();
  const { height } = useWindowDimensions();
  // The card takes a fixed share of the window, for example 640 of 800. The text scrolls inside it
  // while the button stands outside the scroller, so a long translation or a small window can't
  // push the button out of reach.
  return (
    <AlertDialog isOpen={visible} onClose={onClose}>
      <AlertDialogContent style={[styles.card, { height: height * 0.8 }]}>
        <AlertDialogCloseButton />
        <ScrollView contentContainerStyle={styles.body}>
          <Text variant="heading-md" textAlign="center">
            {t('apple_pay_guide_title')}
          </Text>
          <WalletPicture />
          <Text variant="body-md">{t('apple_pay_guide_body')}</Text>
        </ScrollView>
        <MainButton onPress={onContinue}>{t('common_continue')}</MainButton>
      </AlertDialogContent>
    </AlertDialog>
  );
}

/** A phone with a card in it, and the waves that pay. */
function WalletPicture() {
  // Without a fill only the line of the curve is painted. `as const` keeps `'round'` a literal
  // type; widened to a string, it would not be accepted as a line cap when spread into `Path`.
  const wave = {
    fill: 'none',
    stroke: colors.brand.blue,
    strokeWidth: 4,
    strokeLinecap: 'round',
  } as const;
  // Later shapes cover earlier ones, so the order matters: the dark body, the white screen 6 units
  // inside it, then the card with its details. The waves curve to the right of the body, which
  // ends at 34 + 88 = 122, and the outer one is taller.
  return (
    <View style={styles.picture}>
      <Svg width={180} height={180} viewBox="0 0 180 180">
        <Rect x={34} y={8} width={88} height={164} rx={16} fill="#10131F" />
        <Rect x={40} y={14} width={76} height={152} rx={11} fill={colors.background.white} />
        <Rect x={46} y={36} width={64} height={42} rx={6} fill={colors.brand.blue} />
        <Rect x={53} y={48} width={12} height={9} rx={2} fill={colors.brand.accent} />
        <Rect x={53} y={66} width={34} height={4} rx={2} fill="#FFFFFF" opacity={0.7} />
        <Path d="M134 72Q142 90 134 108" {...wave} />
        <Path d="M146 62Q160 90 146 118" {...wave} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16 },
  body: { gap: 20, paddingTop: 32, paddingBottom: 16 },
  picture: { alignItems: 'center' },
});
