import { answerOf, mark, type Read, record, text, textOrNumber } from '@/engine/http/readers';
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
