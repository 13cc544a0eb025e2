/*
 * Gives each programme its tint and the message keys of its title and description. The record is
 * keyed by Benefit, so a programme added there won't compile until it has a look here;
 * useChangeForm names the reward by this title.
 */
import type { MessageKey } from '@/i18n/locales';
import type { Benefit } from './changeSituation';

export const benefitLooks: Record<Benefit, { title: MessageKey; text: MessageKey; tint: string }> =
  {
    CASHBACK: {
      title: 'card_change_benefits_cash_title',
      text: 'card_change_benefits_cash_desc',
      tint: '#FFF6F0',
    },
    MILES: {
      title: 'card_change_benefits_miles_title',
      text: 'card_change_benefits_miles_desc',
      tint: '#F5FAFF',
    },
    INVESTMENT: {
      title: 'card_change_benefits_investment_title',
      text: 'card_change_benefits_investment_desc',
      tint: '#FFF9E9',
    },
    CARBON: {
      title: 'card_change_benefits_carbon_title',
      text: 'card_change_benefits_carbon_desc',
      tint: '#F4FBF7',
    },
  };
