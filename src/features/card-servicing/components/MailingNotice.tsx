import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { Text, VStack } from '@/kit';

/** Says which addresses cards are mailed to, as a warning to those who live elsewhere. */
export function MailingNotice({ canBeMailed }: { canBeMailed: boolean }) {
  const { t } = useLocalization();
  return (
    <VStack style={styles.lines}>
      <Text variant="heading-xs">{t('card_change_add_title')}</Text>
      <Text color={canBeMailed ? 'text-sec' : 'text-error'}>{t('card_change_add_tip')}</Text>
    </VStack>
  );
}

const styles = StyleSheet.create({ lines: { gap: 4 } });
