/*
 * Lists the kinds of card transaction in two sections, local and foreign, each kind paired with
 * the names of its flag and end date in the card's controls. The names are typed as keys of
 * CardControls, so renaming a field there stops this list from compiling.
 */
import type { MessageKey } from '@/i18n/locales';
import type { CardControls } from '../../api';

export type ControlFlag = Extract<keyof CardControls, `${string}Flag`>;
type ControlEndDate = Extract<keyof CardControls, `${string}EndDate`>;

/** One kind of transaction, with its fields in the card's controls. */
export type Channel = { label: MessageKey; flag: ControlFlag; endDate: ControlEndDate };

type Section = { title: MessageKey; tip: MessageKey; channels: readonly Channel[] };

/**
 * The place becomes the start of each field name: 'foreign' gives foreignAtmFlag and
 * foreignAtmEndDate for withdrawals.
 */
const channelsOf = (place: 'local' | 'foreign'): Channel[] => [
  {
    label: 'magnetic_stripe_transaction',
    flag: `${place}PosMagstripeChipFlag`,
    endDate: `${place}PosMagstripeChipEndDate`,
  },
  {
    label: 'contactless_transactions',
    flag: `${place}ContactlessFlag`,
    endDate: `${place}ContactlessEndDate`,
  },
  { label: 'online_transaction', flag: `${place}OnlineFlag`, endDate: `${place}OnlineEndDate` },
  { label: 'ATM_withdrawal', flag: `${place}AtmFlag`, endDate: `${place}AtmEndDate` },
];

export const sections: readonly Section[] = [
  { title: 'local_transaction', tip: 'local_transaction_tip', channels: channelsOf('local') },
  {
    title: 'overseas_transaction',
    tip: 'overseas_transaction_tip',
    channels: channelsOf('foreign'),
  },
];

/** What a flag says. */
export const ON = 1;
export const OFF = 2;

/**
 * True as soon as one field of the controls holds the number 2; a string '2' doesn't count.
 */
export const hasPropertyWithValueTwo = (controls: CardControls): boolean =>
  Object.values(controls).includes(OFF);
