import type { Customer } from '../../world/Customer';
import { customerRecords } from '../../world/records';
import type { Card } from '../cards/records';

/** A card that is sent to its holder. */
type CardOrder = {
  cardId: number;
  /** Why another one was replaced by it. */
  reason?: string;
  /** In cents. */
  fee: number;
  /** Where it is sent to. */
  address: string;
  orderedAt: Date;
};

export const mailingAddressOf = ({ address, mailingAddress }: Customer) =>
  mailingAddress || address;

export const cardOrdersOf = customerRecords((): CardOrder[] => []);

/** When a card's magnetic stripe works abroad; Singapore's time, as "YYYY-MM-DD HH:mm:ss". */
export type StripeWindow = { isOpen: boolean; start: string | null; end: string | null };

/** The kinds of transaction that a cardholder switches on and off. */
export const channels = [
  'localPosMagstripeChip',
  'localContactless',
  'localOnline',
  'localAtm',
  'foreignPosMagstripeChip',
  'foreignContactless',
  'foreignOnline',
  'foreignAtm',
] as const;

export type Channel = (typeof channels)[number];

/** `until` is the day on which the server switches it off again, "YYYY-MM-DD". */
type ChannelControl = { isOn: boolean; until?: string };

type CardSettings = {
  stripe: StripeWindow;
  controls: Record<Channel, ChannelControl>;
  /** The one that its holder has set; a card comes with another one by mail. */
  pin?: string;
  /** When its holder has last proven to have it at hand, in epoch milliseconds. */
  provenAt?: number;
};

const settingsOf = customerRecords(() => new Map<number, CardSettings>());

/** What the holder of a card has set for it. Abroad, a new one works without its stripe and gives no cash. */
export function cardSettingsOf(customer: Customer, card: Card): CardSettings {
  const known = settingsOf(customer).get(card.id);
  if (known) return known;
  const controls = Object.fromEntries(
    channels.map((channel) => [channel, { isOn: channel !== 'foreignAtm' }]),
  );
  const settings: CardSettings = {
    stripe: { isOpen: false, start: null, end: null },
    controls: controls as Record<Channel, ChannelControl>,
  };
  settingsOf(customer).set(card.id, settings);
  return settings;
}

/** On the day that was set for it, a kind of transaction is off again from midnight in Singapore. */
export function isOnAt({ isOn, until }: ChannelControl, now: Date): boolean {
  const today = new Date(now.getTime() + SINGAPORE_OFFSET_MS).toISOString().slice(0, 10);
  return isOn && (until === undefined || today < until);
}

const SINGAPORE_OFFSET_MS = 8 * 3_600_000;

/** Whether a shop on the web may charge the card. */
export function paysOnline(customer: Customer, card: Card, now: Date): boolean {
  const { localOnline } = cardSettingsOf(customer, card).controls;
  return card.blockFlag === 1 && isOnAt(localOnline, now);
}
