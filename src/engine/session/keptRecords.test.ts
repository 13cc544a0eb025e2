/*
 * Checks which customer's leftovers survive a start. Three places can name a customer: the
 * profile, the saved records and the key beside the biometric secret. Each case fills them
 * independently, runs the clean-up and looks at two marks, the wallet address for the records and
 * the flag of the biometric login. The app store and the profile service are shared by all cases,
 * so every case sets or clears all three names first.
 */
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { walletSlice } from '@/engine/store/slices/walletSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { secureStore } from '@/platform/secureStore';
import { forgetOtherCustomers, replaceLoginSecret } from './keptRecords';

const [GRACE, MEI] = ['1', '2'];
const NAMED_SECRET = 'login_secret_customer';

type Kept = { profile?: string; records?: string; secret?: string };

/** What a start finds on the phone: somebody's records, and the biometric login switched on. */
async function find({ profile, records, secret }: Kept) {
  UserInfoService.getInstance().clearUserInfo();
  // The profile holds the id as a number while the other two places hold text; the comparison is
  // made on the text.
  if (profile) UserInfoService.getInstance().saveUserInfo({ userId: Number(profile) });
  if (secret) await secureStore.setItem(NAMED_SECRET, secret);
  else await secureStore.deleteItem(NAMED_SECRET);
  appStore.dispatch(userSlice.actions.setCustomer(records));
  appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(true));
  appStore.dispatch(walletSlice.actions.setImtokenAddress('0x1'));
}

const whatStays = () => ({
  records: appStore.getState().wallet.imtokenAddress === '0x1',
  sensor: appStore.getState().user.hasOpenBiometricLogin,
});

afterEach(() => jest.restoreAllMocks());

// The profile decides in every row. With profile 1, records 2 and no named secret, the secret
// counts as that of customer 2, so both marks go. If the secret names customer 1, the records go
// but the biometric login stays.
it.each<[string, Kept, ReturnType<typeof whatStays>]>([
  [
    'their own customer',
    { profile: GRACE, records: GRACE, secret: GRACE },
    { records: true, sensor: true },
  ],
  ['the customer of an earlier release', { profile: GRACE }, { records: true, sensor: true }],
  ['an earlier release without a profile', {}, { records: true, sensor: true }],
  [
    'a customer whose records the plain store didn’t take',
    { profile: GRACE, records: MEI, secret: GRACE },
    { records: false, sensor: true },
  ],
  [
    'one who left the biometric login alone',
    { profile: GRACE, records: MEI, secret: MEI },
    { records: false, sensor: false },
  ],
  [
    'the same where an earlier release kept the secret',
    { profile: GRACE, records: MEI },
    { records: false, sensor: false },
  ],
  [
    'nobody, once a sign-out wasn’t saved',
    { records: MEI, secret: MEI },
    { records: false, sensor: false },
  ],
  [
    'a customer whose secret another has replaced',
    { profile: MEI, records: MEI, secret: GRACE },
    { records: true, sensor: false },
  ],
])('leaves %s what is theirs', async (_, kept, stays) => {
  await find(kept);
  forgetOtherCustomers();
  expect(whatStays()).toEqual(stays);
});

it('leaves everything to the next login while the profile can’t be read', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await find({ profile: GRACE, records: GRACE, secret: GRACE });
  // The profile is read before anything is dispatched, so a failure there leaves both marks as
  // they were.
  jest.spyOn(UserInfoService.getInstance(), 'readUserInfo').mockImplementation(() => {
    throw new Error('locked');
  });
  forgetOtherCustomers();
  expect(whatStays()).toEqual({ records: true, sensor: true });
});

it('counts a secret as nobody’s from the moment when it is replaced until it is named', async () => {
  await find({ profile: MEI, records: MEI, secret: MEI });
  const named = () => secureStore.getItemSync(NAMED_SECRET);
  // While the replacement runs, the key must no longer name customer 2; otherwise a crash at this
  // point would leave a new secret under an old name.
  const replace = jest.fn(async () => expect(named()).not.toBe(MEI));
  await replaceLoginSecret(replace);
  expect(replace).toHaveBeenCalledTimes(1);
  expect(named()).toBe(MEI);

  // The failed replacement never reaches the second write. The key keeps its placeholder, which
  // matches no customer id, so the next clean-up switches the biometric login off.
  await replaceLoginSecret(() => Promise.reject('FAILED')).catch(() => {});
  forgetOtherCustomers();
  expect(whatStays().sensor).toBe(false);
});
