/*
 * Describes which reward programme a card has now, which one is due next, and whether another may
 * be chosen. It reads this from the membership's dated choices at the time of the call. The row
 * for miles is built separately, because it carries a balance and other calls need it alone.
 */
import { daysFrom } from '../../world/dates';
import type { SignedInCall } from '../Area';
import type { Card, RewardProgramme } from '../cards/records';
import { balanceOf, nextPeriodStart, pendingChoice, programmeOn } from './programmes';
import type { Membership } from './records';

/** The programmes of a card as they follow one another, and when the next may be chosen. */
export function describeRules(card: Card, membership: Membership, call: SignedInCall) {
  const today = daysFrom(call.now, 0);
  const present = programmeOn(membership, today);
  const pending = pendingChoice(membership, call.now);
  // An account that was never given spreads to nothing, leaving just the programme's id.
  const row = (programme: RewardProgramme) =>
    programme === 'MILES'
      ? milesRow(card, membership, call)
      : { loyaltyProjectId: programme, ...membership.accounts[programme] };
  // Prevents a second miles row. With CARBON present and MILES pending, miles are listed already;
  // with CASHBACK and nothing pending, a miles row is added without a projectStatus.
  const named = [present, pending?.programme];
  // The flag follows the same pendingChoice test by which the update call refuses a second change.
  return {
    activityList: [
      { ...row(present), projectStatus: '1' },
      ...(pending
        ? [{ ...row(pending.programme), projectStatus: '0', startDate: pending.from }]
        : []),
      ...(named.includes('MILES') ? [] : [milesRow(card, membership, call)]),
    ],
    projectModifiableFlag: !pending,
    nextModifiableStartDate: pending?.from,
    nextPeriodStartDate: nextPeriodStart(card, call.now),
    frequency: 'M',
  };
}

/** Miles can still be redeemed while the card earns another reward. */
export function milesRow(card: Card, membership: Membership, { customer, now }: SignedInCall) {
  // Miles of the running period are not included, as balanceOf counts closed periods only.
  const miles = balanceOf('MILES', customer, card, membership, now);
  return {
    loyaltyProjectId: 'MILES',
    ...membership.accounts.MILES,
    preAmount: miles,
    balance: miles,
  };
}
