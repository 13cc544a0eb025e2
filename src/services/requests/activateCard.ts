import type { Post, RequestBody } from './post';

/** Which of a card's two bodies is activated. */
export const ACTIVATE_TYPE = { physical: 1, virtual: 2 } as const;

export type CardActivation = {
  activateType: (typeof ACTIVATE_TYPE)[keyof typeof ACTIVATE_TYPE];
  /** The card's `cardNo`. */
  cardNumber: string;
};

/** The card's whole record may come along: an activation has no use for the amounts in it. */
export function activateCard(
  post: Post,
  activation: CardActivation & Readonly<Record<string, unknown>>,
): Promise<unknown> {
  const path = '/velk-service-user/customer/card/active/activeRovuv/v2';
  return post(path, activation as CardActivation & RequestBody);
}
