import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { userSlice } from '@/engine/store/slices/userSlice';
import { type UserInfo, UserInfoService } from '@/engine/user/UserInfoService';
import { dismissMessages } from '@/platform/pushMessaging';
import { secureStore } from '@/platform/secureStore';

/**
 * Says whose it is what the phone has kept. It lies in two stores, and when one is full while the
 * other still takes what is new, they hold what different customers have left. So the saved state and
 * the secret of the biometric login name their customer, as the profile does. The profile decides: it
 * is of whoever signed in last, and gone once they have signed out.
 */

const SECRET_CUSTOMER_KEY = 'login_secret_customer';
const BEING_REPLACED = 'being replaced';

const { setCustomer, setHasOpenBiometricLogin } = userSlice.actions;

type Customer = Pick<UserInfo, 'userId'>;

/** Empty for nobody. */
const nameOf = (customer: Customer | null) => String(customer?.userId ?? '');

const profile = () => UserInfoService.getInstance().getUserInfo();

/** To be called before anything of the saved state is shown, or its biometric login is offered. */
export function forgetOtherCustomers(): void {
  const { customer, hasOpenBiometricLogin } = appStore.getState().user;
  try {
    const present = nameOf(UserInfoService.getInstance().readUserInfo());
    // Earlier releases have named nobody: what they left is the profile's.
    const isAnothers = (owner: string | undefined) => owner !== undefined && owner !== present;

    if (hasOpenBiometricLogin) {
      // Such a secret is of whoever has left the records.
      const owner = secureStore.getItemSync(SECRET_CUSTOMER_KEY) ?? customer;
      if (isAnothers(owner)) appStore.dispatch(setHasOpenBiometricLogin(false));
    }
    if (isAnothers(customer)) appStore.dispatch(forgetCustomer());
    else appStore.dispatch(setCustomer(present));
  } catch (failure) {
    // A store that can't be read says nothing about anybody. The next login does.
    console.warn('[storage] nobody can tell whose the saved state is', failure);
  }
}

/** Whether the store still holds what belongs to this customer. */
export function hasRecordsOf(customer: Customer): boolean {
  const name = nameOf(customer);
  return name !== '' && name === appStore.getState().user.customer;
}

/** Leaves nothing of anybody else to a customer who signs in. */
export function beginRecordsOf(customer: Customer): void {
  // A login that ended by itself has left its messages among those of the system.
  if (!hasRecordsOf(customer)) void dismissMessages();
  UserInfoService.getInstance().clearUserInfo();
  appStore.dispatch(forgetCustomer());
  appStore.dispatch(setCustomer(nameOf(customer)));
}

/**
 * Whether the secret has signed in another customer than the one whom the start page names. Only a
 * secret of an earlier release can.
 */
export function isUnexpected(customer: Customer): boolean {
  const names = [nameOf(profile()), nameOf(customer)];
  return !names.includes('') && names[0] !== names[1];
}

/** Names the present customer beside the new secret. Until then it is nobody's, whatever happens. */
export async function replaceLoginSecret(replace: () => Promise<void>): Promise<void> {
  const present = nameOf(profile());
  await secureStore.setItem(SECRET_CUSTOMER_KEY, BEING_REPLACED);
  await replace();
  await secureStore.setItem(SECRET_CUSTOMER_KEY, present);
}
