import productFile from '../../pages/site/h5/products.json';
import { STATIC_PATH } from '../../server/publicFiles';
import { siteAddress } from '../../server/webSite';
import { Refusal } from '../../wire/answerCodes';
import type { Language, Text } from '../../wire/Language';
import type { RewardProgramme } from '../cards/records';

type Face = { code: string; image: string; back: string };

/** A card as the product pages tell of it, too. */
export type Product = {
  productId: number;
  /** Its number where applications are made. */
  channelCreditCardId: number;
  productCode: string;
  /** The last part of its page's address. */
  page: string;
  name: Text;
  summary: Text;
  description: Text;
  image: string;
  /** The network that it pays by: "1" Visa, "2" UnionPay, "4" Mastercard. */
  issuer: string;
  type: string;
  /** The programme that it comes with. */
  rewards?: RewardProgramme;
  benefits: string[];
  faces?: Face[];
  featured?: boolean;
  isPremium?: boolean;
  /** Takes no add-on cards. */
  isAlone?: boolean;
  isLite?: boolean;
};

export const products = productFile as readonly Product[];

/** The page of a product, which tells by the query what it shows. */
export function productPage(product: Product, origin: string): string {
  const { productId, channelCreditCardId, page } = product;
  const query = new URLSearchParams({
    productId: String(productId),
    channelCreditCardId: String(channelCreditCardId),
  });
  return `${siteAddress(origin)}/h5/card-detail/${page}?${query}`;
}

/** What lies in the answers for one customer. */
export function describeProduct(product: Product, language: Language, origin: string) {
  const { productId, channelCreditCardId } = product;
  const addressOf = (image: string) => `${origin}${STATIC_PATH}${image}`;
  return {
    channelCreditCardId,
    channelCardName: product.name[language],
    channelCardDescribe: product.description[language],
    featuredDesc: product.summary[language],
    channelCardShowImage: addressOf(product.image),
    // Of a product with faces, the back is that of the chosen one.
    channelCardBackImage: product.faces
      ? undefined
      : addressOf(product.image.replace('.svg', '-back.svg')),
    appLink: productPage(product, origin),
    suggestFlag: product.featured ? 1 : 0,
    recommend: product.isAlone ? 0 : 1,
    vipFlag: product.isPremium ? 1 : 0,
    productList: [
      {
        productId,
        productCode: product.productCode,
        productStyle: product.isLite ? 1 : 0,
        tenRovuvFlag: Boolean(product.isLite),
        fixedLimit: product.isLite ? '1' : '0',
        minLimit: 500_00,
        maxLimit: 20_000_00,
        preCreditLimitStep: 100_00,
        ...(product.faces && {
          productFaceGroup: 'Corvel',
          productFaceList: product.faces.map(({ code, image, back }) => ({
            cardFaceCode: code,
            cardImage: addressOf(image),
            cardBackImage: addressOf(back),
          })),
        }),
      },
    ],
  };
}

export function findProduct(isWanted: (product: Product) => boolean): Product {
  const found = products.find(isWanted);
  if (found) return found;
  throw new Refusal(10070010, { en: 'This card is no longer offered.', zh: '该卡片已停止申请。' });
}
