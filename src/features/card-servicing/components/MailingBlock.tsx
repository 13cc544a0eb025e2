/*
 * Shows the phone number and address on record for mailing a card, and below them how to change
 * these. The caller supplies both the load and the way the address is written, so this block makes
 * no request itself. Only the record waits for the load; the note with its link stands outside
 * LoadedPage and is drawn regardless.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { useLocalization } from '@/hooks';
import { HStack, Link, ListItem, Text } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { openAddress } from '@/platform/links';
import type { MailingAddressRecord } from '@/services/requests/mailingAddress';
import { InfoBlock } from './InfoBlock';

type MailingBlockProps = {
  /**
   * Taken from LoadedPage's own props, so the two types can't drift apart when that component
   * changes.
   */
  load: Parameters<typeof LoadedPage<MailingAddressRecord>>[0]['load'];
  /** How the address is written. */
  writeAddress: (record: MailingAddressRecord) => string;
};

/** Where a card will be sent to, and how that is changed. */
export function MailingBlock({ load, writeAddress }: MailingBlockProps) {
  const { t } = useLocalization();
  return (
    <InfoBlock title={t('card_change_base_title')}>
      <LoadedPage load={load}>
        {(record) => (
          <View>
            <ListItem label={t('card_change_base_phone')} value={record.mobilePhone} />
            <ListItem
              label={t('card_change_base_address')}
              value={writeAddress(record)}
              style={styles.address}
            />
          </View>
        )}
      </LoadedPage>
      <View style={styles.note}>
        <Text variant="body-sm" color="text-sec">
          {t('card_change_base_tip1')}
        </Text>
        <HStack style={styles.visit}>
          <Text variant="body-sm" color="text-sec" style={styles.visitLabel}>
            {t('card_change_base_tip3')}
          </Text>
          <ContactPageLink />
        </HStack>
      </View>
    </InfoBlock>
  );
}

/**
 * The address serves as both the link's text and its target, so what is read is what opens.
 */
function ContactPageLink() {
  const page = EXTERNAL_URLS.support.changeOfContact;
  // Opening can fail; the rejection is caught here and ends as a warning in the console, with
  // nothing shown to the customer.
  const open = () =>
    openAddress(page).catch((reason) => console.warn('[card] the page did not open', reason));
  return (
    <Link isUnderlined onPress={open} style={styles.link}>
      {page}
    </Link>
  );
}

const styles = StyleSheet.create({
  address: { alignItems: 'flex-start' },
  note: {
    gap: 4,
    padding: 12,
    backgroundColor: colors.background.form,
    borderRadius: radius.xxs,
  },
  visit: { alignItems: 'flex-start', gap: 4 },
  visitLabel: { flexShrink: 0 },
  link: { flexShrink: 1 },
});
