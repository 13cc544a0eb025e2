import { useEffect, useEffectEvent } from 'react';
import type { AttachedFile } from '@/features/application-documents/offers/attachedFiles';
import { StaffidAndLocation } from '@/features/application-documents/offers/StaffidAndLocation';
import { useAppForm } from '@/forms/form';
import { useLocalization, useRequestToast } from '@/hooks';
import { submissionEvents } from '../../declaration/submissionEvents';
import { useConsents } from '../../declaration/useConsents';
import { useHandIn } from '../../declaration/useHandIn';
import { submitMyInfo } from '../api';
import { declarationRule } from '../myInfoRules';
import type { MyInfoValues } from '../myInfoValues';
import { Declaration } from '../sections/Declaration';
import type { StepNo } from '../stepTable';
import { StepButton } from './StepButton';
import type { StepProps } from './StepProps';

type DeclarationStepProps = Omit<StepProps, 'onSaved' | 'orgMyInfoData'> & {
  /** The record isn't the present one. Nobody hands in what they haven't seen. */
  reload: (() => void) | undefined;
  userPassportFiles: AttachedFile[] | undefined;
  setStepNo: (step: StepNo) => void;
  setReachStep6: (isReached: true) => void;
  onSubmitted: () => void;
};

const events = submissionEvents({
  method: 'singpass',
  completedSteps: '1,2,3,4',
  isSignUp: true,
});

/** Shows the whole application once more, takes the consents and hands it in. */
export function DeclarationStep({
  myInfoData,
  isRefreshing,
  save,
  reload,
  userPassportFiles,
  setStepNo,
  setReachStep6,
  onSubmitted,
}: DeclarationStepProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const consents = useConsents();
  const { showMarlowFlag, harbrookAgreement } = consents;
  // Nobody can agree to what isn't there. Here the application goes on without it.
  const showHarbrook = consents.showHarbrook && Boolean(harbrookAgreement.data);
  const { control, getValues, handleSubmit, setValue } = useAppForm<MyInfoValues>({
    resolver: declarationRule(t, showMarlowFlag, showHarbrook),
  });

  const reportShown = useEffectEvent(() => events.shown(showMarlowFlag));
  useEffect(() => reportShown(), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: consent is to the record that was shown.
  useEffect(() => setValue('pdpaFlag', 'N'), [myInfoData, setValue]);

  const { isBusy, handIn, refuse } = useHandIn<MyInfoValues>({
    events,
    consents: { ...consents, showHarbrook },
    save: (values) => save({ stepNo: 6, values }),
    submit: (application) => submitMyInfo(post, application),
    onSubmitted,
  });

  return (
    <>
      <Declaration
        myInfoData={myInfoData}
        control={control}
        userPassportFiles={userPassportFiles}
        consents={consents}
        setStepNo={setStepNo}
        setReachStep6={setReachStep6}
      />
      <StaffidAndLocation />
      <StepButton
        label={reload ? 'common_retry' : 'common_submit'}
        isBusy={isBusy || isRefreshing}
        onPress={reload ?? handleSubmit(handIn, () => refuse(getValues()))}
      />
    </>
  );
}
