import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { createRounds } from '@/engine/utilities/createRounds';
import { useAppForm, withPlusAreaCode } from '@/forms/form';
import { useLocalization, useOtpSession, useRequestToast, useSubmit } from '@/hooks';
import type { CaptchaValues, PasswordResetParams, passwordResetProof } from './api';
import { captchaRule, phoneFormResolver } from './phoneRules';

type PhoneProofOptions = {
  calls: typeof passwordResetProof;
  /** The only area that is served, when there is but one. */
  onlyAreaCode?: string;
  /** The code was right. Its captcha is used up, so the answer to it is empty. */
  onProven: (proof: PasswordResetParams) => void;
};

const MISSING_NUMBER = 'missingNumber';

/**
 * Proves that a phone number belongs to whoever holds the phone: first a captcha, then a code by
 * text message. Each captcha is good for one code, so closing the code sheet clears it.
 */
export function usePhoneProof({ calls, onlyAreaCode, onProven }: PhoneProofOptions) {
  const { post } = useRequestToast();
  const { t } = useLocalization();
  const navigation = useNavigation();
  const form = useAppForm<CaptchaValues>({ resolver: phoneFormResolver(t, captchaRule(t)) });
  const [captchaImg, setCaptchaImg] = useState('');
  const [captchaLoading, setCaptchaLoading] = useState(false);
  const [fetches] = useState(createRounds);

  const readValues = (): CaptchaValues => {
    if (onlyAreaCode) form.setValue('areaCode', onlyAreaCode);
    return form.getValues();
  };

  const otp = useOtpSession(async () => {
    const values = readValues();
    const session = await calls.sendCode(post, values);
    const phoneCode = withPlusAreaCode(values.areaCode);
    return { ...session, phoneCode, phoneNum: values.phoneNumber, values };
  });

  const getCaptchaFun = async () => {
    const { areaCode, phoneNumber } = readValues();
    if (!phoneNumber) {
      const message = t('rule_phonenumber_required');
      form.setError('phoneNumber', { type: MISSING_NUMBER, message }, { shouldFocus: true });
      return;
    }
    const isNewest = fetches.begin();
    setCaptchaLoading(true);
    const fetching = pastDuplicates(
      () => calls.fetchCaptcha(post, { areaCode, phoneNumber }),
      isNewest,
    );
    const image = await fetching.catch(() => undefined);
    if (!isNewest()) return;
    if (typeof image === 'string') setCaptchaImg(image);
    setCaptchaLoading(false);
  };

  // The form itself looks at the number again only once it was submitted.
  const phoneNumber = form.watch('phoneNumber');
  const { errors } = form.formState;
  const isNoLongerMissing = Boolean(phoneNumber) && errors.phoneNumber?.type === MISSING_NUMBER;
  useEffect(() => {
    if (isNoLongerMissing) form.clearErrors('phoneNumber');
  }, [isNoLongerMissing, form.clearErrors]);

  /** The customer has been told of a failure, which leaves the captcha used up. */
  const { isBusy: isSending, submit: sendCode } = useSubmit(() =>
    otp.start().catch(() => {
      form.setValue('captcha', '');
      void getCaptchaFun();
    }),
  );

  const closeCodeSheet = () => {
    otp.close();
    setCaptchaImg('');
    form.setValue('captcha', '');
  };

  return {
    control: form.control,
    handleSubmit: form.handleSubmit,
    sendCode,
    isSending,
    captchaProps: { getCaptchaFun, captchaImg, captchaLoading },
    codeSheetProps: {
      ...otp.panelProps,
      showResent: false,
      onClose: closeCodeSheet,
      // The form may have changed since the code was sent: it proves the number that it went to.
      onSubmit: async (registerCode: string) => {
        if (!otp.session) return undefined;
        const { values, sessionId } = otp.session;
        return calls.checkCode(post, { ...values, sessionId, registerCode });
      },
      onOk: (checkCredentials: PasswordResetParams['checkCredentials'] | undefined) => {
        // The customer may have left while the code was checked.
        if (!checkCredentials || !otp.session || !navigation.isFocused()) return;
        const { areaCode, phoneNumber } = otp.session.values;
        onProven({
          areaCode: withPlusAreaCode(areaCode) ?? '',
          phoneNumber,
          captcha: '',
          checkCredentials,
        });
      },
    },
  };
}
