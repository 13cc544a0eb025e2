import { fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { TessaryAgreeComponent } from './TessaryAgreeComponent';

const SAVE = '/userAgreement/saveUserAgreement';

const { server, answer, refuse } = prepareScreenTests();

it('records a consent that was given, tells its owner and loads the account anew', async () => {
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  const onConfirm = jest.fn();
  await openAlone(() => <TessaryAgreeComponent currency="USD" onConfirm={onConfirm} />);
  await press('Confirm');
  expect(server.callsTo(SAVE)).toHaveLength(0);

  fireEvent.press(screen.getByRole('checkbox'));
  await press('Confirm');
  await refuse(SAVE);
  expect(onConfirm).not.toHaveBeenCalled();

  await press('Confirm');
  expect(await answer(SAVE)).toEqual({ agreements: [1], currency: 'USD' });
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(server.lastCallTo('/accountLimitInfos')).toBeDefined();
  expect(server.lastCallTo('/accountBasicInfos')).toBeDefined();
});
