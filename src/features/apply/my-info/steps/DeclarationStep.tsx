/*
 * Draws the summary and turns a press of the button into a last save and a submission. The form is
 * checked first; useHandIn then works with the save, the submission and the consents it is given,
 * and a submitted application replaces this screen. Whenever another record arrives, pdpaFlag goes
 * back to N, so a consent never carries over to data that the applicant hadn't seen.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { replaceScreen } from '@/engine/navigation/navigationRef';
import { StaffidAndLocation } from '@/features/application-documents/offers/StaffidAndLocation';
import { useAppForm } from '@/forms/form';
import { useLocalization, useRequestToast } from '@/hooks';
import { submissionEvents } from '../../declaration/submissionEvents';
import { useConsents } from '../../declaration/useConsents';
import { useHandIn } from '../../declaration/useHandIn';
import { useSaveInTurn } from '../../flow/useSaveInTurn';
import { submitMyInfo } from '../api';
import { declarationRule } from '../myInfoRules';
import type { MyInfoValues } from '../myInfoValues';
import { Declaration } from '../sections/Declaration';
import { StepButton } from './StepButton';
import type { StepProps } from './StepProps';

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
  editStep,
}: StepProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { key: routeKey } = useRoute();
  const consents = useConsents();
  const { showMarlowFlag, showHarbrook } = consents;
  const { control, getValues, handleSubmit, setValue } = useAppForm<MyInfoValues>({
    resolver: declarationRule(t, showMarlowFlag, showHarbrook),
  });

  // The effect event reads the flag without making it a dependency, so the step is reported once
  // per mount and not again when the flag changes.
  const reportShown = useEffectEvent(() => events.shown(showMarlowFlag));
  useEffect(() => reportShown(), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: consent is to the record that was shown.
  useEffect(() => setValue('pdpaFlag', 'N'), [myInfoData, setValue]);

  // Shares the queue of the other steps, so this save waits its turn behind theirs.
  const saveInTurn = useSaveInTurn(save);
  const { isBusy, handIn, refuse } = useHandIn<MyInfoValues>({
    events,
    consents,
    // The values are saved as step 6 through that queue; submitting is a separate request.
    save: (values) => saveInTurn({ stepNo: 6, values }),
    submit: (application) => submitMyInfo(post, application),
    onSubmitted: () => replaceScreen(routeKey, 'DemotionCard'),
  });

  // While reload is given, the button loads the record again and hands nothing in. Otherwise the
  // rules decide between handIn and refuse, which gets the unchecked values.
  return (
    <>
      <Declaration
        myInfoData={myInfoData}
        control={control}
        userPassportFiles={userPassportFiles}
        consents={consents}
        editStep={editStep}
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
