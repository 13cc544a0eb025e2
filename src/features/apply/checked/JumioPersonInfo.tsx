/*
 * Asks for the home country number, email and mobile number, and saves them together with what the
 * identity check found. The shared person step gets two callbacks: one gathers the fields to save
 * from the form and the application, the other lets an action run only after validation.
 * checkedFields translates the result of the check into the field names of the application and
 * copes with a missing result, so the step can be completed after a failed check too.
 */
import type { Resolver } from 'react-hook-form';
import type { CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import { createLiveResolver, useAppForm } from '@/forms/form';
import { useLocalization } from '@/hooks';
import type { Translate } from '@/i18n/translate';
import { FormCard, FormCardBody } from '@/kit';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import { jumioFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';
import { ContactFields, HomeCountryNumberField } from '../personal/ContactFields';
import { emailPattern } from '../personal/emailPattern';
import { type MobileValues, mobileRule } from '../personal/mobileNumber';
import { PersonStepFrame } from '../personal/PersonStepFrame';
import { usePersonStep } from '../personal/usePersonStep';

type PersonValues = MobileValues & { homeCountryIdNumber?: string; email?: string };

/** Asks for what the passport didn't tell. */
export function JumioPersonInfo({ queryInfo, saveOkFun }: StepProps) {
  const { t } = useLocalization();
  const form = useAppForm<PersonValues>({ mode: 'onBlur', resolver: ruleFun(t) });
  const { control, getValues, handleSubmit, watch } = form;

  const step = usePersonStep({
    flow: jumioFlow,
    queryInfo,
    saveOkFun,
    getValues,
    // An untouched home country number is sent as an empty string, whereas an untouched email
    // stays undefined. The checked fields come last and would win if a name ever occurred twice.
    personFields: (application) => ({
      homeCountryIdNumber: getValues('homeCountryIdNumber') ?? '',
      email: getValues('email'),
      ...checkedFields(application),
    }),
    // handleSubmit returns a handler, hence the second call. If a rule fails, the action doesn't
    // run and only the failed attempt is tracked.
    ifValid: (action) =>
      void handleSubmit(action, () => trackFormStepNext('personal_info', 'jumio', false))(),
  });

  return (
    <PersonStepFrame
      step={step}
      mobile={{ phoneNum: watch('mobile'), phoneCode: watch('mobileAreaCode') }}
    >
      <FormCard>
        <FormCardBody>
          <HomeCountryNumberField control={control} info={queryInfo.info} />
          <ContactFields control={control} info={queryInfo.info} />
        </FormCardBody>
      </FormCard>
    </PersonStepFrame>
  );
}

/** What the vendor read and found, just as it came. After a failed check there is nothing. */
export function checkedFields({ jumioInfoData }: CardApplyState) {
  // The empty objects keep the destructuring from throwing when there is no result. The ids are
  // then undefined, while passport and custName become empty strings.
  const { accountId, workflowExecutionId, idResult, faceResult } = jumioInfoData ?? {};
  const { firstName, lastName } = idResult ?? {};
  return {
    residentialStatus: 'A',
    passport: idResult?.documentNumber ?? '',
    // A family name alone is no name.
    custName: firstName ? [lastName, firstName].filter(Boolean).join(' ') : '',
    birthDate: idResult?.dateOfBirth,
    jumioAccountId: accountId,
    jumioWorkflowExecutionId: workflowExecutionId,
    nationality: idResult?.nationality,
    gender: idResult?.gender,
    passportExpiryDate: idResult?.expiryDate,
    jumioSdkIdResult: idResult,
    jumioSdkFaceResult: faceResult,
  };
}

function ruleFun(t: Translate): Resolver<PersonValues> {
  // The pattern for the mobile number depends on the area code in the form, so the schema is built
  // inside the callback and not once outside. The default of an empty string makes an untouched
  // number go through the pattern too, as matches would let undefined pass.
  return createLiveResolver(({ object, string }, { mobileAreaCode }) => {
    const { pattern, message } = mobileRule(mobileAreaCode, t);
    return object({
      homeCountryIdNumber: string()
        .required()
        .matches(/^[A-Za-z0-9-_ ]*$/, t('rule_alphabets_numbers_spaces')),
      email: string().required().matches(emailPattern, t('rule_email')),
      mobile: string().default('').matches(pattern, message),
    });
  });
}
