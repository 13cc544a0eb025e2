import {
  answerOf,
  listAnswerOf,
  listOf,
  mark,
  number,
  type Read,
  type Reader,
  record,
  required,
  setOrNot,
  text,
  textOrNumber,
} from '@/engine/http/readers';
import type {
  AppliedProduct,
  ApplyCardProduct,
  ScannedProductCode,
} from '@/engine/store/records/applicationRecords';
import type { ApplicationType, CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import { isRecord } from '@/engine/utilities/isRecord';
import type { Post } from '@/services/requests/post';

const APPLY = '/velk-apply-online/card/apply/login';

const face = record({ cardFaceCode: required(text), cardImage: text, cardBackImage: text });

const productFields = {
  channelCreditCardId: textOrNumber,
  channelCardName: text,
  channelCardDescribe: text,
  featuredDesc: text,
  channelCardShowImage: text,
  channelCardBackImage: text,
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
  tenRovuvFlag: setOrNot,
  fixedLimit: text,
  minLimit: number,
  maxLimit: number,
  preCreditLimitStep: number,
  imtokenFlag: setOrNot,
};

const productEntry = {
  ...productFields,
  productList: optional(listOf(record(productFields))),
};

/** A list that may be absent, and then replaces no other. */
function optional<Item>(readList: Reader<Item[]>): Reader<Item[] | undefined> {
  return (value) => (Array.isArray(value) ? readList(value) : undefined);
}

/**
 * A card product: an entry of the catalogue with its first product's fields laid over its own. One
 * that can't be named in an application is left out.
 */
export function product(value: unknown): ApplyCardProduct | undefined {
  const entry = record(productEntry)(value);
  const merged = { ...entry, ...entry?.productList?.[0] };
  const { productId, channelCreditCardId } = merged;
  if (productId === undefined || channelCreditCardId === undefined) return undefined;
  return { ...merged, productId, channelCreditCardId };
}

/** A product that another screen hands over, as it was chosen there. */
export const chosenProduct: Reader<ApplyCardProduct | undefined> = record({
  ...productEntry,
  productId: required(textOrNumber),
  channelCreditCardId: required(textOrNumber),
  selCardFaceImage: text,
});

/** The product list takes whatever its caller wants to be asked for. */
export async function fetchProducts(post: Post, query: object): Promise<ApplyCardProduct[]> {
  return post(`${APPLY}/queryRovuvList/v5`, { ...query }).then(listAnswerOf(product));
}

const signOnAddress = record({ requestUrl: required(text) });

export async function fetchSignOnAddress(post: Post): Promise<string> {
  const path = '/velk-apply-online/myinfo/getAuthoriseUrl/v3';
  return (await post(path, { version: 'v2' }).then(answerOf(signOnAddress))).requestUrl;
}

export function fetchProduct(
  post: Post,
  productId: string | number | undefined,
): Promise<ApplyCardProduct> {
  const path = '/velk-apply-online/credit/product/info/getCardDataByProductId';
  return post(path, { productId }).then(answerOf(required(product)));
}

/** The cards that may be applied for together with this one. */
export function fetchAddOns(
  post: Post,
  applicationType: ApplicationType,
  channelCardId: ApplyCardProduct['channelCreditCardId'],
): Promise<ApplyCardProduct[]> {
  const path = `${APPLY}/queryRecommendCard`;
  return post(path, { applicationType, channelCardId }).then(listAnswerOf(product));
}

const begunApplications = listAnswerOf(record({ channelApplyNo: text }));

/** The number of an application that is under way already, if there is one. */
export async function checkApplyCardType(post: Post): Promise<string | undefined> {
  const path = `${APPLY}/checkApplyCardType`;
  const [first] = await post(path).then(begunApplications);
  return first?.channelApplyNo;
}

const spareCard = record({
  productId: required(textOrNumber),
  channelCreditCardId: required(textOrNumber),
  channelCardName: text,
  channelCardShowImage: text,
});

export type SpareCard = Read<typeof spareCard>;

/** What can be added to an application that has been submitted. */
export function fetchSpareCards(post: Post, cardAndProductList: readonly AppliedProduct[]) {
  const path = `${APPLY}/querySpareApplyCard`;
  return post(path, { cardAndProductList }).then(listAnswerOf(spareCard));
}

const submittedApplication = record({ channelApplyNo: required(text), cardNames: listOf(text) });

/** The names of the cards that a submitted application is for. */
export async function fetchAppliedCardNames(
  post: Post,
  channelApplyNo: string | undefined,
): Promise<string[]> {
  const applications = await post(`${APPLY}/queryUserApplications`).then(
    listAnswerOf(submittedApplication),
  );
  const application = applications.find((one) => one.channelApplyNo === channelApplyNo);
  if (!application) throw new Error('The application is not listed yet');
  return application.cardNames;
}

/** Gives whether the card was added. */
export async function saveSpareCard(
  post: Post,
  { productId, channelCreditCardId }: SpareCard,
  channelApplyNo: string | undefined,
): Promise<boolean> {
  const cardAndProductList = [{ productId, channelCreditCardId }];
  const answer = await post(`${APPLY}/saveSpareApplyCard`, { cardAndProductList, channelApplyNo });
  return isRecord(answer) ? Object.keys(answer).length > 0 : Boolean(answer);
}

/** The vendor's check has opened the application. If it told no number, the first save did. */
export const checkedNumberOf = ({ jumioApplyNo, channelApplyNo }: CardApplyState): string =>
  jumioApplyNo || channelApplyNo;

/** Hands an application in again that was begun with the vendor's identity check. */
export function submitCheckedApplication(post: Post, application: CardApplyState) {
  const { passthrough, applicationType, myinfoApplyNo, jumioInfoData } = application;
  return post(`${APPLY}/sumbitApplication/v5`, {
    ...passthrough,
    channelApplyNo: checkedNumberOf(application),
    applicationType,
    myinfoApplyNo,
    jumioAccountId: jumioInfoData?.accountId,
    jumioWorkflowExecutionId: jumioInfoData?.workflowExecutionId,
  });
}

const scannedCode = record({
  action: text,
  scanType: number,
  actionUrl: text,
  agentCode: text,
  appRoute: text,
});

/** Reads a product QR code. The answer may be empty. */
export function readScannedCode(post: Post, scanUrl: string): Promise<ScannedProductCode> {
  const path = '/velk-apply-online/credit/product/info/getScan';
  return post(path, { scanUrl }).then(answerOf(scannedCode));
}
