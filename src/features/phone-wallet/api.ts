import {
  answerOf,
  listAnswerOf,
  listOf,
  openRecord,
  type Read,
  record,
  required,
  text,
} from '@/engine/http/readers';
import type { Post } from '@/services/requests/post';

const WALLET = '/velk-service-user/card/wallet';

const walletEligibleCard = record({
  cardImage: text,
  cardProductName: text,
  dispalyCardNo2: text,
  /** Names the card towards the server. */
  cardNoEncryptV2: required(text),
  blockCode: text,
  activationCode: text,
  accountBlockCode: text,
  /** The wallet tokens that the issuer knows of this card. */
  mdesDataList: listOf(record({ tokenUniqueRef: text })),
});

export type WalletEligibleCard = Read<typeof walletEligibleCard>;

export function fetchWalletCards(post: Post, language: string): Promise<WalletEligibleCard[]> {
  return post(`${WALLET}/mdesList`, { language }).then(listAnswerOf(walletEligibleCard));
}

/** For the wallet alone, which gets all of it. */
const pushPayload = openRecord({ username: text, displayName: text });

export type PushPayload = Read<typeof pushPayload>;

type DigitizationRequest = { cardNumber: string; clientCustomerId?: string; deviceId?: string };

export function fetchPushPayload(post: Post, request: DigitizationRequest): Promise<PushPayload> {
  return post(`${WALLET}/digitizationData`, request).then(answerOf(required(pushPayload)));
}
