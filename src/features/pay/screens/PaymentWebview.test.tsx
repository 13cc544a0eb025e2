/*
 * Drives the payment web view through its three providers without a real browser. The helpers play
 * the browser's part: they report a navigation, ask whether an address may load, or post a page's
 * message. The tests then look at the open routes and the server calls to see where the customer
 * ended up.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { pageAddress } from '@/engine/environment/pageAddress';
import { card } from '@/testing/card';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { UNION_PAY_USER_AUTH } from '../webview/paymentPages';

const { server, answer, refuse } = prepareScreenTests();

/**
 * Looked up anew on each call, since a step may have put another page in front. It throws unless
 * exactly one web view is found.
 */
const page = () => screen.UNSAFE_getByType('WebView' as never);

async function moveTo(url: string) {
  const view = page();
  const navigation = { url, title: '', canGoBack: false };
  // Android tells of a page when it begins and when it has loaded.
  await act(async () => {
    // Both events carry the same address, so a handler that acts on each of them would leave the
    // page twice.
    fireEvent(view, 'navigationStateChange', navigation);
    fireEvent(view, 'navigationStateChange', navigation);
  });
  await pass();
}

/**
 * Resolves to the handler's own answer: false keeps the web view from loading the address.
 */
const load = (url: string) =>
  act(async () => page().props.onShouldStartLoadWithRequest({ url }) as boolean);

const say = (message: object) =>
  act(async () => {
    const nativeEvent = { data: JSON.stringify(message), url: 'https://pay.example' };
    fireEvent(page(), 'message', { nativeEvent });
  });

/**
 * The order number stays percent-encoded. Decoded it would read "7/..&", whose ampersand would end
 * the parameter early.
 */
const SUBMIT = '/fomoPay/order/submit/v2?orderNo=7%2F..%26';

it('submits the order of a card page and goes on to the next one', async () => {
  const url = 'https://pay.example/?orderNo=7%2F..%26';
  const paidInto = { currency: 'USD', creditCard: card } as const;
  await openScreen('PaymentWebview', { provider: 'fomopay', url, ...paidInto });
  await say({ method: 'fomopayDone', transactionOptions: { id: 1 } });
  // A refused submission leaves the page where it was, so the customer can send it again.
  await refuse(SUBMIT);
  expect(frontRoute()?.params).toMatchObject({ url });
  await say({ method: 'fomopayDone' });
  // The second message carries no options, and the request still sends an empty object for them.
  expect(await answer(SUBMIT, 'https://bank.example/?a=1')).toEqual({ transactionOptions: {} });
  // The bank's address has no order number of its own; the page appends it, still encoded, after
  // "a=1".
  expect(frontRoute()).toMatchObject({
    name: 'PaymentWebview',
    params: { provider: 'fomopay', url: 'https://bank.example/?a=1&orderNo=7%2F..%26' },
  });
  expect(openRoutes()).toHaveLength(2);
  expect(server.callsTo(SUBMIT)).toHaveLength(2);

  await moveTo(pageAddress('/h5/fomopay?type=1&orderNo=7'));
  // The currency and card were given to the first page only, so finding them here proves that the
  // second page carried them along.
  expect(frontRoute()).toMatchObject({ name: 'ReceiveResultOk', params: paidInto });
});

// In these rows type=0 leads to the tab bar and type=1 to a result screen. The order number comes
// from orderNo for one provider and from payment_reference for the other.
it.each([
  ['fomopay', 'fomopay?type=0&orderNo=7', 'TabBar', undefined],
  ['fomopay', 'fomopay?type=1&orderNo=7', 'ReceiveResultOk', { orderNo: '7' }],
  ['triplea', 'triplea?type=0', 'TabBar', undefined],
  ['triplea', 'triplea?type=1&payment_reference=7', 'ResultPageTripleA', { orderNo: '7' }],
] as const)('%s leads back from %s, once', async (provider, end, route, params) => {
  const below = [{ name: 'PaySetting' } as const, { name: 'TabBar' } as const];
  await openScreen('PaymentWebview', { provider, url: 'https://pay.example' }, below);
  await moveTo(pageAddress(`/h5/${end}`));
  expect(frontRoute()).toMatchObject({ name: route, ...(params && { params }) });
});

it("answers for the customer on the card network's page, and pays its order", async () => {
  const extraObj = { txnId: 'T', userAuthCode: 'C', accountName: 'Tea House', qrcodeCode: 'QR' };
  const url = 'https://gateway.example/order';
  await openScreen('PaymentWebview', { provider: 'unionpay', url, extraObj });
  const redirectUrl = encodeURIComponent('https://m.example/p?txnId=T2');
  const userAuth = `https://${UNION_PAY_USER_AUTH}`;
  // Without an address to return to, the authorisation page is not loaded.
  expect(await load(`${userAuth}redirectUrl=`)).toBe(false);
  expect(await load(`${userAuth}redirectUrl=${redirectUrl}`)).toBe(true);
  await pass();
  expect(openRoutes()).toHaveLength(2);
  // The redirect address gains the response code and the customer's auth code. Its own txnId, T2,
  // replaces the T that the screen was opened with.
  expect(frontRoute()?.params).toEqual({
    provider: 'unionpay',
    url: 'https://m.example/p?txnId=T2&respCode=00&userAuthCode=C',
    extraObj: { ...extraObj, txnId: 'T2' },
  });

  // This address names no amount, so the load is stopped and the customer gets a message instead
  // of a payment.
  expect(await load('https://m.example/api/pay?currencyObj=702')).toBe(false);
  expect(screen.getByText(/^Only Velk personal and merchant/)).toBeTruthy();
  expect(await load('https://m.example/api/pay?TXNAMT=1050&CurrencyObj=702&Sign=aB%2F')).toBe(
    false,
  );
  await pass();
  // The amount arrives in cents: 1050 becomes 10.5, and currency 702 becomes SGD. The query is
  // passed on as it came, with "%2F" still encoded.
  expect(frontRoute()).toMatchObject({
    name: 'PayStack',
    params: {
      QRData: {
        payType: 4,
        amount: 10.5,
        currency: 'SGD',
        fixedAmountFlag: 1,
        txnId: 'T2',
        accountName: 'Tea House',
        qrcodeCode: 'QR',
        payOrderInfo: 'TXNAMT=1050&CurrencyObj=702&Sign=aB%2F',
      },
    },
  });
  // Nobody goes back to the page and has the same order paid again.
  expect(openRoutes()).toHaveLength(2);
});
