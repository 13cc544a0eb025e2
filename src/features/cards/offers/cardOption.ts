import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { SelectOption } from '@/kit/choice/SelectOption';

/** A card to choose in a sheet. Of many with one name, the number finds it. */
export const cardOption = ({
  customerCardInfoId,
  cardProductName,
  dispalyCardNo2,
}: CreditCardRecord): SelectOption => ({
  value: String(customerCardInfoId),
  label: cardProductName,
  keywords: [dispalyCardNo2],
});
