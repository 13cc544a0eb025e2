/*
 * Answers the calls that list cards and lead into an application. Products come from the one
 * shared list, and where an answer shows a card, describeProduct builds it in the caller's
 * language with addresses on the caller's origin. Only the scan call stands under open; the others
 * get a customer. The two spare-card calls belong together: the first offers the lite products,
 * the second adds the chosen one to an application that the customer already has.
 */
import { siteAddress } from '../../server/webSite';
import { isRecord } from '../../wire/openEnvelope';
import type { Area } from '../Area';
import { savedApplicationsOf } from '../application-forms/records';
import { openSignOn } from '../application-forms/register';
import { applicationsOf } from '../applications/records';
import type { Fields } from '../Fields';
import { readProductCode } from './productCodes';
import { describeProduct, findProduct, type Product, products } from './products';

/** The cards that can be applied for, and the ways into an application. */
export const catalogue: Area = {
  open: {
    '/velk-apply-online/credit/product/info/getScan': ({ fields, origin }) =>
      readProductCode(fields.text('scanUrl'), origin),
  },
  signedIn: {
    '/velk-apply-online/card/apply/login/queryRovuvList/v5': ({ fields, language, origin }) => {
      // The filters are joined by "and", and one that the call leaves out excludes nothing.
      const found = products.filter((product) => fits(product, fields));
      // Nothing at all stands for an empty list here.
      if (found.length === 0) return undefined;
      return found.map((product) => describeProduct(product, language, origin));
    },
    '/velk-apply-online/credit/product/info/getCardDataByProductId': ({
      fields,
      language,
      origin,
    }) => {
      const id = fields.number('productId');
      // findProduct throws a refusal when no product has the id, so describeProduct is never
      // reached without one.
      const product = findProduct(({ productId }) => productId === id);
      return describeProduct(product, language, origin);
    },
    '/velk-apply-online/myinfo/getAuthoriseUrl/v3': ({ customer, origin }) => ({
      requestUrl: `${siteAddress(origin)}/sign-on?state=${openSignOn(customer)}`,
    }),

    '/velk-apply-online/card/apply/login/queryRecommendCard': ({ fields, language, origin }) => {
      // This number is compared with channelCreditCardId, not with productId. The card that has it
      // is left out, and so are premium ones.
      const id = fields.number('channelCardId');
      return products
        .filter((product) => product.channelCreditCardId !== id && !product.isPremium)
        .map((product) => describeProduct(product, language, origin));
    },
    '/velk-apply-online/card/apply/login/checkApplyCardType': ({ customer }) =>
      savedApplicationsOf(customer).map(({ number }) => ({ channelApplyNo: number })),

    '/velk-apply-online/card/apply/login/querySpareApplyCard': ({ fields, language, origin }) => {
      // Entries that are not records are dropped first, so that productId can be read from the
      // rest. Number() lets the text "12" match the id 12 as well.
      const applied = fields.list('cardAndProductList').filter(isRecord);
      const isApplied = ({ productId }: Product) =>
        applied.some((entry) => Number(entry.productId) === productId);
      // A single lite product among those applied for is enough to offer no spare card at all.
      if (products.some((product) => product.isLite && isApplied(product))) return [];
      return products
        .filter(({ isLite }) => isLite)
        .map((product) => ({ ...describeProduct(product, language, origin), ...idsOf(product) }));
    },
    '/velk-apply-online/card/apply/login/saveSpareApplyCard': ({ customer, fields }) => {
      // Only the first record counts. If there is none, the id becomes NaN, which equals no
      // productId, so findProduct refuses before any application is touched.
      const [chosen] = fields.list('cardAndProductList').filter(isRecord);
      const id = Number(chosen?.productId);
      const { productCode } = findProduct(({ productId }) => productId === id);
      const number = fields.text('channelApplyNo');
      // Searched among this customer's applications only, so no card can be added to somebody
      // else's.
      const application = applicationsOf(customer).find((one) => one.number === number);
      application?.cards.push({ productCode, isSpare: true });
      return true;
    },
  },
};

/**
 * Puts productId at the top level of a spare card's answer, where describeProduct has it only
 * inside productList.
 */
const idsOf = ({ productId, channelCreditCardId }: Product) => ({ productId, channelCreditCardId });

/**
 * A missing issuer or type falls back to the product's own and so matches itself. With cardIssuer
 * "2" and nothing else, every product of issuer "2" passes, whatever its type or benefits.
 */
function fits({ issuer, type, benefits }: Product, fields: Fields): boolean {
  const issuerWanted = fields.optionalText('cardIssuer') ?? issuer;
  const typeWanted = fields.optionalText('cardType') ?? type;
  const benefit = fields.optionalText('cardFollowingBenefits');
  return issuerWanted === issuer && typeWanted === type && (!benefit || benefits.includes(benefit));
}
