import { fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { server, answer } = prepareScreenTests();

it.each([
  ['back to who asked for it', { currency: 'USD', backType: 'back' }, 'TabBar', 'USD'],
  ['on to the account', undefined, 'TessaryIndex', 'SGD'],
] as const)('opens an account and leads %s', async (_case, params, route, currency) => {
  appStore.dispatch(globalSlice.actions.setDefaultCurrency('SGD'));
  server.when('/accountBasicInfos', (call) => call.answer({}));
  server.when('/queryUserAgreement', (call) => call.refuse());
  await openScreen('TessaryAgree', params);
  fireEvent.press(screen.getByRole('checkbox'));
  await press('Confirm');
  expect(await answer('/saveUserAgreement')).toEqual({ agreements: [1], currency });
  expect(frontRoute()?.name).toBe(route);
  expect(appStore.getState().global.defaultCurrency).toBe(currency);
});
