/*
 * Drives the card page through the app's store and navigation, against a server whose requests
 * wait until a test answers or refuses them. Holding a request back is how the tests reach the
 * states between: figures that are loading, answers that come late, pages that failed. Most begin
 * with openCard, which selects a card and marks its figures as fresh, and then settle the requests
 * for statements, unbilled lines or totals that matter to them. Call counts show that nothing was
 * loaded needlessly.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { SectionList } from 'react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice, withBalanceView } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { selectCard } from '@/services/shared-data/cardData';
import { markCardsChanged, noteFiguresAsked } from '@/services/shared-data/cardFigures';
import { bareCard } from '@/testing/card';
import { fakePhone } from '@/testing/fakePhone';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { goBack, press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();
const { setCreditCardDetail, setCreditCardList, setLastPeriodList } = creditCardSlice.actions;

const TOTALS = '/queryCustomerTotalInfo';
const LOOKUP = '/queryCardBasicInfo';
const PERIODS = '/queryListBy24Period';
const UNBILLED = '/unbill/queryDetailListByPager';
const NO_RECORDS = 'No records at the moment.';

/**
 * Later expectations rest on what bareCard brings along: the id 7, the number 'seven' and the name
 * Travel Card.
 */
const card = {
  ...bareCard,
  currency: 'SGD',
  cardBlockFlag: 1,
  activationCode: 'ACTIVE',
  billInstallmentFlag: 1,
  cycleDay: 19,
} satisfies ServerCardRecord;
/**
 * Differs from the first card in id, number and name alone, so a test can tell by any of these
 * whose data is shown or sent.
 */
const otherCard = {
  ...card,
  customerCardInfoId: 8,
  cardNo: 'eight',
  cardProductName: 'Other Card',
};

const period = {
  customerCreditCardBillInfoId: 71,
  statementDate: '2026-04-15',
  lastStatementDate: '2026-03-15',
  paymentDueDate: '2026-05-10',
  currency: 'SGD',
  beginBalance: 120,
  closeBalance: 0,
} as const;

/**
 * Called without a card, it clears the selection.
 */
const select = (chosen?: ServerCardRecord) => appStore.dispatch(setCreditCardDetail(chosen));
const selected = () => appStore.getState().creditCard.selCardDetail;

// The store outlives a single test, so a card selected or listed by one would otherwise be found
// by the next.
beforeEach(() => {
  select();
  appStore.dispatch(setCreditCardList([]));
});

/** With figures that were just loaded. */
const openCard = (shown: ServerCardRecord = card) => {
  select(shown);
  // Without this note the page could find the figures old on its first focus and ask for the
  // totals at once.
  noteFiguresAsked(shown);
  return openScreen('CardDetail', { customerCardInfoId: String(shown.customerCardInfoId) });
};

/** Numbered lines, as many as asked for, of a day each. */
const lines = (count: number, first = 1) =>
  Array.from({ length: count }, (_, index) => ({
    postedTransactionId: first + index,
    merchantName: `Shop ${first + index}\\SINGAPORE`,
    transactionDate: `2026-04-${String(30 - index).padStart(2, '0')} 10:00:00`,
    transactionAmount: 5,
    transactionCurrencyCode: 'SGD',
    debitCreditIndcator: 'D',
  }));
/**
 * The second argument is the number of pages in all, not the current one: page(lines(10), 3) is
 * followed by more, page(lines(1), 1) is the end.
 */
const page = (data: unknown[], pages: number) => ({ data, pageInfo: { pages } });

/**
 * Nothing really scrolls in a test, so the list's element is fetched to call its handlers
 * directly.
 */
const list = () => screen.UNSAFE_getByType(SectionList);
const reachEnd = async () => {
  act(() => list().props.onEndReached?.({ distanceFromEnd: 0 }));
  await pass();
};
const pullDown = async () => {
  act(() => list().props.refreshControl.props.onRefresh());
  await pass();
};

it('loads again when the customer comes back from what has changed it, and only then', async () => {
  await openCard();
  await answer(PERIODS, []);
  await answer(UNBILLED, page(lines(1), 1));
  // The change happens while the other page is in front, so the card page can only act on it when
  // it comes back.
  const visit = async (change?: () => void) => {
    act(() => routePush('BillDetail'));
    await pass();
    change?.();
    await goBack();
  };
  await visit();
  expect(server.callsTo(UNBILLED)).toHaveLength(1);
  await visit(() => markCardsChanged());
  await answer(TOTALS, { cycleDay: 19 });
  await answer(UNBILLED, page(lines(1, 2), 1));
  screen.getByText(/Shop 2/);
  expect(screen.queryByText(/Shop 1/)).toBeNull();
  // The mark has been used up by the reload before, so a further plain visit leaves the count at
  // 2.
  await visit();
  expect(server.callsTo(UNBILLED)).toHaveLength(2);
});

it('loads again while it is in front when a payment ends that was begun on another page', async () => {
  await openCard({ ...card, usedLimit: 20 });
  await answer(PERIODS, []);
  await answer(UNBILLED, page(lines(1), 1));
  // No navigation takes place here: the page must react to the mark itself while it has the focus.
  act(markCardsChanged);
  await answer(TOTALS, { cycleDay: 19, usedLimit: 68.5 });
  screen.getByText('68.50');
  await answer(UNBILLED, page(lines(1, 2), 1));
  screen.getByText(/Shop 2/);
});

it('renews its figures alone after a while in another application, and shows the old ones meanwhile', async () => {
  const phone = fakePhone();
  await openCard({ ...card, usedLimit: 20 });
  await answer(UNBILLED, page(lines(1), 1));
  await phone.leave();
  await phone.comeBack(60_000);
  await pass();
  screen.getByText('20.00');
  // On return the card is selected again with its cycle still in place, so 20.00 never gives way
  // to a loading state, and a refusal leaves it standing.
  await refuse(TOTALS);
  screen.getByText('20.00');
  await phone.leave();
  await phone.comeBack(60_000);
  await answer(TOTALS, { cycleDay: 19, usedLimit: 68.5 });
  screen.getByText('68.50');
  // Only the totals were renewed. Reloading the lines too would make this 2.
  expect(server.callsTo(UNBILLED)).toHaveLength(1);
});

describe('a card that a push names', () => {
  it('is looked up behind a spinner when it is neither open nor in the list', async () => {
    // A different card is selected on purpose: the page must wait for the one that the route names
    // and not show what happens to be selected.
    select(otherCard);
    await openScreen('CardDetail', { customerCardInfoId: '7' });
    expect(screen.queryByText('Other Card')).toBeNull();
    expect(screen.queryByText('Card Management')).toBeNull();
    // The route carries the id as text, but the request must carry the number 7. The balance of -3
    // is there for the check below, where its view is 0.
    expect(await answer(LOOKUP, { ...card, currencyBalance: -3 })).toEqual({
      customerCardInfoId: 7,
    });
    screen.getByText('Travel Card');
    expect(selected()?.currencyBalanceView).toBe(0);
    expect(server.callsTo(LOOKUP)).toHaveLength(1);
  });

  it('is taken from the list without a look-up, and not even selected again when it is open', async () => {
    appStore.dispatch(setCreditCardList([withBalanceView(card)]));
    await openScreen('CardDetail', { customerCardInfoId: '7' });
    await answer(TOTALS, { cycleDay: 19 });
    screen.getByText('Travel Card');
    // Unmounting leaves the store alone, so the second opening finds card 7 already selected. The
    // single call for totals stems from the first opening.
    screen.unmount();
    await openScreen('CardDetail', { customerCardInfoId: '7' });
    expect(server.callsTo(LOOKUP)).toHaveLength(0);
    expect(server.callsTo(TOTALS)).toHaveLength(1);
  });

  it('has its figures loaded again when a payment was made meanwhile', async () => {
    await openCard({ ...card, usedLimit: 20 });
    screen.getByText('20.00');
    screen.unmount();
    // No page is mounted to hear of this change, so the next opening has to find out for itself
    // that the figures are old.
    markCardsChanged();
    await openScreen('CardDetail', { customerCardInfoId: '7' });
    // The old amount is hidden during this reload, since the page drops the cycle and figures
    // without one show as loading.
    expect(screen.queryByText('20.00')).toBeNull();
    await answer(TOTALS, { cycleDay: 19, usedLimit: 68.5 });
    screen.getByText('68.50');
  });

  it('leads back when there is no such card', async () => {
    await openScreen('CardDetail', { customerCardInfoId: '7' });
    // An answer without data is not a failure: the page shows a toast and leaves, where a refusal
    // would offer another try.
    await answer(LOOKUP);
    screen.getByText('Card not found');
    expect(frontRoute()?.name).toBe('TabBar');
  });

  it('can be looked up again, and stays open without its figures', async () => {
    await openScreen('CardDetail', { customerCardInfoId: '7' });
    await refuse(LOOKUP);
    await press('Retry');
    // Taking the cycle out makes a card as a list may give it, whose figures are still to come.
    const { cycleDay, ...listed } = card;
    await answer(LOOKUP, listed);
    await refuse(TOTALS);
    screen.getByText('Travel Card');
    // This Retry belongs to the figures. The first one repeated the look-up, which is over once
    // the card is selected.
    await press('Retry');
    await answer(TOTALS, { cycleDay: 19 });
    screen.getByText('Card Management');
    expect(screen.queryByText('Card not found')).toBeNull();
  });
});

it.each([
  ['it was looked up', undefined],
  ['it was chosen from a list', { ...card, cycleDay: undefined }],
])(
  'comes back from another card while its own totals are under way since %s',
  async (_, chosen) => {
    appStore.dispatch(setCreditCardList([withBalanceView(card), withBalanceView(otherCard)]));
    select(chosen);
    await openScreen('CardDetail', { customerCardInfoId: '7' });
    // Holds on to the request of card 7 before the page of card 8 sends its own to the same path.
    const late = server.waitingCallTo(TOTALS);
    act(() => routePush('CardDetail', { customerCardInfoId: '8' }));
    await pass();
    // The page of card 7 is still mounted underneath. It selects its card only while it has the
    // focus, or the two pages would fight over the selection.
    expect(selected()?.customerCardInfoId).toBe(8);
    await goBack();
    expect(screen.queryByText('Card not found')).toBeNull();
    late.answer({ cycleDay: 19 });
    await pass();
    expect(selected()?.customerCardInfoId).toBe(7);
    screen.getByText('Travel Card');
  },
);

it('keeps to the card that was chosen last, whichever answer is the last', async () => {
  // Keeps the resolver of each card's request under its id, so that the answers can be given in
  // the opposite order.
  const posts: Record<number, (totals: unknown) => void> = {};
  const post = (_path: string, body: unknown) =>
    new Promise((resolve) => {
      posts[(body as ServerCardRecord).customerCardInfoId] = resolve;
    });
  void selectCard(post, card);
  void selectCard(post, otherCard);
  await openScreen('CardDetail', { customerCardInfoId: '8' });
  // Card 8 was chosen last and is answered first. The late answer for card 7 must not take its
  // place.
  posts[8]?.({ cycleDay: 5 });
  await pass();
  posts[7]?.({ ...card });
  await pass();

  screen.getByText('Other Card');
  await press('**** 4092');
  await press('Continue');
  await answer('/sms/sendOtp', { sessionId: 'S1', otpPrefix: 'ABC' });
  await pass(1000);
  await typeSmsCode('123456');
  await answer('/sms/verifyOtp', 'credentials');
  // The name on screen could be right while the selection is wrong, so the request for the card's
  // secret data is checked as well.
  expect(server.lastCallTo('/viewCardInfoCvv2')?.body).toMatchObject({
    cardNumber: 'eight',
    customerCardInfoId: 8,
  });
});

describe('the statements', () => {
  it('belong to their own card, also while those of another one fail', async () => {
    await openCard();
    await answer(PERIODS, [period]);
    screen.getByText('Bill Download');
    screen.unmount();

    await openCard(otherCard);
    // The statements of card 7 were loaded just before. They may not show up here, neither while
    // those of card 8 load nor after they fail.
    expect(screen.queryByText('Bill Download')).toBeNull();
    await refuse(PERIODS);
    expect(screen.queryByText('Bill Download')).toBeNull();
    await press('Billed');
    screen.getByText("Couldn't load");
    // A failure and an empty list are different messages: having no records may only be claimed
    // after an answer.
    expect(screen.queryByText(NO_RECORDS)).toBeNull();
    await press('Retry');
    await answer(PERIODS, []);
    screen.getByText(NO_RECORDS);
  });

  it('stay when their reload fails', async () => {
    await openCard();
    await answer(PERIODS, [period]);
    await press('Billed');
    // The range begins on the day after the last statement: with 2026-03-15 and 2026-04-15 it runs
    // from March 16 to April 15.
    screen.getByText('March 16, 2026~April 15, 2026');
    await pullDown();
    await refuse(PERIODS);
    screen.getByText('Bill Download');
    await press('Previous Statements');
    expect(frontRoute()?.params).toEqual({ bill24PeriodList: [period] });
  });

  it('that come after another card was chosen are dropped', async () => {
    await openCard();
    await pass();
    // Taken while card 7 is still selected, and answered only after card 8 has been chosen.
    const late = server.waitingCallTo(PERIODS);
    select(otherCard);
    act(() => routePush('CardDetail', { customerCardInfoId: '8' }));
    late.answer([period]);
    await pass();
    expect(appStore.getState().creditCard.lastPeriodList).toBeUndefined();
  });
});

describe('the figures', () => {
  it('count the account that the card is linked to once it is known, also after another try', async () => {
    // Starts from a customer of whom nothing is known, so that no balance left in the store can
    // stand in for the refused request.
    appStore.dispatch(forgetCustomer());
    appStore.dispatch(userSlice.actions.updateLoginStatus(true));
    await openCard({
      ...card,
      vaBinding: 1,
      creditLimit: 100,
      currencyBalance: 80,
      productType: 4,
    });
    await refuse('/accountLimitInfos');
    expect(screen.queryByText(/Top-up/)).toBeNull();
    await press('Retry');
    await answer('/accountLimitInfos', {
      sgd: { virtualAccount: 'V', balance: 9, availableBalance: 7 },
    });
    // The card's balance of 80 and the 7 available in the account make 87. The account's balance
    // of 9 isn't what counts.
    screen.getByText('87.00');
    // An account that names no held amount holds none for the card.
    screen.getByText(/^Top-up S\$100/);
  });

  it('of a card that spends from the account come with one more try', async () => {
    const { cycleDay, ...listed } = card;
    await openCard({ ...listed, productType: 4 });
    await refuse(TOTALS);
    await refuse('/accountLimitInfos');
    // Both requests were refused, yet one press has to send both again, as the two answers after
    // it show.
    await press('Retry');
    await answer(TOTALS, { cycleDay: 19 });
    await answer('/accountLimitInfos', { sgd: { virtualAccount: 'V', availableBalance: 7 } });
    screen.getByText('Card Management');
    expect(screen.queryByText('Retry')).toBeNull();
  });

  it('and the way to block the card outlast a refresh that fails', async () => {
    await openCard();
    await pullDown();
    // A pull takes the cycle away while it loads, which hides this section. The refusal then puts
    // the old cycle back.
    expect(screen.queryByText('Card Management')).toBeNull();
    await refuse(TOTALS);
    screen.getByText('Card Management');
    screen.getByText('Repayment');
  });

  it.each([
    ['were refused', () => refuse(TOTALS)],
    ['came without data', () => answer(TOTALS, null)],
  ])('can be asked for again when they %s at first', async (_, fail) => {
    const { cycleDay, ...listed } = card;
    await openCard(listed);
    await fail();
    await answer(UNBILLED, page([], 0));
    expect(screen.queryByText('Card Management')).toBeNull();
    await press('Retry');
    // A cycle of null counts as an answer, unlike one that is missing: the figures appear, but
    // without a balance due.
    await answer(TOTALS, { usedLimit: 12.5, cycleDay: null });
    screen.getByText('12.50');
    screen.getByText('Card Management');
    expect(screen.queryByText('Balance Due')).toBeNull();
  });

  // Each row gives a name, the changes to the card, the texts that must be there and those that
  // must not. Flags come as numbers in some rows and as text in others, for the page has to
  // understand both.
  it.each([
    ['a card without a cycle', { cycleDay: 0 }, ['Amount Used'], ['Balance Due', 'Repayment']],
    [
      'one that was never activated',
      { activationCode: 'INACTIVE' },
      ['Balance Due'],
      ['Repayment'],
    ],
    [
      'one that has no number yet',
      { cardNo: '', physicalActivateFlag: 1 },
      ['Balance Due'],
      ['Repayment', 'Partivo', 'Physical Card', 'Card Management'],
    ],
    ['one without rewards', { loyaltyVisaFlag: '0' }, ['Balance Due'], ['Spend & Rewards']],
    ['one that the customer froze', { cardBlockFlag: '2' }, ['Unblock'], ['Partivo']],
    ['one that the issuer blocked', { cardBlockFlag: 3 }, ['Partivo'], ['Unblock']],
    ['a notice of the issuer', { securityBlockFlag: 'true' }, ['Contact Us'], []],
    ['a card to activate', { physicalActivateFlag: 1 }, ['Physical Card', 'Inactive'], []],
    ['one that is not to be had', { physicalActivateFlag: 3 }, [], ['Issue Physical Card']],
    [
      'a linked fuel account without a number',
      { cardProductNo: 'KES001', cobrandExternalRefInfo: { xRefStatus: 'BOUND' } },
      ['QFC ****', 'Bound'],
      [],
    ],
  ] as [string, Partial<ServerCardRecord>, string[], string[]][])(
    'of %s',
    async (_, changes, present, absent) => {
      await openCard({ ...card, ...changes });
      for (const text of present) screen.getByText(text);
      // queryByText gives null for a missing text, where getByText would throw.
      for (const text of absent) expect(screen.queryByText(text)).toBeNull();
    },
  );
});

describe('the unbilled lines', () => {
  // Read from the list's data and not from the screen, because a long list need not render all of
  // its rows.
  const shownLines = () =>
    list().props.sections.flatMap(({ data }: { data: { postedTransactionId: number }[] }) =>
      data.map(({ postedTransactionId }) => postedTransactionId),
    );

  it('come page by page, and a refresh during a load ends on the first page', async () => {
    await openCard();
    await answer(UNBILLED, page(lines(10), 3));
    await reachEnd();
    await answer(UNBILLED, page(lines(10, 10), 3));
    // The line that a new payment pushed over to the second page is there once.
    expect(shownLines()).toHaveLength(19);

    await reachEnd();
    // The request for page 3 stays open during the refresh. Its ids 90 to 94 arrive last and must
    // be dropped, so that 50 to 59 remain.
    const late = server.waitingCallTo(UNBILLED);
    expect(late.body).toEqual({ customerCardInfoId: 7, pageNum: 3, pageSize: 10 });
    await pullDown();
    expect(await answer(UNBILLED, page(lines(10, 50), 3))).toMatchObject({ pageNum: 1 });
    late.answer(page(lines(5, 90), 3));
    await pass();
    expect(shownLines()).toEqual(lines(10, 50).map((line) => line.postedTransactionId));
  });

  it('go on when the last one comes into sight, even if the list tells of no end', async () => {
    await openCard();
    await answer(UNBILLED, page(lines(10), 2));
    // Each line has a day of its own and so a section of its own, which puts the tenth line first
    // in the section with index 9.
    const [first, last] = [list().props.sections[0].data[0], list().props.sections[9].data[0]];
    const see = (item: object) =>
      act(() => list().props.onViewableItemsChanged({ viewableItems: [{ item }] }));
    see(first);
    expect(server.callsTo(UNBILLED)).toHaveLength(1);
    see(last);
    expect(await answer(UNBILLED, page(lines(3, 11), 2))).toMatchObject({ pageNum: 2 });
    expect(shownLines()).toHaveLength(13);
  });

  it('stop where a page failed, until it is asked for again', async () => {
    await openCard();
    await answer(UNBILLED, page(lines(10), 2));
    await reachEnd();
    await refuse(UNBILLED);
    // Reaching the end again after the failure sends nothing: the two calls are page 1 and the
    // refused page 2.
    await reachEnd();
    expect(server.callsTo(UNBILLED)).toHaveLength(2);
    await press('Retry');
    // The retry asks for the page that failed, not the one after it, and the lines already shown
    // stay: 10 and 3 make 13.
    expect(await answer(UNBILLED, page(lines(3, 11), 2))).toMatchObject({ pageNum: 2 });
    expect(shownLines()).toHaveLength(13);
    screen.getByText('No more');
  });

  it.each([
    [
      'a posted payment',
      { postIndicator: '1', postingAmount: 25, postingCurrencyCode: 'SGD' },
      'Posted',
      '25.00',
    ],
    ['a pending one', {}, 'Pending', '5.00'],
    ['money that came back', { debitCreditIndcator: 'C' }, 'Pending', '-5.00'],
    ['an amount that nobody gave', { transactionAmount: null }, 'Pending', '-'],
  ])('show %s', async (_, changes, state, amount) => {
    await openCard();
    // Changes are laid over a line of 5 SGD. A posted payment shows its posting amount of 25
    // instead, a credit shows -5.00, and an amount of null shows a dash and not zero.
    await answer(UNBILLED, page([{ ...lines(1)[0], ...changes }], 1));
    screen.getByText('Shop 1');
    screen.getByText(state);
    expect(screen.getAllByText(amount)).not.toHaveLength(0);
    fireEvent.press(screen.getByText('Shop 1'));
    await pass();
    expect(frontRoute()?.name).toBe('BillDetail');
    // The row shows the shortened name, but the store keeps the line as the server sent it.
    expect(appStore.getState().creditCard.selBillDetail?.merchantName).toBe('Shop 1\\SINGAPORE');
  });
});

describe('operations', () => {
  it('unblock a frozen card with the code that the server checks itself', async () => {
    await openCard({ ...card, cardBlockFlag: 2 });
    await press('Unblock');
    await press('Confirm');
    await answer('/managerRovuvOtp', { otp: 'ABC', extendMap: { SESSION_ID: 'S1' } });
    await pass(1000);
    await typeSmsCode('123456');
    // The typed code travels with the unblocking request, together with the session that came with
    // the code. The count at the end shows that no separate check was asked for.
    expect(await answer('/block/undo')).toEqual({
      cardNo: 'seven',
      otp: '123456',
      otpSessionId: 'S1',
    });
    screen.getByText('Your card has been unblocked.');
    // The reloaded list carries the card with block flag 1, and that is what removes the button.
    await answer('/queryList/v5', { cardList: [card] });
    expect(screen.queryByText('Unblock')).toBeNull();
    expect(server.callsTo('/managerRovuvVerfiyOtp')).toHaveLength(0);
  });

  it('order a physical card also where the server names no fee', async () => {
    // The configuration is shared beyond this test, so its value is kept here and put back at the
    // end.
    const { pirelCode } = appConfigCache.get();
    appConfigCache.update({ pirelCode: [''] });
    await openCard({ ...card, physicalActivateFlag: 3 });
    await press(/Issue Physical Card/);
    await answer('/replace/mailingAddress', { addressList: [{ countryCode: 'SG' }] });
    // An answer without a fee must still lead on, with an empty text as the parameter.
    await answer('/physical/fee', {});
    expect(frontRoute()).toMatchObject({ name: 'PhysicalCardApply', params: { reCardFee: '' } });
    appConfigCache.update({ pirelCode });
  });

  it('open the rewards that the card has', async () => {
    await openCard({ ...card, loyaltyVisaFlag: 1 });
    // Neither an empty answer nor one for points opens the overview. The customer stays on the
    // card, and the same entry can be pressed again.
    for (const unshown of [{}, { loyaltyProjectId: 'POINTS', preAmount: 2286 }]) {
      await press('Spend & Rewards');
      await answer('/loyalty/statistics/search', unshown);
      expect(frontRoute()?.name).toBe('CardDetail');
    }
    await press('Spend & Rewards');
    await answer('/loyalty/statistics/search', { loyaltyProjectId: 'MILES', balance: '12' });
    expect(frontRoute()?.name).toBe('CardOverview');
    // The server sent the balance as the text '12', and the store must hold a number.
    expect(appStore.getState().user.equityStatistics?.balance).toBe(12);
  });
});

it('begins with the last statement when asked to', async () => {
  select(card);
  // The statements are in the store before the page opens, so the last one can be shown without
  // answering a request. The route names no card, so the selected one is taken.
  appStore.dispatch(setLastPeriodList([period]));
  await openScreen('CardDetail', { billTab: 'billed' });
  screen.getByText('Last Statement Balance');
});

it('leads to the account of the card that needs a top-up, not of the currency in use', async () => {
  // The currency in use differs from that of the card, so only a page that goes by the card can
  // end on USD.
  appStore.dispatch(globalSlice.actions.setDefaultCurrency('SGD'));
  appStore.dispatch(userSlice.actions.setIsUserOpenVA({ SGD: false, USD: true }));
  appStore.dispatch(userSlice.actions.setVirtualAccount({ USD: null }));
  await openCard({ ...card, currency: 'USD', productType: 4 });
  await press(/^Top-up Tessary/);
  expect(frontRoute()?.name).toBe('TessaryIndex');
  expect(appStore.getState().global.defaultCurrency).toBe('USD');
});
