import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { PAY_TOKEN } from '@/features/security/offers/useBiometricPay';
import { LOGIN_SECRET_TOKEN } from '@/features/sign-in/offers/useEnableBiometricLogin';
import { THREEDS_TOKEN } from '@/features/three-ds/offers/credentialAlias';
import { BioErrorCode, useLocalAuth } from '@/hooks';

const TEST_VALUE_PREFIX = 'selftest-';

const { setHasOpenThreeDSBio, setThreeDSBioEnrolledFor } = globalSlice.actions;

/** The steps of the self-test. The result is that of the step which ended last. */
export function useCredentialSelfTest() {
  const dispatch = useAppDispatch();
  const { encryptData, decryptData, clearSensitiveData } = useLocalAuth();
  const [result, setResult] = useState('—');

  const step = (name: string, run: () => Promise<string>) => () => {
    setResult(`${name}…`);
    run().then(setResult, (failure: unknown) => setResult(`${name} ✗ ${failure}`));
  };

  const forgetEnrollment = () => dispatch(setHasOpenThreeDSBio(false));

  /**
   * No payment may be approved with the test value, also when the application ends right after it was
   * written: the device counts as not enrolled from before. Only a cancelled prompt is sure to have
   * left the real credential in its place.
   */
  const replaceCredential = async (value: string) => {
    const owner = appStore.getState().global.threeDSBioUserId;
    forgetEnrollment();
    try {
      await encryptData(THREEDS_TOKEN, value);
    } catch (failure) {
      if (failure === BioErrorCode.USER_CANCELED && owner) {
        dispatch(setThreeDSBioEnrolledFor(owner));
      }
      throw failure;
    }
  };

  const probe = (name: string, alias: string) =>
    step(`读${name}`, async () => {
      await decryptData(alias);
      return `${name} ✓ 仍能解出（未被清 3DS 误伤）`;
    });

  return {
    result,
    write: step('写入 3DS', async () => {
      const value = `${TEST_VALUE_PREFIX}${Date.now() % 1_000_000}`;
      await replaceCredential(value);
      return `写入 3DS ✓ ${value}`;
    }),
    read: step('读 3DS', async () => {
      const value = await decryptData(THREEDS_TOKEN);
      return `读 3DS ✓ = ${value.startsWith(TEST_VALUE_PREFIX) ? value : '真凭证，不显示'}`;
    }),
    clearThreeDS: step('清除 3DS', async () => {
      await clearSensitiveData(THREEDS_TOKEN);
      forgetEnrollment();
      return '清除 3DS ✓ 已回到未开通（登录/支付不应受影响，用④⑤验）';
    }),
    probeLogin: probe('登录凭证', LOGIN_SECRET_TOKEN),
    probePayment: probe('支付凭证', PAY_TOKEN),
  };
}
