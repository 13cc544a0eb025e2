import { pageAddress } from '@/engine/environment/pageAddress';
import { decodeText } from '@/engine/utilities/decodeText';
import { isRecord } from '@/engine/utilities/isRecord';
import { buildSettings } from '@/platform/buildSettings';

/** What the address of a payment page asks of the application: to close it, or to show the outcome. */
type PageEnd<Reference> = { kind: 'close' } | ({ kind: 'success' } & Reference) | undefined;

export type PageParams = Record<string, string>;

/**
 * All parameters of an address, or the value of one, which is '' when it is missing. Further "?" in
 * the address are passed over, and what they part runs together.
 */
export function getUrlParams(url: string): PageParams;
export function getUrlParams(url: string, key: string): string;
export function getUrlParams(url: string, key?: string): PageParams | string {
  const query = url.split('?').slice(1).join('');
  const pairs = query
    .split('&')
    .map((pair) => pair.split('='))
    .filter(([name]) => name !== '')
    .map(([name = '', value = '']) => [name, decodeText(value)] as const);
  const params: PageParams = Object.fromEntries(pairs);
  if (key === undefined) return params;
  return Object.hasOwn(params, key) ? (params[key] ?? '') : '';
}

/** Gateways return to pages of our own. Any other address may name one, and says nothing by that. */
const isReturn = (url: string, page: string) => url.startsWith(pageAddress(page));

export function matchFomoPayNavigation(url: string): PageEnd<{ orderNo: string }> {
  if (isReturn(url, '/h5/fomopay?type=0')) return { kind: 'close' };
  const orderNo = isReturn(url, '/h5/fomopay?type=1') && getUrlParams(url, 'orderNo');
  return orderNo ? { kind: 'success', orderNo } : undefined;
}

type FomoPayDone = { method: 'fomopayDone'; transactionOptions?: unknown };

/** The card's details are entered, and the order can be submitted. */
export function isFomoPayDoneMessage(message: unknown): message is FomoPayDone {
  return isRecord(message) && message.method === 'fomopayDone';
}

export function matchTripleANavigation(url: string): PageEnd<{ paymentReference: string }> {
  if (isReturn(url, '/h5/triplea?type=0')) return { kind: 'close' };
  const paymentReference =
    isReturn(url, '/h5/triplea?type=1') && getUrlParams(url, 'payment_reference');
  return paymentReference ? { kind: 'success', paymentReference } : undefined;
}

/** Marks the page on which the card network has its customers identified. */
export const UNION_PAY_USER_AUTH = `${buildSettings.unionPayGatewayHost}/qrcGtwWeb-web/api/userAuth?`;

export const isUserAuth = (url: string) =>
  url.replace(/^https?:\/\//, '').startsWith(UNION_PAY_USER_AUTH);

/**
 * The application knows its customer, so it answers for the network's page: this is where that page
 * would lead, and what it says on the way.
 */
export function buildUnionPayAuthRedirect(
  url: string,
  userAuthCode: string,
): { url: string; params: PageParams } | undefined {
  const redirectUrl = getUrlParams(url, 'redirectUrl');
  if (!redirectUrl) return undefined;
  const joint = redirectUrl.includes('?') ? '&' : '?';
  return {
    url: `${redirectUrl}${joint}respCode=00&userAuthCode=${userAuthCode}`,
    params: getUrlParams(redirectUrl),
  };
}

type UnionPayOrder = {
  /** In cents, as the page wrote it. */
  txnAmt: string;
  /** The currency's numeric code. */
  currencyObj: string;
  /** The order as the network knows it, with its case and escapes. */
  payOrderInfo: string;
};

/** The order that the network's page hands over to be paid. */
export function matchUnionPayPay(url: string): UnionPayOrder | undefined {
  if (!url.includes('/api/pay?')) return undefined;
  const plain = decodeText(url.toLowerCase());
  return {
    txnAmt: getUrlParams(plain, 'txnamt'),
    currencyObj: getUrlParams(plain, 'currencyobj'),
    payOrderInfo: url.split('?')[1] ?? '',
  };
}
