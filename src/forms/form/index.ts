/** What most forms are made of. */

export { kSpacingMedium as kFormRowPX } from '@/kit/layout/layoutConstants';
export {
  ArraySchema,
  BooleanSchema,
  createLiveResolver,
  createValidationResolver,
  DateSchema,
  MixedSchema,
  NumberSchema,
  ObjectSchema,
  StringSchema,
  validator,
} from './createValidationResolver';
export { areEntriesHeld, holdEntries } from './entries';
export { FormCaptcha } from './FormCaptcha';
export { FormCheckbox } from './FormCheckbox';
export { FormDatePicker } from './FormDatePicker';
export { FormInput } from './FormInput';
export { FormMultiSelect } from './FormMultiSelect';
export { FormPhoneAreaInput } from './FormPhoneAreaInput';
export { FormPhoneSearchInput } from './FormPhoneSearchInput';
export { FormPinField } from './FormPinField';
export { FormPriceInput } from './FormPriceInput';
export { FormRadio } from './FormRadio';
export { FormSelect } from './FormSelect';
export { FormSlider } from './FormSlider';
export { FormSubmitButton } from './FormSubmitButton';
export { FormTabSelect } from './FormTabSelect';
export { useAppForm, useWatchAppForm } from './useAppForm';
export { useErrorFocus } from './useErrorFocus';
export { useFormComplete } from './useFormComplete';
export { useKeypadRoom } from './useKeypadRoom';
export { withPlusAreaCode } from './withPlusAreaCode';
