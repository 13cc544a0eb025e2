/*
 * Drives the receipt of a gateway payment through a fake server: each test opens the screen with
 * an order number, answers the order query and checks the text shown or the routes left open. The
 * query stays unanswered until a test answers it, so the screen can also be checked while it is
 * still loading. Two tests put routes below the screen, because going back depends on them.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { card } from '@/testing/card';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { server, answer } = prepareScreenTests();
const QUERY = '/fomoPay/query';

it('leads to the bill of the order as soon as there is one', async () => {
  await openScreen('ReceiveResultOk', { orderNo: 'A 1' });
  // The order has not arrived yet, so this press must do nothing.
  fireEvent.press(screen.getByText('View Details'));
  await pass();
  expect(frontRoute()?.name).toBe('ReceiveResultOk');

  // Amount and state go in as strings, yet the bill gets numbers: '52' becomes 52 and '2' becomes
  // 2.
  const order = { amount: '52', orderState: '2', postingTime: '2026-12-30 10:00:00' };
  expect(server.lastCallTo(QUERY)?.body).toEqual({ orderNo: 'A 1' });
  server.lastCallTo(QUERY)?.answer(order);
  await pass();
  expect(screen.getByText('30 Dec 2026 10:00:00')).toBeTruthy();
  fireEvent.press(screen.getByText('View Details'));
  await pass();
  expect(frontRoute()).toMatchObject({
    name: 'TessaryTransactionBill',
    params: { billDetail: { amount: 52, orderState: 2 } },
  });
});

it.each([
  ['1', 'Payment Successful'],
  ['2', 'Payment Successful'],
  ['3', 'Payment failed'],
])('says nothing of an order before its state is known: %s', async (orderState, title) => {
  await openScreen('ReceiveResultOk', { orderNo: 'A 1' });
  // Both possible titles begin with "Payment ", so this one pattern rules out success and failure
  // alike.
  expect(screen.queryByText(/^Payment /)).toBeNull();
  await answer(QUERY, { amount: '52', orderState });
  screen.getByText(title);
  screen.getByText('Posted');
});

it('leads back to the account, and never from there to the payment again', async () => {
  // TessaryDigitalAssets lies between the account and the receipt; going back must drop both, or
  // the customer would land in the payment again.
  const below = (['TabBar', 'TessaryIndex', 'TessaryDigitalAssets'] as const).map((name) => ({
    name,
  }));
  await openScreen('ReceiveResultOk', { orderNo: 'A 1' }, below);
  await answer(QUERY, { amount: '52', orderState: '2' });
  await press('Back');
  expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar', 'TessaryIndex']);
});

it('names the card that was repaid, and leads home from it', async () => {
  const below = (['TabBar', 'Repayment'] as const).map((name) => ({ name }));
  const creditCard = { ...card, currency: 'USD' } as const;
  await openScreen('ReceiveResultOk', { orderNo: 'A 1', currency: 'USD', creditCard }, below);
  await answer(QUERY, { amount: '52', orderState: '2' });
  screen.getByText('Travel Card');
  screen.getByLabelText('US$ 52.00');
  // With a card there is no account bill to lead to, so the second button is absent.
  expect(screen.queryByText('View Details')).toBeNull();
  await press('Back');
  expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar']);
});
