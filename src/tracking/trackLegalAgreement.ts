/*
 * Defines the events around agreements and consent, and the function that shortens an agreement's
 * address for them. The address loses its query and fragment, so values such as a user id in the
 * query stay out of events.
 */
import { withoutQuery } from '@/engine/utilities/withoutQuery';
import { defineTracker } from './defineTracker';

/** Events of everything that asks for consent to an agreement, or shows one. */
export const trackLegalAgreement = defineTracker('legal_agreement', {
  privacyPolicyPageView: { module: 'privacy_policy', event: 'page_view' },
  privacyPolicyClickLink: { module: 'privacy_policy', event: 'click_link' },
  consentCheckboxView: { module: 'consent_checkbox', event: 'view' },
  consentCheckboxCheckboxClick: { module: 'consent_checkbox', event: 'checkbox_click' },
  consentCheckboxSubmitBlocked: { module: 'consent_checkbox', event: 'submit_blocked' },
  agreementConfirmClickConfirm: { module: 'agreement_confirm', event: 'click_confirm' },
  agreementConfirmConfirmSuccess: { module: 'agreement_confirm', event: 'confirm_success' },
  agreementConfirmConfirmFailed: { module: 'agreement_confirm', event: 'confirm_failed' },
  reconfirmPromptModalView: { module: 'reconfirm_prompt', event: 'modal_view' },
  reconfirmPromptModalClose: { module: 'reconfirm_prompt', event: 'modal_close' },
});

/** An agreement's address as events name it. */
export function agreementLinkUrl(url: string | null | undefined): string | undefined {
  // Null and undefined enter as an empty text. The "||" matters for what comes out: '?user=1' is
  // cut down to an empty text, which "??" would let through as an address.
  return withoutQuery(url ?? '') || undefined;
}
