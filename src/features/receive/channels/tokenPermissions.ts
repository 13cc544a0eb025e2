import { FeatureConfig } from '@/engine/configuration/productFlags';
import type { AccountBasicInfo } from '@/engine/store/records/accountRecords';
import type { Receiver } from '../receiving';

/** Which top-ups by tokens and gateways a card allows. */
export type Permissions = { token: boolean; fomoPay: boolean; tripleA: boolean };

type CardScheme = { cardProductNo?: string; cardScheme?: string };

const UNIONPAY = 'C';
const MASTERCARD = 'M';

/** A card decides for itself, and for the account that it is linked to. */
export function permissionsOf(
  { creditTabsFlag, selPayeeObj }: Receiver,
  account: AccountBasicInfo | undefined,
): Permissions {
  const linked = account?.creditCardNumber ? account : {};
  const { cardProductNo, cardScheme }: CardScheme = creditTabsFlag ? selPayeeObj : linked;
  if (cardScheme === UNIONPAY) return { token: false, fomoPay: false, tripleA: false };
  if (cardScheme !== MASTERCARD || !cardProductNo) {
    return { token: true, fomoPay: true, tripleA: true };
  }
  const isListed = FeatureConfig.allowFomoPayPirelCardCodes.includes(cardProductNo);
  return { token: isListed, fomoPay: isListed, tripleA: false };
}
