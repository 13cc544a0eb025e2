import type { Resolver } from 'react-hook-form';
import { placeNamePattern } from '@/features/application-documents/offers/addressChecks';
import { createLiveResolver } from '@/forms/form';
import type { MessageKey } from '@/i18n/locales';
import type { Translate } from '@/i18n/translate';
import { type MobileValues, mobileRule } from '../personal/mobileNumber';

export type MailingAddress = Partial<
  Record<
    'country' | 'postal' | 'block' | 'street' | 'floor' | 'unit' | 'building' | 'line1',
    string
  >
>;

export type ContactValues = MobileValues & { email?: string; billingAddress?: MailingAddress };

/** Whatever isn't changed stays empty, and empty fields are always right. */
export function ruleFun(t: Translate): Resolver<ContactValues> {
  return createLiveResolver(({ object, string }, { mobileAreaCode, billingAddress }) => {
    const filled = (pattern: RegExp, message: string) =>
      string().matches(pattern, { message, excludeEmptyString: true });
    const length = (longest: number) => t('rule_characters', { string: `1-${longest}` });
    const name = filled(placeNamePattern, t('rule_alphabets_apostrophes_fullstops'));
    const { pattern, message } = mobileRule(mobileAreaCode, t);
    return object({
      mobile: filled(pattern, message),
      email: filled(/^[\w .-]+@[A-Za-z\d-]+(\.[A-Za-z\d-]+)*\.[A-Za-z\d]{0,6}$/, t('rule_email')),
      billingAddress:
        billingAddress?.country === 'SG'
          ? object({
              block: filled(/^[\w\s]{1,10}$/, length(10)),
              street: name,
              building: name,
              unit: filled(/^[A-Za-z\d]{1,30}$/, length(30)),
              postal: filled(/^\d{6}$/, t('rule_digits', { string: '6' })),
              floor: filled(/^[A-Za-z\d]{1,5}$/, length(5)),
            })
          : object({ line1: filled(/^[^<>]*$/, t('rule_no_angle_brackets')) }),
    });
  });
}

export const hasMailingAddress = ({ billingAddress = {} }: ContactValues): boolean =>
  Object.values(billingAddress).some(Boolean);

/** What is missing for a change that can be saved. */
export function missingContact(values: ContactValues): MessageKey | undefined {
  const hasAddress = hasMailingAddress(values);
  if (!values.mobile && !values.email && !hasAddress) return 'ecm_must_one';
  if (!hasAddress) return undefined;
  const { country, line1, block, street, unit, postal, floor } = values.billingAddress ?? {};
  const needed = country === 'SG' ? [block, street, unit, postal, floor] : [country, line1];
  return needed.every(Boolean) ? undefined : 'ecm_complete_address';
}

/** What is saved of the mailing address. Without a country there is none. */
export function mailingFields(
  { billingAddress }: ContactValues,
  /** Empty where the line goes as typed. */
  latinLine: string,
): MailingAddress | undefined {
  if (!billingAddress?.country) return undefined;
  // A line that was written for an address abroad could lead the card there.
  const line1 = billingAddress.country === 'SG' ? '' : latinLine || billingAddress.line1;
  return { ...billingAddress, line1 };
}
