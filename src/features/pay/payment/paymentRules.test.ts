/*
 * Pins down the payment rules as tables of inputs and results, without rendering anything. The
 * cases follow a payment: which step "Pay" leads to, what is said of an amount, which methods are
 * listed and selected, and which events move the phase. Small fixtures hold the ordinary case, and
 * each row overrides just what it is about. Many rows sit right on a limit, so a changed
 * comparison sign fails a test.
 */
import type { Translate } from '@/i18n/translate';
import type { QRData } from '../qrData';
import { checkInput } from './checkInput';
import { choosePaymentStep } from './choosePaymentStep';
import { buildPayMethods, lacksCardForMerchant } from './payMethods';
import { nextPhase, type PayEvent, type PayPhase } from './payPhases';

/**
 * The rules for steps and amounts look at nothing but isTessary in a method, so these two stand
 * for every payer there.
 */
const account = { isTessary: true };
const card = { isTessary: false };
const merchant = { payType: 1, currency: 'SGD' };
/**
 * personalPayType 1 is what makes this a transfer to a cardholder. A row below leaves it out and
 * gets 'confirm' for the same card and the same 50.
 */
const person = { payType: 2, personalPayType: 1, currency: 'SGD' };
const network = { payType: 3, currency: 'SGD' };
const order = { payType: 5, currency: 'SGD' };

// 199.99 and 200 lie on either side of the limit for sending a code, while a card transfer to a
// person needs one even at 50. The quotas include their own value: 500 pays at once and 500.01 is
// verified, and for orders the same happens at 40 and 40.01. In USD or CNY even 5 is verified,
// because a quota counts only in SGD.
test.each([
  [merchant, card, 199.99, 'confirm'],
  [merchant, card, 200, 'sendCode'],
  [merchant, card, 0, 'nothing'],
  [person, card, 50, 'sendCode'],
  [person, account, 50, 'confirm'],
  [person, account, 200, 'sendCode'],
  [{ payType: 2, currency: 'SGD' }, card, 50, 'confirm'],
  [network, card, 500, 'pay'],
  [network, card, 500.01, 'verify'],
  [{ payType: 4, currency: 'SGD' }, card, 500, 'pay'],
  [{ payType: 3, currency: 'USD' }, card, 5, 'verify'],
  [{ payType: 3, currency: 'CNY' }, card, 5, 'verify'],
  [order, card, 40, 'pay'],
  [order, card, 40.01, 'verify'],
])('the code %j paid by %j with %d leads to %s', (code, method, amount, kind) => {
  // Terms are accepted and there is no objection, so each row gets past the early exits and is
  // judged by code, method and amount.
  const payment = { method, amount, haveAgreeTerms: true, objection: '' };
  const quotas = { unionPayCVMQuota: 500, remittoQRCQuota: 40 };
  const QRData = { ...code, amount };
  expect(choosePaymentStep({ QRData, ...payment, ...quotas }).kind).toBe(kind);
});

// Each call also meets the conditions of later steps, so only the order decides. With terms open
// and amount 0, the terms win; with terms accepted, 0 wins over the objection; at 10, the
// objection wins although the quota of 500 would let it be paid at once.
test('terms come before the amount, the amount before its limits, and no quota before them', () => {
  const inHand = { method: card, objection: 'Too much' };
  const quotas = { unionPayCVMQuota: undefined, remittoQRCQuota: 500 };
  const stepOf = (haveAgreeTerms: boolean, amount: number) =>
    choosePaymentStep({
      QRData: { ...order, amount },
      amount,
      haveAgreeTerms,
      ...inHand,
      ...quotas,
    });
  expect(stepOf(false, 0)).toEqual({ kind: 'remindOfTerms' });
  expect(stepOf(true, 0)).toEqual({ kind: 'nothing' });
  expect(stepOf(true, 10)).toEqual({ kind: 'refuse', message: 'Too much' });
});

/**
 * Returns the key followed by the number, if any, so a row can check both the message and the
 * limit put into it. Dropping empty parts avoids a trailing space after a bare key.
 */
const t = ((key: string, values?: { num: string }) =>
  [key, values?.num].filter(Boolean).join(' ')) as Translate;
/**
 * The limits of 30 and 5000 hold only for card transfers to cardholders: '10' fails them by card
 * but passes from the account, where 0.01 to 1,000,000 applies.
 */
const rules = { isUpi: false, unionPayCurrencyAmountMax: { JPY: 1000 }, min: 30, max: 5000, t };

// Grouped text is read as a number, so '5,000' is exactly the maximum and passes. Without a method
// nothing is judged, not even '0'. On the network, decimals are checked before the maximum; JPY
// has its own maximum of 1000, and SGD, which has no entry, falls back to 100,000,000.
test.each([
  ['29.99', card, { personalPayType: 1 }, 'common_minium_text 30'],
  ['5,000.01', card, { personalPayType: 1 }, 'common_maximun_text 5,000'],
  ['5,000', card, { personalPayType: 1 }, ''],
  ['10', account, { personalPayType: 1 }, ''],
  ['1000000.01', card, {}, 'common_maximun_text 1,000,000'],
  ['0', card, {}, 'common_minium_text 0.01'],
  ['10.005', card, {}, 'rule_invalid_input'],
  ['0', undefined, {}, ''],
  ['10.5', card, { isUpi: true, currency: 'JPY', decimalPlaces: 0 }, 'pay_input_amout_err'],
  ['1001', card, { isUpi: true, currency: 'JPY', decimalPlaces: 0 }, 'common_maximun_text 1,000'],
  ['100000001', card, { isUpi: true, currency: 'SGD' }, 'common_maximun_text 100,000,000'],
])('the amount %s by %j under %j: "%s"', (text, method, own, message) => {
  expect(checkInput(text, method, { ...rules, ...own })).toBe(message);
});

/**
 * A card that is ready to pay and not frozen, with 100 left against the 60 asked for. It has no
 * cardScheme, so it doesn't count as a card of the network.
 */
const solvane = {
  customerCardInfoId: 1,
  cardNo: 'one',
  cardProductNo: 'S',
  cardProductName: 'Solvane Card',
  dispalyCardNo2: '**** 1848',
  currency: 'SGD' as const,
  cardActivateFlag: 0,
  cardBlockFlag: 1,
  currencyBalanceView: 100,
};
/**
 * 50.10 is less than 60, so unless a row changes the balance or the terms, the account is listed
 * but forbidden.
 */
const sgd = { virtualAccount: 'V1', availableBalance: '50.10', currency: 'SGD' as const };

/**
 * USD is null rather than left out, because an account is offered for opening only when the lookup
 * gives exactly null.
 */
const noDollars = { virtualAccountInfo: { SGD: sgd, USD: null } };

type Sources = Partial<Parameters<typeof buildPayMethods>[1]>;
/**
 * The amount to pay is the 60 passed first; the 0 inside QRData plays no part here. Overrides come
 * last and replace a whole source, so a row that changes the account has to spread sgd itself.
 */
const build = (code: Partial<QRData>, sources: Sources = {}) =>
  buildPayMethods(60, {
    QRData: { payType: 2, amount: 0, currency: 'SGD', ...code },
    virtualAccountInfo: { SGD: sgd },
    unAgreementTessary: false,
    payableCardList: [solvane],
    canHoldDollars: false,
    accountTitle: 'Tessary',
    ...sources,
  });
/**
 * Writes each method as its number, then '-' if hidden and 'x' if forbidden, followed by the
 * selected number. 'V1 - x' is thus an account that is both, and an account yet to be opened shows
 * as an empty string.
 */
const summary = ({ list, selected }: ReturnType<typeof build>) => [
  list.map(
    ({ accountNo, hide, forbidden }) => `${accountNo}${hide ? ' -' : ''}${forbidden ? ' x' : ''}`,
  ),
  selected?.accountNo,
];

// A balance of 60 for 60 is enough. The frozen account isn't forbidden, yet the selection skips it
// for the card. With a bound card, 50.10 from the account and 9.90 of its own make exactly 60, so
// the card can pay where the account alone can't. Network codes don't compare balances, so 5 left
// on the card is no obstacle.
test.each<[string, Partial<QRData>, Sources, unknown]>([
  ['an account with too little', {}, {}, [['V1 x', 'one'], 'one']],
  [
    'an account with enough',
    {},
    { virtualAccountInfo: { SGD: { ...sgd, availableBalance: 60 } } },
    [['V1', 'one'], 'V1'],
  ],
  [
    'a frozen account, which nobody can choose',
    {},
    { virtualAccountInfo: { SGD: { ...sgd, availableBalance: 60, cardBlockFlag: 2 } } },
    [['V1', 'one'], 'one'],
  ],
  [
    'an account whose balance nobody knows',
    {},
    { virtualAccountInfo: { SGD: { virtualAccount: 'V1' } } },
    [['V1', 'one'], 'V1'],
  ],
  ['terms not accepted', {}, { unAgreementTessary: true }, [['V1', 'one'], 'one']],
  ['a merchant', { payType: 1 }, {}, [['V1 x', 'one'], 'one']],
  ['the card network', { payType: 3 }, {}, [['V1 - x', 'one'], 'one']],
  [
    'more yen than the card has dollars, which says nothing',
    { payType: 3, currency: 'JPY' },
    { payableCardList: [{ ...solvane, currencyBalanceView: 5 }] },
    [['one'], 'one'],
  ],
  ['an order', { payType: 5 }, {}, [['one'], 'one']],
  ['own codes in US dollars', { currency: 'USD' }, noDollars, [['one -'], undefined]],
  [
    'a person in US dollars, for whom an account can be opened',
    { currency: 'USD' },
    { ...noDollars, canHoldDollars: true },
    [['', 'one -'], undefined],
  ],
  [
    'a merchant in US dollars, whom no account pays',
    { payType: 1, currency: 'USD' },
    { ...noDollars, canHoldDollars: true },
    [['one -'], undefined],
  ],
  [
    'a card whose number nobody knows',
    {},
    { payableCardList: [{ ...solvane, cardNo: '' }] },
    [['V1 x'], undefined],
  ],
  [
    'a frozen card',
    {},
    { payableCardList: [{ ...solvane, cardBlockFlag: '2' }] },
    [['V1 x'], undefined],
  ],
  [
    'a card that spends from the account too',
    {},
    { payableCardList: [{ ...solvane, vaBinding: 1, currencyBalanceView: 9.9 }] },
    [['V1 x', 'one'], 'one'],
  ],
])('what pays: %s', (_, code, sources, expected) => {
  expect(summary(build(code, sources))).toEqual(expected);
});

// Type 3 needs a network card, which the plain one isn't; type 4 needs one too and gets it through
// cardScheme 'C'. A card still to be activated doesn't count for a merchant, while for type 2 the
// answer is false before any card is looked at.
test.each([
  [{ payType: 1 }, solvane, false],
  [{ payType: 3 }, solvane, true],
  [{ payType: 4 }, { ...solvane, cardScheme: 'C' }, false],
  [{ payType: 1 }, { ...solvane, cardActivateFlag: 1 }, true],
  [{ payType: 2 }, { ...solvane, cardActivateFlag: 1 }, false],
])('the code %j lacks a card', (code, owned, isLacking) => {
  expect(lacksCardForMerchant(code, [owned])).toBe(isLacking);
});

/**
 * An event that the current phase doesn't name leaves the phase unchanged, so a list may contain
 * events that should have no effect.
 */
const run = (...events: PayEvent[]) =>
  events.reduce<PayPhase>((phase, event) => nextPhase(phase, event) ?? phase, 'amount');

// In the first row 'pay' moves choosing to paying, and the second 'pay', 'ask' and 'sendCode' find
// no entry there. With a wrong code, 'stop' is ignored while the payment runs, and 'fail' goes
// back to entering the code rather than to the accounts. After 'settle' nothing leads out, so a
// late 'fail' can't reopen the payment.
test.each<[string, PayEvent[], PayPhase]>([
  ['a second tap', ['locate', 'choose', 'pay', 'pay', 'ask', 'sendCode'], 'paying'],
  ['closing the sheet while paying', ['locate', 'choose', 'ask', 'pay', 'stop'], 'paying'],
  ['a closed confirmation', ['locate', 'choose', 'ask', 'stop', 'fail'], 'choosing'],
  [
    'a wrong code',
    ['locate', 'choose', 'sendCode', 'codeSent', 'pay', 'stop', 'fail'],
    'enteringCode',
  ],
  ['a wrong password', ['locate', 'choose', 'verify', 'prove', 'fail'], 'verifying'],
  ['anything after the payment', ['locate', 'choose', 'pay', 'settle', 'fail', 'pay'], 'settled'],
])('%s leaves a payment where it belongs', (_, events, phase) => {
  expect(run(...events)).toBe(phase);
});
