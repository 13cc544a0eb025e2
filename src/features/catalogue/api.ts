import {
  answerOf,
  listOf,
  mark,
  number,
  type Reader,
  record,
  required,
  text,
  textOrNumber,
} from '@/engine/http/readers';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import type { Post } from '@/services/requests/post';

const APPLY = '/velk-apply-online/card/apply/login';

const face = record({ cardFaceCode: required(text), cardImage: text, cardBackImage: text });

const productFields = {
  channelCreditCardId: textOrNumber,
  channelCardName: text,
  channelCardDescribe: text,
  featuredDesc: text,
  channelCardShowImage: text,
  channelCardType: text,
  productId: textOrNumber,
  productCode: text,
  appLink: text,
  applyLink: text,
  // Both count as the numbers that they are, not as texts of them.
  suggestFlag: mark,
  recommend: mark,
  vipFlag: number,
  productFaceList: optional(listOf(face)),
  productFaceGroup: text,
  productStyle: number,
  tenRovuvFlag: mark,
  fixedLimit: text,
  minLimit: number,
  maxLimit: number,
  preCreditLimitStep: number,
  imtokenFlag: mark,
};

const productEntry = record({
  ...productFields,
  productList: optional(listOf(record(productFields))),
});

/** A list that may be absent, and then replaces no other. */
function optional<Item>(readList: Reader<Item[]>): Reader<Item[] | undefined> {
  return (value) => (Array.isArray(value) ? readList(value) : undefined);
}

/**
 * A card product: an entry of the catalogue with its first product's fields laid over its own. One
 * that can't be named in an application is left out.
 */
export function product(value: unknown): ApplyCardProduct | undefined {
  const entry = productEntry(value);
  const merged = { ...entry, ...entry?.productList?.[0] };
  const { productId, channelCreditCardId } = merged;
  if (productId === undefined || channelCreditCardId === undefined) return undefined;
  return { ...merged, productId, channelCreditCardId };
}

/** The product list takes whatever its caller wants to be asked for. */
export async function fetchProducts(post: Post, query: object): Promise<ApplyCardProduct[]> {
  return post(`${APPLY}/queryRovuvList/v5`, { ...query }).then(answerOf(listOf(product)));
}

const signOnAddress = record({ requestUrl: required(text) });

export async function fetchSignOnAddress(post: Post): Promise<string> {
  const path = '/velk-apply-online/myinfo/getAuthoriseUrl/v3';
  return (await post(path, { version: 'v2' }).then(answerOf(signOnAddress))).requestUrl;
}
