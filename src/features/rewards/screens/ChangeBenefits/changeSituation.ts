import type { LoyaltyAccountRow, RewardChangeRules } from '@/engine/store/records/rewardRecords';
import type { Language } from '@/engine/store/slices/localizationSlice';
import { writeDate } from '@/i18n/writeDate';

export const benefits = ['CASHBACK', 'MILES', 'INVESTMENT', 'CARBON'] as const;

export type Benefit = (typeof benefits)[number];

export function asBenefit(programme: string | undefined): Benefit | undefined {
  return benefits.find((benefit) => benefit === programme);
}

/** What the server allows. A change that was asked for already stands in the way of another. */
export type ChangeSituation = {
  /** The programme chosen for the next billing period. */
  pending: LoyaltyAccountRow | undefined;
  current: LoyaltyAccountRow | undefined;
  isModifiable: boolean;
  /** Whether programmes show the account that they pay into. */
  showsAccounts: boolean;
};

export function changeSituation(
  rules: RewardChangeRules | undefined,
  rows: readonly LoyaltyAccountRow[] = [],
): ChangeSituation {
  const pending = rows.find(({ projectStatus }) => projectStatus === '0');
  return {
    pending,
    current: rows.find(({ projectStatus }) => projectStatus === '1'),
    isModifiable: Boolean(rules?.projectModifiableFlag),
    showsAccounts: Boolean(pending) === Boolean(rules?.nextModifiableStartDate),
  };
}

export function showsAccount(
  { pending, showsAccounts }: ChangeSituation,
  benefit: Benefit,
  selected: Benefit | undefined,
): boolean {
  const isPaidOutside = benefit === 'MILES' || benefit === 'INVESTMENT';
  const isMeant = benefit === selected || benefit === pending?.loyaltyProjectId;
  return isPaidOutside && showsAccounts && isMeant;
}

const periodWords: Record<string, Record<Language, string> | undefined> = {
  M: { en: 'per month', zh: '每月' },
  S: { en: 'per quarter', zh: '每季度' },
  H: { en: 'per half year', zh: '每半年' },
  Y: { en: 'per year', zh: '每年' },
};

/** How often the programme may be changed, in the words of the language. */
export function periodWord(frequency: string | undefined, language: Language): string {
  return periodWords[frequency ?? '']?.[language] ?? '';
}

export function withoutFullStop(sentence: string): string {
  return sentence.replace(/[.。]$/, '');
}

export function mediumDate(date: string | undefined, language: Language): string {
  return writeDate(date, 'll', language);
}
