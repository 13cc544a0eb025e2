import { mark, type Read, record, text, textOrNumber } from '@/engine/http/readers';
import type { ApplyCardProduct, ApplyExtras } from '@/engine/store/records/applicationRecords';

/** What everybody's page tells of the applicant and of who referred them. */
const referral = {
  staff_id: text,
  location: text,
  loyaltyProjectId: text,
  family: text,
  given: text,
  accountNumber: text,
  selCardFaceCode: text,
  utm_role: text,
};

const pageMessage = record({
  ...referral,
  productId: textOrNumber,
  segmentType: text,
  agreementType: text,
  agreementVersion: text,
  agreed: mark,
  /** "cardRecommend": the page was only opened to choose the face of a card that is chosen already. */
  h5Source: text,
  /** "cardRecommend": no further cards are offered. */
  source: text,
});

/** What a card's page posts when the customer taps its button to apply. */
export type CardApplyPageMessage = Read<typeof pageMessage>;

export const readPageMessage = (value: unknown) => pageMessage(value);

/** What the application takes over from the page. */
export function extrasOf(message: CardApplyPageMessage): ApplyExtras {
  const { segmentType, agreementType, agreementVersion, agreed } = message;
  return {
    ...referralOf(message),
    segmentType,
    agreementType,
    agreementVersion,
    agreed: agreed === undefined ? undefined : String(agreed),
  };
}

/** The same from an entitlement page, which knows neither segments nor agreements. */
export function referralOf(message: CardApplyPageMessage): ApplyExtras {
  const names = Object.keys(referral) as (keyof typeof referral)[];
  return Object.fromEntries(names.map((name) => [name, message[name]]));
}

const PRODUCTS_WITH_FACES = ['46', '47'];

export const hasFaceChoice = ({ productId }: Pick<ApplyCardProduct, 'productId'>) =>
  PRODUCTS_WITH_FACES.includes(String(productId));

const faceOf = ({ productFaceList }: ApplyCardProduct, code: string | undefined) =>
  productFaceList?.find(({ cardFaceCode }) => cardFaceCode === code);

/**
 * Whether only the face was missing of a card that is chosen already. A page may say so that was opened
 * by a link, when no such card is chosen: that is an application like any other.
 */
export const isFaceChoice = (
  message: CardApplyPageMessage | undefined,
  chosen: readonly ApplyCardProduct[],
): boolean =>
  message?.h5Source === 'cardRecommend' &&
  chosen.some(({ productId }) => String(productId) === String(message.productId));

/** What the journey knows after such a choice: the face is new, and of the rest only what was missing. */
export function withFaceExtras(known: ApplyExtras | undefined, told: ApplyExtras): ApplyExtras {
  const present = Object.entries(known ?? {}).filter(([, value]) => value);
  return { ...told, ...Object.fromEntries(present), selCardFaceCode: told.selCardFaceCode };
}

/** Gives the card that the message is about the face that was chosen for it; the others stay. */
export function withChosenFace(
  products: readonly ApplyCardProduct[],
  { productId, selCardFaceCode }: CardApplyPageMessage,
): ApplyCardProduct[] {
  return products.map((product) =>
    String(product.productId) === String(productId)
      ? { ...product, selCardFaceImage: faceOf(product, selCardFaceCode)?.cardBackImage }
      : product,
  );
}

/**
 * The product as it was chosen on its detail page, which decides how it looks in lists, too. Nothing
 * when it hasn't the face that was chosen.
 */
export function withFaceOfPage(
  product: ApplyCardProduct,
  { selCardFaceCode }: CardApplyPageMessage,
): ApplyCardProduct | undefined {
  const face = faceOf(product, selCardFaceCode);
  const chosen = { ...product, selCardFaceImage: face?.cardBackImage };
  if (!selCardFaceCode || !hasFaceChoice(product)) return chosen;
  return face && { ...chosen, channelCardShowImage: face.cardImage };
}

/** The header says which of a card's pages is shown. */
export function pageTitleKey(address: string) {
  if (address.includes('/equity-rule')) return 'card_overview_equity';
  if (address.includes('/equity')) return 'apply_card';
  if (address.includes('/investment-credit-disclaimer')) return 'card_overview_disclaimer';
  return 'my_info_card_title';
}
