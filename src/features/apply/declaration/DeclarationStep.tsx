/*
 * Builds the last step of an application: review cards that lead back to earlier steps, the
 * consents and the submit button. The button validates the consents first; valid values go to
 * handIn, invalid ones to refuse. Saving, submitting and moving on are handed to useHandIn as
 * separate callbacks, which run in that order. Whatever differs between flows comes in through the
 * props.
 */
import { useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { replaceScreen } from '@/engine/navigation/navigationRef';
import type { CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import {
  type ConsentValues,
  consentRules,
} from '@/features/application-documents/offers/consentStep';
import { DeclarationConsentSection } from '@/features/application-documents/offers/DeclarationConsentSection';
import {
  type DeclarationFiles,
  DeclarationFormSection,
  DeclarationFormType,
} from '@/features/application-documents/offers/DeclarationFormSection';
import { ReviewCard, type ReviewRow } from '@/features/application-documents/offers/ReviewCard';
import { StaffidAndLocation } from '@/features/application-documents/offers/StaffidAndLocation';
import { useAppForm } from '@/forms/form';
import { useLocalization, useRequestToast } from '@/hooks';
import { MainButton, VStack } from '@/kit';
import type { RequestBody } from '@/services/requests/post';
import { submitApplication } from '../api';
import type { ApplicationFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';
import { useSaveApplication } from '../flow/useSaveApplication';
import { submissionEvents } from './submissionEvents';
import { useConsents } from './useConsents';
import { useHandIn } from './useHandIn';

type DeclarationStepProps = StepProps & {
  /**
   * Goes into the saving, the reported method and the applicationType of the submission.
   */
  flow: ApplicationFlow;
  /** The steps that the cards of the summary lead back to. */
  steps: Record<'person' | 'address' | 'other' | 'upload' | 'card', string>;
  particulars: readonly ReviewRow[];
  /**
   * Passed to the upload section alone; the other sections work from the record.
   */
  files: readonly DeclarationFiles[];
  /** What this flow hands in besides the numbers of the application. */
  submitFields?: (application: CardApplyState) => RequestBody;
  /** Further cards, before the consents. */
  children?: ReactNode;
};

/** Shows the whole application once more, takes the consents and hands it in. */
export function DeclarationStep({
  flow,
  steps,
  queryInfo: { info, isSingapo, isHundred },
  editStep,
  particulars,
  files,
  submitFields,
  children,
}: DeclarationStepProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { key: routeKey } = useRoute();
  const { saveFun } = useSaveApplication(flow);
  const consents = useConsents();
  const { showMarlowFlag, showHarbrook } = consents;
  // The same two flags go into the rules here and, with the rest of consents, into the consent
  // section below, so what is demanded can match what is shown.
  const { control, getValues, handleSubmit, watch } = useAppForm<ConsentValues>({
    mode: 'onBlur',
    resolver: consentRules(t, showMarlowFlag, showHarbrook),
  });

  const events = submissionEvents({
    method: flow.method,
    completedSteps: '1,2,3,4',
    isSignUp: true,
  });
  // As an effect event this reads the current flag without being a dependency. The empty list
  // below therefore reports the step once when it mounts, and not again when the flag changes.
  const reportShown = useEffectEvent(() => events.shown(showMarlowFlag));
  useEffect(() => reportShown(), []);

  const { isBusy, handIn, refuse } = useHandIn<ConsentValues>({
    events,
    consents,
    // The consents travel with this save; submit is given the application and not the form values.
    save: (values) => saveFun({ ...values, stepNo: 6 }),
    // Reads the application it is given and not the store, which may hold another application by
    // then. Later entries win: passthrough can't replace the number or the type, but submitFields
    // can replace anything before it.
    submit: (application) =>
      submitApplication(post, {
        ...application.passthrough,
        channelApplyNo: application.channelApplyNo,
        myinfoApplyNo: '',
        applicationType: flow.applicationType,
        ...submitFields?.(application),
      }),
    // Names the screen by its route key, because another may have opened above it before the
    // answer comes. With TabBar, this screen and a web page open, only the middle one is replaced.
    onSubmitted: () => replaceScreen(routeKey, 'DemotionCard'),
  });

  const review = { info, isSingapo, isHundred };
  return (
    <VStack style={styles.step}>
      <ReviewCard
        title={t('apply_form_declaration_particulars')}
        onEdit={() => editStep(steps.person)}
        rows={particulars}
      />
      <DeclarationFormSection
        {...review}
        type={DeclarationFormType.Address}
        onEdit={() => editStep(steps.address)}
      />
      <DeclarationFormSection
        {...review}
        type={DeclarationFormType.Other}
        onEdit={() => editStep(steps.other)}
      />
      <DeclarationFormSection
        {...review}
        type={DeclarationFormType.Upload}
        filesList={files}
        onEdit={() => editStep(steps.upload)}
      />
      <DeclarationFormSection
        {...review}
        type={DeclarationFormType.Personal}
        onEdit={() => editStep(steps.card)}
      />
      {children}
      <DeclarationConsentSection
        control={control}
        watch={watch}
        isHundred={isHundred}
        {...consents}
      />
      <MainButton loading={isBusy} onPress={handleSubmit(handIn, () => refuse(getValues()))}>
        {t('apply_manual_submit')}
      </MainButton>
      <StaffidAndLocation />
    </VStack>
  );
}

const styles = StyleSheet.create({ step: { gap: 16, paddingBottom: 50 } });
