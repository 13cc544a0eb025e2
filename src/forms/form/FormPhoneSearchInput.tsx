/*
 * Joins a picker for the area code and a field for the number into one phone input. The caller's
 * single default is split between them, and the code is kept under a form name of its own, derived
 * from the caller's props.
 */
import type { FieldValues } from 'react-hook-form';
import { FormPhoneCodeSelect } from './FormPhoneCodeSelect';
import { areaCodeNameOf, PhoneFieldFrame, type PhoneFieldProps } from './PhoneFieldFrame';
import { splitPhoneNumber } from './splitPhoneNumber';

/** A phone number whose area code is picked from a list and stored as "+65". */
export function FormPhoneSearchInput<Values extends FieldValues>(props: PhoneFieldProps<Values>) {
  const { control, defaultValue, isDisabled, isReadOnly } = props;
  // The fallback carries its plus here, matching how the picker stores codes.
  const { areaCode, number } = splitPhoneNumber(defaultValue, '+65');

  return (
    <PhoneFieldFrame
      {...props}
      defaultValue={number}
      areaField={
        <FormPhoneCodeSelect
          control={control}
          name={areaCodeNameOf(props)}
          otherHalf={props.name}
          defaultValue={areaCode}
          isDisabled={isDisabled}
          isReadOnly={isReadOnly}
        />
      }
    />
  );
}
