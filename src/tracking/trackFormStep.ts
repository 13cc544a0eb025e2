/*
 * Sends the view and next events of a form step, so that callers name the step and not the event.
 * Both functions look the event up in FORM_STEPS and hand it to trackCardApplication.
 */
import { trackCardApplication } from './trackCardApplication';

/**
 * Ties the table to the tracker's own keys: a view or next that trackCardApplication doesn't
 * accept fails to compile.
 */
type ApplicationEvent = Parameters<typeof trackCardApplication>[0];

/** The steps that every application form has, whatever it asks in them. */
export const FORM_STEPS = {
  personal_info: {
    index: 1,
    view: 'formPersonalInfoPageView',
    next: 'formPersonalInfoClickNext',
  },
  address_info: {
    index: 2,
    view: 'formAddressInfoPageView',
    next: 'formAddressInfoClickNext',
  },
  other_info: {
    index: 3,
    view: 'formOtherInfoPageView',
    next: 'formOtherInfoClickNext',
  },
  card_personalization: {
    index: 4,
    view: 'formCardPersonalizationPageView',
    next: 'formCardPersonalizationClickNext',
  },
} as const satisfies Record<
  string,
  { index: number; view: ApplicationEvent; next: ApplicationEvent }
>;

export type FormStep = keyof typeof FORM_STEPS;

export function trackFormStepView(
  form_step: FormStep,
  apply_method: string | undefined,
  card_name: string | undefined,
): void {
  // The position counts from 1, so address_info is sent with form_step_index 2.
  const { index, view } = FORM_STEPS[form_step];
  trackCardApplication(view, { form_step, form_step_index: index, apply_method, card_name });
}

export function trackFormStepNext(
  form_step: FormStep,
  apply_method: string | undefined,
  is_form_valid = true,
): void {
  // Unlike the view event, this one carries the form's validity, and neither the index nor the
  // card's name.
  trackCardApplication(FORM_STEPS[form_step].next, { form_step, is_form_valid, apply_method });
}
