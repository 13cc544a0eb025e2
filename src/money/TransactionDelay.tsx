import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRequestToast } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Notification, Text } from '@/kit';
import { fetchDelayNotice, type NoticeTexts } from './fetchDelayNotice';

/** What was last heard of delays: the next screen shows it while it asks again. */
let lastNotice: NoticeTexts = {};

/** Warns of delayed transactions while the server says that there are any. */
export function TransactionDelay() {
  const { post } = useRequestToast();
  const language = useMessageLanguage();
  const [notice, setNotice] = useState(lastNotice);

  useEffect(() => {
    fetchDelayNotice(post).then(
      (texts) => {
        lastNotice = texts;
        setNotice(texts);
      },
      // The customer has been told; what was known before still stands.
      () => {},
    );
  }, [post]);

  const text = notice[language];
  if (!text) return null;
  return (
    <Notification
      type="warning"
      level="secondary"
      message={
        <Text variant="body-sm" color="text-sec">
          {text}
        </Text>
      }
      style={styles.notice}
    />
  );
}

const styles = StyleSheet.create({
  notice: { marginBottom: 12 },
});
