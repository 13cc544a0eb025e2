import {
  answerOf,
  mark,
  number,
  type Read,
  record,
  required,
  text,
  textOrNumber,
} from '@/engine/http/readers';
import { amount } from '@/engine/http/wireAmounts';
import type { Currency } from '@/engine/store/records/currency';
import type { Post } from '@/services/requests/post';

const CARD = '/velk-service-user/customer/card';

const cardBlock = record({ cardBlockFlag: textOrNumber, securityBlockFlag: mark });

export type CardBlock = Read<typeof cardBlock>;

export function fetchCardBlock(post: Post, cardNo: string): Promise<CardBlock> {
  return post(`${CARD}/block/query`, { cardNo }).then(answerOf(cardBlock));
}

export function blockCard(post: Post, cardNo: string) {
  return post(`${CARD}/block/submit`, { cardNo });
}

/** The issuer's page about a card product; '' when it has none. */
export async function fetchProductPage(post: Post, productCode: string): Promise<string> {
  const path = '/velk-apply-online/credit/product/info/get';
  const { appLink = '' } = await post(path, { productCode }).then(
    answerOf(record({ appLink: text })),
  );
  return appLink;
}

/** Orders the card to hold of a card that has none yet. Its fee is charged with every order. */
export function orderPhysicalCard(post: Post, cardNo: string) {
  return post(`${CARD}/physical/virtualToPhysical`, { cardNo });
}

const stripeWindow = record({
  /** "A": the magnetic stripe works abroad. */
  foreignPosMagstripe: text,
  /** Days and times of Singapore. */
  foreignPosMagstripeStartDate: text,
  foreignPosMagstripeEndDate: text,
});

export type StripeWindow = Read<typeof stripeWindow>;

export function fetchStripeWindow(post: Post, customerCardInfoId: number): Promise<StripeWindow> {
  const path = `${CARD}/collect/queryCardAuthDetail`;
  return post(path, { customerCardInfoId }).then(answerOf(stripeWindow));
}

export function saveStripeWindow(post: Post, cardNo: string, stripe: StripeWindow) {
  return post(`${CARD}/collect/updateCardAuthorization`, { cardNumber: cardNo, ...stripe });
}

/** The kinds of transaction that can be switched: 1 on, 2 off. On the end date one goes off. */
const cardControls = record({
  localPosMagstripeChipFlag: number,
  localPosMagstripeChipEndDate: text,
  localContactlessFlag: number,
  localContactlessEndDate: text,
  localOnlineFlag: number,
  localOnlineEndDate: text,
  localAtmFlag: number,
  localAtmEndDate: text,
  foreignPosMagstripeChipFlag: number,
  foreignPosMagstripeChipEndDate: text,
  foreignContactlessFlag: number,
  foreignContactlessEndDate: text,
  foreignOnlineFlag: number,
  foreignOnlineEndDate: text,
  foreignAtmFlag: number,
  foreignAtmEndDate: text,
});

export type CardControls = Read<typeof cardControls>;

export function fetchCardControls(
  post: Post,
  cardNoEncryptV2: string | undefined,
): Promise<CardControls> {
  const path = `${CARD}/collect/cardControl/query`;
  return post(path, { cardNumber: cardNoEncryptV2 }).then(answerOf(cardControls));
}

/** Changes the controls that are named and leaves the others. */
export function saveCardControls(
  post: Post,
  cardNoEncryptV2: string | undefined,
  changes: CardControls,
) {
  const path = `${CARD}/collect/cardControl/update`;
  return post(path, { cardNumber: cardNoEncryptV2, ...changes });
}

const pinKey = record({ pubKeyStr: required(text) });

/** Gives the public key under which a card's PIN leaves the phone. */
export async function fetchPinKey(post: Post): Promise<string> {
  const { pubKeyStr } = await post(`${CARD}/reset/passwordPubkey`).then(answerOf(pinKey));
  if (!pubKeyStr) throw new Error('There is no key for the PIN');
  return pubKeyStr;
}

/** `cardPin` is encrypted. */
export function resetCardPin(post: Post, customerCardInfoId: number, cardPin: string) {
  return post(`${CARD}/reset/resetRovuv`, { customerCardInfoId, cardPin });
}

const replacementFee = record({ replacementFee: amount });

/** What a new card in the place of this one costs, where the server tells. */
export async function fetchReplacementFee(post: Post, cardNo: string) {
  const answer = await post(`${CARD}/replace/fee`, { cardNo }).then(answerOf(replacementFee));
  return answer.replacementFee;
}

type ReplacementOrder = {
  cardNo: string;
  reasonCode: string;
  otp: string;
  otpSessionId: string;
  currency?: Currency;
};

/** Ends the card and orders another one; the server checks the code itself. */
export function replaceCard(post: Post, order: ReplacementOrder) {
  return post(`${CARD}/replace/submit`, order);
}
