/*
 * Takes a filled-in sign-up form through account creation, login and the jump to the home tab. The
 * form's values go to sendPassword, which is handed the account step and a way to the login
 * screen. What comes back decides whether the rest runs: toast, consents, a short wait, home. A
 * failed account step is tracked here and then passed on, so sendPassword gets to see it.
 */
import { submitRegisterAgreementConsent } from '@/engine/agreements/consentRecords';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { useSendPassword } from '@/forms/newPassword/useSendPassword';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { errorCodeOf } from '@/tracking/errorCodeOf';
import { trackLegalAgreement } from '@/tracking/trackLegalAgreement';
import { type RegistrationParams, register } from './api';
import { startLogin } from './startLogin';
import { failureParams, trackAuth } from './trackAuth';

const HOME_DELAY_MS = 200;

type NewAccount = RegistrationParams & { password: string };

/** Creates the account, signs the new customer in and opens the home tab. */
export function useRegistration() {
  const { post } = useRequestToast();
  const toast = useToast();
  const { t } = useLocalization();
  const sendPassword = useSendPassword('signup__unclear');

  const startAccount = async (values: NewAccount) => {
    try {
      // The argument is awaited first, so no login starts unless the account was created. A
      // failure of either call lands in the same catch.
      await startLogin('registration', await register(post, values));
    } catch (failure) {
      trackAuth('authFormAuthFailed', {
        auth_method: 'password',
        journey_type: 'register',
        ...failureParams(failure),
      });
      // Thrown on, because swallowing it would make a failed sign-up look like a finished one to
      // sendPassword.
      throw failure;
    }
  };

  const { isBusy, submit: createAccount } = useSubmit(async (values: NewAccount) => {
    // A falsy result ends the submission here, without toast, consents or home tab.
    if (!(await sendPassword(() => startAccount(values), openSignIn))) return;
    toast.show({ title: t('signup__success') });
    // Not awaited, with its rejection dropped: the account exists by now, and a failed consent
    // call must not stop the way home.
    postConsents().catch(() => {});
    // The button stays busy until the screen is gone.
    await new Promise((resolve) => setTimeout(resolve, HOME_DELAY_MS));
    openHome();
  });

  return { isBusy, createAccount };
}

/** The login has swapped the routes by then, and left the last sign-up screen on top. */
const openHome = () => openAlone('TabBar');

/** Whoever has an account by now can't sign up again. */
const openSignIn = () => openAlone('Login');

function openAlone(name: 'TabBar' | 'Login'): void {
  // Replaces the whole stack, so going back can't lead to the sign-up form. Before the navigator
  // is ready, nothing happens.
  if (navigationRef.isReady()) navigationRef.reset({ index: 0, routes: [{ name }] });
}

async function postConsents(): Promise<void> {
  for (const { item, outcome } of await submitRegisterAgreementConsent()) {
    // Entries without an outcome are tracked neither as a success nor as a failure.
    if (!outcome) continue;
    const params = {
      agreement_id: item.agreementId,
      agreement_version: item.agreementVersion,
      scene: 'register',
    };
    if (outcome.ok) trackLegalAgreement('agreementConfirmConfirmSuccess', params);
    else {
      const error_code = errorCodeOf(outcome.err);
      trackLegalAgreement('agreementConfirmConfirmFailed', { ...params, error_code });
    }
  }
}
