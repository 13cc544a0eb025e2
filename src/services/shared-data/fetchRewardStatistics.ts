import { answerOf, record, text, textOrNumber } from '@/engine/http/readers';
import { amount } from '@/engine/http/wireAmounts';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import { rewardProgramme, type ServerRewardStatistics } from '@/engine/store/records/rewardRecords';
import type { Post } from '@/services/requests/post';

/** How the calls about rewards name a card. */
export function loyaltyCardQuery(card: ServerCardRecord) {
  const { cardNoEncryptV2, cardProductNo, accountManagementId } = card;
  return { cardNumber: cardNoEncryptV2, cardProductNo, accountManagementId };
}

const rewardStatistics = record({
  loyaltyProjectId: rewardProgramme,
  loyaltyCustomerId: textOrNumber,
  preAmount: amount,
  balance: amount,
  currency: text,
  tranTime: text,
  segmentType: text,
});

/** The figures of a card's reward programme, which name none when the card has none that can be shown. */
export function fetchRewardStatistics(
  post: Post,
  card: ServerCardRecord,
): Promise<ServerRewardStatistics> {
  const path = '/velk-apply-online/loyalty/statistics/search';
  return post(path, loyaltyCardQuery(card)).then(answerOf(rewardStatistics));
}
