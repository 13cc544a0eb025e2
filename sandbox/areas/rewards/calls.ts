/*
 * Answers the signed-in calls about card rewards: earnings, balances, the choice of programme,
 * redemptions, offsets and history. Most handlers first find a card and its membership, by card
 * reference or member number, and leave the arithmetic to the neighbouring modules. No balance is
 * stored; it is worked out from closed periods and bookings, so a handler spends a reward by
 * pushing a negative booking onto the shared membership. The refusals raised in this code come
 * before the change they guard, so they leave no choice or booking behind.
 */
import { Refusal } from '../../wire/answerCodes';
import { toMajor } from '../../wire/money';
import { daysFrom, timeOf } from '../../world/dates';
import { customerRecords } from '../../world/records';
import type { Area, SignedInCall } from '../Area';
import { chargeFee } from '../cards/payments';
import type { RewardProgramme } from '../cards/records';
import { findCardByReference } from '../cards/records';
import { pageOf } from '../pageOf';
import { describeRules, milesRow } from './describeRules';
import { ACCELERATED_FROM } from './earnings';
import { footprintsOf, offsetOf } from './footprint';
import { describeHistory } from './history';
import {
  balanceOf,
  nextPeriodStart,
  pendingChoice,
  presentEarnings,
  programmeOn,
  writeReward,
} from './programmes';
import { findByMemberNumber, findMember, memberNumberOf, membershipOf } from './records';
import { describeVouchers } from './vouchers';

type Referrals = { level: 0 | 1 | 2 | 3 };

/** How far a customer's recommendations have led. */
const referralsOf = customerRecords<Referrals>(() => ({ level: 0 }), {
  grace: () => ({ level: 2 }),
});

const MILES_STEP = 5000;
/** In cents. */
const MILES_FEE = 25_00;

const choosable: RewardProgramme[] = ['CASHBACK', 'MILES', 'INVESTMENT', 'CARBON'];
/**
 * Rewards that go to an account at a partner, so that switching to one of them requires the
 * account's details.
 */
const paidOutside: RewardProgramme[] = ['MILES', 'INVESTMENT'];

export const rewards: Area = {
  signedIn: {
    '/velk-service-user/recommended/card/userMarketingInfo/get': ({ customer }) => {
      const { level } = referralsOf(customer);
      // Level 0 is answered as null; level 2 gives a rewardAmount of 20.
      return { currentLevel: level === 0 ? null : { level, rewardAmount: level * 10 } };
    },
    '/velk-apply-online/loyalty/statistics/search': (call) => {
      const { customer, fields, now } = call;
      const card = findCardByReference(customer, fields.text('cardNumber'));
      const membership = membershipOf(customer, card);
      // A card without rewards gets an empty answer here, where findMember would refuse the call.
      if (!membership) return {};
      const programme = programmeOn(membership, daysFrom(now, 0));
      const { earned } = presentEarnings(customer, card, membership, now);
      // The two figures cover different times: earned comes from the unbilled lines of the running
      // period, while the balance counts closed periods and bookings. For programmes other than
      // MILES and CARBON the balance is 0.
      const balance = balanceOf(programme, customer, card, membership, now);
      return {
        loyaltyProjectId: programme,
        loyaltyCustomerId: memberNumberOf(card),
        preAmount: writeReward(programme, earned),
        balance: writeReward(programme, balance),
        currency: card.currency,
        tranTime: timeOf(now),
        ...(programme === 'MORVEX_CASHBACK' && { segmentType: 'DRIVER' }),
      };
    },
    '/velk-apply-online/loyalty/statistics/total/search': (call) => {
      const { card, membership } = findMember(call.customer, call.fields.text('cardNumber'));
      // The miles row is given whichever programme the card earns at present.
      return { activityList: [milesRow(card, membership, call)] };
    },
    '/velk-apply-online/loyalty/activity/search': (call) => {
      const { card, membership } = findMember(call.customer, call.fields.text('cardNumber'));
      return describeRules(card, membership, call);
    },
    '/velk-apply-online/loyalty/classify/search': ({ customer, fields, language, now }) => {
      const { card, membership } = findMember(customer, fields.text('cardNumber'));
      const programme = programmeOn(membership, daysFrom(now, 0));
      const earnings = presentEarnings(customer, card, membership, now);
      // Despite its name, cashbackPercentage is a fraction: 5_00 out of 20_00 earned gives "0.25".
      // The check for zero matters because a category can have spending and no earnings: 49 cents
      // at a rate of 0.01 round to 0, and the division would give NaN. The total cap is that of
      // all five categories together, 125_00 for CASHBACK.
      return {
        categoryList: earnings.categories.map(({ name, spent, earned, cap }) => ({
          trxCategoryName: name[language],
          consumeAmount: toMajor(spent),
          categoryValue: writeReward(programme, earned),
          totalValue: writeReward(programme, cap),
          cashbackPercentage: String(earnings.earned ? earned / earnings.earned : 0),
          currency: card.currency,
        })),
        consumeAmount: toMajor(ACCELERATED_FROM),
        consumeType: earnings.isAccelerated ? 'UPGRADE' : 'GENERAL',
        cashBackTotalAmount: String(writeReward(programme, earnings.cap)),
        ...(programme === 'MORVEX_CASHBACK' && { cashRebate: '10%' }),
      };
    },
    '/velk-apply-online/loyalty/account/update': ({ customer, fields }) => {
      const { membership } = findByMemberNumber(customer, fields.text('loyaltyCustomerId'));
      // Both readers run before the assignment, so an unknown programme or an incomplete account
      // throws and the stored account stays as it was.
      membership.accounts[readProgramme(fields.text('loyaltyProjectId'))] = readAccount(fields);
    },
    '/velk-apply-online/loyalty/update': (call) => {
      const { customer, fields, now } = call;
      const { card, membership } = findMember(customer, fields.text('cardNumber'));
      const programme = readProgramme(fields.text('loyaltyProjectId'));
      // One choice may wait at a time. Without this check a second one for the same period could
      // be appended, and programmeOn would silently prefer it.
      if (pendingChoice(membership, now)) {
        throw new Refusal(10041020, {
          en: 'You have already changed your reward for the next billing cycle.',
          zh: '您已更改下一个账单周期的权益。',
        });
      }
      // This has to come before the push: if the account is incomplete, readAccount throws and the
      // choice is not recorded. For CASHBACK and CARBON the account fields are not read at all.
      if (paidOutside.includes(programme)) membership.accounts[programme] = readAccount(fields);
      // Starting with the next period leaves the running one to its present programme. Appending
      // also keeps the choices in order of their dates, which programmeOn relies on when it takes
      // the last one that has begun.
      membership.choices.push({ programme, from: nextPeriodStart(card, now) });
      // Built after the push, so that the answer already describes the new choice.
      return describeRules(card, membership, call);
    },
    '/velk-apply-online/loyalty/benefits/content': ({ fields, language }) =>
      describeVouchers(fields.optionalText('segmentType'), language),
    '/velk-apply-online/loyalty/history/search': (call) => {
      const { card, membership } = findMember(call.customer, call.fields.text('cardNumber'));
      const postings = describeHistory(card, membership, call);
      const [pageNum, pageSize] = [call.fields.number('pageNum'), call.fields.number('pageSize')];
      // Pages are cut from the sorted list, so page numbers follow the order of describeHistory,
      // newest first.
      const { items, pages } = pageOf(postings, pageNum, pageSize);
      return { listData: items, pageCount: pages };
    },
    '/velk-apply-online/loyalty/miles/exchange': ({ world, customer, fields, now }) => {
      const { card, membership } = findMember(customer, fields.text('cardNumber'));
      // Called for its refusal alone: the details must be complete, but the account in the
      // membership is not replaced by them.
      readAccount(fields);
      const miles = fields.typedNumber('balance');
      const available = balanceOf('MILES', customer, card, membership, now);
      // With 12,400 miles available, 5,000 and 10,000 pass; 7,500 is not a whole step and 15,000
      // is too many. NaN is refused too, because its remainder is not 0.
      if (miles <= 0 || miles % MILES_STEP !== 0 || miles > available) {
        throw new Refusal(10041030, {
          en: 'You do not have enough miles for this redemption.',
          zh: '您的里程不足，无法兑换。',
        });
      }
      // The negative amount is what lowers the balance the next time balanceOf adds up the
      // postings.
      membership.bookings.push({
        programme: 'MILES',
        kind: 'redemption',
        amount: -miles,
        bookedAt: timeOf(now),
        fee: MILES_FEE,
      });
      // The fee is charged to the card in money, apart from the miles. The copy in the booking is
      // what the history shows.
      chargeFee(world, customer, card, { merchant: 'Miles Conversion Fee', amount: MILES_FEE });
    },
    '/velk-apply-online/loyalty/footPrint': ({ customer, fields, language, now }) => {
      const { card, membership } = findMember(customer, fields.text('cardNumber'));
      const months = footprintsOf(customer, card, membership, now);
      // The months run from the oldest to the newest, so the last is the current one. A card
      // without posted spending has no months, and its amount is 0.
      return {
        footPrintCurrAmount: months.at(-1)?.footPrintAmount ?? 0,
        footOffsetList: months,
        footPrintOtherInfo: {
          en: 'Estimated from what you spend in each category. Refunds count against it.',
          zh: '根据您在各类别的消费估算，退款会相应扣减。',
        }[language],
      };
    },
    '/velk-apply-online/loyalty/carbonDonate': ({ customer, fields, now }) => {
      const { card, membership } = findByMemberNumber(customer, fields.text('loyaltyCustomerId'));
      const available = balanceOf('CARBON', customer, card, membership, now);
      const amount = fields.major('balance');
      // Credits are given up all at once: with 4_00 available, both 3_99 and 4_01 are refused. The
      // test for zero is needed as well, since an amount of 0 would equal an empty balance.
      if (amount <= 0 || amount !== available) {
        throw new Refusal(10041040, {
          en: 'Your carbon credits have changed. Please check them and try again.',
          zh: '您的碳积分已发生变化，请核对后重试。',
        });
      }
      // The kilograms are fixed at booking time, so a later change of the conversion rate leaves
      // earlier offsets alone.
      membership.bookings.push({
        programme: 'CARBON',
        kind: 'offset',
        amount: -amount,
        bookedAt: timeOf(now),
        offset: offsetOf(amount),
      });
    },
  },
};

/**
 * The name must match a choosable programme exactly. MORVEX_CASHBACK is a valid RewardProgramme
 * but not choosable, so it is refused like an unknown name.
 */
function readProgramme(name: string): RewardProgramme {
  const programme = choosable.find((known) => known === name);
  if (programme) return programme;
  throw new Refusal(10041050, { en: 'This reward is not available.', zh: '该权益不可用。' });
}

/**
 * All three parts are needed; a single missing one refuses the whole account, so that no partial
 * account gets stored.
 */
function readAccount(fields: SignedInCall['fields']) {
  const [family, given, accountNumber] = ['family', 'given', 'accountNumber'].map((name) =>
    fields.optionalText(name),
  );
  if (family && given && accountNumber) return { family, given, accountNumber };
  throw new Refusal(10041060, {
    en: 'Please fill in the details of your account first.',
    zh: '请先填写您的账户信息。',
  });
}
