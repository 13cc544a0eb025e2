/*
 * Draws one message of the list as a pressable row with an icon, its title and the time it was
 * sent. The read flag of the record decides the look, and the row keeps no state of its own, so a
 * message turns read here once the list hands over a changed record.
 */
import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { Divider, HStack, MineIcons, Pressable, Text, VStack } from '@/kit';
import { UnseenText } from '@/kit/text/UnseenText';
import type { NotifyRecord } from '../api';

type MessageRowProps = { record: NotifyRecord; onPress: () => void };

export function MessageRow({ record, onPress }: MessageRowProps) {
  const { t } = useLocalization();
  // Just 1 counts as read: with 0, or with no flag at all, the row keeps the brand colour, the
  // heading style and the unread label.
  const isRead = record.readFlag === 1;
  return (
    <Pressable onPress={onPress} style={styles.row}>
      <HStack style={styles.content}>
        <MineIcons.Notification width={30} color={isRead ? 'icon-disabled' : 'icon-brand'} />
        <VStack style={styles.texts}>
          {!isRead && <UnseenText>{t('notification_unread')}</UnseenText>}
          <Text
            variant={isRead ? 'body-lg' : 'heading-xs'}
            color={isRead ? 'text-sec' : 'text-default'}
          >
            {record.title}
          </Text>
          <Text variant="body-sm" color="text-sec">
            {record.sendTime}
          </Text>
        </VStack>
      </HStack>
      <Divider />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16 },
  content: { alignItems: 'center', gap: 12, paddingVertical: 14 },
  texts: { flex: 1, gap: 4 },
});
