/*
 * Draws one product of the cash hub as a card: title, optional loan badge, message and picture on
 * top, then the selling points, then the button. It keeps no state and opens nothing itself; a
 * press goes to the caller's `onPress`. The parts for which the product has no data are left out
 * rather than drawn empty.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { fmoney } from '@/engine/utilities';
import { useLocalization } from '@/hooks';
import { Box, HStack, Image, MainButton, Text, VStack } from '@/kit';
import type { CashHubProduct, CashHubSellingPoint } from '../api';

/**
 * `onPress` isn't reached for a "fundra" product without a `url`, as its button is disabled.
 * Products of other types stay pressable without one.
 */
type ProductCardProps = { product: CashHubProduct; onPress: () => void };

/** One of the ways to get cash, with what speaks for it. */
export function ProductCard({ product, onPress }: ProductCardProps) {
  const { t } = useLocalization();
  // Only an undefined `maxLoanCash` hides the badge, so an amount of 0 still shows it. An empty
  // `message` or `imageUrl` counts as none.
  const { type, title, message, imageUrl, sellingPoints, buttonText, url, maxLoanCash } = product;
  return (
    <Box card style={styles.card}>
      <HStack style={styles.top}>
        <VStack style={styles.heading}>
          <Text variant="heading-sm">{title}</Text>
          {maxLoanCash !== undefined && (
            <View style={styles.badge}>
              <Text variant="caption-md-500" color="text-link">
                {t('cash_centre_fundra_badge', { amount: `S$${fmoney(maxLoanCash)}` })}
              </Text>
            </View>
          )}
          {message ? (
            <Text variant="body-md" color="text-sec">
              {message}
            </Text>
          ) : null}
        </VStack>
        {imageUrl ? (
          <Image source={{ uri: imageUrl }} placeholderContent={null} style={styles.picture} />
        ) : null}
      </HStack>
      {sellingPoints.length > 0 && (
        <VStack style={styles.benefits}>
          {sellingPoints.map((point) => (
            <BenefitRow key={`${point.label}${point.text}`} {...point} />
          ))}
        </VStack>
      )}
      <MainButton disabled={type === 'fundra' && !url} onPress={onPress}>
        {buttonText}
      </MainButton>
    </Box>
  );
}

/**
 * The label sits inside the same Text as the sentence, so both wrap as one paragraph beside the
 * dot.
 */
function BenefitRow({ label, text }: CashHubSellingPoint) {
  const { t } = useLocalization();
  return (
    <HStack style={styles.benefit}>
      <View style={styles.dot} />
      <Text variant="body-md" style={styles.benefitText}>
        {label ? <Text variant="subtitle-sm">{label + t('common_label_sep')}</Text> : null}
        {text}
      </Text>
    </HStack>
  );
}

/**
 * `heading` and `benefitText` take the width left over by the picture and the dot, which makes
 * long texts wrap instead of pushing those out.
 */
const styles = StyleSheet.create({
  card: { gap: 16, paddingVertical: 16 },
  top: { alignItems: 'flex-start', gap: 12 },
  heading: { flex: 1, alignItems: 'flex-start', gap: 8 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: radius.xxxs,
    backgroundColor: colors.background.default,
  },
  picture: { width: 80, height: 80 },
  benefits: { gap: 8 },
  benefit: { alignItems: 'flex-start', gap: 8 },
  benefitText: { flex: 1 },
  dot: {
    width: 6,
    height: 6,
    marginTop: 8,
    borderRadius: radius.full,
    backgroundColor: colors.brand.blue,
  },
});
