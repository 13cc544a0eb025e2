/*
 * Shows a token address in two forms, as a QR code on a card and as a shortened text to copy, and
 * saves the card as a picture. The caller creates one ref and gives it to both `AddressCode` and
 * `useSaveAddressCode`. The ref is attached to the card alone, so without an address it stays
 * empty and saving does nothing.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { CopyIcon } from '@/design/icons/applicationIcons';
import { radius } from '@/design/spacing';
import { useCopy, useLocalization } from '@/hooks';
import { Center, HStack, Text } from '@/kit';
import { CodeCard } from '@/kit/display/CodeCard';
import { CodeLogo } from '@/kit/display/CodeLogo';
import { QrCode } from '@/kit/display/QrCode';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { useSaveFile } from '@/money/useSavePicture';
import { takeViewPicture } from '@/platform/viewPicture';

/**
 * Shared by the card and the code in it, which have to agree. The logo of 50 covers (50 / 220)²,
 * about 5% of the area, which a QR code has to make up for by its error correction.
 */
const SIDE = 220;

type AddressCodeProps = {
  address: string | undefined;
  /** Stands where there is no address. */
  missing?: string;
  /** Of the card, to take its picture. */
  ref: RefObject<View | null>;
};

/** An address that tokens are sent to, as a code for the sending wallet. */
export function AddressCode({ address, missing, ref }: AddressCodeProps) {
  // Undefined and an empty text both lead here. The ref is deliberately not put on this
  // placeholder, since it would then be saved as if it were a code.
  if (!address) {
    return (
      <Center style={styles.missing}>
        <Text variant="body-sm" color="text-sec" textAlign="center">
          {missing}
        </Text>
      </Center>
    );
  }
  return (
    <CodeCard ref={ref} side={SIDE} modules={33}>
      <QrCode value={address} size={SIDE} logo={<CodeLogo side={50} corner={10} />} />
    </CodeCard>
  );
}

/** Saves the picture of an `AddressCode`; where there is no code, nothing happens. */
export function useSaveAddressCode(card: RefObject<View | null>) {
  const { isBusy, submit } = useSaveFile(() => takeViewPicture(card, 'ormint-qr'));
  // The ref is read at the press and not at rendering, when the card may not have been mounted
  // yet.
  return { isBusy, save: () => void (card.current && submit()) };
}

type AddressRowProps = { label: string; address: string | undefined };

/** An address to copy. */
export function AddressRow({ label, address }: AddressRowProps) {
  const { t } = useLocalization();
  const copy = useCopy();
  // The text is shortened for display, but copying and the spoken label use the full address. One
  // of 42 characters shows its first 8, an ellipsis and its last 6, which makes 15; one of 16 or
  // fewer is shown whole. While there is no address a blank block holds the place.
  return (
    <HStack style={styles.row}>
      <Text>{label.trim()}</Text>
      {address ? (
        <DimmingPressable
          accessibilityLabel={`${t('common_copy')} ${address}`}
          hitSlop={8}
          onPress={() => copy(address)}
          style={styles.copy}
        >
          <Text color="text-link">{shorten(address)}</Text>
          <CopyIcon width={16} color="icon-brand" />
        </DimmingPressable>
      ) : (
        <View style={styles.unknown} />
      )}
    </HStack>
  );
}

/** Both ends are what people compare. */
const shorten = (address: string) =>
  address.length > 16 ? `${address.slice(0, 8)}…${address.slice(-6)}` : address;

const styles = StyleSheet.create({
  missing: {
    alignSelf: 'center',
    width: 252,
    height: 248,
    padding: 32,
    borderRadius: radius.xxs,
    backgroundColor: colors.background.default,
  },
  row: { alignItems: 'center', justifyContent: 'center', gap: 12 },
  copy: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  unknown: {
    flexShrink: 1,
    width: 192,
    height: 40,
    borderRadius: radius.xxs,
    backgroundColor: colors.background.default,
  },
});
