import { createAction } from '@reduxjs/toolkit';
import type { ApplyExtras } from './records/applicationRecords';
import type { RootState } from './rootReducer';

/** Takes everything out of the store that belongs to a customer, and leaves what is the phone's. */
export const forgetCustomer = createAction('forgetCustomer');

/**
 * Names what stays when a customer is forgotten. Everything else goes back to its initial value, and
 * so does whatever a slice will hold in time to come.
 */
export function withoutCustomer(state: RootState, initial: RootState): RootState {
  return {
    ...initial,
    dict: state.dict,
    localization: keep(state.localization, initial.localization, ['lang']),

    // The state of the login itself, and what was known before any login.
    user: keep(state.user, initial.user, [
      'isLogin',
      'timerId',
      'doneBioFaceGuide',
      'hasOpenBiometricLogin',
      'contactInfo',
      'redirectionRoute',
    ]),

    // What this phone can do, its keypad and timers, and the guides that it has shown.
    global: keep(state.global, initial.global, [
      'installationId',
      'isFirstTimeOpenApp',
      'isBiometricAvailable',
      'biometricChecked',
      'customKeyboardAction',
      'customKeyboardHeight',
      'timerArr',
      'tessaryFirstOpenGuideFlag',
      'tessaryCurrencyGuideFlag',
      'homeNewUserGuideFlag',
      'homeNewFeatrueGuideFlag',
      'homeCashHubGuideFlag',
      'homeApplePayGuideFlag',
      'homeHasApplePay',
      'homeCurrencyGuideFlag',
      'hasOpenBiometricPayTip',
      // They name the customer they belong to, who may sign in again to approve a waiting payment.
      'hasOpenThreeDSBio',
      'threeDSBioUserId',
      'threeDSEnrollFrozen',
      // So do these: whoever signs in again must not pay twice.
      'doubts',
    ]),

    // Whoever chose a card before signing in finds the choice again; no personal data is with it.
    cardApply: {
      ...keep(state.cardApply, initial.cardApply, [
        'appliedRovuv',
        'appliedRovuvFlat',
        'applicationType',
        'scanCodeData',
        'scanCodeOrgData',
        'isScan',
        'cardApplyCode',
        'passthrough',
      ]),
      applyExtraParms: withoutApplicant(state.cardApply.applyExtraParms),
    },
  };
}

/** Leaves the name, the miles account and the consent of whoever began to apply. */
function withoutApplicant(extras: ApplyExtras | undefined): ApplyExtras | undefined {
  if (!extras) return undefined;
  const { family, given, accountNumber, agreed, ...choice } = extras;
  return choice;
}

function keep<Slice extends object>(
  present: Slice,
  initial: Slice,
  members: readonly (keyof Slice)[],
): Slice {
  const next = { ...initial };
  for (const member of members) next[member] = present[member];
  return next;
}
