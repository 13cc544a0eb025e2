import {
  answerOf,
  flag,
  listAnswerOf,
  listOf,
  number,
  type Read,
  record,
  required,
  text,
  textOrNumber,
} from '@/engine/http/readers';
import { amount, asNumber, inMajorUnits } from '@/engine/http/wireAmounts';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import {
  type LoyaltyAccountRow,
  type RewardChangeRules,
  type RewardStatistics,
  rewardProgramme,
} from '@/engine/store/records/rewardRecords';
import type { Post } from '@/services/requests/post';
import { loyaltyCardQuery } from '@/services/shared-data/fetchRewardStatistics';

const LOYALTY = '/velk-apply-online/loyalty';

const loyaltyAccountRow = record({
  loyaltyProjectId: required(text),
  projectStatus: text,
  family: text,
  given: text,
  accountNumber: text,
  startDate: text,
  balance: amount,
  preAmount: amount,
});

const rewardChangeRules = record({
  activityList: listOf(loyaltyAccountRow),
  projectModifiableFlag: flag,
  nextModifiableStartDate: text,
  nextPeriodStartDate: text,
  frequency: text,
});

/** The card's programmes, now and next, and when they may be changed. */
export function fetchChangeRules(post: Post, card: ServerCardRecord): Promise<RewardChangeRules> {
  return post(`${LOYALTY}/activity/search`, loyaltyCardQuery(card)).then(
    answerOf(rewardChangeRules),
  );
}

/** What is left of every reward, whichever programme is in effect. */
export async function fetchRewardTotals(
  post: Post,
  card: ServerCardRecord,
): Promise<LoyaltyAccountRow[]> {
  const path = `${LOYALTY}/statistics/total/search`;
  const totals = record({ activityList: listOf(loyaltyAccountRow) });
  return (await post(path, loyaltyCardQuery(card)).then(answerOf(totals))).activityList;
}

const categorySpend = record({
  trxCategoryName: text,
  consumeAmount: amount,
  categoryValue: amount,
  totalValue: amount,
  /** The category's part of the whole reward: 1 is all of it. */
  cashbackPercentage: number,
  currency: text,
});

export type CategorySpend = Read<typeof categorySpend>;

const categorySpendSummary = record({
  /** Absent before anything was spent. */
  categoryList: listOf(categorySpend),
  /** From this much on, each dollar earns more. */
  consumeAmount: amount,
  /** "GENERAL" below that, "UPGRADE" from there on. */
  consumeType: text,
  /** The most that the period can earn. */
  cashBackTotalAmount: amount,
  cashRebate: text,
});

export type CategorySpendSummary = Read<typeof categorySpendSummary>;

/** The co-brand card's rewards depend on whom it was issued to. */
export function fetchCategorySpend(
  post: Post,
  card: ServerCardRecord,
  segment: { segmentType?: string } = {},
): Promise<CategorySpendSummary> {
  return post(`${LOYALTY}/classify/search`, { ...loyaltyCardQuery(card), ...segment }).then(
    answerOf(categorySpendSummary),
  );
}

const benefitVoucher = record({
  benefitCode: required(text),
  title: text,
  desc: text,
  useDesc: text,
  /** "NOW": the voucher can be used already. */
  useType: text,
  ruleText: text,
  iconPath: text,
  /** A picture of the application, where there is no `iconPath`. */
  icon: text,
  sort: number,
});

export type BenefitVoucher = Read<typeof benefitVoucher>;

export function fetchBenefitVouchers(
  post: Post,
  segmentType: string | undefined,
): Promise<BenefitVoucher[]> {
  return post(`${LOYALTY}/benefits/content`, { segmentType }).then(listAnswerOf(benefitVoucher));
}

export type OutsideAccount = Required<
  Pick<LoyaltyAccountRow, 'family' | 'given' | 'accountNumber'>
>;

export function updateOutsideAccount(
  post: Post,
  account: OutsideAccount,
  programme: { loyaltyProjectId: string; loyaltyCustomerId: string | number | undefined },
  { accountManagementId }: ServerCardRecord,
) {
  return post(`${LOYALTY}/account/update`, { ...account, ...programme, accountManagementId });
}

/** The new programme takes effect with the next billing period. */
export function changeProgramme(
  post: Post,
  card: ServerCardRecord,
  loyaltyProjectId: string,
  account: Partial<OutsideAccount>,
): Promise<RewardChangeRules> {
  return post(`${LOYALTY}/update`, {
    loyaltyProjectId,
    ...loyaltyCardQuery(card),
    ...account,
  }).then(answerOf(rewardChangeRules));
}

const rewardPosting = record({
  /** Above 0 for what was earned, below 0 for what was used. */
  loyaltyAmnt: amount,
  postDate: text,
  loyaltyProjectId: rewardProgramme,
  title: text,
  popUpTitle: text,
  accountNumber: text,
  cardNumber: text,
  redeemFee: amount,
  expireDate: text,
  /** 0 earned, 1 a carbon offset, 2 expired. */
  postType: number,
  kgCo2e: textOrNumber,
  /** "1" while an offset is still to be bought. */
  isAwait: text,
  awaitLabel: text,
  conversionDate: text,
  cashRebateAmount: amount,
  quibVoucherAmount: amount,
  quibVoucherChannel: text,
});

export type RewardPosting = Read<typeof rewardPosting>;

const historyPage = record({ listData: listOf(rewardPosting), pageCount: number });

/** Pages are numbered from 1. */
export function fetchRewardHistory(
  post: Post,
  card: ServerCardRecord,
  page: { pageNum: number; pageSize: number },
) {
  return post(`${LOYALTY}/history/search`, { ...loyaltyCardQuery(card), ...page }).then(
    answerOf(historyPage),
  );
}

export function exchangeMiles(
  post: Post,
  miles: string,
  account: Partial<OutsideAccount>,
  { cardNoEncryptV2 }: ServerCardRecord,
  loyaltyCustomerId: string | number | undefined,
) {
  const { family, given, accountNumber } = account;
  return post(`${LOYALTY}/miles/exchange`, {
    balance: miles,
    family,
    given,
    accountNumber,
    cardNumber: cardNoEncryptV2,
    loyaltyCustomerId,
  });
}

const monthlyFootprint = record({
  /** 1 to 12 */
  month: number,
  footPrintAmount: number,
  offsetAmount: number,
});

export type MonthlyFootprint = Read<typeof monthlyFootprint>;

const carbonFootprint = record({
  /** In kilograms of CO2 equivalent, as all of them. */
  footPrintCurrAmount: number,
  /** The oldest month first, at most six. */
  footOffsetList: listOf(monthlyFootprint),
  footPrintOtherInfo: text,
});

export type CarbonFootprint = Read<typeof carbonFootprint>;

export function fetchCarbonFootprint(post: Post, card: ServerCardRecord): Promise<CarbonFootprint> {
  return post(`${LOYALTY}/footPrint`, loyaltyCardQuery(card)).then(answerOf(carbonFootprint));
}

/** Spends all carbon credits on an offset. */
export function offsetCarbon(
  post: Post,
  { balance, loyaltyCustomerId }: Pick<RewardStatistics, 'balance' | 'loyaltyCustomerId'>,
) {
  const credits = asNumber(inMajorUnits(balance));
  return post(`${LOYALTY}/carbonDonate`, { balance: credits, loyaltyCustomerId });
}
