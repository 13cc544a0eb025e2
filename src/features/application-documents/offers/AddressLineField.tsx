/*
 * Shows the input for an address in one line and, below it, the converted text that will be saved.
 * Leaving the input starts `convert`, and its result comes back as `pinyin.text`; while that is
 * empty, the input stands alone.
 */
import type { Control, FieldPath, FieldValues } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { FormInput } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { Text, VStack } from '@/kit';
import type { AddressType } from '../address/addressValues';
import { LONGEST_LINE, type useAddressLine } from './useAddressLine';

type AddressLineFieldProps<Values extends FieldValues> = {
  control: Control<Values>;
  addressType: AddressType;
  label: string;
  defaultValue: string | undefined;
  /** From `useAddressLine`. */
  line: ReturnType<typeof useAddressLine>;
  onChangeText?: () => void;
};

/** The free text of an address, above what it is saved as. */
export function AddressLineField<Values extends FieldValues>({
  addressType,
  line: { pinyin, convert },
  ...inputProps
}: AddressLineFieldProps<Values>) {
  const { t } = useLocalization();
  // Measured apart from the input, whose `maxLength` limits what is typed but not what the
  // conversion makes of it. Two Chinese characters can turn into 201 letters, which shows 201/200
  // and the message in red.
  const { length } = pinyin.text;
  return (
    <VStack style={styles.field}>
      <FormInput
        {...inputProps}
        name={`${addressType}.line1` as FieldPath<Values>}
        multiline
        minHeight={120}
        maxLength={LONGEST_LINE}
        autoCapitalize="characters"
        onBlur={() => void convert()}
      />
      {pinyin.text !== '' && (
        <Text variant="body-md" color="text-sec">
          {pinyin.text}
        </Text>
      )}
      {length > LONGEST_LINE && (
        <Text variant="body-sm" color="text-error" textAlign="right">
          {`${length}/${LONGEST_LINE} ${t('apply_guide_text_limit_200')}`}
        </Text>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({ field: { gap: 8 } });
