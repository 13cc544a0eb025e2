import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { createLiveResolver, holdEntries, useAppForm } from '@/forms/form';
import { useLocalization, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { APPLY_METHOD_BY_TYPE } from '@/tracking/applicationParams';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import { useAddressProof } from '../address-proof/useAddressProof';
import { useAddressLine } from '../offers/useAddressLine';
import { useCheckPinyin } from '../offers/useCheckPinyin';
import { usePostalLookup } from '../offers/usePostalLookup';
import { useStepDraft } from '../offers/useStepDraft';
import { addressComplaint } from './addressComplaint';
import { addressDraft, readSavedAddresses } from './addressDraft';
import { ruleFun } from './addressRules';
import type { AddressValues } from './addressValues';
import { type AddressStepFields, buildSubmitParams } from './buildSubmitParams';

export type AddressFormProps = {
  /** What the application holds so far. */
  queryInfo: { info: ApplicationRecord };
  /** Saves the step, and shows its own failures. */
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

  const residencePostal = usePostalLookup('residentAddress', form, saved.residentAddress.postal);
  const mailingPostal = usePostalLookup('billingAddress', form, saved.billingAddress.postal);
  const postals = { residentAddress: residencePostal, billingAddress: mailingPostal };
  const residenceLine = useAddressLine('residentAddress', form, true);
  const mailingLine = useAddressLine('billingAddress', form, choice === 'N');
  const checkPinyin = useCheckPinyin();

  // A line that the applicant types is taken over by the mailing address abroad.
  const [hasTypedLine, setTypedLine] = useState(false);

  // Another proof shows another address than the line that was saved with the one before.
  const [isLineOutdated, setLineOutdated] = useState(false);
  const followProof = () => {
    setLineOutdated(true);
    form.setValue('residentAddress.line1', '');
  };

  const markSaved = useStepDraft(setCardDraftDataFun, () =>
    addressDraft(form.getValues(), saved, postals),
  );

  const refuse = () => {
    trackFormStepNext('address_info', method ?? 'unknown', false);
    toast.show({ description: t('error_info') });
  };

  const goOn = async () => {
    // Without its proof the residential address isn't even shown: the proof is what's missing then.
    const complaint = isProofUploaded && addressComplaint(form.getValues(), postals, t);
    if (complaint) {
      toast.show(complaint.text);
      // Both addresses have fields of that name, and the other one may be the one in sight.
      form.setFocus(complaint.field);
      return;
    }
    const billing = await mailingLine.convert();
    const resident = await residenceLine.convert();
    if (!checkPinyin([billing, resident])) return;

    await form.handleSubmit(async (values) => {
      // An address that is known from before isn't even shown until its proof is there again.
      if (!isProofUploaded) {
        refuse();
        return;
      }
      trackFormStepNext('address_info', method ?? 'unknown', true);
      const fields = buildSubmitParams(values, {
        ocrInfoData: appStore.getState().cardApply.ocrInfoData,
        isEdit,
        residentPinyin: resident.text,
        billingPinyin: billing.text,
      });
      setCardDraftDataFun(fields);
      await saveFun(fields);
      markSaved();
      saveOkFun();
    }, refuse)();
  };
  const { submit: next } = useSubmit(async () => {
    setSubmitLoadingsFun(true);
    await holdEntries(form.control, goOn).finally(() => setSubmitLoadingsFun(false));
  });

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
    savedLine: isLineOutdated ? '' : saved.residentAddress.line1,
    followProof,
    next,
  };
}

export type AddressFormState = ReturnType<typeof useAddressForm>;
