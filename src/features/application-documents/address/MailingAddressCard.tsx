import { useState } from 'react';
import { FormRadio, FormSelect } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { FormCard, FormCardBody, FormCardHeader, Text, useDialog } from '@/kit';
import { AddressLineField } from '../offers/AddressLineField';
import { PostalAddressFields } from '../offers/PostalAddressFields';
import { isMailedLocally, type MailingChoice } from './addressValues';
import type { CountryChoices } from './useAddressCountries';
import type { AddressFormState } from './useAddressForm';

type MailingAddressCardProps = {
  state: AddressFormState;
  /** Nothing where no mailing address abroad can be given. */
  countries: CountryChoices | undefined;
};

/** Asks where the card is mailed to, and warns that none is mailed abroad. */
export function MailingAddressCard({ state, countries }: MailingAddressCardProps) {
  const { t } = useLocalization();
  const { form, saved, country, choice, mailingPostal, mailingLine } = state;
  const { control } = form;
  const firstChoice: MailingChoice = saved.isMailedAbroad && countries ? 'N' : 'Y';
  const { isConfirmed, follow } = useOverseasNotice(firstChoice);

  const [mailingCountry, line] = form.watch(['billingAddress.country', 'residentAddress.line1']);
  const isAbroad = choice === 'N' && isConfirmed;
  const isAsSaved = saved.hasOwnMailing || (saved.isMailedAbroad && country === saved.country);
  const followsLine = state.hasTypedLine && !saved.hasOwnMailing;

  return (
    <FormCard>
      <FormCardHeader
        subHeader={t('apply_upgrade_mailing_address_tip1')}
        subHeader2={t('apply_upgrade_mailing_address_tip3')}
      >
        {t('apply_form_mailing_addr')}
      </FormCardHeader>
      <FormCardBody>
        <FormRadio
          control={control}
          name="sameResidentialFlag"
          defaultValue={firstChoice}
          options={[
            { value: 'Y', label: t('apply_form_sg_addr') },
            ...(countries ? [{ value: 'N' as const, label: t('apply_form_not_sg_addr') }] : []),
          ]}
          onChange={follow}
        />
        {isAbroad && (
          <>
            <FormSelect
              control={control}
              name="billingAddress.country"
              label={t('apply_form_property_country')}
              defaultValue={isAsSaved ? saved.billingAddress.country : country}
              // A line that was typed lies in the country above it.
              otherHalf={mailingCountry ? 'billingAddress.line1' : undefined}
              {...countries}
            />
            <AddressLineField
              control={control}
              addressType="billingAddress"
              label={t('apply_form_mailing_addr')}
              // The line gets its capitals when it is left, which may be no earlier than it is sent.
              defaultValue={followsLine ? line?.toUpperCase() : (saved.billingAddress.line1 ?? '')}
              line={mailingLine}
            />
          </>
        )}
        {(choice === 'Y' || (isAbroad && isMailedLocally(choice, { country: mailingCountry }))) && (
          <PostalAddressFields
            control={control}
            addressType="billingAddress"
            postal={mailingPostal}
            info={saved.billingAddress}
          />
        )}
      </FormCardBody>
    </FormCard>
  );
}

/** Says, each time an address abroad is chosen, that no card will come there. */
function useOverseasNotice(firstChoice: MailingChoice) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  // Undefined while the choice is the saved one, which was made knowingly.
  const [answer, setAnswer] = useState<boolean>();
  const isConfirmed = answer ?? firstChoice === 'N';

  const follow = (choice: MailingChoice | null | undefined) => {
    if (choice === 'Y') setAnswer(firstChoice === 'Y' ? undefined : false);
    if (choice !== 'N' || isConfirmed) return;
    showDialog({
      content: (
        <Text variant="body-md" textAlign="center">
          {t('mailing_address_other_tips')}
        </Text>
      ),
      hideCancelText: true,
      confirmText: t('common_got_it'),
      // Going back closes it, too, and leaves the choice as it is.
      onGone: () => setAnswer(true),
    });
  };
  return { isConfirmed, follow };
}
