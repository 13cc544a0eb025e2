import { FeatureConfig } from '@/engine/configuration/productFlags';
import type { AccountBasicInfo } from '@/engine/store/records/accountRecords';

/** Whether the account may be topped up with digital assets, and through which gateways. */
export type DigitalTopUp = { isAllowed: boolean; tripleATopup: boolean; fomoPayTopup: boolean };

type LinkedCard = Pick<AccountBasicInfo, 'creditCardNumber' | 'cardProductNo' | 'cardScheme'>;

const MASTERCARD = 'M';

/** The card that is linked to the account decides; without one everything is allowed. */
export function digitalTopUpOf(account: LinkedCard | undefined): DigitalTopUp {
  const { creditCardNumber, cardProductNo: product, cardScheme } = account ?? {};
  if (!creditCardNumber || !product) {
    return { isAllowed: true, tripleATopup: true, fomoPayTopup: true };
  }
  const { masterCardCodes, unionPayCardCodes, allowFomoPayPirelCardCodes } = FeatureConfig;
  const isMastercard = cardScheme === MASTERCARD;
  return {
    isAllowed: !masterCardCodes.includes(product) && !unionPayCardCodes.includes(product),
    tripleATopup: !isMastercard,
    fomoPayTopup: !isMastercard || allowFomoPayPirelCardCodes.includes(product),
  };
}
