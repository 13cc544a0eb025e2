/*
 * Maps a programme and its tier to translation keys for the card overview. Nothing is translated
 * here: callers pass the keys to t together with the currency or rebate that the text needs.
 * Programmes without an entry of their own are treated as cash back in the general texts.
 */
import type { MessageKey } from '@/i18n/locales';

type ProgrammeTexts = {
  headline: MessageKey;
  /** How much a category earns at most. */
  cap: MessageKey;
};

const cashTexts: ProgrammeTexts = {
  headline: 'card_overview_Estimate_cash_back_amount',
  cap: 'card_overview_Consumption_type_tip_cashback',
};

/**
 * The value type admits undefined, so the compiler makes each lookup deal with a programme that is
 * not listed.
 */
const textsByProgramme: Record<string, ProgrammeTexts | undefined> = {
  CASHBACK: cashTexts,
  MORVEX_CASHBACK: cashTexts,
  INVESTMENT: {
    headline: 'card_overview_Investment_credit',
    cap: 'card_overview_Consumption_type_tip_investment',
  },
  MILES: {
    headline: 'card_overview_Expected_mileage',
    cap: 'card_overview_Consumption_type_tip_miles',
  },
  CARBON: {
    headline: 'card_overview_Carbon_cash_back_amount',
    cap: 'card_overview_Consumption_type_tip_carbon',
  },
};

export function programmeTexts(programme: string): ProgrammeTexts {
  // An unknown programme gets the cash back texts, so callers can read headline and cap without a
  // check.
  return textsByProgramme[programme] ?? cashTexts;
}

/** The heads of the detail panel: which tier it is, and what spending leads there. */
export function tierTexts(programme: string, isUpgraded: boolean): [MessageKey, MessageKey] {
  // Changes just the first of the two keys; the range depends on the tier alone. For
  // MORVEX_CASHBACK in the upgraded tier the result is 'card_overview_Accelerated_income' and
  // 'card_overview_Amount_range_Upgrades'.
  const isCobrand = programme === 'MORVEX_CASHBACK';
  if (isUpgraded) {
    return [
      isCobrand ? 'card_overview_Accelerated_income' : 'card_overview_Upgrade_interest',
      'card_overview_Amount_range_Upgrades',
    ];
  }
  return [
    isCobrand ? 'card_overview_General_income' : 'card_overview_General_interest',
    'card_overview_Amount_range',
  ];
}

/** What the next tier offers. */
export function upgradeText(programme: string, cashRebate: string | undefined): MessageKey {
  switch (programme) {
    case 'CASHBACK':
      return 'card_overview_Upgrade_interest_tip_cashback';
    case 'CARBON':
      return 'card_overview_Upgrade_interest_tip_carbon';
    case 'INVESTMENT':
      return 'card_overview_Upgrade_interest_tip_investment';
    default:
      // Reached by MILES, MORVEX_CASHBACK and unknown programmes. Here the rebate decides, not the
      // name: '8' selects the text with a place for the rebate, while undefined or an empty string
      // selects the miles text, which would otherwise be shown with a gap.
      return cashRebate
        ? 'card_overview_Upgrade_interest_tip_cashback_insert'
        : 'card_overview_Upgrade_interest_tip_miles';
  }
}
