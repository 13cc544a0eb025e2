import { useEffect, useEffectEvent, useState } from 'react';
import type { FieldValues, UseFormReturn } from 'react-hook-form';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import type { AddressType, AddressValues } from '../address/addressValues';
import { type FoundAddress, lookUpPostalCode } from '../api';
import { isPostalCode } from './addressChecks';

/** What an address has besides its postal code. */
const PARTS_OF_BUILDING = ['block', 'street', 'floor', 'unit', 'building'] as const;

/** What is known of a postal code, or that another one has been typed since. */
type Lookup = { isFound: false } | ({ isFound: true; postal: string } & FoundAddress);

/**
 * Finds an address in Singapore by its postal code, for `PostalAddressFields`. The form holds the
 * address under its type's name. A code that was saved is looked up at once.
 */
export function usePostalLookup<Values extends FieldValues>(
  addressType: AddressType,
  form: Pick<UseFormReturn<Values>, 'getValues' | 'setValue' | 'watch'>,
  savedPostal: string | undefined,
) {
  // Every form names the parts of an address alike.
  const { getValues, setValue, watch } = form as unknown as UseFormReturn<AddressValues>;
  const { t } = useLocalization();
  const toast = useToast();
  const { post } = useRequestToast();
  const [lookup, setLookup] = useState<Lookup>();
  const [isDone, setDone] = useState(false);

  const presentPostal = () => getValues(`${addressType}.postal`) ?? savedPostal ?? '';

  /** Tells whether the answer still counts: a card must not go to the building typed before. */
  const find = async (): Promise<boolean> => {
    const postal = presentPostal();
    const isWanted = () => presentPostal() === postal;
    const type = addressType === 'billingAddress' ? 'billing' : undefined;
    const found = await pastDuplicates(() => lookUpPostalCode(post, postal, type), isWanted);
    if (isWanted()) setLookup({ isFound: true, postal, ...found });
    return isWanted();
  };
  const { submit: fetchAddress, isBusy } = useSubmit(async () => {
    if (!(await find())) return;
    toast.show({ description: t('get_success_text') });
    setDone(true);
  });

  const findSaved = useEffectEvent(() => {
    // The request tells of a failure, and the button tries again.
    if (isPostalCode(savedPostal) && presentPostal() === savedPostal) find().catch(() => {});
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another saved code is another address
  useEffect(() => findSaved(), [savedPostal]);

  return {
    lookup,
    isBusy,
    canFetch: isPostalCode(watch(`${addressType}.postal`) ?? savedPostal) && !isDone,
    fetchAddress,
    /** The field was entered: the address may be wanted again. */
    allowFetch: () => setDone(false),
    /** Another code was typed, which belongs to another building: its parts begin anew. */
    forgetAddress: () => {
      setDone(false);
      setLookup({ isFound: false });
      for (const part of PARTS_OF_BUILDING) setValue(`${addressType}.${part}`, '');
    },
  };
}

export type PostalLookup = ReturnType<typeof usePostalLookup>;
