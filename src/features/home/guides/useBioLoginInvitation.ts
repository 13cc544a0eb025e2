import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { userSlice } from '@/engine/store/slices/userSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useEnableBiometricLogin } from '@/features/sign-in/offers/useEnableBiometricLogin';
import { useLocalization } from '@/hooks';
import { useDialog, useToast } from '@/kit';

/** Offers to sign in by biometrics, once after each sign-in with the password. */
export function useBioLoginInvitation(isActive: boolean, advance: () => void): void {
  const dispatch = useAppDispatch();
  const { showDialog, closeDialog } = useDialog();
  const { requestSecret, keepSecret } = useEnableBiometricLogin();
  const toast = useToast();
  const { t } = useLocalization();
  const isFocused = useIsFocused();
  const isShown = useRef(false);

  const invite = useEffectEvent(() => {
    if (isShown.current) return;
    isShown.current = true;
    let isDeclined = false;

    const end = () => {
      dispatch(userSlice.actions.setDoneBioFaceGuide(true));
      advance();
    };
    const decline = () => {
      isDeclined = true;
      end();
    };
    const enable = async () => {
      const secret = await requestSecret();
      if (isDeclined) return;
      // The system's prompt comes up while the dialog leaves.
      void keepSecret(secret).then((isOn) => {
        if (isOn) toast.show({ title: t('biometric_verification_success') });
      });
      end();
    };
    showDialog({
      content: t('quick_login_alert'),
      onOk: enable,
      onCancel: decline,
      // The system's back.
      onClose: decline,
      onGone: () => {
        isShown.current = false;
      },
    });
  });

  // A login that ends by itself takes the home away, and the offer with it.
  const withdraw = useEffectEvent(() => {
    if (isShown.current) closeDialog();
  });
  useEffect(() => () => withdraw(), []);

  // Another dialog may have taken its place: it is back when the customer is.
  useEffect(() => {
    if (isActive && isFocused) invite();
  }, [isActive, isFocused]);
}
