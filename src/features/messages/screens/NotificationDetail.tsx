/*
 * Shows one message in full: its time, title and text with tappable addresses, then buttons for
 * activities and for an agreement. The content comes either from a record, handed over by the
 * list, or as bare texts in the route parameters; where both exist, the texts win. The message is
 * split anew at each render, and links and activity buttons share openPage, which asks the guard
 * first when the text came from outside. The agreement button relies on the record alone, so bare
 * texts never show it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { Box, Button, Container, Text } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { guardWebviewEntry } from '@/web/guardWebviewEntry';
import type { NotifyRecord } from '../api';
import { isPrivacyAgreementMessage, readMessage } from '../messageContent';
import { useOpenAgreement } from '../useOpenAgreement';

/** A push brings the texts themselves, without a record. */
export type NotificationDetailParams = {
  notify?: NotifyRecord;
  title?: string;
  message?: string;
  sendTime?: string;
};

export function NotificationDetail({ route, navigation }: RouteScreenProps<'NotificationDetail'>) {
  const { t } = useLocalization();
  const params = route.params ?? {};
  // Keeps the record of the first render; the texts in the parameters are read at each render.
  const [record] = useState<Partial<NotifyRecord>>(params.notify ?? {});
  const openAgreement = useOpenAgreement();
  // An empty text also falls back to the record, which ?? would not do.
  const title = params.title || record.title;
  const message = params.message || record.message || '';
  const { pieces, activities } = readMessage(message);

  /** Going back from the page leads to the messages. */
  const openPage = (url: string) => {
    // Follows the choice of message above: whenever the text shown is that of the parameters, its
    // addresses have to pass the guard. Change the two together, or addresses from outside would
    // skip it.
    const isFromOutside = Boolean(params.message);
    if (isFromOutside && !guardWebviewEntry('WebviewPage', { url }, 'push')) return;
    navigation.replace('WebviewPage', { url });
  };

  // A record is enough for a page, even with empty texts. Without one, a title or a message is
  // needed; a time alone gives the empty page.
  if (!params.notify && !title && !message) return <EmptyStatusPage />;

  return (
    <Container scroll contentContainerStyle={styles.page}>
      <Text variant="body-sm" color="text-sec" textAlign="center">
        {params.sendTime || record.sendTime}
      </Text>
      <Box card style={styles.card}>
        <Text variant="heading-xs">{title}</Text>
        <Text variant="body-md">
          {pieces.map(({ kind, text }, index) =>
            kind === 'text' ? (
              text
            ) : (
              <Text
                // biome-ignore lint/suspicious/noArrayIndexKey: a message may name an address twice
                key={index}
                variant="body-md"
                color="text-link"
                textDecorationLine="underline"
                role="link"
                onPress={() => openPage(text)}
              >
                {text}
              </Text>
            ),
          )}
        </Text>
        {activities.map((address, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a message may name an address twice
          <Button key={index} variant="text" style={styles.link} onPress={() => openPage(address)}>
            {t('notification__view_activity')}
          </Button>
        ))}
        {isPrivacyAgreementMessage(record) && (
          <Button
            variant="text"
            style={styles.link}
            onPress={() => openAgreement(record.agreementId)}
          >
            {t('agreement_update_view_full')}
          </Button>
        )}
      </Box>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 16 },
  card: { gap: 12, paddingVertical: 16 },
  link: { alignSelf: 'flex-start', paddingHorizontal: 0 },
});
