/*
 * Shows the vouchers of the co-brand card as a list of cards, or an empty page when there are
 * none. The load comes in from the parent; LoadedPage hands over the list once it is there,
 * inOrder arranges it, and each voucher becomes a card with a picture, texts and a badge. Nothing
 * here keeps state or reacts to a press.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { ENV } from '@/engine/environment/env';
import { PetraneMark } from '@/features/cards/offers/PetraneMark';
import type { Load } from '@/hooks';
import { HStack, Image, ScrollView, Text } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { cardSurface } from '@/kit/layout/cardSurface';
import type { BenefitVoucher } from '../../api';
import { inOrder, pictureAddress } from './vouchers';

/** What the partners of the co-brand card offer its holder. */
export function BenefitsTab({ vouchers }: { vouchers: Load<BenefitVoucher[]> }) {
  // No placeholder is given for the time of loading, so the empty page appears only for a list
  // that has arrived empty. benefitCode is the key and has to be unique in the list.
  return (
    <LoadedPage load={vouchers} placeholder={null}>
      {(list) =>
        list.length === 0 ? (
          <EmptyStatusPage />
        ) : (
          <ScrollView safeAreaBottom contentContainerStyle={styles.list}>
            {inOrder(list).map((voucher) => (
              <VoucherCard key={voucher.benefitCode} voucher={voucher} />
            ))}
          </ScrollView>
        )
      }
    </LoadedPage>
  );
}

function VoucherCard({ voucher }: { voucher: BenefitVoucher }) {
  const { title, desc, useDesc, useType, ruleText } = voucher;
  // Only 'NOW' gets the badge in the success colour; any other useType, or none, gets the later
  // one.
  const badge = useType === 'NOW' ? badges.now : badges.later;
  return (
    <HStack style={styles.card}>
      <View style={styles.icon}>
        <VoucherPicture voucher={voucher} />
      </View>
      <View style={styles.texts}>
        <HStack style={styles.head}>
          <Text variant="heading-xxs" style={styles.title}>
            {title}
          </Text>
          {useDesc ? (
            <Text variant="caption-sm-500" color={badge.color} style={[styles.badge, badge.ground]}>
              {useDesc}
            </Text>
          ) : null}
        </HStack>
        <Text color="text-sec">{desc}</Text>
        <Text variant="caption-sm-400" color="text-ter">
          {ruleText}
        </Text>
      </View>
    </HStack>
  );
}

/**
 * Shared by the loaded picture and the drawn mark, so both leave the same margin of 4 in the tile
 * of 48.
 */
const PICTURE_SIZE = 40;

function VoucherPicture({ voucher: { iconPath, icon } }: { voucher: BenefitVoucher }) {
  const uri = pictureAddress(iconPath, ENV.staticUrl);
  if (uri) {
    return (
      <Image
        source={{ uri }}
        resizeMode="contain"
        placeholderContent={null}
        style={styles.picture}
      />
    );
  }
  // Reached only without an address. Any other icon name draws nothing, but the tile keeps its
  // size, so the texts stay in line with those of the other cards.
  return icon === 'icon_petrane' ? <PetraneMark size={PICTURE_SIZE} /> : null;
}

const badges = {
  now: {
    color: 'text-success',
    ground: { backgroundColor: colors.background.successSubdued },
  },
  later: { color: 'text-link', ground: { backgroundColor: colors.background.highlight } },
} as const;

/**
 * The title takes the width the badge leaves and wraps there instead of pushing it out.
 */
const styles = StyleSheet.create({
  list: { gap: 10, padding: 16 },
  card: { ...cardSurface, gap: 12, padding: 16 },
  icon: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.background.form,
  },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE },
  texts: { flex: 1, gap: 4 },
  head: { alignItems: 'flex-start', justifyContent: 'space-between', gap: 8 },
  title: { flex: 1 },
  badge: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4, overflow: 'hidden' },
});
