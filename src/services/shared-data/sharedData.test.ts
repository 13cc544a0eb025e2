/*
 * Feeds the shared loaders made-up answers and checks what they return and leave in the store. Two
 * rules run through the cases: odd values are put right or dropped, and an answer that lacks its
 * data may count as "none" only until something is known. All tests work on the one `appStore`, so
 * what a test has loaded decides how the next answer is read.
 */
import { withoutData } from '@/engine/http/withoutData';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import type { Post } from '@/services/requests/post';
import { quietConsole } from '@/testing/quietConsole';
import { loadCardList } from './cardData';
import { loadAccountLimits, loadAccountRecords, loadPaySetting } from './customerAccount';
import { sharedLists } from './sharedLists';

beforeEach(() => {
  quietConsole();
  // Without this, cards or accounts left by one test would make the first empty answer of the next
  // one fail.
  appStore.dispatch(forgetCustomer());
});

/** A server that gives every call this answer. */
const answering = (answer: unknown) => (async () => answer) as Post;
const loadCards = (post: Post) => loadCardList(post, () => 'SGD');

/**
 * Holds the fields that even a poorly filled card has after reading, so each case names only what
 * differs.
 */
const card = {
  customerCardInfoId: 1,
  cardNo: 'a',
  cardProductNo: '',
  cardProductName: '',
  dispalyCardNo2: '',
};

// Each row gives the odd fields sent and the fields expected in their place; an empty object means
// that the card reads like the plain one.
it.each([
  ['null in place of texts', { cardProductName: null, dispalyCardNo2: null }, {}],
  ['a currency that nobody knows', { currency: 'EUR', cardImage: null }, {}],
  [
    'texts in place of numbers',
    { canLinkDetail: '1', vaBinding: '0' },
    { canLinkDetail: 1, vaBinding: 0 },
  ],
  ['yes in place of a number', { vaBinding: true }, { vaBinding: 1 }],
  ['numbers in place of texts', { dispalyCardNo2: 4092 }, { dispalyCardNo2: '4092' }],
  ['no number yet', { cardNo: undefined }, { cardNo: '' }],
  [
    'an amount that is none',
    { statementDueAmount: 'n/a', usedLimit: '1.50' },
    { usedLimit: '1.50' },
  ],
])('puts a card right that has %s', async (_, odd, read) => {
  // Null and the empty object are no cards and drop out, so one entry is left of three. `toEqual`
  // passes over keys that are undefined, so a dropped field may be either missing or undefined.
  const { cardList } = await loadCards(answering({ cardList: [null, { ...card, ...odd }, {}] }));
  expect(cardList).toEqual([{ ...card, ...read }]);
});

it.each([
  ['banks', sharedLists.bankList, {}],
  ['area codes', sharedLists.PHONE_AREA_CODES, 'none'],
])('an answer without %s fails and changes nothing', async (_, load, answer) => {
  const before = appStore.getState();
  await expect(load(answering(answer))).rejects.toThrow();
  // `toBe` compares the state object itself: a loader that dispatched a change before its reader
  // threw would fail here.
  expect(appStore.getState()).toBe(before);
});

// The text '0' is truthy in JavaScript, so a plain Boolean would take it for a password.
it.each([undefined, null, 0, false, '0', ''])(
  'takes %p for no payment password',
  async (passwordFlag) => {
    await loadPaySetting(answering({ passwordFlag }));
    expect(appStore.getState().global.payPwdFlag).toBe(false);
  },
);

it('takes no data for no account, until one is known', async () => {
  const { user } = appStore.getState();
  await loadAccountLimits(answering(withoutData()));
  await loadAccountRecords(answering(withoutData()));
  const none = { SGD: null, USD: null };
  expect(appStore.getState().user).toEqual({ ...user, virtualAccountInfo: none, VACardInfo: none });

  // This record has no `virtualAccount` and fills only `VACardInfo`, yet it makes both loaders
  // refuse an answer without data.
  await loadAccountRecords(answering({ sgd: { cardNumber: '885' } }));
  const known = appStore.getState();
  for (const load of [loadAccountLimits, loadAccountRecords]) {
    await expect(load(answering(withoutData()))).rejects.toThrow();
  }
  expect(appStore.getState()).toBe(known);
});

const payee = { id: 1, accountName: 'Kopi Corner' };
const terms = { agreementType: 1, expirationFlag: '2' };

// The last column is the answer that lacks the thing: for cards and payees there is data without a
// list, for the others no data at all.
it.each([
  ['cards', loadCards, { cardList: [card] }, { sgdCardRepaymentInfo: {} }],
  ['payees', sharedLists.payeeList, { records: [payee] }, {}],
  ['terms', sharedLists.userAgreement, [terms], withoutData()],
  ['a payment password', loadPaySetting, { passwordFlag: 'Y' }, withoutData()],
])('takes an answer without %s for none, until some are known', async (_, load, answer, left) => {
  // The order matters: the same answer is accepted here and refused below, after a full one has
  // come between. The last load shows that a refusal doesn't bar later answers.
  await load(answering(left));
  await load(answering(answer));
  const known = appStore.getState();
  await expect(load(answering(left))).rejects.toThrow();
  expect(appStore.getState()).toBe(known);
  await load(answering(answer));
});

// Cards are stricter than the rest: even the first answer must hold data. The flag stays false
// because `loadCardList` sets it only after the answer has been read.
it('takes an answer without data for no list of cards', async () => {
  await expect(loadCards(answering(withoutData()))).rejects.toThrow();
  expect(appStore.getState().creditCard.isCardListKnown).toBe(false);
});

it('gives the open card its number once it is made', async () => {
  const open = () => appStore.getState().creditCard.selCardDetail;
  appStore.dispatch(
    creditCardSlice.actions.setCreditCardDetail({ ...card, cardNo: '', usedLimit: 5 }),
  );
  await loadCards(answering({ cardList: [{ ...card, cardNoEncryptV2: 'sealed' }] }));
  // The open card had no number, so it takes over the listed one; `usedLimit` stays 5 because the
  // list doesn't name it.
  expect(open()).toMatchObject({ cardNo: 'a', cardNoEncryptV2: 'sealed', usedLimit: 5 });
  await loadCards(answering({ cardList: [{ ...card, cardNo: 'b', cardBlockFlag: 2 }] }));
  // Now that it has a number, only the block state follows the list: 'b' is ignored and the flag
  // of 2 arrives.
  expect(open()).toMatchObject({ cardNo: 'a', cardBlockFlag: 2 });
});

it('takes marks of "0" for no', async () => {
  const marks = { vaLimitExceededFlag: '0', tenRovuvFlag: '0' };
  await loadAccountRecords(answering({ sgd: marks, usd: { tenRovuvFlag: '1' } }));
  // The `virtualAccount` is needed here: without it the account would be stored as null and its
  // flag lost.
  await loadAccountLimits(answering({ sgd: { virtualAccount: '8', availableLabelFlag: '0' } }));
  await loadCards(answering({ cardList: [{ ...card, vipFlag: '0' }] }));
  const { user, creditCard } = appStore.getState();
  expect(user.VACardInfo).toMatchObject({
    SGD: { vaLimitExceededFlag: false, tenRovuvFlag: false },
    USD: { tenRovuvFlag: true },
  });
  expect(user.virtualAccountInfo.SGD?.availableLabelFlag).toBe(false);
  expect(creditCard.vipFlag).toBe('');
});

it('names an area in both languages by the one name that it has', async () => {
  // The second area has an empty English name, which counts as missing, so the Chinese one serves
  // for both. The third has no name and is left out, as `toMatchObject` also compares the length
  // of arrays.
  const names = [{ descEn: 'Macao' }, { descZh: '澳门', descEn: '' }, {}];
  const codes = names.map((name, index) => ({ areaCode: `+${index}`, ...name }));
  await sharedLists.PHONE_AREA_CODES(answering(codes));
  const { PHONEAREACODES } = appStore.getState().dict;
  expect(PHONEAREACODES).toMatchObject([
    { value: '+0', desc_en: 'Macao', desc_zh: 'Macao' },
    { value: '+1', desc_en: '澳门', desc_zh: '澳门' },
  ]);
});

it('reads balances that came as texts, and no balance out of null', async () => {
  const sgd = { virtualAccount: 8812, availableBalance: '12.50', balance: null };
  await loadAccountLimits(answering({ sgd, usd: null }));
  const { isUserOpenVA, virtualAccountInfo } = appStore.getState().user;
  expect(isUserOpenVA).toEqual({ SGD: true, USD: false });
  expect(virtualAccountInfo.USD).toBeNull();
  // The number 8812 becomes a text, the balance stays the text that came, and the null balance is
  // dropped instead of turning into 0.
  expect(virtualAccountInfo.SGD).toEqual({ virtualAccount: '8812', availableBalance: '12.50' });
});
