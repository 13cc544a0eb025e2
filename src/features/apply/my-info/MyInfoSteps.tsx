/*
 * Takes an applicant through the steps of their record. useMyInfoRecord loads the record,
 * LoadedPage hands it to the component of the current step, and that step saves through the shared
 * `save` and then moves on with `goOn`. Moves within the form refresh the record, so the next step
 * starts from what the server holds. Whatever must outlive a single step, such as passport files,
 * the residence draft and the accepted cards, is held here and passed down. A failure to load or
 * to save goes through `leaveAfter`, which decides whether the form closes.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { prepareKestraAgreements } from '@/engine/agreements/kestraAgreements';
import { isHarbrookApplyCard } from '@/engine/configuration/productFlags';
import { appStore } from '@/engine/store/appStore';
import { useAppSelector } from '@/engine/store/useAppSelector';
import type { AttachedFile } from '@/features/application-documents/offers/attachedFiles';
import { useRequestToast, useStaysOpen } from '@/hooks';
import { Container, Skeleton, SkeletonText, VStack } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { RequestBody } from '@/services/requests/post';
import { appliedCardNames } from '@/tracking/applicationParams';
import { type FormStep, trackFormStepView } from '@/tracking/trackFormStep';
import { keepApplicationNumber } from '../flow/keepApplicationNumber';
import { useFormSteps } from '../flow/useFormSteps';
import { type SignOnReturn, saveMyInfoStep } from './api';
import { leaveForm, staysAfter } from './leaveForm';
import { myInfoSaveBody, type StepSave } from './myInfoSaveBody';
import type { ResidenceDraft } from './residenceDraft';
import { myInfoJumps, myInfoSteps } from './stepList';
import { useMyInfoRecord } from './useMyInfoRecord';

type MyInfoStepsProps = {
  /** What the record has to be exchanged for first. */
  signOn: SignOnReturn | undefined;
  /** Who opened the form wants to see this step. */
  wantedStep: string | undefined;
  /**
   * Tells `leaveForm` which screen to leave when there is something to go back to.
   */
  routeKey: string;
};

/** The steps of one record. Each begins with the record as the server has it by then. */
export function MyInfoSteps({ signOn, wantedStep, routeKey }: MyInfoStepsProps) {
  // Decides which list of steps `myInfoSteps` gives to the form.
  const isPartnerCard = useAppSelector(({ cardApply }) =>
    isHarbrookApplyCard(cardApply.appliedRovuv),
  );
  // Kept above the steps because the page is mounted anew for each of them, which would lose state
  // held inside a step.
  const [userPassportFiles, setUserPassportFiles] = useState<AttachedFile[]>();
  const [residenceDraft, setResidenceDraft] = useState<ResidenceDraft>();
  // A ref, as nothing on the screen depends on it: a step can set it and save at once, without a
  // render in between. While it is undefined, `myInfoSaveBody` falls back to the cards of the
  // application.
  const cards = useRef<StepSave['cards']>(undefined);
  const isOpen = useStaysOpen();

  // Serves both loading and saving. `isOpen` is asked when the failure arrives, not when the
  // request started, since the applicant may have moved away while it ran.
  const leaveAfter = (failure: unknown) => {
    // Who has left already stays where they are.
    if (isOpen() && !staysAfter(failure)) leaveForm(routeKey);
  };
  const { load, keepSaved, isOutdated, first } = useMyInfoRecord({
    signOn,
    // A function rather than a value, so that the cards are read at the time of the request and
    // not at the time of this render.
    getCards: () => cards.current,
    onFailure: leaveAfter,
  });
  const save = useSaveStep({ getCards: () => cards.current, leaveAfter, keepSaved });
  const { step, show, editStep, goOn } = useFormSteps({
    steps: myInfoSteps(isPartnerCard),
    begin: wantedStep,
    leave: () => leaveForm(routeKey),
    onMove: load.refresh,
    chain: 'Singpass',
    jumps: myInfoJumps,
  });
  // A step counts as seen only once there is a record to show in it, not while the placeholder
  // stands there.
  useStepViews(step.formStep, load.data !== undefined);

  // An effect event sees the latest `show` without making it a dependency, so a render alone can't
  // pull the applicant back to the wanted step. Without a wanted step it does nothing.
  const showWanted = useEffectEvent(() => wantedStep && show(wantedStep));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a link may name another step later.
  useEffect(() => void showWanted(), [wantedStep]);

  const Step = step.component;
  // The key mounts the page afresh when the step changes, so that the scroll position and what a
  // step holds itself don't carry over to the next.
  return (
    <Container key={step.name} scroll="keyboard" contentContainerStyle={styles.page}>
      <LoadedPage load={load} placeholder={<StepPlaceholder />}>
        {(myInfoData) => (
          <Step
            formStep={step.formStep}
            myInfoData={myInfoData}
            orgMyInfoData={first}
            isRefreshing={load.isRefreshing}
            reload={isOutdated ? load.refresh : undefined}
            save={save}
            onSaved={goOn}
            keepCards={(accepted) => {
              cards.current = accepted;
            }}
            userPassportFiles={userPassportFiles}
            keepFiles={setUserPassportFiles}
            residenceDraft={residenceDraft}
            keepResidence={setResidenceDraft}
            editStep={editStep}
          />
        )}
      </LoadedPage>
    </Container>
  );
}

type SaveOptions = {
  getCards: () => StepSave['cards'];
  leaveAfter: (failure: unknown) => void;
  keepSaved: (body: RequestBody) => void;
};

/** Saves a step and keeps the application's number. What fails for good ends the form. */
function useSaveStep({ getCards, leaveAfter, keepSaved }: SaveOptions) {
  const { post } = useRequestToast();
  const isOpen = useStaysOpen();
  return async (step: Omit<StepSave, 'cards'>) => {
    console.info('MyInfoForm', { type: 'onSubmit', stepNo: step.stepNo });
    // Only the first step sends these fields, so the other steps don't wait for the agreement.
    const petraneAgreement =
      step.stepNo === 1 ? await prepareKestraAgreements(appStore.getState().cardApply) : undefined;
    // Read again after the wait above, because the store may have changed meanwhile and the
    // earlier snapshot would be out of date.
    const application = appStore.getState().cardApply;
    const body = myInfoSaveBody(application, { ...step, cards: getCards(), petraneAgreement });
    try {
      const saved = await forSameCustomer(saveMyInfoStep(post, body));
      // Who has left may be applying for another card by now, whose number this isn't.
      if (isOpen()) keepApplicationNumber(saved);
      // A save that comes back with verdicts isn't kept as saved, but is still returned, so the
      // step can deal with them.
      if (saved.verdicts.length === 0) keepSaved(body);
      return saved;
    } catch (failure) {
      // The form is closed first if need be, then the failure is passed on, so that the step never
      // takes a failed save for a success.
      leaveAfter(failure);
      throw failure;
    }
  };
}

/** Reports each step that is seen, but not a return to the one that was reported last. */
function useStepViews(formStep: FormStep | undefined, hasRecord: boolean): void {
  // Holds the last reported step across renders. Going from A to B and back to A reports three
  // views; a refresh of A, or a detour over a step without a `formStep`, adds none.
  const reported = useRef<FormStep>(undefined);
  useEffect(() => {
    if (!formStep || !hasRecord || reported.current === formStep) return;
    reported.current = formStep;
    trackFormStepView(formStep, 'singpass', appliedCardNames());
  }, [formStep, hasRecord]);
}

function StepPlaceholder() {
  return (
    <VStack style={styles.placeholder}>
      <Skeleton style={styles.block} />
      <SkeletonText lines={6} gap={4} />
      <Skeleton variant="circular" style={styles.bar} />
    </VStack>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 16, paddingBottom: 24 },
  placeholder: { gap: 24 },
  block: { height: 200 },
  bar: { height: 48 },
});
