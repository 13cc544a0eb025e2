import type { Post } from './post';

/** Which of a card's two bodies is activated. */
export const ACTIVATE_TYPE = { physical: 1, virtual: 2 } as const;

export type CardActivation = {
  activateType: (typeof ACTIVATE_TYPE)[keyof typeof ACTIVATE_TYPE];
  /** The card's `cardNo`. */
  cardNumber: string;
};

export function activateCard(
  post: Post,
  activation: CardActivation & Readonly<Record<string, unknown>>,
): Promise<unknown> {
  return post('/velk-service-user/customer/card/active/activeRovuv/v2', activation);
}
