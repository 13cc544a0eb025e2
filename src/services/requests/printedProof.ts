import type { Post } from './post';

/** What is printed on a card besides its number, which proves that it is at hand. */
export type PrintedProof = {
  /** Year and month, "YYMM". */
  expiryDate: string;
  cvv2: string;
};

export function checkPrintedProof(
  post: Post,
  customerCardInfoId: number,
  { expiryDate, cvv2 }: PrintedProof,
): Promise<unknown> {
  const path = '/velk-service-user/customer/card/collect/getCardTokenCheck';
  return post(path, { customerCardInfoId, expiryDate, cvv2 });
}
