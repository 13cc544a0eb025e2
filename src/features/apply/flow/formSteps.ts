import type { ComponentType } from 'react';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import type { MessageKey } from '@/i18n/locales';
import type { FormStep } from '@/tracking/trackFormStep';

/** What a step may know of the application that it belongs to. */
export type QueryInfo = {
  /** What the step begins with. Nothing of what was typed before is lost in it. */
  info: ApplicationRecord;
  /** A citizen or permanent resident. */
  isSingapo: boolean;
  /** Under 21, as far as is known. */
  isChild: boolean;
  /** Student or in national service, as far as is known. */
  isStudent: boolean;
  /** The main card is a lite product, which asks for less. */
  isHundred: boolean;
  /** The customer's own number: area code, a blank, number. */
  phoneNumberDecode: string | undefined;
};

export type StepProps = {
  queryInfo: QueryInfo;
  /** The step is saved: the form goes on. */
  saveOkFun: () => void;
  /** The step was opened from the summary and leads back there. */
  isEdit: boolean;
  /** For the summary: opens a step to be changed. */
  editStep: (name: string) => void;
};

/** What a step has to know that only the server can tell. */
export type StepNeeds = 'latestApplication' | 'age' | 'wholeRecord';

export type FormStepEntry = {
  name: string;
  title: MessageKey;
  /** Which of the four stages above the form is lit; the summary has none. */
  stage?: 1 | 2 | 3 | 4;
  /** What events call the step; some aren't reported. */
  formStep?: FormStep;
  needs?: StepNeeds;
  /** Not on the way for a lite product. */
  isLeftOutForLite?: boolean;
  component: ComponentType<StepProps>;
};

/** The way through a form. Its last step is the summary. */
export type FormSteps = readonly [FormStepEntry, ...FormStepEntry[]];

/** The step before or after another one; nothing at either end. */
export function neighbourOf(
  steps: FormSteps,
  name: string,
  direction: 'before' | 'after',
  isHundred: boolean,
): string | undefined {
  const position = steps.findIndex((step) => step.name === name);
  const others =
    direction === 'after' ? steps.slice(position + 1) : steps.slice(0, position).reverse();
  return others.find((step) => !isHundred || !step.isLeftOutForLite)?.name;
}
