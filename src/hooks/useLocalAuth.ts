import { useEffect, useState } from 'react';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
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
  const [wasAvailable, setWasAvailable] = useState<boolean>();
  // Whoever comes back from the phone's settings may have enrolled something there.
  const isAvailableNow = useAppSelector(({ global }) => global.isBiometricAvailable);
  const [operations] = useState(() => createLocalAuth({ toast, t }));

  useEffect(() => {
    canUseBiometricStore().then((isAvailable) => {
      dispatch(setIsBiometricAvailable(isAvailable));
      setWasAvailable(isAvailable);
      // Screens that wait for this find the answer written.
      dispatch(setBiometricChecked(true));
    });
  }, [dispatch]);

  const isBiometricAvailable = wasAvailable === false ? isAvailableNow : Boolean(wasAvailable);
  return { ...operations, isBiometricAvailable };
}
