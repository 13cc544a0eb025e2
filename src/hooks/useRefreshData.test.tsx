/*
 * Runs the hook inside the application wrapper, with the test answering in place of the server,
 * and checks both what the promises give and what lands in the store. Calls are numbered in the
 * order they are sent, so a test decides which answer comes first and what changes between a
 * question and its answer. Before each test customer 1 is signed in, the default currency is SGD
 * and no card is open.
 */
import { act, renderHook } from '@testing-library/react-native';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { Application } from '@/testing/Application';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { useRefreshData } from './useRefreshData';

const { server } = prepareScreenTests();

/**
 * The id makes the customer, not the token: an answer survives a renewed token, but is dropped
 * after this has run again with another id.
 */
async function signIn(userId: number) {
  UserInfoService.getInstance().saveUserInfo({ userId });
  await TokenService.getInstance().setToken(`token of ${userId}`);
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
}

beforeEach(async () => {
  await signIn(1);
  appStore.dispatch(globalSlice.actions.setDefaultCurrency('SGD'));
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail());
});

const openHub = () => renderHook(useRefreshData, { wrapper: Application }).result;

/**
 * `more` is spread last, so it wins over the defaults: card 2 below becomes a USD card this way.
 */
const card = (customerCardInfoId: number, more: Partial<ServerCardRecord> = {}) => ({
  customerCardInfoId,
  cardNo: `no-${customerCardInfoId}`,
  cardProductNo: '1',
  cardProductName: 'Classic',
  dispalyCardNo2: '0001',
  currency: 'SGD' as const,
  ...more,
});

/**
 * The balances differ in sign and in type, a negative number and a string, so that one list covers
 * both conversions.
 */
const cards = [
  card(1, { currencyBalance: -120.5, cardBlockFlag: 1 }),
  card(2, { currencyBalance: '35.2', cardBlockFlag: 2, currency: 'USD', vipFlag: 1 }),
];
const cardListAnswer = {
  cardList: cards,
  sgdCardRepaymentInfo: { paymentDueDate: 'SGD' },
  usdCardRepaymentInfo: { paymentDueDate: 'USD' },
};
const idsOf = (list: readonly { customerCardInfoId: number }[]) =>
  list.map(({ customerCardInfoId }) => customerCardInfoId);

describe('the card list', () => {
  it('is filtered by the currency that was asked for last, also while it loads', async () => {
    const hub = openHub();
    const loading = hub.current.refreshData('creditCardList', 'SGD');
    // Waiting for the call makes sure that the request is already out, with SGD, before the filter
    // changes to USD.
    const call = await server.call(0);
    expect(call.request.timeout).toBe(60_000);
    await act(() => hub.current.refreshData('filterCardList', 'USD'));
    call.answer(cardListAnswer);
    const result = await act(() => loading);

    expect(idsOf(result.cardListFilter)).toEqual([2]);
    // A balance of -120.5 is viewed as 0, and the string '35.2' becomes the number 35.2.
    expect(hub.current.creditCardList.map((one) => one.currencyBalanceView)).toEqual([0, 35.2]);
    expect(idsOf(hub.current.creditCardListFilter)).toEqual([2]);
    // The repayment details follow the filter as well: they come from the USD part of the answer,
    // although the load began with SGD.
    expect(hub.current.allCardReapaymentInfo).toEqual({ paymentDueDate: 'USD' });
    expect(hub.current.vipFlag).toBe('1');
  });

  it('gives its block state to the card that is open when it arrives', async () => {
    const hub = openHub();
    const select = (one: ServerCardRecord) =>
      act(() => void appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(one)));
    select(card(1));
    const loading = hub.current.refreshData('creditCardList');
    const call = await server.call(0);
    // The open card changes while the list is on its way. The block state then has to be that of
    // card 2, which is 2, and not the 1 of the card that was open at the start. The name stays
    // 'Mine' although the list says 'Classic', so the list doesn't replace the rest of the open
    // card.
    select(card(2, { cardProductName: 'Mine' }));
    call.answer(cardListAnswer);
    await act(() => loading);
    expect(hub.current.selCardDetail).toMatchObject({ cardBlockFlag: 2, cardProductName: 'Mine' });
  });

  it('is dropped when another customer has signed in meanwhile, not when the token was renewed', async () => {
    const hub = openHub();
    const kept = hub.current.refreshData('creditCardList');
    const firstCall = await server.call(0);
    await TokenService.getInstance().setToken('renewed');
    // Card 7 marks this answer. The last line finds it still in the store, which shows that the
    // dropped answer with cards 1 and 2 was never written.
    firstCall.answer({ ...cardListAnswer, cardList: [card(7)] });
    await act(() => kept);

    const dropped = hub.current.refreshData('creditCardList');
    const secondCall = await server.call(1);
    await signIn(2);
    secondCall.answer(cardListAnswer);
    await expect(dropped).rejects.toThrow('no longer signed in');
    expect(idsOf(hub.current.creditCardList)).toEqual([7]);
  });
});

it('adds the totals of a selected card unless another one is open by then', async () => {
  const hub = openHub();
  // The promise is wrapped in an object because an async function waits for a promise that it
  // returns: `act` would then not end before the server has answered, which happens only further
  // down.
  const first = await act(async () => ({ done: hub.current.setCreditCardDetail(card(1)) }));
  const second = await act(async () => ({ done: hub.current.setCreditCardDetail(card(2)) }));
  // The answers come in reverse. Card 2 is open when its own arrives, so the limit of 500 is
  // added, while the name that it already has stays 'Classic'. The limit of 100 for card 1 arrives
  // last and must not reach card 2.
  (await server.call(1)).answer({ cardProductName: 'Other', creditLimit: 500 });
  await act(() => second.done);
  (await server.call(0)).answer({ creditLimit: 100 });
  await act(() => first.done);
  expect(hub.current.selCardDetail).toMatchObject({
    customerCardInfoId: 2,
    cardProductName: 'Classic',
    creditLimit: 500,
  });
});

it('loads nothing for a kind that it does not know', async () => {
  // The cast lets a kind through that the types would refuse.
  const refreshData = openHub().current.refreshData as (kind: string) => Promise<unknown>;
  expect(await refreshData('retired')).toBeUndefined();
  expect(server.calls).toEqual([]);
});

it('keeps only what is on offer of the reference lists', async () => {
  const hub = openHub();
  const loads = [hub.current.refreshData('bankList'), hub.current.refreshData('tradeChannel')];
  const bank = { id: 1, bankCode: '7171', bankName: 'DBS', bankShortName: '', swiftCode: '' };
  // The two entries differ only in the type of the flag: the number 1 counts as on offer, the
  // string '1' doesn't. The same holds for the status of the channels below.
  (await server.call(0)).answer([
    { ...bank, fastFlag: 1 },
    { ...bank, fastFlag: '1' },
  ]);
  (await server.call(1)).answer([
    { channelNo: 1, status: '1' },
    { channelNo: 2, status: 1 },
  ]);
  await act(() => Promise.all(loads));
  expect(hub.current.bankList).toEqual([{ ...bank, fastFlag: 1 }]);
  expect(appStore.getState().repayment.tradeChannelList).toEqual([{ channelNo: 2, status: 1 }]);
});

it('loads the Tessary account by currency, and its limits only for who is signed in', async () => {
  const hub = openHub();
  // The order decides the numbers of the calls: 0 is for the limits and 1 for the card. Both
  // answers name the currency in small letters and the store in capitals. The currency that an
  // answer leaves out ends as not opened, or as null for the card.
  const loads = [hub.current.refreshVALimit(), hub.current.refreshVACard()];
  (await server.call(0)).answer({ usd: { virtualAccount: 'V1' } });
  (await server.call(1)).answer({ usd: { cardNumber: 'N1' } });
  await act(() => Promise.all(loads));
  const { isUserOpenVA, virtualAccountInfo, VACardInfo } = appStore.getState().user;
  expect(isUserOpenVA).toEqual({ USD: true, SGD: false });
  expect(virtualAccountInfo.USD).toEqual({ virtualAccount: 'V1' });
  expect(VACardInfo).toMatchObject({ USD: { cardNumber: 'N1', currency: 'USD' }, SGD: null });

  // `act` has the hook drawn again before the next load, because the operations read the login
  // state from its latest drawing. The count of calls then stays at 2.
  act(() => void appStore.dispatch(userSlice.actions.updateLoginStatus(false)));
  await hub.current.refreshVALimit();
  expect(server.calls).toHaveLength(2);
});

it('never fails for the card totals', async () => {
  const asked = openHub().current.queryTotalInfo();
  const call = await server.call(0);
  expect(call.body).toEqual({ currency: 'SGD' });
  // Even a refusal resolves, so callers can leave this promise without a handler.
  call.refuse({ code: 9, msg: 'x' });
  await expect(asked).resolves.toBeUndefined();
});

// Numbers find entries whose code is a string, and 0 is looked up like other values instead of
// counting as missing. A code without an entry gives a dash, as do null and a table that doesn't
// exist.
it.each([
  ['GENDER', 1, 'One'],
  ['GENDER', 0, 'Zero'],
  ['GENDER', '2', '-'],
  ['GENDER', '', '-'],
  ['bankList', null, '-'],
  ['bankList', '7171', ''],
  ['NO_TABLE', '1', '-'],
])('the label of %s %j is "%s"', (table, value, label) => {
  const entry = (code: string, desc: string) => ({
    key: code,
    value: code,
    desc_en: desc,
    desc_zh: desc,
  });
  appStore.dispatch({
    type: 'dict/setDict',
    payload: { GENDER: [entry('1', 'One'), entry('0', 'Zero')] },
  });
  expect(openHub().current.getDictValue(table, value)).toBe(label);
});
