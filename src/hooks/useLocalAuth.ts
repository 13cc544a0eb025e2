import { useEffect, useState } from 'react';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { canUseBiometricStore, createLocalAuth } from '@/services/phone/localAuth';

export { BioErrorCode, BiometricType } from '@/services/phone/localAuth';

const { setBiometricChecked, setIsBiometricAvailable } = globalSlice.actions;

/** The phone's biometrics. Each screen that uses them finds out anew whether they can be used. */
export function useLocalAuth() {
  const toast = useToast();
  const { t } = useLocalization();
  const dispatch = useAppDispatch();
  const [isBiometricAvailable, setIsAvailable] = useState(false);
  const [operations] = useState(() => createLocalAuth({ toast, t }));

  useEffect(() => {
    canUseBiometricStore().then((isAvailable) => {
      dispatch(setIsBiometricAvailable(isAvailable));
      setIsAvailable(isAvailable);
      // Screens that wait for this find the answer written.
      dispatch(setBiometricChecked(true));
    });
  }, [dispatch]);

  return { ...operations, isBiometricAvailable };
}
