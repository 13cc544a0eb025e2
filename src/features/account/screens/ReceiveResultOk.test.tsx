import { fireEvent, screen } from '@testing-library/react-native';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { server, answer } = prepareScreenTests();
const QUERY = '/fomoPay/query';

it('leads to the bill of the order as soon as there is one', async () => {
  await openScreen('ReceiveResultOk', { orderNo: 'A 1' });
  fireEvent.press(screen.getByText('View Details'));
  await pass();
  expect(frontRoute()?.name).toBe('ReceiveResultOk');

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

it('shows no success for an order that has failed after all', async () => {
  await openScreen('ReceiveResultOk', { orderNo: 'A 1' });
  await answer(QUERY, { amount: '52', orderState: '3' });
  expect(screen.queryByText('Payment Successful')).toBeNull();
  screen.getByText('Payment failed');
});

it('leads back to the account, and never from there to the payment again', async () => {
  const below = (['TabBar', 'TessaryIndex', 'TessaryDigitalAssets'] as const).map((name) => ({
    name,
  }));
  await openScreen('ReceiveResultOk', { orderNo: 'A 1' }, below);
  await answer(QUERY, { amount: '52', orderState: '2' });
  await press('Back');
  expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar', 'TessaryIndex']);
});
