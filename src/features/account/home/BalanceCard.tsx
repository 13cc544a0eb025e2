/*
 * Draws the balance card from the props it is given and leaves loading and store access to its
 * parent. The layers lie in drawing order: the tab at the back, then the face with its gradient
 * and ribbons, then the number and the amounts. The tab and the face are placed absolutely and
 * both take their position from FACE, so a change of that shape has to suit the two of them.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Defs, LinearGradient as Gradient, Path, Stop } from 'react-native-svg';
import { colors, semanticColors } from '@/design/colors';
import { CopyIcon } from '@/design/icons/applicationIcons';
import { radius } from '@/design/spacing';
import { useDrawingIds } from '@/design/useDrawingIds';
import type { ServerAmount } from '@/engine/store/records/currency';
import { useLocalization } from '@/hooks';
import { HStack, Image, LinearGradient, Pressable, Text } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TessaryIcon } from '../offers/TessaryIcon';
import {
  BALANCE_CARD_BLOCK_MAX_WIDTH,
  BALANCE_CARD_HEIGHT,
  FACE,
  peekTabPath,
} from './balanceCardShape';

type BalanceCardProps = {
  /**
   * Without it the whole copy button is left out, not just the digits.
   */
  accountNumber?: string;
  /**
   * Gets the number exactly as it is displayed.
   */
  onCopy: (accountNumber: string) => void;
  /** The badge of the customer's referral level. */
  levelImage?: string;
  /**
   * May be undefined while the account isn't known. KnownAmount receives it as it is, so the card
   * keeps its layout.
   */
  availableBalance: ServerAmount | undefined;
  balance: ServerAmount | undefined;
  withholdAmount: ServerAmount | undefined;
  /** The account is one of those that hold an amount back. */
  showsWithheld: boolean;
  /**
   * Translated by the parent. The card itself translates just the copy button's accessibility
   * label.
   */
  labels: { available: string; total: string; withhold: string };
};

/** What the account of the current currency holds. */
export function BalanceCard({
  accountNumber,
  onCopy,
  levelImage,
  availableBalance,
  balance,
  withholdAmount,
  showsWithheld,
  labels,
}: BalanceCardProps) {
  const { t } = useLocalization();
  // The block spans the window up to its maximum of 632, which is a face of 600 with 16 on either
  // side. A window of 375 gives a face of 343, one of 800 still gives 600.
  const width = Math.min(useWindowDimensions().width, BALANCE_CARD_BLOCK_MAX_WIDTH);

  return (
    <View style={{ width, height: BALANCE_CARD_HEIGHT }}>
      <PeekTab width={width} />
      <View style={styles.face}>
        <LinearGradient
          colors={[
            semanticColors['gradient-tessary-start'],
            semanticColors['gradient-tessary-end'],
          ]}
          style={styles.ground}
        >
          <FacePattern />
        </LinearGradient>
        <HStack style={styles.top}>
          <HStack style={styles.tag}>
            <TessaryIcon type="tessary" tintColor="text-on-primary" isFlushLeft />
            {levelImage && <Image source={{ uri: levelImage }} alt="" style={styles.level} />}
          </HStack>
          {accountNumber && (
            <Pressable
              accessibilityLabel={`${t('common_copy')} ${accountNumber}`}
              hitSlop={12}
              onPress={() => onCopy(accountNumber)}
              style={styles.number}
            >
              <Text variant="body-md" color="text-on-primary">
                {accountNumber}
              </Text>
              <CopyIcon width={16} color="icon-on-primary" />
            </Pressable>
          )}
        </HStack>
        <View style={styles.available}>
          <KnownAmount
            value={availableBalance}
            variant="heading-xxl"
            color="text-on-primary"
            style={[styles.shadow, styles.strongShadow]}
          />
          <Text variant="subtitle-md" color="text-on-primary">
            {labels.available}
          </Text>
        </View>
        <HStack style={styles.bottom}>
          <Figure label={labels.total} value={balance} />
          {showsWithheld && <Figure label={labels.withhold} value={withholdAmount} isRight />}
        </HStack>
      </View>
    </View>
  );
}

/**
 * isRight aligns the amount and its label to the right edge, for the second figure of the row.
 */
type FigureProps = { label: string; value: ServerAmount | undefined; isRight?: boolean };

/**
 * Amount above label, used for the total and the withheld sum so that both look alike.
 */
function Figure({ label, value, isRight = false }: FigureProps) {
  return (
    <View style={isRight && styles.right}>
      <KnownAmount
        value={value}
        variant="heading-sm"
        color="text-on-primary"
        style={styles.shadow}
      />
      <Text variant="caption-md-500" color="text-on-primary">
        {label}
      </Text>
    </View>
  );
}

/** The width of the design that the tab's light was drawn for. */
const DESIGN_WIDTH = 343;

/**
 * Draws the tab across the whole block, behind the face. The same path is painted twice: first in
 * a flat colour, then one unit lower with the gradient, so a thin rim of the flat colour remains
 * along the upper edge.
 */
function PeekTab({ width }: { width: number }) {
  // The gradient's id and the url that refers to it have to come from the same call and the same
  // name, or the second path loses its fill.
  const { id, url } = useDrawingIds();
  // Has to match the width that the face gets from its left and right offsets, otherwise the tab
  // no longer ends where the card does.
  const faceWidth = width - 2 * FACE.left;
  const path = peekTabPath(faceWidth);
  // The tab stops 76 short of the face's right edge at any width, so only the rest stretches. A
  // face of 343 gives 1 and puts the gradient's start at x = 73; a face of 600 gives 524 / 267,
  // about 1.96, and moves it to about 128. The heights stay fixed because the tab doesn't grow
  // taller.
  const stretch = (faceWidth - 76) / (DESIGN_WIDTH - 76);
  return (
    <Svg width={width} height={BALANCE_CARD_HEIGHT} style={styles.tab}>
      <Defs>
        <Gradient
          id={id('tab')}
          gradientUnits="userSpaceOnUse"
          x1={16 + 57 * stretch}
          y1={42}
          x2={16 + 209 * stretch}
          y2={7}
        >
          <Stop offset={0} stopColor="#693D2D" />
          <Stop offset={1} stopColor="#693D2D" stopOpacity={0.32} />
        </Gradient>
      </Defs>
      <Path d={path} fill="#856963" />
      <Path d={path} fill={url('tab')} transform="translate(0 1)" />
    </Svg>
  );
}

/** Ribbons of light that run out of the upper right corner. */
function FacePattern() {
  // The view box of 180 by 200 equals the drawn size, as FACE.height is 200, so the ribbons aren't
  // scaled. The rounded gradient around them clips what reaches the corner.
  return (
    <Svg width={180} height={FACE.height} viewBox="0 0 180 200" style={styles.pattern}>
      <Path
        d="M20 200C92 168 146 96 180 0V34C148 118 100 178 52 200Z"
        fill="#FFFFFF"
        opacity={0.12}
      />
      <Path
        d="M84 200C126 170 158 128 180 66V92C162 140 138 176 112 200Z"
        fill="#FFFFFF"
        opacity={0.1}
      />
    </Svg>
  );
}

/**
 * The face uses FACE.left on both sides, which keeps it centred in the block. strongShadow changes
 * the shadow's colour alone and must follow shadow in a style list to take effect.
 */
const styles = StyleSheet.create({
  tab: { position: 'absolute', top: 0, left: 0 },
  face: {
    position: 'absolute',
    top: FACE.top,
    right: FACE.left,
    left: FACE.left,
    height: FACE.height,
    justifyContent: 'space-between',
    paddingBottom: 16,
    borderRadius: radius.s,
    backgroundColor: '#FFF1E4',
    boxShadow: [
      {
        offsetX: 0,
        offsetY: 10,
        blurRadius: 20,
        spreadDistance: 0,
        color: `${semanticColors['gradient-tessary-end']}47`,
      },
    ],
  },
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: radius.s },
  pattern: { position: 'absolute', top: 0, right: 0 },
  top: { alignItems: 'center', justifyContent: 'space-between', gap: 8, paddingRight: 16 },
  tag: {
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 16,
    borderTopLeftRadius: radius.s,
    borderBottomRightRadius: radius.s,
    backgroundColor: colors.brand.deepBlue,
  },
  level: { width: 24, height: 28 },
  number: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  available: { gap: 2, paddingHorizontal: 16 },
  bottom: { justifyContent: 'space-between', gap: 12, paddingHorizontal: 16 },
  right: { alignItems: 'flex-end' },
  shadow: {
    textShadowColor: '#EF721C',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 4,
  },
  strongShadow: { textShadowColor: '#DD5C02' },
});
