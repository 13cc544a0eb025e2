import type { Control, FieldPath, FieldValues } from 'react-hook-form';
import { Button, type ButtonProps } from '@/kit/buttons/Button';
import { type IsFilled, useFormComplete } from './useFormComplete';

export interface FormSubmitButtonProps<Values extends FieldValues>
  extends Omit<ButtonProps, 'variant'> {
  control: Control<Values>;
  /** The fields without which there is nothing to submit. */
  requires: readonly FieldPath<Values>[];
  isFilled?: IsFilled;
  variant?: ButtonProps['variant'];
}

/** Can be pressed once the required fields are filled. What it does is up to `onPress`. */
export function FormSubmitButton<Values extends FieldValues>({
  control,
  requires,
  isFilled,
  disabled = false,
  variant = 'primary',
  size = 'lg',
  widthFull = true,
  ...buttonProps
}: FormSubmitButtonProps<Values>) {
  const isComplete = useFormComplete(control, requires, isFilled);
  return (
    <Button
      {...buttonProps}
      variant={variant}
      size={size}
      widthFull={widthFull}
      disabled={disabled || !isComplete}
    />
  );
}
