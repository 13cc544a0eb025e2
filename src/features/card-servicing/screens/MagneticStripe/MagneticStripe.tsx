/*
 * Shows whether the selected card's magnetic stripe works abroad and during which window, and
 * saves changes to both. One hook loads the setting and gives the two sections the same save
 * function and busy flag, so neither can start a change while the other's is running. A section
 * always hands over a complete setting, status and both dates. Between server and picker the dates
 * pass through Singapore time: they are read into moments for display and written back as whole
 * hours.
 */
import { StyleSheet } from 'react-native';
import { serverNow } from '@/engine/http/serverClock';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { readSingaporeTime, singaporeClock } from '@/engine/utilities/singaporeClock';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { useLoadingToast, useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Box, HStack, Switch, Text, useDialog, VStack } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { WarningHint } from '@/kit/display/WarningHint';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import { fetchStripeWindow, type StripeWindow, saveStripeWindow } from '../../api';
import { useCardSetting } from '../../useCardSetting';
import { ScrollPickerTime } from './ScrollPickerTime';
import { type TimeWindow, USUAL_WINDOW_MS } from './windowRules';

/**
 * Any status other than this one counts as switched off.
 */
const ACTIVE = 'A';
const INACTIVE = 'D';

/** Whether, and when, the selected card's magnetic stripe works abroad. */
export function MagneticStripe() {
  return <OfSelectedCard>{(card) => <StripeSettings card={card} />}</OfSelectedCard>;
}

function StripeSettings({ card }: { card: CreditCardRecord }) {
  const { stripe, isBusy, save } = useStripeWindow(card);
  return (
    <SettingsPage>
      <LoadedPage load={stripe}>
        {(known) => (
          <>
            <Activation stripe={known} isBusy={isBusy} onSave={save} />
            <WindowSection stripe={known} isBusy={isBusy} onSave={save} />
          </>
        )}
      </LoadedPage>
    </SettingsPage>
  );
}

/**
 * The setting is loaded by customerCardInfoId but saved by cardNo, so both are needed from the
 * card.
 */
function useStripeWindow({ customerCardInfoId, cardNo }: CreditCardRecord) {
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();
  const { setting: stripe, change } = useCardSetting(() =>
    fetchStripeWindow(post, customerCardInfoId),
  );

  const { isBusy, submit: save } = useSubmit(async (changed: StripeWindow) => {
    // The change in three parts: the request itself, a test whether a given setting already
    // matches what was wanted, and the setting that results. No part needs the old setting, since
    // a change replaces it whole.
    const saving = {
      send: () => saveStripeWindow(post, cardNo, changed),
      isIn: (present: StripeWindow) => isSameSetting(present, changed),
      make: () => changed,
    };
    await showLoading(() => change(saving));
  });
  return { stripe, isBusy, save };
}

type SectionProps = {
  stripe: StripeWindow;
  isBusy: boolean;
  onSave: (changed: StripeWindow) => void;
};

const isActive = ({ foreignPosMagstripe }: StripeWindow) => foreignPosMagstripe === ACTIVE;

/** Of a stripe that doesn't work the window says nothing. */
function isSameSetting(one: StripeWindow, other: StripeWindow): boolean {
  // If either is off, only the status counts: two that are off are the same whatever their dates,
  // and one on with one off differ.
  if (!isActive(one) || !isActive(other)) return isActive(one) === isActive(other);
  // Compares the moments rather than the texts, so two ways of writing the same time count as
  // equal.
  return windowFields.every(
    (field) => readSingaporeTime(one[field]) === readSingaporeTime(other[field]),
  );
}

/**
 * The const assertion keeps the names as literal keys, so that each can index a StripeWindow.
 */
const windowFields = ['foreignPosMagstripeStartDate', 'foreignPosMagstripeEndDate'] as const;

/**
 * The switch shows the loaded setting and holds no state of its own, so it stays on while the
 * dialog is open and if the customer declines.
 */
function Activation({ stripe, isBusy, onSave }: SectionProps) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const isOn = isActive(stripe);

  const toggle = (next: boolean) => {
    if (next) {
      // Switching on saves at once, with a fresh window instead of the stored dates, which may be
      // long past. It starts from the server's time, so a wrong clock on the phone doesn't shift
      // it: at 14:37 on 5 March it runs from 14:00 that day to 14:00 on the 6th.
      const now = serverNow();
      onSave(openWindow({ start: now, end: now + USUAL_WINDOW_MS }));
      return;
    }
    // Switching off asks first. The spread keeps both dates as they were and changes only the
    // status.
    showDialog({
      content: t('card_magnetic_close_tip'),
      confirmText: t('card_magnetic_close_btn'),
      // The dialog doesn't wait for the answer.
      onOk: () => onSave({ ...stripe, foreignPosMagstripe: INACTIVE }),
    });
  };
  return (
    <Box card style={styles.card}>
      <HStack style={styles.line}>
        <Text variant="subtitle-md" style={styles.label}>
          {t(isOn ? 'common_open' : 'card_magnetic_close')}
        </Text>
        <Switch
          accessibilityLabel={t('card_magnetic_stripe_title')}
          isChecked={isOn}
          isDisabled={isBusy}
          onToggle={toggle}
        />
      </HStack>
      <VStack style={styles.texts}>
        <Text color="text-sec">{t('card_magnetic_desc1')}</Text>
        <Text color="text-sec">{t('card_magnetic_desc2')}</Text>
      </VStack>
    </Box>
  );
}

/**
 * While the stripe is off the window stays visible, but dimmed and locked. The lock matters
 * because confirming a window saves it as active, which would switch the stripe on.
 */
function WindowSection({ stripe, isBusy, onSave }: SectionProps) {
  const { t } = useLocalization();
  const isOn = isActive(stripe);
  return (
    <Box card style={[styles.card, !isOn && styles.idle]}>
      <VStack style={styles.texts}>
        <Text variant="subtitle-md">{t('card_magnetic_open_title')}</Text>
        <Text color="text-sec">{t('card_magnetic_open_tip')}</Text>
      </VStack>
      <HStack>
        <ScrollPickerTime
          defaultStart={readSingaporeTime(stripe.foreignPosMagstripeStartDate)}
          defaultEnd={readSingaporeTime(stripe.foreignPosMagstripeEndDate)}
          isDisable={!isOn || isBusy}
          onConfirm={(window) => onSave(openWindow(window))}
        />
      </HStack>
      <WarningHint text={t('card_magnetic_open_tip2')} />
    </Box>
  );
}

/**
 * Builds the setting for a stripe that is on, both when it is switched on and when its window is
 * altered.
 */
const openWindow = ({ start, end }: TimeWindow): StripeWindow => ({
  foreignPosMagstripe: ACTIVE,
  foreignPosMagstripeStartDate: wholeHour(start),
  foreignPosMagstripeEndDate: wholeHour(end),
});

/**
 * The zeros in the pattern are literal, so minutes are cut off, not rounded: 14:37 and 14:59 both
 * become 14:00:00. A start of "now" therefore lies up to an hour back.
 */
const wholeHour = (moment: number) => singaporeClock(moment).format('YYYY-MM-DD HH:00:00');

const styles = StyleSheet.create({
  card: { gap: 12, paddingVertical: 16 },
  idle: { opacity: 0.6 },
  line: { alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  texts: { gap: 4 },
});
