/*
 * Drives the top-up form and its ordering hook together, from the keys a customer presses to the
 * request that goes out and the screen in front. Orders are held open until a test answers or
 * refuses them, which leaves time to move elsewhere in between. An account number put into the
 * store beforehand lets the order be sent; the last test goes without one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();
const CREATE = '/fomoPay/order/create/v2';

/**
 * Presses and then lets pending work pass, so that the next press finds the screen already
 * updated.
 */
async function tap(role: 'button' | 'checkbox', name?: string): Promise<void> {
  fireEvent.press(screen.getByRole(role, { name }));
  await pass();
}

/** Agrees and confirms an amount of 50. */
async function orderPayment(): Promise<void> {
  // Without a user id the form drops a confirmed amount silently, and no order would go out.
  UserInfoService.getInstance().saveUserInfo({ userId: 1 });
  await openScreen('TessaryDigitalAssets', { channelNo: 3 });
  await tap('checkbox');
  for (const name of ['5', '0', 'Confirm']) await tap('button', name);
}

it.each([
  { who: 'who has stayed', opened: 'PaymentWebview' },
  { who: 'who has left', opened: 'TessaryToken' },
])('after the order $who sees $opened', async ({ opened }) => {
  const account = { currency: 'SGD' as const, cardNumber: '885' };
  act(() => void appStore.dispatch(userSlice.actions.setVACardInfo({ SGD: account })));
  await orderPayment();
  expect(server.lastCallTo('/fomoPay/fee')?.body).toEqual({ userId: 1 });
  // The order is still unanswered here, so the form has lost the focus by the time the answer
  // comes and must not open the payment page.
  if (opened === 'TessaryToken') act(() => navigationRef.navigate(opened));
  const sent = await answer(CREATE, { orderNo: 'F1' });
  // The 50 from the keypad goes out as 5000, in cents.
  expect(sent).toMatchObject({ repaymentCardNo: '885', repaymentAmount: '5000' });
  expect(frontRoute()?.name).toBe(opened);
});

it('brings the keypad back once an order has failed', async () => {
  const account = { currency: 'SGD' as const, cardNumber: '885' };
  act(() => void appStore.dispatch(userSlice.actions.setVACardInfo({ SGD: account })));
  await orderPayment();
  await pass(1000);
  // The key has to be gone first; otherwise the later press wouldn't prove that the keypad came
  // back.
  expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull();
  await refuse(CREATE);
  await pass(1000);
  await tap('button', 'Confirm');
  expect(server.callsTo(CREATE)).toHaveLength(2);
});

it('brings the keypad back to whoever returns without having paid', async () => {
  const account = { currency: 'SGD' as const, cardNumber: '885' };
  act(() => void appStore.dispatch(userSlice.actions.setVACardInfo({ SGD: account })));
  await orderPayment();
  await answer(CREATE, { orderNo: 'F1' });
  expect(frontRoute()?.name).toBe('PaymentWebview');
  await pass(1000);
  await goBack();
  await pass(1000);
  // Nothing is typed again: the amount confirmed before is still there to be ordered.
  await tap('button', 'Confirm');
  expect(server.callsTo(CREATE)).toHaveLength(2);
});

it('makes no order for an account that was never opened', async () => {
  appConfigCache.update({ prompt: {} });
  act(() => void appStore.dispatch(forgetCustomer()));
  await orderPayment();
  // An account record without a number sends the customer to the consent page before an order is
  // created.
  await answer('/accountBasicInfos', {});
  expect(server.lastCallTo(CREATE)).toBeUndefined();
  expect(frontRoute()?.name).toBe('TessaryAgree');
});
