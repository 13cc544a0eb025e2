import type { ComponentType } from 'react';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import type { FormStepEntry, FormSteps } from './useFormSteps';

/** What a step may know of the application that it belongs to. */
export type QueryInfo = {
  /** What the step begins with. */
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
export type StepNeeds = 'latestApplication' | 'documents' | 'wholeRecord';

/** The steps of a form that fills in an application from its first field. */
export type ApplicationSteps = FormSteps<
  FormStepEntry & {
    component: ComponentType<StepProps>;
    /** Which of the four stages above the form is lit; the summary has none. */
    stage?: 1 | 2 | 3 | 4;
    needs?: StepNeeds;
  }
>;
