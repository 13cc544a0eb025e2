/*
 * Drives the enrolment hook through a small screen of buttons, with the server's replies given by
 * hand and the device's encryption mocked. The cases cover when the invitation appears, what
 * accepting it sends and stores, and what is left after a failure. They share the app's store and
 * the mark of an invitation already shown, so the setup resets both before each case.
 */
import { act, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { Button } from '@/kit';
import { biometricStore } from '@/platform/biometricStore';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { resetBioEnrollPrompt } from '../credential/enrollRules';
import { useThreeDSBioEnroll } from './useThreeDSBioEnroll';

const { server, answer, refuse } = prepareScreenTests();
const SIGN = '/biometric/sign';
const { setHasOpenThreeDSBio, setIsBiometricAvailable, setThreeDSBioEnrolledFor } =
  globalSlice.actions;

/** A result page of each payment. */
function Results() {
  // The buttons 'Enable' and 'Cancel' exist only while the hook shows its invitation, so the tests
  // look for 'Enable' to learn whether the customer was invited.
  const { promptIfNeeded, enrollVisible, acceptEnroll, dismissEnroll } = useThreeDSBioEnroll();
  return (
    <>
      <Button variant="primary" onPress={() => promptIfNeeded('c1')}>
        Approved
      </Button>
      {enrollVisible && (
        <>
          <Button variant="primary" onPress={acceptEnroll}>
            Enable
          </Button>
          <Button variant="primary" onPress={dismissEnroll}>
            Cancel
          </Button>
        </>
      )}
    </>
  );
}

const setAvailable = (isAvailable: boolean) =>
  act(() => void appStore.dispatch(setIsBiometricAvailable(isAvailable)));

// The mark of a shown invitation lives outside the component, so opening the screen anew would not
// clear it. The user id is the number 7 here, while the store holds the owner as the string '7'.
beforeEach(async () => {
  resetBioEnrollPrompt();
  UserInfoService.getInstance().saveUserInfo({ userId: 7 });
  appStore.dispatch(setHasOpenThreeDSBio(false));
  await openAlone(Results);
  setAvailable(true);
});

it('invites once in each login, and only whom it is of use to', async () => {
  // Neither of the first two presses may use up the invitation of this login: the hook sets its
  // mark only once every condition holds. That is why the later press, with biometrics available
  // and no owner, still invites.
  setAvailable(false);
  await press('Approved');
  expect(screen.queryByText('Enable')).toBeNull();
  setAvailable(true);
  act(() => void appStore.dispatch(setThreeDSBioEnrolledFor('7')));
  await press('Approved');
  expect(screen.queryByText('Enable')).toBeNull();

  act(() => void appStore.dispatch(setHasOpenThreeDSBio(false)));
  await press('Approved');
  // Cancelling counts as having been invited, so the next press shows nothing until the mark is
  // reset.
  await press('Cancel');
  await press('Approved');
  expect(screen.queryByText('Enable')).toBeNull();
  resetBioEnrollPrompt();
  await press('Approved');
  screen.getByText('Enable');
});

it('keeps a credential for the payment that was approved', async () => {
  jest.spyOn(biometricStore, 'encrypt').mockResolvedValue();
  await press('Approved');
  await press('Enable');
  expect(screen.queryByText('Enable')).toBeNull();
  // The reply releases the waiting request and yields what was sent, which must name the payment
  // handed to `promptIfNeeded`.
  expect(await answer(SIGN, { token: 'T' })).toEqual({ challengeId: 'c1' });
  expect(appStore.getState().global.threeDSBioUserId).toBe('7');
  screen.getByText('Online biometric verification enabled');
});

// Each row holds the code with which the device fails, the text shown, and the number of calls to
// unsign. Without a code the server itself refuses, so no credential exists and there is nothing
// to take back.
it.each([
  ['a refusal', undefined, "Couldn't enable biometric authentication", 0],
  ['a device that can’t keep it', 'other', /verification failed/, 1],
])('is without a credential after %s', async (_, code, text, unsigned) => {
  jest.spyOn(biometricStore, 'encrypt').mockRejectedValue({ code });
  await press('Approved');
  await press('Enable');
  await (code ? answer(SIGN, { token: 'T' }) : refuse(SIGN));
  screen.getByText(text);
  expect(appStore.getState().global.hasOpenThreeDSBio).toBe(false);
  expect(server.callsTo('/biometric/unsign')).toHaveLength(unsigned);
});
