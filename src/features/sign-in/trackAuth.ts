import { defineTracker } from '@/tracking/defineTracker';
import { errorCodeOf } from '@/tracking/errorCodeOf';

/** Events of signing in and signing up. */
export const trackAuth = defineTracker('auth', {
  authEntryPageView: { module: 'auth_entry', event: 'page_view' },
  authFormClickAuthMethod: { module: 'auth_form', event: 'click_auth_method' },
  authFormSubmitClick: { module: 'auth_form', event: 'submit_click' },
  authFormAuthSuccess: { module: 'auth_form', event: 'auth_success' },
  authFormAuthFailed: { module: 'auth_form', event: 'auth_failed' },
});

export function trackFormSubmit(journey_type: 'login' | 'register', is_form_valid: boolean): void {
  trackAuth('authFormSubmitClick', { auth_method: 'password', journey_type, is_form_valid });
}

/** How events name a failed request: by the server's code, and by the status of a broken one. */
export function failureParams(failure: unknown) {
  const { response }: { response?: { status?: number } } = Object(failure);
  return { error_code: errorCodeOf(failure), http_status: response?.status };
}
