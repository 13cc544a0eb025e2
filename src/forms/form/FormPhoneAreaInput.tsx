/*
 * Builds a phone input from two text fields, one for the area code and one for the number, within
 * a shared frame. The single default from the caller is split, and each half starts with its own
 * part. The plus is drawn over the code field and never becomes part of its value.
 */
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/i18n/useLocalization';
import { Text } from '@/kit/text/Text';
import { FormInput } from './FormInput';
import { areaCodeNameOf, PhoneFieldFrame, type PhoneFieldProps } from './PhoneFieldFrame';
import { splitPhoneNumber } from './splitPhoneNumber';

export interface FormPhoneAreaInputProps<Values extends FieldValues>
  extends PhoneFieldProps<Values> {
  /**
   * Locks the area code alone; the number stays open unless `isReadOnly` is set too.
   */
  isAreaDisabled?: boolean;
}

/** A phone number whose area code is typed and stored without its plus, as "65". */
export function FormPhoneAreaInput<Values extends FieldValues>({
  isAreaDisabled,
  ...props
}: FormPhoneAreaInputProps<Values>) {
  const { t } = useLocalization();
  // Must come before the frame, where `defaultValue` overrides the unsplit one from the spread
  // props.
  const { areaCode, number } = splitPhoneNumber(props.defaultValue, '65');

  return (
    <PhoneFieldFrame
      {...props}
      defaultValue={number}
      autofill={{ autoComplete: 'tel-national', textContentType: 'telephoneNumber' }}
      areaField={
        <>
          <FormInput
            control={props.control}
            name={areaCodeNameOf(props)}
            otherHalf={props.name}
            defaultValue={areaCode}
            isReadOnly={isAreaDisabled || props.isReadOnly}
            placeholder=""
            accessibilityLabel={t('areaCodePlacehd')}
            keyboardType="phone-pad"
            maxLength={4}
            clearable={false}
            autoComplete="off"
            textContentType="none"
            importantForAutofill="no"
            style={styles.digits}
          />
          <View style={styles.plus}>
            <Text variant="body-md">+</Text>
          </View>
        </>
      }
    />
  );
}

/**
 * The code's text starts 18 points in, to the right of the plus at 15. The plus lets touches
 * through, so a press on it still reaches the input.
 */
const styles = StyleSheet.create({
  digits: { paddingLeft: 18 },
  plus: {
    position: 'absolute',
    left: 15,
    top: 0,
    height: 48,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
