/*
 * Pins down what the two gateway calls send and read, against a fake server. The same cases run
 * over both functions, since they share the way a receiver is described and differ in subject,
 * fallback name and category.
 */
import { postQuietly } from '@/services/requests/postQuietly';
import { FakeServer } from '@/testing/FakeServer';
import { createFomoPayOrder, createTripleAOrder, type GatewayReceiver } from './api';

const server = new FakeServer();
beforeEach(() => server.start());
afterEach(() => server.stop());

const toAccount: GatewayReceiver = { currency: 'SGD', accountNumber: '885', card: undefined };
/**
 * Holds an account number as well, to show that the card goes before it.
 */
const toCard: GatewayReceiver = {
  currency: 'USD',
  accountNumber: '885',
  card: { cardNo: 'seven', cardProductName: 'Travel Card' },
};

/**
 * Both subjects come with 8050, the cents of the 80.5 that each case orders.
 */
const fomoPay = { subject: 'Brevan Fomo Pay Repayment', repaymentAmount: '8050' };
const tripleA = { subject: 'Triple-A to velk cards app', repaymentAmount: '8050' };
const account = { repaymentCardNo: '885', currencyCode: 'SGD', orderCategory: 'VA_RECHARGE' };
/**
 * Has no category: one gateway leaves it out for a card, the other adds its own below.
 */
const card = { repaymentCardNo: 'seven', currencyCode: 'USD', cardProductName: 'Travel Card' };

it.each([
  [createFomoPayOrder, toAccount, { ...fomoPay, ...account, cardProductName: 'Fomopay VA' }],
  [createFomoPayOrder, toCard, { ...fomoPay, ...card }],
  [createTripleAOrder, toAccount, { ...tripleA, ...account, cardProductName: 'Triple-A VA' }],
  [createTripleAOrder, toCard, { ...tripleA, ...card, orderCategory: 'CREDIT_REPAYMENT' }],
])('%p names what it pays into, and the amount in cents', async (create, receiver, sent) => {
  // An order number is all that either reader requires, so one answer serves both.
  server.when('', (call) => call.answer({ orderNo: 'G1' }));
  await create(postQuietly, receiver, 80.5);
  expect(server.calls.map(({ body }) => body)).toEqual([sent]);
});

it.each([createFomoPayOrder, createTripleAOrder])(
  '%p orders nothing for a card that is still being made',
  async (create) => {
    // An empty card number stands for a card that is not issued yet.
    const receiver = { ...toCard, card: { cardNo: '', cardProductName: 'Travel Card' } };
    await expect(create(postQuietly, receiver, 80.5)).rejects.toThrow();
    // The rejection alone could also come after a request, so the calls are checked too.
    expect(server.calls).toEqual([]);
  },
);

it('reads the figures of an order of the card gateway in cents', async () => {
  // Mixes numbers and text on purpose of the reader: both forms must end as major units.
  const order = {
    orderNo: 'G1',
    repaymentAmount: 8050,
    totalAmountExchange: '6142',
    feeAmount: 200,
  };
  server.when('', (call) => call.answer(order));
  expect(await createFomoPayOrder(postQuietly, toAccount, 80.5)).toEqual({
    orderNo: 'G1',
    repaymentAmount: 80.5,
    totalAmountExchange: 61.42,
    feeAmount: 2,
  });
});
