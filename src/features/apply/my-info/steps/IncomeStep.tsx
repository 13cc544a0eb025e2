/*
 * Shows the incomes and saves them as step 3; checking, reporting, saving and going on are all
 * left to useSavedForm.
 */
import { incomeInfoRule } from '../myInfoRules';
import { IncomeInfo } from '../sections/IncomeInfo';
import { StepButton } from './StepButton';
import type { StepProps } from './StepProps';
import { useSavedForm } from './useSavedForm';

export function IncomeStep(props: StepProps) {
  const { form, buttonProps } = useSavedForm(props, { stepNo: 3, rules: incomeInfoRule() });
  return (
    <>
      <IncomeInfo myInfoData={props.myInfoData} control={form.control} />
      <StepButton {...buttonProps} />
    </>
  );
}
