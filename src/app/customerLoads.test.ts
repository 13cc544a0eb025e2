/*
 * Checks that what a load brings is kept for the customer who asked, and is dropped when another
 * has signed in before the answer comes. Each row pairs a load with an answer; `run` holds that
 * answer back, lets something happen meanwhile and compares copies of what is kept. The store and
 * the user info are shared by all tests, so each one starts with fresh sign-ins.
 */
import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { loadBoundWallet } from '@/features/account/offers/useBoundWallet';
import {
  noteBegunApplication,
  resumeSavedApplication,
} from '@/features/catalogue/journey/savedDraft';
import { fetchCustomerInfo, loadUnreadCount, updateDefaultCurrency } from '@/features/home/api';
import { selectLatestLine } from '@/features/pay/api';
import { refreshUserInfo } from '@/features/profile/api';
import {
  refreshChangeRules,
  refreshMilesTotal,
  refreshStatistics,
} from '@/features/rewards/rewardData';
import { startLogin } from '@/features/sign-in/startLogin';
import type { Post } from '@/services/requests/post';
import { loadCardList, loadCardTotals, selectCard } from '@/services/shared-data/cardData';
import {
  loadAccountLimits,
  loadAccountRecords,
  loadPaySetting,
} from '@/services/shared-data/customerAccount';
import { sharedLists } from '@/services/shared-data/sharedLists';
import { rewardedCardId } from '@/services/shared-data/storeRewards';
import { quietConsole } from '@/testing/quietConsole';

const card = { customerCardInfoId: 7, cardNo: 'a', currency: 'SGD' as const };
const account = { sgd: { virtualAccount: 'V1', cardNumber: 'N1' } };
const userInfo = UserInfoService.getInstance();

/** For what is kept of the card alone whose rewards are open. */
function withRewardsOpen(load: (post: Post, card: ServerCardRecord) => Promise<unknown>) {
  // Names card 7 as the one whose rewards are open right before the load starts, in both runs of a
  // test.
  return (post: Post) => {
    rewardedCardId.set(card.customerCardInfoId);
    return load(post, card as never);
  };
}

/**
 * Every load whose answer is kept for other screens, with an answer that is worth keeping. Whoever
 * adds such a load adds it here: what it brings must never reach the customer who signs in next.
 */
const loads: [what: string, load: (post: Post) => Promise<unknown>, answer: unknown][] = [
  ['the cards', (post) => loadCardList(post, () => 'SGD'), { cardList: [card] }],
  ['the totals of a card', (post) => selectCard(post, card as never), { creditLimit: 5 }],
  ['the totals of all cards', (post) => loadCardTotals(post, 'SGD'), { customerCreditLimit: 5 }],
  ['the balances of the account', loadAccountLimits, account],
  ['the numbers of the account', loadAccountRecords, account],
  ['the outside wallet', loadBoundWallet, { tokenAddress: '0xAb' }],
  ['whether there is a payment password', loadPaySetting, { passwordFlag: true }],
  [
    'what a card earns',
    withRewardsOpen(refreshStatistics),
    { loyaltyProjectId: 'MILES', balance: 5000 },
  ],
  [
    'the reward programmes of a card',
    withRewardsOpen(refreshChangeRules),
    { activityList: [{ loyaltyProjectId: 'MILES', family: 'Tan' }] },
  ],
  [
    'the miles that are left',
    withRewardsOpen(refreshMilesTotal),
    { activityList: [{ loyaltyProjectId: 'MILES', preAmount: 5000 }] },
  ],
  ['what was paid last', (post) => selectLatestLine(post, 7), { data: [{ merchantName: 'Kopi' }] }],
  ['the payees', sharedLists.payeeList, { records: [{ id: 1 }] }],
  ['the agreements', sharedLists.userAgreement, [{ agreementType: 'A' }]],
  ['the referral standing', sharedLists.mgmData, { recommendCode: 'R' }],
  ['an application that was left', resumeSavedApplication, { channelApplyNo: 'A1', email: 'g' }],
  ['the number of a begun application', noteBegunApplication, [{ channelApplyNo: 'A1' }]],
  ['the unread messages', loadUnreadCount, { notifies: { records: [] }, unRead: 3 }],
  ['the name', refreshUserInfo, { username: 'Grace H.' }],
  [
    'the name on the home',
    async (post) => userInfo.saveUserInfo(await fetchCustomerInfo(post)),
    { username: 'Grace H.' },
  ],
  [
    'the name after a change',
    (post) => updateDefaultCurrency(post, 'USD'),
    { username: 'Grace H.' },
  ],
];

const grace = { userId: 1, username: 'Grace', token: 'g' };
const arun = { userId: 2, username: 'Arun', token: 'a' };

beforeEach(async () => {
  quietConsole();
  // Signing in the other customer first makes every test begin with a change from user 2 to user
  // 1, whoever the test before has left signed in.
  await startLogin('password', arun);
  await startLogin('password', grace);
});

/** The next customer holds the same card, and has opened it. */
async function signInNext() {
  // With the same card open, a load that compares only card ids would take the late answer for a
  // fitting one. It has to notice the change of customer.
  await startLogin('password', arun);
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card as never));
}

/**
 * A deep copy, so that `before` stays as it was even if an object is later changed in place.
 */
const whatIsKept = () => structuredClone([appStore.getState(), userInfo.getUserInfo()]);

/** Runs a load whose answer comes once `meanwhile` has happened; tells what is kept before and after it. */
async function run(
  load: (post: Post) => Promise<unknown>,
  answer: unknown,
  meanwhile = async () => {},
) {
  // Replaced at once, since a promise runs its function while it is being made. The first value
  // only gives the variable something to hold.
  let settle = (_: unknown) => {};
  const sent = new Promise((resolve) => {
    settle = resolve;
  });
  // Every request of the load gets the same pending promise, and so the same answer. A rejection
  // is swallowed, because the test judges by what is kept.
  const loading = load((() => sent) as Post).catch(() => {});
  await meanwhile();
  // Copied after `meanwhile`, so that what the sign-in itself changes isn't put down to the
  // answer.
  const before = whatIsKept();
  settle(answer);
  await loading;
  return { before, after: whatIsKept() };
}

it.each(loads)('keeps %s, but not for the next customer', async (_, load, answer) => {
  const own = await run(load, answer);
  // Without this, an answer that is never kept would pass the second half for the wrong reason.
  expect(own.after).not.toEqual(own.before);
  const late = await run(load, answer, signInNext);
  expect(late.after).toEqual(late.before);
});
