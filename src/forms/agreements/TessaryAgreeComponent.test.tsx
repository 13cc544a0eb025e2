/*
 * Walks the consent form through one whole visit against a scripted server: a tap without the
 * tick, a refused save, then a save that succeeds. It holds back the reloads that follow, to see
 * which of them `onConfirm` waits for.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { TessaryAgreeComponent } from './TessaryAgreeComponent';

const SAVE = '/userAgreement/saveUserAgreement';

const { server, answer, refuse } = prepareScreenTests();

it('records a consent that was given, and goes on once the account has been loaded anew, or not', async () => {
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  const onConfirm = jest.fn();
  await openAlone(() => <TessaryAgreeComponent currency="USD" onConfirm={onConfirm} />);
  await press('Confirm');
  expect(server.callsTo(SAVE)).toHaveLength(0);

  fireEvent.press(screen.getByRole('checkbox'));
  // The box stays ticked after the refusal, so the second tap sends the consent without asking for
  // it again.
  await press('Confirm');
  await refuse(SAVE);
  expect(onConfirm).not.toHaveBeenCalled();

  await press('Confirm');
  expect(await answer(SAVE)).toEqual({ agreements: [1], currency: 'USD' });
  await answer('/accountLimitInfos', {});
  await refuse('/accountBasicInfos');
  // One reload has succeeded and one has failed, but the third is still open, and the form waits
  // for all three to settle.
  expect(onConfirm).not.toHaveBeenCalled();
  await answer('/queryUserAgreement', [{ agreementType: 1, expirationFlag: '1' }]);
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(appStore.getState().user.unAgreementTessary).toBe(false);
});
