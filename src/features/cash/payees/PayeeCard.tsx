/*
 * Draws a payee's bank logo, name and account in one row, faded when isUsable says the payee can't
 * be used yet.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius } from '@/design/spacing';
import type { PayeeRecord } from '@/engine/store/records/accountRecords';
import { HStack, Image, Text } from '@/kit';
import { bankLogo, isUsable } from './payeeRules';

/**
 * The fields are passed singly and not as a record, so memo compares their values: a refreshed
 * record with the same contents causes no new drawing.
 */
type PayeeCardProps = Pick<
  PayeeRecord,
  'isVerify' | 'accountName' | 'displayBankAccount' | 'bicCode' | 'bankName'
>;

/** Whom a transfer goes to, in short. */
export const PayeeCard = memo(function PayeeCard({
  isVerify,
  accountName,
  displayBankAccount,
  bicCode,
  bankName,
}: PayeeCardProps) {
  // Missing parts become empty text and not the word "undefined". An account 123 at a bank named
  // ABC reads "123 (ABC)"; without a bank name the brackets go too.
  return (
    <HStack style={[styles.payee, !isUsable({ isVerify }) && styles.unusable]}>
      <Image source={{ uri: bankLogo(bicCode) }} placeholderContent={null} style={styles.logo} />
      <View style={styles.texts}>
        <Text variant="subtitle-sm" numberOfLines={1}>
          {accountName}
        </Text>
        <Text variant="body-sm" color="text-sec" numberOfLines={1}>
          {`${displayBankAccount ?? ''} ${bankName ? `(${bankName})` : ''}`}
        </Text>
      </View>
    </HStack>
  );
});

const styles = StyleSheet.create({
  payee: { alignItems: 'center', gap: 12 },
  unusable: { opacity: 0.4 },
  logo: { width: 32, height: 32, borderRadius: radius.xxs },
  texts: { flex: 1, gap: 2 },
});
