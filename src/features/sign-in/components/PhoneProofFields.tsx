/*
 * Renders the two inputs that a phone proof starts from, both bound to the one form whose control
 * the caller passes in.
 */
import { FormCaptcha } from '@/forms/form';
import { useLocalization } from '@/hooks';
import type { usePhoneProof } from '../usePhoneProof';
import { PhoneField } from './PhoneField';

/**
 * Derived from what the hook returns, so a screen can spread its whole proof here and the types
 * can't drift apart.
 */
type PhoneProofFieldsProps = Pick<ReturnType<typeof usePhoneProof>, 'control' | 'captchaProps'> & {
  isAreaDisabled?: boolean;
};

/** The phone number to prove, and the captcha that comes before the code. */
export function PhoneProofFields({ control, captchaProps, isAreaDisabled }: PhoneProofFieldsProps) {
  const { t } = useLocalization();
  return (
    <>
      <PhoneField control={control} isAreaDisabled={isAreaDisabled} />
      <FormCaptcha
        control={control}
        name="captcha"
        label={t('security_verification')}
        {...captchaProps}
      />
    </>
  );
}
