/*
 * Lists the kinds of transaction in sections, each with a switch for the selected card. Switching
 * off is sent at once; switching on first puts the channel aside as pending, which opens the end
 * date dialog, and is sent when a date is chosen or skipped. Loading and saving run through one
 * shared card setting, whose loaded record feeds the rows and the notice above them. While a save
 * is running, all switches are disabled.
 */
import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SuoDingIcon } from '@/design/icons/applicationIcons';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Divider, HStack, Text, useToast, VStack } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import { fetchCardControls, saveCardControls } from '../../api';
import { CardHead } from '../../components/CardHead';
import { useCardSetting } from '../../useCardSetting';
import { ChannelControlRow } from './ChannelControlRow';
import { type Channel, hasPropertyWithValueTwo, OFF, ON, sections } from './channels';
import { EndDateDialog } from './EndDateDialog';

/** Switches the kinds of transaction that the selected card takes part in. */
export function TransactionControls() {
  // The content is a component of its own, so its hooks run with a card at hand.
  return <OfSelectedCard>{(card) => <Controls card={card} />}</OfSelectedCard>;
}

function Controls({ card }: { card: CreditCardRecord }) {
  const { t } = useLocalization();
  const { controls, isBusy, switchOff, switchOn } = useControls(card);
  /** The one that is about to be switched on. */
  const [pending, setPending] = useState<Channel>();

  // Dismissing the dialog clears the pending channel without a call, and the switch stays where it
  // was.
  const toggle = (channel: Channel, next: boolean) => {
    if (next) setPending(channel);
    else void switchOff(channel);
  };

  return (
    <SettingsPage>
      <CardHead cardInfo={card}>
        <VStack style={styles.content}>
          <Text color="text-sec" textAlign="center">
            {card.dispalyCardNo2}
          </Text>
          <LoadedPage load={controls}>
            {(known) => (
              <>
                {hasPropertyWithValueTwo(known) && (
                  <HStack style={styles.notice}>
                    <SuoDingIcon width={16} />
                    <Text variant="body-sm">{t('transaction_type_disable')}</Text>
                  </HStack>
                )}
                {sections.map(({ title, tip, channels }) => (
                  <VStack key={title} style={styles.section}>
                    <Text variant="subtitle-md">{t(title)}</Text>
                    <Text variant="body-sm" color="text-sec">
                      {t(tip)}
                    </Text>
                    {channels.map((channel, index) => (
                      <Fragment key={channel.flag}>
                        {index > 0 && <Divider />}
                        <ChannelControlRow
                          id={channel.flag}
                          label={t(channel.label)}
                          place={t(title)}
                          flag={known[channel.flag]}
                          endDate={known[channel.endDate]}
                          isDisabled={isBusy}
                          onToggle={(next) => toggle(channel, next)}
                        />
                      </Fragment>
                    ))}
                  </VStack>
                ))}
              </>
            )}
          </LoadedPage>
        </VStack>
      </CardHead>
      <EndDateDialog
        isOpen={pending !== undefined}
        onClose={() => setPending(undefined)}
        onChoose={(endDate) => {
          // This closes the dialog, but the constant from this rendering still holds the channel,
          // so the next line can use it.
          setPending(undefined);
          if (pending) void switchOn(pending, endDate);
        }}
      />
    </SettingsPage>
  );
}

/** A switch moves once the server has taken the change, and then shows what the server says. */
function useControls({ cardNoEncryptV2 }: CreditCardRecord) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  // The controls are loaded with the same encrypted card number that the save below sends.
  const { setting: controls, change } = useCardSetting(() =>
    fetchCardControls(post, cardNoEncryptV2),
  );

  const { isBusy, submit: save } = useSubmit(
    async (channel: Channel, flag: number, endDate?: string) => {
      // The end date is part of the change even when it is undefined. Switching off a channel with
      // the end 2027-04-01 thus clears that day in the record that is made below, instead of
      // keeping it beside the new flag.
      const changes = { [channel.flag]: flag, [channel.endDate]: endDate };
      // Whether a change is already in is judged by the flag alone; the end date isn't compared.
      await change({
        send: () => saveCardControls(post, cardNoEncryptV2, changes),
        isIn: (present) => present[channel.flag] === flag,
        make: (known) => ({ ...known, ...changes }),
      });
      // Reached when the change has gone through without throwing. Switching on shows no toast.
      if (flag === OFF) toast.show({ title: t('successfully_disabled') });
    },
  );

  // The two functions fix the flag, so callers choose a direction and don't handle flag values.
  // Switching off passes no end date.
  return {
    controls,
    isBusy,
    switchOff: (channel: Channel) => save(channel, OFF),
    switchOn: (channel: Channel, endDate?: string) => save(channel, ON, endDate),
  };
}

const styles = StyleSheet.create({
  content: { gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
  notice: { alignItems: 'center', justifyContent: 'center', gap: 6 },
  section: { gap: 4, paddingTop: 12 },
});
