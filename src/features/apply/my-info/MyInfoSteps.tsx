import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { prepareKestraAgreements } from '@/engine/agreements/kestraAgreements';
import { isHarbrookApplyCard } from '@/engine/configuration/productFlags';
import { clearApplyStepJump, registerApplyStepJump } from '@/engine/inspector/applyStepJump';
import { replaceScreen } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { useAppSelector } from '@/engine/store/useAppSelector';
import type { AttachedFile } from '@/features/application-documents/offers/attachedFiles';
import { useHeaderBack, useLatest, useLocalization, useRequestToast, useStaysOpen } from '@/hooks';
import { Container, Skeleton, SkeletonText, VStack } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { appliedCardNames } from '@/tracking/applicationParams';
import { trackFormStepView } from '@/tracking/trackFormStep';
import { keepApplicationNumber } from '../flow/keepApplicationNumber';
import { type SignOnReturn, saveMyInfoStep } from './api';
import { leaveForm, staysAfter } from './leaveForm';
import { myInfoSaveBody, type StepSave } from './myInfoSaveBody';
import type { MyInfoRecord } from './myInfoValues';
import { CardStep } from './steps/CardStep';
import { DeclarationStep } from './steps/DeclarationStep';
import { IncomeStep } from './steps/IncomeStep';
import { ParticularsStep } from './steps/ParticularsStep';
import { PassportStep } from './steps/PassportStep';
import { ResidenceStep } from './steps/ResidenceStep';
import { myInfoSteps, type StepNo, stepNamed } from './stepTable';
import { useMyInfoRecord } from './useMyInfoRecord';

type MyInfoStepsProps = {
  /** What the record has to be exchanged for first. */
  signOn: SignOnReturn | undefined;
  /** Who opened the form wants to see this step. */
  wantedStep: StepNo | undefined;
  routeKey: string;
};

/** The six steps of one record. Each begins with the record as the server has it by then. */
export function MyInfoSteps({ signOn, wantedStep, routeKey }: MyInfoStepsProps) {
  const [stepNo, setStepNo] = useState<StepNo>(wantedStep ?? 1);
  /** The step was opened from the last one, and leads back there either way. */
  const [reachStep6, setReachStep6] = useState(false);
  const [userPassportFiles, setUserPassportFiles] = useState<AttachedFile[]>();
  const cards = useRef<StepSave['cards']>(undefined);

  const isOpen = useStaysOpen();

  const leaveAfter = (failure: unknown) => {
    // Who has left already stays where they are.
    if (isOpen() && !staysAfter(failure)) leaveForm(routeKey);
  };
  const { load, isOutdated, first } = useMyInfoRecord({
    signOn,
    getCards: () => cards.current,
    onFailure: leaveAfter,
  });
  const save = useSaveStep(() => cards.current, leaveAfter);

  const show = (step: StepNo) => {
    if (step === stepNo) return;
    setStepNo(step);
    load.refresh();
  };
  const follow = (way: 'before' | 'after') => {
    const next = reachStep6 ? 6 : myInfoSteps[stepNo][way];
    setReachStep6(false);
    if (next) show(next);
    else leaveForm(routeKey);
  };
  const getLatest = useLatest({ stepNo, follow });
  useHeaderBack(() => follow('before'));
  useTitle(stepNo);
  useStepJumps(stepNo, show);
  useStepViews(stepNo, load.data !== undefined);

  const showWanted = useEffectEvent(() => wantedStep && show(wantedStep));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a link may name another step later.
  useEffect(() => void showWanted(), [wantedStep]);

  const drawStep = (myInfoData: MyInfoRecord) => {
    const props = {
      myInfoData,
      orgMyInfoData: first,
      isRefreshing: load.isRefreshing,
      save,
      // A save that is answered after the applicant went elsewhere moves nobody.
      onSaved: () => {
        const latest = getLatest();
        if (isOpen() && latest.stepNo === stepNo) latest.follow('after');
      },
    };
    switch (stepNo) {
      case 1:
        return (
          <ParticularsStep
            {...props}
            keepCards={(accepted) => {
              cards.current = accepted;
            }}
          />
        );
      case 2:
        return <ResidenceStep {...props} />;
      case 3:
        return <IncomeStep {...props} />;
      case 4:
        return (
          <PassportStep
            {...props}
            userPassportFiles={userPassportFiles}
            keepFiles={setUserPassportFiles}
          />
        );
      case 5:
        return <CardStep {...props} />;
      case 6:
        return (
          <DeclarationStep
            {...props}
            reload={isOutdated ? load.refresh : undefined}
            userPassportFiles={userPassportFiles}
            setStepNo={show}
            setReachStep6={setReachStep6}
            onSubmitted={() => replaceScreen(routeKey, 'DemotionCard')}
          />
        );
    }
  };
  return (
    <Container key={stepNo} scroll="keyboard" contentContainerStyle={styles.page}>
      <LoadedPage load={load} placeholder={<StepPlaceholder />}>
        {drawStep}
      </LoadedPage>
    </Container>
  );
}

/** Saves a step and keeps the application's number. What fails for good ends the form. */
function useSaveStep(getCards: () => StepSave['cards'], leaveAfter: (failure: unknown) => void) {
  const { post } = useRequestToast();
  const isOpen = useStaysOpen();
  return async (step: Omit<StepSave, 'cards'>) => {
    console.info('MyInfoForm', { type: 'onSubmit', stepNo: step.stepNo });
    const petraneAgreement =
      step.stepNo === 1 ? await prepareKestraAgreements(appStore.getState().cardApply) : undefined;
    const application = appStore.getState().cardApply;
    const body = myInfoSaveBody(application, { ...step, cards: getCards(), petraneAgreement });
    try {
      const saved = await forSameCustomer(saveMyInfoStep(post, body));
      // Who has left may be applying for another card by now, whose number this isn't.
      if (isOpen()) keepApplicationNumber(saved);
      return saved;
    } catch (failure) {
      leaveAfter(failure);
      throw failure;
    }
  };
}

function useTitle(stepNo: StepNo): void {
  const { t } = useLocalization();
  const navigation = useNavigation();
  const isPartnerCard = useAppSelector(({ cardApply }) =>
    isHarbrookApplyCard(cardApply.appliedRovuv),
  );
  const isLimitOnly = stepNo === 5 && isPartnerCard;
  const title = t(isLimitOnly ? 'apply_form_credit_limit_title' : myInfoSteps[stepNo].title);
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);
}

/** Lets testers see another step. */
function useStepJumps(stepNo: StepNo, show: (step: StepNo) => void): void {
  const isFocused = useIsFocused();
  const getShow = useLatest(show);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the form in front registers last.
  useEffect(() => {
    registerApplyStepJump({
      chain: 'Singpass',
      steps: [
        { key: '1', label: '1 · personal info' },
        { key: '2', label: '2 · address info' },
        { key: '3', label: '3 · other info' },
        { key: '5', label: '5 · card personalization' },
        { key: '6', label: '6 · declaration + submission' },
      ],
      currentKey: String(stepNo),
      jump: (key) => {
        const step = stepNamed(key);
        if (step) getShow()(step);
      },
    });
    return () => clearApplyStepJump('Singpass');
  }, [stepNo, isFocused, getShow]);
}

/** Reports each step that is seen, but not a return to the one that was reported last. */
function useStepViews(stepNo: StepNo, hasRecord: boolean): void {
  const reported = useRef<StepNo>(undefined);
  useEffect(() => {
    const { formStep } = myInfoSteps[stepNo];
    if (!formStep || !hasRecord || reported.current === stepNo) return;
    reported.current = stepNo;
    trackFormStepView(formStep, 'singpass', appliedCardNames());
  }, [stepNo, hasRecord]);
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
