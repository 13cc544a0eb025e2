import { useState } from 'react';
import { validatePassword } from './passwordPolicy';

/** Follows what is typed into `PasswordValidation`: `fieldProps` are for the block itself. */
export function useNewPassword() {
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmPassword] = useState('');
  const { validations, isPasswordValid } = validatePassword(password);

  return {
    /** The password meets the whole policy, and a confirmation was typed. */
    isReady: isPasswordValid && confirmation !== '',
    fieldProps: { validations, setPassword, setConfirmPassword },
  };
}
