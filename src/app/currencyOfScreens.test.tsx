/*
 * Opens each listed screen in SGD, puts another screen above it, switches the store to USD and
 * goes back, after which the currency must be SGD again. `change` and `present` write and read the
 * same store value that the screens use.
 */
import { act } from '@testing-library/react-native';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { card } from '@/testing/card';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack } from '@/testing/userActions';

prepareScreenTests();

const present = () => appStore.getState().global.defaultCurrency;
const change = (currency: 'SGD' | 'USD') =>
  act(() => void appStore.dispatch(globalSlice.actions.setDefaultCurrency(currency)));

/** They show, send or top up something of one currency, and can't be switched to another. */
const screens = [
  'LinkCreditCard',
  'ReceivePage',
  'Repayment',
  'SetAmount',
  'SystemSetting',
  'TessaryDigitalAssets',
  'TessaryTransaction',
] satisfies RouteName[];

it.each(screens)('%s keeps its currency, whatever is opened above it', async (name) => {
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card));
  change('SGD');
  await openScreen(name);
  act(() => routeNavigate('Notification'));
  change('USD');
  // Proves that the switch took hold. Without it, finding SGD at the end could mean that nothing
  // had ever changed.
  expect(present()).toBe('USD');
  await goBack();
  expect(present()).toBe('SGD');
});
