/*
 * Checks the contact details, has the mobile number confirmed where needed, and saves them as step
 * 1. A press runs the rules, then useConfirmedSave, which may ask for a code before it saves. A
 * save can come back with verdicts on the cards; then a sheet opens instead of the next step, and
 * accepting it starts the save again with the cards that are left.
 */
import { useUserInfo } from '@/engine/user/useUserInfo';
import { ForbiddenRovuv } from '@/features/application-documents/offers/ForbiddenRovuv';
import { StaffidAndLocation } from '@/features/application-documents/offers/StaffidAndLocation';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { useAppForm } from '@/forms/form';
import { useLocalization, useRequestToast } from '@/hooks';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import { sendTaggedOtp } from '../../api';
import { CODE_REFUSALS, useConfirmedSave } from '../../flow/useConfirmedSave';
import { useRefusedCards } from '../../flow/useRefusedCards';
import { useSaveInTurn } from '../../flow/useSaveInTurn';
import { mobileText } from '../../personal/mobileNumber';
import { basicRule } from '../myInfoRules';
import type { MyInfoValues } from '../myInfoValues';
import { BasicInfo } from '../sections/BasicInfo';
import { StepButton } from './StepButton';
import type { StepProps } from './StepProps';

/** Takes how to reach the applicant. A number that the register doesn't know is confirmed by a code. */
export function ParticularsStep({
  myInfoData,
  orgMyInfoData,
  isRefreshing,
  save,
  onSaved,
  keepCards,
}: StepProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const ownMobile = useUserInfo()?.phoneNumberDecode;
  const { control, getValues, handleSubmit, watch } = useAppForm<MyInfoValues>({
    resolver: basicRule(t),
  });

  const saveInTurn = useSaveInTurn(save);
  const saving = useConfirmedSave({
    getMobile: () => mobileText(getValues()),
    // No code is needed if the register gave a mobile or if the number is the account's own. The
    // first record is asked because the latest may hold a number that was merely saved since.
    needsCode: (mobile) => !orgMyInfoData?.mobile && mobile !== ownMobile,
    sendCode: (mobile) => sendTaggedOtp(post, mobile, 'MYINFO'),
    restartCodes: CODE_REFUSALS,
    // Reads the form when the save runs, which may be some time after the press if a code was
    // awaited.
    save: (code) => saveInTurn({ stepNo: 1, values: getValues(), code }),
    // refusedCards is declared further down, which works because this runs only after the render
    // is over.
    onSaved: ({ verdicts }) => {
      if (verdicts.length > 0) refusedCards.showVerdicts(verdicts);
      else onSaved();
    },
  });
  // The cards have to be narrowed before the save is repeated, or it would be made for the refused
  // ones again. The rules run once more, but the attempt isn't reported twice.
  const refusedCards = useRefusedCards((accepted) => {
    keepCards(accepted);
    void handleSubmit(saving.submitAgain)();
  });

  const report = (isValid: boolean) => trackFormStepNext('personal_info', 'singpass', isValid);
  const next = handleSubmit(
    () => {
      // Reported before saving: it tells that the rules were met, not that the save succeeded.
      report(true);
      return saving.submit();
    },
    () => report(false),
  );
  return (
    <>
      <BasicInfo myInfoData={myInfoData} orgMyInfoData={orgMyInfoData} control={control} />
      <StaffidAndLocation />
      <StepButton isBusy={saving.isBusy || isRefreshing} onPress={next} />
      <OTPInputPanel
        {...saving.panelProps}
        phoneNum={watch('mobile')}
        phoneCode={watch('mobileAreaCode')}
      />
      <ForbiddenRovuv {...refusedCards.sheetProps} />
    </>
  );
}
