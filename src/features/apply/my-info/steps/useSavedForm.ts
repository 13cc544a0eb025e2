import type { Resolver } from 'react-hook-form';
import { useAppForm } from '@/forms/form';
import { useSubmit } from '@/hooks';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import { useSaveInTurn } from '../../flow/useSaveInTurn';
import type { StepSave } from '../myInfoSaveBody';
import type { MyInfoValues } from '../myInfoValues';
import type { StepProps } from './StepProps';

type SavedForm = {
  stepNo: StepSave['stepNo'];
  rules: Resolver<MyInfoValues> | undefined;
  /** Asked before the rules are. False keeps the step, and has told the applicant why. */
  isReady?: () => boolean | Promise<boolean>;
  /** Reports each attempt in a way of the step's own. */
  report?: (values: MyInfoValues, isValid: boolean) => void;
};

/** The form of a step that is checked, saved and left. */
export function useSavedForm(
  { formStep, save, onSaved, isRefreshing }: StepProps,
  {
    stepNo,
    rules,
    isReady = () => true,
    report = (_, isValid) => {
      if (formStep) trackFormStepNext(formStep, 'singpass', isValid);
    },
  }: SavedForm,
) {
  const form = useAppForm<MyInfoValues>({ resolver: rules });
  const saveInTurn = useSaveInTurn(save);
  const { isBusy, submit } = useSubmit(async () => {
    if (!(await isReady())) return;
    await form.handleSubmit(
      async (values) => {
        report(values, true);
        await saveInTurn({ stepNo, values });
        onSaved();
      },
      () => report(form.getValues(), false),
    )();
  });
  return { form, buttonProps: { isBusy: isBusy || isRefreshing, onPress: submit } };
}
