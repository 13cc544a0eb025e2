import { buildSettings } from '@/platform/buildSettings';
import {
  buildUnionPayAuthRedirect,
  getUrlParams,
  isUserAuth,
  matchFomoPayNavigation,
  matchTripleANavigation,
  matchUnionPayPay,
  UNION_PAY_USER_AUTH,
} from './paymentPages';

test.each([
  ['https://a.example/?a=1&b=x%20y', { a: '1', b: 'x y' }],
  ['https://a.example/?a=1?b=2', { a: '1b' }],
  ['https://a.example/?a=x+y=z&a=%E0&c', { a: '%E0', c: '' }],
  ['https://a.example/', {}],
])('reads the parameters of %s', (url, params) => {
  expect(getUrlParams(url)).toEqual(params);
  expect(getUrlParams(url, 'a')).toBe((params as { a?: string }).a ?? '');
});

const site = buildSettings.pagesUrl;

test.each([
  ['/h5/fomopay?type=0&orderNo=7', { kind: 'close' }],
  ['/h5/fomopay?type=1&orderNo=7', { kind: 'success', orderNo: '7' }],
  ['/h5/fomopay?type=1', undefined],
  ['/pay?orderNo=7', undefined],
])('a card payment page at %s', (path, end) => {
  expect(matchFomoPayNavigation(`${site}${path}`)).toEqual(end);
});

test.each([
  ['/h5/triplea?type=0&payment_reference=7', { kind: 'close' }],
  ['/h5/triplea?type=1&payment_reference=7', { kind: 'success', paymentReference: '7' }],
  ['/h5/triplea?type=1', undefined],
])('a token payment page at %s', (path, end) => {
  expect(matchTripleANavigation(`${site}${path}`)).toEqual(end);
});

test.each([
  'https://a.example',
  `${site}.a.example`,
  `https://a.example/?next=${site}`,
  `${site}/pay?next=`,
])('takes no page for a return that only names one: %s', (start) => {
  for (const type of [0, 1]) {
    const query = `type=${type}&orderNo=7&payment_reference=7`;
    expect(matchFomoPayNavigation(`${start}/h5/fomopay?${query}`)).toBeUndefined();
    expect(matchTripleANavigation(`${start}/h5/triplea?${query}`)).toBeUndefined();
  }
});

const userAuth = (redirectUrl: string) =>
  `https://gateway.example/api/userAuth?redirectUrl=${encodeURIComponent(redirectUrl)}`;

test.each([
  ['https://m.example/p?id=5', 'https://m.example/p?id=5&respCode=00&userAuthCode=C', { id: '5' }],
  ['https://m.example/p', 'https://m.example/p?respCode=00&userAuthCode=C', {}],
])('answers for the customer to %s', (redirectUrl, url, params) => {
  expect(buildUnionPayAuthRedirect(userAuth(redirectUrl), 'C')).toEqual({ url, params });
});

it('answers to the page of the network alone, not to one that names it', () => {
  expect(isUserAuth(`https://${UNION_PAY_USER_AUTH}redirectUrl=x`)).toBe(true);
  expect(isUserAuth(`https://a.example/?next=https://${UNION_PAY_USER_AUTH}`)).toBe(false);
});

it('has nobody to answer to without an address', () => {
  expect(buildUnionPayAuthRedirect(userAuth(''), 'C')).toBeUndefined();
});

it('reads amount and currency in any case, and leaves the order as it came', () => {
  const order = 'TXNAMT=250&CURRENCYOBJ=702&Sign=aB%2Fc';
  expect(matchUnionPayPay(`https://m.example/api/pay?${order}?more`)).toEqual({
    txnAmt: '250',
    currencyObj: '702',
    payOrderInfo: order,
  });
  expect(matchUnionPayPay(`https://m.example/pay?${order}`)).toBeUndefined();
});
