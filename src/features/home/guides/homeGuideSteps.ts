/*
 * Turns one snapshot of what the home page knows into an ordered list of steps, each with its own
 * tests for being pending, due or over. The tests are closures over the `inputs` passed in, so a
 * newer snapshot needs a newly built list. Nothing is shown or stored here; whoever walks the list
 * asks the steps in order and must await `shouldShow`, which may call on the agreement or push
 * modules.
 */
import { checkAgreementUpdate, hasAgreedInSession } from '@/engine/agreements/agreementUpdate';
import {
  checkNotificationPermission,
  isDevice,
  isHomeShowInNewVersion,
} from '@/engine/push/pushRegistration';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { HomeLayout } from '../homeLayout';
import type { KestraInviteDetail } from '../kestra-invite/kestraInvite';

export type HomeGuideId =
  | 'threeDSPush'
  | 'kestraAddOnInvite'
  | 'threeDSEnroll'
  | 'agreementUpdate'
  | 'applePay'
  | 'notification'
  | 'userGuide'
  | 'featrueGuide'
  | 'cashHubGuide'
  | 'bioLogin'
  | 'recommendCard';

/** What the steps are decided by. */
export type HomeGuideInputs = {
  isFocused: boolean;
  /** A card list has come or failed since the page was mounted. */
  isVipFlagChecked: boolean;
  reqCardError: boolean;
  layout: HomeLayout;
  creditCardList: readonly CreditCardRecord[];
  homeApplePayGuideFlag: number;
  homeNewUserGuideFlag: number;
  homeNewFeatrueGuideFlag: number;
  homeCurrencyGuideFlag: number;
  homeCashHubGuideFlag: number;
  hasCashHubEntry: boolean;
  doneBioFaceGuide: boolean;
  isApplyMasterCardFlag: number;
  biometricChecked: boolean;
  isBiometricAvailable: boolean;
  isEnabledLocalAuth: boolean;
  isApplyMasterCard: boolean;
  /** Undefined while it is being found out; the same for `threeDSEnroll`. */
  kestraInvite: KestraInviteDetail | null | undefined;
  kestraInviteMockKey: string | null;
  threeDSEnroll: boolean | undefined;
  threeDSEnrollMockKey: string | null;
};

/**
 * Without `sessionOnly` a step has to supply `isPersistentlyDone`, so the compiler rejects one
 * that has no way to be over.
 */
export type HomeGuideStep = {
  id: HomeGuideId;
  /** It can't be decided yet: those after it are asked meanwhile. */
  isPending?: () => boolean;
  shouldShow: () => boolean | Promise<boolean>;
} & (
  | {
      /** Over once it was shown, until the page is mounted again. */
      sessionOnly: true;
    }
  | {
      sessionOnly?: false;
      /** What is stored says that it is over. */
      isPersistentlyDone: () => boolean;
    }
);

/** Everything that may ask for the customer's attention on the home page, the most urgent first. */
export function homeGuideSteps(
  inputs: HomeGuideInputs,
  isPushWanted: boolean,
): readonly HomeGuideStep[] {
  const { layout, reqCardError } = inputs;
  const hasCards = inputs.creditCardList.length > 0;
  return [
    {
      id: 'threeDSPush',
      sessionOnly: true,
      shouldShow: () => isPushWanted && isDevice(),
    },
    {
      id: 'kestraAddOnInvite',
      sessionOnly: true,
      isPending: () => inputs.kestraInvite === undefined,
      // Null means that the question is settled and there is no invite, unlike undefined, which
      // keeps the step pending.
      shouldShow: () => Boolean(inputs.kestraInvite),
    },
    {
      id: 'threeDSEnroll',
      sessionOnly: true,
      isPending: () => inputs.threeDSEnroll === undefined,
      shouldShow: () => inputs.threeDSEnroll === true,
    },
    {
      id: 'agreementUpdate',
      sessionOnly: true,
      // The session is looked at after the wait, so an agreement given while the check was running
      // still counts.
      shouldShow: async () => (await checkAgreementUpdate()) !== null && !hasAgreedInSession(),
    },
    {
      id: 'applePay',
      isPersistentlyDone: () => inputs.homeApplePayGuideFlag === 1,
      // Switched off for now.
      shouldShow: () => false,
    },
    {
      id: 'notification',
      sessionOnly: true,
      // The order spares work: off a device neither check is made, and the permission is looked up
      // only if the version check says yes.
      shouldShow: async () =>
        isDevice() && (await isHomeShowInNewVersion()) && !(await checkNotificationPermission()),
    },
    {
      id: 'userGuide',
      isPersistentlyDone: () => inputs.homeNewUserGuideFlag === 1,
      // The guide needs both positions. A customer with cards is not held pending here, since
      // `shouldShow` turns the step down anyway.
      isPending: () =>
        !hasCards && (layout.cdY === undefined || layout.addCardButtomY === undefined),
      shouldShow: () => !hasCards && !reqCardError,
    },
    {
      id: 'featrueGuide',
      // The currency flag can reopen this guide: flags 1 and 0 mean done, but 1 and 1 mean it is
      // due again.
      isPersistentlyDone: () =>
        inputs.homeNewFeatrueGuideFlag === 1 && inputs.homeCurrencyGuideFlag !== 1,
      isPending: () => hasCards && layout.quickEntryY === undefined,
      shouldShow: () => hasCards && !reqCardError,
    },
    {
      id: 'cashHubGuide',
      isPersistentlyDone: () => inputs.homeCashHubGuideFlag === 1,
      // The missing shortcut makes the step wait rather than fail, so it can still come up once
      // the shortcut is there.
      isPending: () => !inputs.hasCashHubEntry,
      shouldShow: () => !reqCardError,
    },
    {
      id: 'bioLogin',
      isPersistentlyDone: () => inputs.doneBioFaceGuide,
      isPending: () => !inputs.biometricChecked,
      shouldShow: () => inputs.isBiometricAvailable && !inputs.isEnabledLocalAuth,
    },
    {
      id: 'recommendCard',
      // Counts the other way from the guide flags above: here 0 means over.
      isPersistentlyDone: () => inputs.isApplyMasterCardFlag === 0,
      shouldShow: () => inputs.isApplyMasterCard,
    },
  ];
}
