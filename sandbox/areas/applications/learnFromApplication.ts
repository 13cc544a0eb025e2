import { isRecord } from '../../wire/openEnvelope';
import type { Customer } from '../../world/Customer';
import type { CardApplication } from './records';

/** Somebody whom the issuer takes as a cardholder is known by what the application said. */
export function learnFromApplication(
  customer: Customer,
  { applicant = {} }: CardApplication,
): void {
  customer.mailingAddress = inOneLine(applicant.billingAddress) || customer.mailingAddress;
  if (customer.verified) return;
  const read = (...names: string[]) => names.map((name) => applicant[name]).find(isText) ?? '';
  Object.assign(customer, {
    username: capitalise(read('custName', 'preNameOnCard')) || customer.username,
    address: inOneLine(applicant.residentAddress) || customer.address,
    birthDate: read('birthDate'),
    idNumber: read('icNumber', 'passport'),
    nationality: inTwoLetters(read('nationality')),
    verified: true,
  } satisfies Partial<Customer>);
}

/** Of the passports that the vendor checks, as passports name them. */
const passportCountries: Readonly<Record<string, string>> = {
  SGP: 'SG',
  CHN: 'CN',
  TWN: 'TW',
  HKG: 'HK',
  MAC: 'MO',
};

const inTwoLetters = (country: string) => passportCountries[country] ?? country;

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** Forms are filled in with capital letters alone. */
function capitalise(text: string): string {
  return text.toLowerCase().replace(/(^|[\s-])\p{L}/gu, (start) => start.toUpperCase());
}

/** As the demo customers have theirs: "18 Lorong Kismis, #04-11, Singapore 598012". */
function inOneLine(address: unknown): string {
  if (!isRecord(address)) return '';
  const { block, street, floor, unit, postal, line1 } = address;
  if (!street) return [line1, postal].filter(isText).join(' ');
  const door = floor && unit ? `, #${floor}-${unit}` : '';
  return `${block} ${capitalise(String(street))}${door}, Singapore ${postal}`;
}
