/*
 * Turns the two configured lists of country codes into choices for the selects, with entries from
 * the dictionary in the store. A list that begins with 'ALL' stands for the whole dictionary and
 * brings the quick picks along; any other list keeps its own order and has none.
 */
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import type { DictEntry } from '@/engine/dictionary/dictionaryEntries';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { dictionaryEntries } from '@/services/shared-data/dictionaryLookup';

export type CountryChoices = {
  options: readonly DictEntry[];
  topOptions: readonly DictEntry[];
};

/** The countries that the deployment offers for each address. */
export function useAddressCountries(): {
  residential: CountryChoices;
  /** Nothing where no mailing address abroad can be given. */
  mailing: CountryChoices | undefined;
} {
  const residentialCodes = useAppConfig((config) => config.residentialAddressCountry);
  const mailingCodes = useAppConfig((config) => config.mailingAddressCountry);
  const dictionary = useAppSelector((state) => state.dict);
  const countries = dictionaryEntries(dictionary, 'COUNTRY_CODE_ISO2');
  const quickPicks = dictionaryEntries(dictionary, 'COUNTRY_CODE_ISO2_HEADER');

  // `isOffered` is asked only under 'ALL'. A listed code that the dictionary lacks is dropped,
  // because `flatMap` flattens the empty array away, and an empty list gives no options.
  const choose = (codes: readonly string[], isOffered = (_: DictEntry) => true) =>
    codes[0] === 'ALL'
      ? { options: countries.filter(isOffered), topOptions: quickPicks.filter(isOffered) }
      : {
          options: codes.flatMap((code) => countries.find(({ value }) => value === code) ?? []),
          topOptions: [],
        };
  // Only the first code is compared with 'HIDE'. Under 'ALL' the mailing countries leave out
  // Singapore, which the choice 'Y' already covers.
  return {
    residential: choose(residentialCodes),
    mailing:
      mailingCodes[0] === 'HIDE' ? undefined : choose(mailingCodes, ({ value }) => value !== 'SG'),
  };
}
