import Decimal from 'decimal.js';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { answerOf, number, record, required, text } from '@/engine/http/readers';
import type { GatewayFee } from '@/engine/store/slices/repaymentSlice';
import type { Post } from '@/services/requests/post';

const gatewayFee = record({ fee: required(number), feeMinium: required(number) });

/** The fee of the card gateway, in percent. Top-ups of the account name the customer. */
export async function fetchGatewayFee(
  post: Post,
  customer?: { userId: string | number | undefined },
): Promise<GatewayFee> {
  const path = '/velk-service-user/fomoPay/fee';
  const { fee, feeMinium } = await post(path, customer).then(answerOf(gatewayFee));
  return { fee: new Decimal(fee).times(100).toDecimalPlaces(2).toNumber(), feeMinium };
}

const hostedPage = record({ hostedUrl: required(text) });

/** Gives the address of the page on which the order is paid with tokens. */
export async function submitTripleAOrder(post: Post, orderNo: string): Promise<string> {
  const path = '/velk-virtual-account/triplea/order/submit';
  const { hostedUrl } = await post(path, { orderNo }).then(answerOf(hostedPage));
  return hostedUrl;
}

/** What the server knows of an order of the card gateway: each page reads what it shows. */
export function queryFomoPayOrder(post: Post, orderNo: string): Promise<unknown> {
  const path = '/velk-virtual-account/virtualAccount/fomoPay/query';
  return post(path, { orderNo }, { params: { orderNo } });
}

type FomoPayFormQuery = Readonly<Record<string, string | number | undefined>>;

/** The page of the card gateway that takes an order's money. What isn't known stays empty there. */
export function cardGatewayPage(query: FomoPayFormQuery): string {
  const fields = Object.entries(query).map(
    ([name, value = '']) => `${name}=${encodeURIComponent(value)}`,
  );
  return `${appConfigCache.get().fomopayFormUrl}/?${fields.join('&')}`;
}
