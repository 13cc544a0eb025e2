/*
 * Asks for the applicant's particulars in a form whose fields and rules both follow the
 * residential status. The status is kept in state beside the form, because the tabs change it and
 * no form field holds it. From there it goes to ruleFun for the checks, to IdentityFields for what
 * is shown, and into the values that usePersonStep reads. A new status therefore has to reach all
 * three, or the form would ask for something it doesn't show.
 */
import { useState } from 'react';
import type { Control } from 'react-hook-form';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { FormDatePicker, FormInput, FormSelect, FormTabSelect, useAppForm } from '@/forms/form';
import { useLocalization, useRefreshData } from '@/hooks';
import { FormCard, FormCardBody, FormCardHeader } from '@/kit';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import { manualFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';
import { ContactFields, HomeCountryNumberField } from '../personal/ContactFields';
import { nationalitiesFor } from '../personal/nationalities';
import { PersonStepFrame } from '../personal/PersonStepFrame';
import { usePersonStep } from '../personal/usePersonStep';
import { type PersonValues, type ResidentialStatus, ruleFun } from './personRules';
import { ResidentialStatusTabs } from './ResidentialStatusTabs';

/** The step's own fields of the application, and the status that decides on them. */
type PersonInfo = PersonValues & { residentialStatus: ResidentialStatus };

/** Who the applicant is, all of it typed. */
export function ManualPersonInfo({ queryInfo, saveOkFun }: StepProps) {
  const { t } = useLocalization();
  const { isHundred } = queryInfo;
  const info = queryInfo.info as PersonInfo;
  // The record only gives the first value; afterwards the tabs decide, and a record that changes
  // later doesn't move the status while this step stays mounted.
  const [status, setStatus] = useState(info.residentialStatus);
  // The rules are made anew from the status of each render. After a change from "C" to "A", for
  // instance, the passport becomes required and the NRIC or FIN no longer is.
  const form = useAppForm<PersonValues>({
    mode: 'onBlur',
    resolver: ruleFun(t, status),
  });
  const { control, getValues, handleSubmit, watch } = form;

  const step = usePersonStep({
    flow: manualFlow,
    queryInfo,
    saveOkFun,
    // The status isn't among the form's values, so it is added here; without it a change of tab
    // would be missing from what the step reads.
    getValues: () => ({ ...getValues(), residentialStatus: status }),
    // Both are functions, so the step gets the entries as they are when it asks, not those of the
    // last render.
    personFields: () => personFields(getValues(), status),
    // handleSubmit returns a function, hence the second pair of brackets. The action runs only if
    // the rules are met; otherwise the failed attempt is tracked and nothing else happens here.
    ifValid: (action) =>
      void handleSubmit(action, () => trackFormStepNext('personal_info', 'manual', false))(),
  });

  return (
    <PersonStepFrame
      step={step}
      mobile={{ phoneNum: watch('mobile'), phoneCode: watch('mobileAreaCode') }}
    >
      <ResidentialStatusTabs control={control} status={status} onChange={setStatus} />
      <FormCard>
        <FormCardHeader>{t('apply_form_basic_info')}</FormCardHeader>
        <FormCardBody>
          <PersonFields control={control} info={info} isHundred={isHundred} />
          <IdentityFields control={control} info={info} status={status} />
          <ContactFields control={control} info={info} />
        </FormCardBody>
      </FormCard>
    </PersonStepFrame>
  );
}

/** Fields that other applicants are asked for go as they stand. */
function personFields(values: PersonValues, status: ResidentialStatus) {
  // The status picks nothing out here: a passport number still held by the form goes along even
  // under "C". Only null and undefined become an empty string, and the first five fields are
  // passed on without that default.
  return {
    custName: values.custName,
    gender: values.gender,
    birthDate: values.birthDate,
    email: values.email,
    maritalStatus: values.maritalStatus,
    residentialStatus: status,
    icNumber: values.icNumber ?? '',
    nationality: values.nationality ?? '',
    passport: values.passport ?? '',
    passportExpiryDate: values.passportExpiryDate ?? '',
    homeCountryIdType: values.homeCountryIdType ?? '',
    homeCountryIdNumber: values.homeCountryIdNumber ?? '',
  };
}

/**
 * The fields share the control of the one form above, while the record only supplies their default
 * values.
 */
type FieldsProps = { control: Control<PersonValues>; info: PersonValues };

/**
 * The marital status is hidden by isHundred, yet ruleFun makes it optional by isLiteApplication.
 * The two have to agree, or a field that nobody sees would hold up the step.
 */
function PersonFields({ control, info, isHundred }: FieldsProps & { isHundred: boolean }) {
  const { t } = useLocalization();
  return (
    <>
      <FormInput
        control={control}
        name="custName"
        label={t('apply_upgrade_full_name')}
        subLabel={t('apply_upgrade_full_name_sub')}
        defaultValue={info.custName ?? ''}
        maxLength={66}
        autoCapitalize="characters"
      />
      <FormTabSelect
        control={control}
        name="gender"
        label={t('apply_form_gender')}
        defaultValue={info.gender}
        dictType="GENDER"
      />
      <FormDatePicker
        control={control}
        name="birthDate"
        label={t('apply_form_date_of_birth')}
        defaultValue={info.birthDate}
        maximumYear={-18}
        defaultSelectType="max"
      />
      {!isHundred && (
        <FormSelect
          control={control}
          name="maritalStatus"
          label={t('apply_form_maritial_status')}
          defaultValue={info.maritalStatus}
          dictType="MARITAL_STATUS"
        />
      )}
    </>
  );
}

/**
 * What is shown has to match what ruleFun requires for the same status. "C" sees the NRIC or FIN,
 * "P" that and the nationality, and "A" the nationality, the passport with its expiry date, and
 * the type and number of the home country's document.
 */
function IdentityFields({ control, info, status }: FieldsProps & { status: ResidentialStatus }) {
  const { t } = useLocalization();
  const nationalities = useNationalities();
  return (
    <>
      {status !== 'A' && (
        <FormInput
          control={control}
          name="icNumber"
          label={t('apply_upgrade_NRIC')}
          defaultValue={info.icNumber ?? ''}
          maxLength={66}
          autoCapitalize="characters"
        />
      )}
      {status !== 'C' && (
        <FormSelect
          control={control}
          name="nationality"
          label={t('apply_form_nationality')}
          defaultValue={info.nationality}
          options={nationalities}
        />
      )}
      {status === 'A' && (
        <>
          <FormInput
            control={control}
            name="passport"
            label={t('apply_form_passport_num')}
            defaultValue={info.passport ?? ''}
            maxLength={25}
            autoCapitalize="characters"
          />
          <FormDatePicker
            control={control}
            name="passportExpiryDate"
            label={t('apply_form_passport_expiry_date')}
            defaultValue={info.passportExpiryDate}
          />
          <FormSelect
            control={control}
            name="homeCountryIdType"
            label={t('apply_upgrade_home_country_type')}
            defaultValue={info.homeCountryIdType?.toString()}
            dictType="HOME_COUNTRY_ID_TYPE"
          />
          <HomeCountryNumberField control={control} info={info} />
        </>
      )}
    </>
  );
}

/**
 * Since only the first render's list is kept, the chosen cards and the dictionaries have to be
 * there by then; entries that arrive later don't reach the open step. A change of status keeps the
 * list too, as IdentityFields stays mounted.
 */
function useNationalities() {
  const { Dict, getDictKeyList } = useRefreshData();
  const chosen = useAppSelector(({ cardApply }) => cardApply.appliedRovuv);
  // What can be chosen stays the same while the step is open.
  const [options] = useState(() =>
    nationalitiesFor(chosen, {
      usual: getDictKeyList('COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_NON_PIREL'),
      mediumLowRisk: getDictKeyList('COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK'),
      specialCases: Dict.COUNTRY_CODE_ISO2_MEDIUM_LOW_RISK_SPECIAL_CASES ?? [],
    }),
  );
  return options;
}
