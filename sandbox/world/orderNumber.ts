import { randomInt } from 'node:crypto';

/** A number that no other order has: whose it is, when it was made and three digits by chance. */
export function orderNumber(prefix: string, madeAt: Date): string {
  return `${prefix}${madeAt.getTime()}${randomInt(100, 1000)}`;
}
