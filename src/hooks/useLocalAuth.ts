import { useEffect, useEffectEvent, useState } from 'react';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { canUseBiometricStore, createLocalAuth } from '@/services/phone/localAuth';
import { useReturn } from './useReturn';

export { BioErrorCode, BiometricType } from '@/services/phone/localAuth';

const { setBiometricChecked, setIsBiometricAvailable } = globalSlice.actions;

/**
 * The phone's biometrics. Each screen that uses them finds out anew whether they can be used, also when
 * the customer comes back: they may have set them up.
 */
export function useLocalAuth() {
  const toast = useToast();
  const { t } = useLocalization();
  const dispatch = useAppDispatch();
  const [isBiometricAvailable, setIsAvailable] = useState(false);
  const [operations] = useState(() => createLocalAuth({ toast, t }));

  const findOut = async () => {
    const isAvailable = await canUseBiometricStore();
    dispatch(setIsBiometricAvailable(isAvailable));
    setIsAvailable(isAvailable);
    // Screens that wait for this find the answer written.
    dispatch(setBiometricChecked(true));
  };
  const begin = useEffectEvent(findOut);
  useEffect(() => void begin(), []);
  useReturn(findOut);

  return { ...operations, isBiometricAvailable };
}
