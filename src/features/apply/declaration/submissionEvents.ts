import { isAxiosError } from 'axios';
import { countRequiredAgreements } from '@/engine/agreements/declaration';
import { appStore } from '@/engine/store/appStore';
import type { CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import { appliedCardNames } from '@/tracking/applicationParams';
import { trackAppSignup } from '@/tracking/trackAppSignup';
import { trackCardApplication } from '@/tracking/trackCardApplication';

type Submission = {
  /** What events call the way to apply. */
  method: string | undefined;
  /** The numbers of the steps that the form had, joined by commas. */
  completedSteps: string;
  missingSteps?: string;
  /** The form also counts as the end of a sign-up. */
  isSignUp: boolean;
};

const FORM_STEP = 'card_personalization';

const present = () => appStore.getState().cardApply;

/**
 * Reports how an application is handed in, from the page with the consents to its end. By then the
 * applicant may have begun another one, so its end is told of the application given.
 */
export function submissionEvents({ method, completedSteps, missingSteps, isSignUp }: Submission) {
  const named = (application = present()) => ({
    apply_method: method,
    card_name: appliedCardNames(application),
  });
  const numbered = (application = present()) => ({
    ...named(application),
    application_id: application.channelApplyNo || undefined,
  });
  const trackSignUp: typeof trackAppSignup = (...event) => {
    if (isSignUp) trackAppSignup(...event);
  };

  return {
    shown: (hasMembership: boolean) => {
      trackSignUp('confirmSubmissionPageView', named());
      trackCardApplication('declarationModuleView', {
        form_step: FORM_STEP,
        is_visible: true,
        required_agreement_count: countRequiredAgreements(hasMembership),
      });
      trackCardApplication('submissionPageView', {
        ...named(),
        form_completed_steps: completedSteps,
        missing_steps: missingSteps,
      });
    },
    clicked: (is_declaration_checked: boolean) => {
      trackSignUp('confirmSubmissionClickSubmit', named());
      trackCardApplication('declarationClickSubmit', {
        form_step: FORM_STEP,
        card_name: appliedCardNames(),
        is_declaration_checked,
        block_reason: is_declaration_checked ? undefined : 'agreement_unchecked',
      });
      trackCardApplication('submissionClickSubmit', {
        ...named(),
        form_completed_steps: completedSteps,
        is_declaration_checked,
      });
    },
    invalid: (isDeclarationChecked: boolean) => {
      const error_code = isDeclarationChecked ? 'form_invalid' : 'declaration_unchecked';
      trackCardApplication('submissionSubmitFailed', { ...numbered(), error_code });
    },
    failed: (
      application: CardApplyState,
      failure: unknown,
      otherwise: 'save_failed' | 'network',
    ) => {
      const { code }: { code?: unknown } = Object(failure);
      trackCardApplication('submissionSubmitFailed', {
        ...numbered(application),
        error_code: code == null ? otherwise : String(code),
        http_status: isAxiosError(failure) ? failure.response?.status : undefined,
      });
    },
    submitted: (application: CardApplyState) => {
      trackSignUp('landingPageApplyComplete', named(application));
      trackCardApplication('submissionSubmitSuccess', numbered(application));
    },
  };
}
