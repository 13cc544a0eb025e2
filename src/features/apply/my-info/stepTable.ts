import type { MessageKey } from '@/i18n/locales';
import type { FormStep } from '@/tracking/trackFormStep';

export type StepNo = 1 | 2 | 3 | 4 | 5 | 6;

type StepEntry = {
  title: MessageKey;
  /** What events call the step; some aren't reported. */
  formStep?: FormStep;
  /** The way back; from the first step it leads out of the form. */
  before?: StepNo;
  /** The way on; the last step hands the application in. */
  after?: StepNo;
};

/** No step leads to the upload: it is opened by name alone. */
export const myInfoSteps: Readonly<Record<StepNo, StepEntry>> = {
  1: { title: 'apply_form_basic_info', formStep: 'personal_info', after: 2 },
  2: { title: 'apply_form_residence_info', formStep: 'address_info', before: 1, after: 3 },
  3: { title: 'apply_form_income', formStep: 'other_info', before: 2, after: 5 },
  4: { title: 'apply_upgrade_uploading_documents', before: 3, after: 5 },
  5: {
    title: 'apply_form_card_personalization',
    formStep: 'card_personalization',
    before: 3,
    after: 6,
  },
  6: { title: 'apply_form_declaration', before: 5 },
};

/** The step that somebody outside the form names, if there is such a one. */
export const stepNamed = (name: unknown): StepNo | undefined =>
  /^[1-6]$/.test(String(name)) ? (Number(name) as StepNo) : undefined;
