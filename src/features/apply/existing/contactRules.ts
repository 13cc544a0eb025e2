/*
 * Decides whether changed contact details are well formed, whether they are complete and what is
 * sent of the address. The form runs ruleFun as its resolver, which lets empty fields pass;
 * missingContact then looks at the fields together, and mailingFields builds the address for the
 * save. A country of SG switches all three from one free line to separate address fields.
 */
import type { Resolver } from 'react-hook-form';
import {
  missingFloorOrUnit,
  placeNamePattern,
} from '@/features/application-documents/offers/addressChecks';
import { createLiveResolver } from '@/forms/form';
import type { Translate } from '@/i18n/translate';
import { emailPattern } from '../personal/emailPattern';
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
  // The schema is built from the current values, because the number's pattern depends on the area
  // code and the address fields on the country.
  return createLiveResolver(({ object, string }, { mobileAreaCode, billingAddress }) => {
    // excludeEmptyString is what lets an untouched field pass: a pattern such as six digits would
    // refuse an empty text.
    const filled = (pattern: RegExp, message: string) =>
      string().matches(pattern, { message, excludeEmptyString: true });
    const length = (longest: number) => t('rule_characters', { string: `1-${longest}` });
    const name = filled(placeNamePattern, t('rule_alphabets_apostrophes_fullstops'));
    const { pattern, message } = mobileRule(mobileAreaCode, t);
    return object({
      mobile: filled(pattern, message),
      email: filled(emailPattern, t('rule_email')),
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

/**
 * One filled field is enough, even a country alone, so an address that was only begun must be
 * completed. A country of '' doesn't count.
 */
export const hasMailingAddress = ({ billingAddress = {} }: ContactValues): boolean =>
  Object.values(billingAddress).some(Boolean);

/** Says what is missing for a change that can be saved. */
export function missingContact(values: ContactValues, t: Translate): string | undefined {
  const hasAddress = hasMailingAddress(values);
  if (!values.mobile && !values.email && !hasAddress) return t('ecm_must_one');
  if (!hasAddress) return undefined;
  const { country, line1, ...local } = values.billingAddress ?? {};
  const isLocal = country === 'SG';
  // Without a country the second list applies: a line of "ROAD 5" alone is incomplete, since the
  // country is still lacking.
  const needed = isLocal ? [local.block, local.street, local.postal] : [country, line1];
  if (!needed.every(Boolean)) return t('ecm_complete_address');
  // Runs only once block, street and postal code are there. With an empty floor and unit 2 the
  // result names the floor.
  const missing = isLocal ? missingFloorOrUnit({ billingAddress: local }) : undefined;
  return missing && t('apply_form_please_enter') + t(missing.label);
}

/** What is saved of the mailing address. Without a country there is none. */
export function mailingFields(
  { billingAddress }: ContactValues,
  /** Empty where the line goes as typed. */
  latinLine: string,
): MailingAddress | undefined {
  // Also drops a line that was typed without a country.
  if (!billingAddress?.country) return undefined;
  // A line that was written for an address abroad could lead the card there.
  const line1 = billingAddress.country === 'SG' ? '' : latinLine || billingAddress.line1;
  // line1 comes after the spread so that it replaces the typed line. For SG it overwrites that
  // line with an empty text.
  return { ...billingAddress, line1 };
}
