import { FeatureConfig } from '@/engine/configuration/productFlags';
import type { AccountBasicInfo } from '@/engine/store/records/accountRecords';
import type { MaybeNone } from '@/engine/store/records/currency';

/**
 * A card narrows the ways to top up with digital assets: its own, and those of the account that it is
 * linked to. About the outside gateways there is one rule. For everything else the account's home,
 * which has one entry to all ways, goes by the card's product, and the Receive tab by its scheme.
 */
export type CardKind = Pick<AccountBasicInfo, 'cardProductNo' | 'cardScheme'>;

const UNIONPAY = 'C';
const MASTERCARD = 'M';

/** An account without a linked card is narrowed by nothing. */
export const linkedCardOf = (account: MaybeNone<AccountBasicInfo>): CardKind =>
  account?.creditCardNumber ? account : {};

function gatewaysFor({ cardProductNo, cardScheme }: CardKind) {
  if (cardScheme !== MASTERCARD || !cardProductNo) {
    return { fomoPayTopup: true, tripleATopup: true };
  }
  const fomoPayTopup = FeatureConfig.allowFomoPayPirelCardCodes.includes(cardProductNo);
  return { fomoPayTopup, tripleATopup: false };
}

/** For the account's home: whether its entry is open, and the gateways that it leads to. */
export function digitalTopUpOf(card: CardKind) {
  const { masterCardCodes, unionPayCardCodes } = FeatureConfig;
  const isBarred = [...masterCardCodes, ...unionPayCardCodes].some(
    (product) => product === card.cardProductNo,
  );
  return { isAllowed: !isBarred, ...gatewaysFor(card) };
}

export type DigitalTopUp = ReturnType<typeof digitalTopUpOf>;

/** For the Receive tab: each way by itself. */
export function permissionsOf(card: CardKind) {
  if (card.cardScheme === UNIONPAY) {
    return { tokenTopup: false, fomoPayTopup: false, tripleATopup: false };
  }
  const gateways = gatewaysFor(card);
  return { tokenTopup: gateways.fomoPayTopup, ...gateways };
}
