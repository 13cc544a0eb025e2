import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FieldPath, FieldValues, UseFormReturn } from 'react-hook-form';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { useRequestToast } from '@/hooks';
import type { Post } from '@/services/requests/post';
import type { AddressType } from '../address/addressValues';
import { fetchPinyin } from '../api';

/** Of the text that is typed and of what it becomes. */
export const LONGEST_LINE = 200;

export type Pinyin = {
  /** Empty for a line without Chinese. */
  text: string;
  hasFailed: boolean;
};

const NO_PINYIN: Pinyin = { text: '', hasFailed: false };

/** The free text of an address, which is saved in Latin letters if it is in China. */
export function useAddressLine<Values extends FieldValues>(
  addressType: AddressType,
  { clearErrors, getValues, watch }: UseFormReturn<Values>,
  isUsed: boolean,
) {
  const countryField = `${addressType}.country` as FieldPath<Values>;
  const lineField = `${addressType}.line1` as FieldPath<Values>;
  const { post } = useRequestToast();
  const [pinyin, setPinyin] = useState(NO_PINYIN);
  const latestLine = useRef('');
  const country = watch(countryField);

  /** Shows and gives what the present line becomes. */
  const convert = async (): Promise<Pinyin> => {
    const line = (isUsed && country === 'CN' && getValues(lineField)) || '';
    latestLine.current = line;
    const converted = await toPinyin(post, line);
    // An answer about an earlier line may come late.
    if (latestLine.current === line) setPinyin(converted);
    return converted;
  };

  const followCountry = useEffectEvent(() => {
    clearErrors(lineField);
    void convert();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another country has other rules
  useEffect(() => followCountry(), [country]);

  return { pinyin, convert };
}

async function toPinyin(post: Post, line: string): Promise<Pinyin> {
  if (!/[\u4E00-\u9FA5]/.test(line)) return NO_PINYIN;
  try {
    // Leaving the field and going on to the next step ask for the same line.
    const text = await pastDuplicates(
      () => fetchPinyin(post, line),
      () => true,
    );
    return { text, hasFailed: text === '' };
  } catch {
    return { text: '', hasFailed: true };
  }
}
