import { useEffect, useRef, useState } from 'react';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { createLiveResolver, useAppForm } from '@/forms/form';
import { useLatest, useLocalization, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { APPLY_METHOD_BY_TYPE } from '@/tracking/applicationParams';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import { useAddressProof } from '../address-proof/useAddressProof';
import { LONGEST_LINE } from '../offers/AddressLineField';
import { missingFloorOrUnit, missingLookup } from '../offers/addressChecks';
import { type Pinyin, useAddressLine } from '../offers/useAddressLine';
import { usePostalLookup } from '../offers/usePostalLookup';
import { draftAddress, readSavedAddresses } from './addressDraft';
import { ruleFun } from './addressRules';
import { type AddressValues, isMailedLocally } from './addressValues';
import { isLocalAddress } from './applicationAddress';
import { type AddressStepFields, buildSubmitParams } from './buildSubmitParams';

export type AddressFormProps = {
  /** What the application holds so far. */
  queryInfo: { info: ApplicationRecord | undefined };
  /** Saves the step, shows its own failures and ends the busy state. */
  saveFun: (fields: AddressStepFields) => Promise<unknown>;
  /** The step is saved. */
  saveOkFun: () => void;
  /** The step was opened again from the declaration. */
  isEdit: boolean;
  /** Merges values into the draft, from which the step begins when it is opened again. */
  setCardDraftDataFun: (values: ApplicationRecord) => void;
  submitLoadings: boolean;
  setSubmitLoadingsFun: (isBusy: boolean) => void;
};

type Lines = { resident: Pinyin; billing: Pinyin };

/** The state of the address step, and the way from its Next button to the next step. */
export function useAddressForm({
  queryInfo,
  saveFun,
  saveOkFun,
  isEdit,
  setCardDraftDataFun,
  setSubmitLoadingsFun,
}: AddressFormProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const ocrInfoData = useAppSelector(({ cardApply }) => cardApply.ocrInfoData);
  const method = useAppSelector(({ cardApply }) => APPLY_METHOD_BY_TYPE[cardApply.applicationType]);
  const saved = readSavedAddresses(queryInfo.info);

  const form = useAppForm<AddressValues>({
    mode: 'onBlur',
    defaultValues: { residentAddress: {}, billingAddress: {}, sameResidentialFlag: 'Y' },
    resolver: createLiveResolver((_, { sameResidentialFlag }) => ruleFun(sameResidentialFlag, t)),
  });
  const country = form.watch('residentAddress.country') ?? '';
  const choice = form.watch('sameResidentialFlag');
  const isProofUploaded = useAddressProof(country) !== undefined;

  const residencePostal = usePostalLookup('residentAddress', form, saved.residence.postal);
  const mailingPostal = usePostalLookup('billingAddress', form, saved.mailing.postal);
  const residenceLine = useAddressLine('residentAddress', form, true);
  const mailingLine = useAddressLine('billingAddress', form, choice === 'N');

  // A line that the applicant types is taken over by the mailing address abroad.
  const [hasTypedLine, setTypedLine] = useState(false);

  /** Whether every address in Singapore was found by its postal code. */
  const checkgetaddress = (): boolean => {
    const { residentAddress, billingAddress } = form.getValues();
    const isResidenceOpen = isLocalAddress(residentAddress) && !residencePostal.lookup;
    const isMailingOpen = choice === 'N' && isLocalAddress(billingAddress) && !mailingPostal.lookup;
    if (!isResidenceOpen && !isMailingOpen) return true;

    toast.show(t(missingLookup([residentAddress.postal, billingAddress.postal])));
    return false;
  };

  const toastfloorandunit = (): boolean => {
    const { residentAddress, billingAddress } = form.getValues();
    const missing = missingFloorOrUnit([
      ...(isLocalAddress(residentAddress) ? [residentAddress] : []),
      ...(isMailedLocally(choice, billingAddress) ? [billingAddress] : []),
    ]);
    if (missing) toast.show(t('apply_form_please_enter') + t(missing));
    return !missing;
  };

  const checkPinyin = ({ resident, billing }: Lines): boolean => {
    const lines = [resident, billing];
    // The text under the field says so.
    if (lines.some(({ text }) => text.length > LONGEST_LINE)) return false;
    const hasFailed = lines.some((line) => line.hasFailed);
    if (hasFailed) toast.show(t('apply_guide_pinyin_error'));
    return !hasFailed;
  };

  const wasSaved = useRef(false);
  const onSubmit = async (values: AddressValues, { resident, billing }: Lines) => {
    trackFormStepNext('address_info', method ?? 'unknown', true);
    const fields = buildSubmitParams(values, {
      ocrInfoData,
      isEdit,
      residentPinyin: resident.text,
      billingPinyin: billing.text,
    });
    setCardDraftDataFun(fields);
    await saveFun(fields);
    wasSaved.current = true;
    saveOkFun();
  };
  const refuse = () => {
    trackFormStepNext('address_info', method ?? 'unknown', false);
    toast.show({ description: t('error_info') });
    setSubmitLoadingsFun(false);
  };

  const { submit: next } = useSubmit(async () => {
    setSubmitLoadingsFun(true);
    if (!checkgetaddress() || !toastfloorandunit()) return setSubmitLoadingsFun(false);
    // An address that is known from before isn't even shown until its proof is there again.
    if (isLocalAddress({ country }) && !isProofUploaded) return refuse();

    const billing = await mailingLine.convert();
    const lines = { billing, resident: await residenceLine.convert() };
    if (!checkPinyin(lines)) return setSubmitLoadingsFun(false);

    await form.handleSubmit((values) => onSubmit(values, lines), refuse)();
  });

  const getKeepDraft = useLatest(() => {
    // What wasn't read yet must not be replaced by an empty form.
    if (!queryInfo.info) return;
    const { residentAddress, billingAddress, ...others } = form.getValues();
    const residence = draftAddress(
      residentAddress,
      saved.residence,
      residencePostal.lookup?.isFound === false,
    );
    const mailing = draftAddress(
      billingAddress,
      saved.mailing,
      mailingPostal.lookup?.isFound === false,
    );
    setCardDraftDataFun({
      ...others,
      residentAddress: residence,
      // The choice is known again by the country.
      billingAddress: choice === 'Y' ? { ...mailing, country: 'SG' } : mailing,
    });
  });
  useEffect(
    () => () => {
      if (!wasSaved.current) getKeepDraft()();
    },
    [getKeepDraft],
  );

  return {
    form,
    saved,
    country,
    choice,
    isProofUploaded,
    residencePostal,
    mailingPostal,
    residenceLine,
    mailingLine,
    hasTypedLine,
    followLine: () => setTypedLine(true),
    next,
  };
}

export type AddressFormState = ReturnType<typeof useAddressForm>;
