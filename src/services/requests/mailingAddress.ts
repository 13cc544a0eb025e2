import { answerOf, listOf, type Read, record, text } from '@/engine/http/readers';
import type { Post } from './post';

const address = record({
  countryCode: text,
  province: text,
  city: text,
  address: text,
  address2: text,
  address3: text,
  address4: text,
  address5: text,
});

const mailingAddressRecord = record({
  /** The first one is where cards are mailed to. */
  addressList: listOf(address),
  mobilePhone: text,
});

export type MailingAddressRecord = Read<typeof mailingAddressRecord>;

/** Where a card would be mailed to, and the phone number that stands beside it. */
export function fetchMailingAddress(post: Post, cardNo: string): Promise<MailingAddressRecord> {
  const path = '/velk-service-user/customer/card/replace/mailingAddress';
  return post(path, { cardNo }).then(answerOf(mailingAddressRecord));
}

const MAILING_COUNTRY = 'SG';

/** Cards are mailed within the country alone. */
export function canBeMailedTo({ addressList }: MailingAddressRecord): boolean {
  return addressList[0]?.countryCode === MAILING_COUNTRY;
}
