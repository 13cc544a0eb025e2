import { defineTracker } from './defineTracker';

/** The loan's way through the application: its own screens, and the page in which it is applied for. */
export const trackFundraApplication = defineTracker('fundra_application', {
  cashHubPageView: { module: 'cash_hub', event: 'page_view' },
  cashHubContentRenderResult: { module: 'cash_hub', event: 'content_render_result' },
  cashHubClickFundraEntry: { module: 'cash_hub', event: 'click_fundra_entry' },
  cashHubModalView: { module: 'cash_hub_modal', event: 'view' },
  cashHubModalClickCta: { module: 'cash_hub_modal', event: 'click_cta' },
  applicationListPageView: { module: 'application_list', event: 'page_view' },
  applicationDetailPageView: { module: 'application_detail', event: 'page_view' },
  billLedgerDetailView: { module: 'bill_ledger', event: 'detail_view' },
  otpOverlayPageView: { module: 'otp_overlay', event: 'page_view' },
  agreementConfirmResult: { module: 'agreement', event: 'confirm_result' },
  applicationSubmitSubmitResult: { module: 'application_submit', event: 'submit_result' },
  otpOverlayVerifyResult: { module: 'otp_overlay', event: 'verify_result' },
});

const FUNDRA_LOAN_APPLY_PATH = '/fundra/private/v1/loan/apply';

/** The call with which the loan's page hands in an application. */
export function isFundraLoanApplyPath(path: unknown): boolean {
  return typeof path === 'string' && path.endsWith(FUNDRA_LOAN_APPLY_PATH);
}
