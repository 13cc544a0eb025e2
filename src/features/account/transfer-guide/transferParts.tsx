/*
 * Holds the building blocks of the transfer guides: numbered steps, a bordered box of fields, a
 * currency warning and closing notes with contact links. The parts keep no state of their own.
 * Steps and fields get their texts from the guide, while the warning reads the currency and the
 * notes read the contact details from the store.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { CopyIcon } from '@/design/icons/applicationIcons';
import { radius } from '@/design/spacing';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { HStack, Link, Pressable, Text, VStack } from '@/kit';
import { TipsComponent } from '../offers/TipsComponent';

type TransferStepProps = { index: number; title: string; note?: string };

/**
 * The number is given by the caller and not counted, so steps that are added or moved must be
 * renumbered there.
 */
export function TransferStep({ index, title, note }: TransferStepProps) {
  return (
    <HStack style={styles.step}>
      <View style={styles.number}>
        <Text variant="caption-md-500" color="text-on-primary">
          {index}
        </Text>
      </View>
      <VStack style={styles.texts}>
        <Text variant="body-md">{title}</Text>
        {note && (
          <Text variant="body-md" color="text-sec">
            {note}
          </Text>
        )}
      </VStack>
    </HStack>
  );
}

/** What the payer's bank asks for. */
export function TransferFieldBox({ children }: { children: ReactNode }) {
  // Draws the border and a little vertical padding; the side padding belongs to the fields, so a
  // pressable field reaches from edge to edge.
  return <VStack style={styles.box}>{children}</VStack>;
}

type TransferFieldProps = {
  label: string;
  value: string | undefined;
  /**
   * Being given is what makes the field pressable and shows the copy icon. It receives the value
   * as it is, which may be undefined.
   */
  onCopy?: (value: string | undefined) => void;
};

export function TransferField({ label, value, onCopy }: TransferFieldProps) {
  const { t } = useLocalization();
  // Built once for both wrappers below, so a field looks the same whether or not it can be copied.
  // The dash for a missing value is for the eye alone: `onCopy` still gets the raw value and the
  // spoken label leaves the dash out.
  const content = (
    <>
      {/* Kept free, so that all labels stand in line. */}
      <View style={styles.slot}>{onCopy && <CopyIcon width={16} color="icon-brand" />}</View>
      <VStack style={styles.texts}>
        <Text variant="body-md">{label}</Text>
        <Text variant="body-md" color="text-sec">
          {value || '-'}
        </Text>
      </VStack>
    </>
  );
  // A plain row, so that a screen reader does not announce a button where there is nothing to
  // copy.
  if (!onCopy) return <HStack style={styles.field}>{content}</HStack>;
  return (
    <Pressable
      accessibilityLabel={`${t('common_copy')} ${label} ${value ?? ''}`}
      onPress={() => onCopy(value)}
      style={styles.field}
    >
      {content}
    </Pressable>
  );
}

/** Money in any other currency would not arrive. */
export function TransferAlert() {
  const { t } = useLocalization();
  const currency = useAppSelector(({ global }) => global.defaultCurrency);
  // Just SGD is tested for, and other currencies get the USD name. A third currency would need a
  // case of its own, or the name would disagree with the code beside it.
  const currencyName = t(currency === 'SGD' ? 'virtual_account_sgd' : 'virtual_account_usd');
  return (
    <Text variant="body-md" color="text-error">
      {t('virtual_account_info_singa_alert', { currencyName, currency })}
    </Text>
  );
}

export function TransferNotes({ tips }: { tips: readonly string[] }) {
  const { t } = useLocalization();
  // Taken apart without a check, so the store must hold a `contactInfo` object from the start. The
  // same texts are shown and built into the links.
  const { mobile, email } = useAppSelector(({ user }) => user.contactInfo);
  return (
    <TipsComponent colorless tipsTitle={t('common_note') + t('common_label_sep')} tipsList={tips}>
      <Contact label={t('virtual_account_phone')} text={mobile} address={`tel:${mobile}`} />
      <Contact
        label={t('virtual_account_email')}
        text={email}
        address={`mailto:${email}`}
        isUnderlined
      />
    </TipsComponent>
  );
}

/**
 * `text` is what is shown and `address` what is opened. The latter carries its scheme, `tel:` or
 * `mailto:`, by which the system picks the app.
 */
type ContactProps = { label: string; text: string; address: string; isUnderlined?: boolean };

function Contact({ label, text, address, isUnderlined }: ContactProps) {
  return (
    <HStack style={styles.contact}>
      <Text variant="body-md" color="text-sec">
        {label}
      </Text>
      <Link href={address} isUnderlined={isUnderlined} textStyle={styles.link}>
        {text}
      </Link>
    </HStack>
  );
}

/**
 * The slot is as wide as the copy icon, so a label starts 12 + 16 + 8 = 36 from the edge of its
 * field with or without the icon. Changing the icon's size means changing the slot too.
 */
const styles = StyleSheet.create({
  step: { alignItems: 'flex-start', gap: 8 },
  number: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderRadius: radius.full,
    backgroundColor: colors.brand.blue,
  },
  texts: { flex: 1 },
  box: {
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: colors.background.formStrong,
    borderRadius: radius.xs,
  },
  field: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  slot: { width: 16, paddingTop: 2 },
  contact: { flexWrap: 'wrap', gap: 4, paddingLeft: 14 },
  link: { fontSize: 14, lineHeight: 20 },
});
