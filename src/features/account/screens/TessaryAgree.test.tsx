/*
 * Accepts the terms on the agreement screen and checks what is sent, which route is in front
 * afterwards and which currency is then the default. A shared helper goes as far as the
 * confirmation and leaves the save request waiting, so that each test decides what happens before
 * the answer arrives.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { RootRoutes } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

const { server, answer } = prepareScreenTests();

/**
 * The default starts as SGD, so a later USD can only come from the screen under test. The save is
 * not answered here.
 */
async function agree(params: RootRoutes['TessaryAgree']): Promise<void> {
  appStore.dispatch(globalSlice.actions.setDefaultCurrency('SGD'));
  server.when('/accountBasicInfos', (call) => call.answer({}));
  server.when('/queryUserAgreement', (call) => call.refuse());
  await openScreen('TessaryAgree', params);
  fireEvent.press(screen.getByRole('checkbox'));
  await press('Confirm');
}

// Without params the request falls back to the default currency, hence SGD in the second row.
it.each([
  ['back to who asked for it', { currency: 'USD', backType: 'back' }, 'TabBar', 'USD'],
  ['on to the account', undefined, 'TessaryIndex', 'SGD'],
] as const)('opens an account and leads %s', async (_case, params, route, currency) => {
  await agree(params);
  expect(await answer('/saveUserAgreement')).toEqual({ agreements: [1], currency });
  expect(frontRoute()?.name).toBe(route);
  expect(appStore.getState().global.defaultCurrency).toBe(currency);
});

it('leaves another screen its currency, and leads on from the page once it is in front again', async () => {
  await agree({ currency: 'USD', backType: 'back' });
  // Another screen covers the page while the save is still waiting; neither route nor currency may
  // change until the page is back in front.
  act(() => routeNavigate('Notification'));
  await answer('/saveUserAgreement');
  expect(frontRoute()?.name).toBe('Notification');
  expect(appStore.getState().global.defaultCurrency).toBe('SGD');
  await goBack();
  expect(frontRoute()?.name).toBe('TabBar');
  expect(appStore.getState().global.defaultCurrency).toBe('USD');
});

it('changes nothing for a customer who has left', async () => {
  await agree({ currency: 'USD' });
  // Unlike a covered page, one that was left is gone for good, so the late answer must not switch
  // the currency.
  await goBack();
  await answer('/saveUserAgreement');
  expect(frontRoute()?.name).toBe('TabBar');
  expect(appStore.getState().global.defaultCurrency).toBe('SGD');
});
