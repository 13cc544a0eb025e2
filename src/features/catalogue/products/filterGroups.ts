import type { Translate } from '@/i18n/translate';
import type { FilterName } from './productList';

export type FilterOption = { label: string; value: string };

/** What the list can be narrowed by: a field of the request with its values. The empty one is "All". */
export type FilterGroup = { title: string; name: FilterName; options: FilterOption[] };

export function productFilterGroups(t: Translate): FilterGroup[] {
  const all = { label: t('apply_card_all'), value: '' };
  return [
    {
      title: t('apply_card_issuer'),
      name: 'cardIssuer',
      options: [
        all,
        { label: t('apply_card_brevan'), value: '1' },
        { label: 'UPI', value: '2' },
        { label: t('apply_card_master_card'), value: '4' },
      ],
    },
    {
      title: t('apply_card_type'),
      name: 'cardType',
      options: [
        all,
        { label: t('apply_card_credit_rovuv'), value: 'Credit Rovuv' },
        { label: t('apply_card_charge_rovuv'), value: 'Charge Rovuv' },
      ],
    },
    {
      title: t('apply_card_benefits'),
      name: 'cardFollowingBenefits',
      options: [
        all,
        { label: t('apply_card_cash_rebate'), value: 'Cash Rebate' },
        { label: t('apply_card_cashback'), value: 'Cashback' },
        { label: t('apply_card_dining'), value: 'Dining' },
        { label: t('apply_card_supermarket'), value: 'Supermarket' },
        { label: t('apply_card_loyalty_points'), value: 'Loyalty Points' },
        { label: t('apply_card_credit_rovuv'), value: 'Credit Rovuv' },
        { label: t('apply_card_petrol_motoring'), value: 'Petrol/Motoring' },
      ],
    },
  ];
}

/** One option among all groups. */
export type FilterChoice = { group: number; value: string };

export type ShownGroups = number | 'all';

/** What the sheet has chosen when it opens: the filter in force, where it shows it, else "All". */
export function choiceAtOpening(
  groups: readonly FilterGroup[],
  shown: ShownGroups,
  applied: FilterChoice | undefined,
): FilterChoice | undefined {
  const has = ({ group, value }: FilterChoice) =>
    groups[group]?.options.some((option) => option.value === value) ?? false;
  if (applied && (shown === 'all' || shown === applied.group) && has(applied)) return applied;
  const all = { group: shown === 'all' ? 0 : shown, value: '' };
  return has(all) ? all : undefined;
}
