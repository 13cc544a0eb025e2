import { type Read, record, text } from '@/engine/http/readers';

/**
 * An address of an application. Those in Singapore are made of parts, all others have their text in
 * `line1`.
 */
const applicationAddress = record({
  /** Alpha-2 code. */
  country: text,
  postal: text,
  block: text,
  street: text,
  floor: text,
  unit: text,
  building: text,
  line1: text,
});

export type ApplicationAddress = Read<typeof applicationAddress>;

export const readAddress = (value: unknown): ApplicationAddress | undefined =>
  applicationAddress(value);

export const isLocalAddress = ({ country }: ApplicationAddress) => country === 'SG';

/** An address in one line; "-" when there is none. */
export function addressText(address: ApplicationAddress | undefined): string {
  if (!address) return '-';
  const { country = '', line1, block, street, floor, unit, building, postal } = address;
  if (!isLocalAddress(address)) return `${line1 || '-'} ${country}`;

  const parts = [block, street, floor && `#${floor}-`, unit, building];
  if (![...parts, postal].some(Boolean)) return '-';
  return [...parts, country, postal && `(${postal})`].map((part) => part ?? '').join(' ');
}
