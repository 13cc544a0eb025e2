/*
 * Answers the calls for the card list, the totals of a currency, the one-time codes and the
 * activation of a card. Cards are found by id or by a reference made from the id, and are then
 * described from the customer's records. Amounts are added up as stored, and go through toMajor
 * only when an answer is built. Activation is the one call here that changes a card.
 */
import type { Card, Currency, Customer } from '../data/Customer';
import { toMajor } from '../data/money';
import { Refusal } from '../wire/answerCodes';
import type { Area } from './Area';

export const cards: Area = {
  signedIn: {
    '/velk-service-user/customer/card/collect/queryList/v5': ({ customer }) => ({
      cardList: customer.cards.map((card) => describeCard(card, customer)),
      sgdCardRepaymentInfo: summariseRepayment(customer, 'SGD'),
      usdCardRepaymentInfo: summariseRepayment(customer, 'USD'),
    }),
    '/velk-service-user/customer/card/collect/queryCustomerTotalInfo': ({ customer, fields }) => {
      const card = findCardById(customer, fields.number('customerCardInfoId'));
      return { ...describeCard(card, customer), ...describeTotals(customer, card.currency) };
    },
    '/velk-service-user/customer/card/collect/queryCustomerTotalInfoList': ({ customer, fields }) =>
      describeTotals(customer, fields.currency('currency')),
    '/velk-service-user/customer/sms/managerRovuvOtp': ({ world, customer, fields }) => {
      // The card found is not used. An unknown reference is refused here, before a code is sent.
      findCardByReference(customer, fields.text('cardNo1'));
      const sent = world.codes.send(customer, 'card');
      return {
        otp: sent.otpPrefix,
        mobileNo: sent.maskedMobile,
        resendIntervalSeconds: sent.resendIntervalSeconds,
        extendMap: { SESSION_ID: sent.sessionId },
      };
    },
    '/velk-service-user/customer/sms/managerRovuvVerfiyOtp': ({ world, fields }) => {
      world.codes.check(fields.text('otpSessionId'), fields.text('otp'));
    },
    '/velk-service-user/customer/card/active/activeRovuv/v2': ({ customer, fields }) => {
      const card = findCardByReference(customer, fields.text('cardNumber'));
      // Comes before the activation check, so a blocked card is told as blocked whatever its
      // activation flags say.
      if (card.blockFlag !== 1) throw new Refusal(10030110, 'The card is blocked.');
      const flag =
        fields.number('activateType') === 1 ? 'physicalActivateFlag' : 'virtualActivateFlag';
      // 1 waits for activation and 2 is done, so activating twice is refused, and so is a part
      // that was never issued.
      if (card[flag] !== 1) throw new Refusal(10030120, 'The card is not waiting for activation.');
      card[flag] = 2;
    },
  },
};

function findCardById(customer: Customer, id: number): Card {
  return customer.cards.find((card) => card.id === id) ?? refuseUnknownCard();
}

/** Finds a card by the opaque text that stands for its number in the card list. */
function findCardByReference(customer: Customer, reference: string): Card {
  // Makes the reference of each card anew and compares, so nothing has to be stored or decoded.
  return customer.cards.find((card) => referenceOf(card) === reference) ?? refuseUnknownCard();
}

function refuseUnknownCard(): never {
  throw new Refusal(10030010, 'The card does not exist.');
}

function referenceOf(card: Card): string {
  // Depends on the id alone, so it stays the same when the number of the card changes.
  return Buffer.from(`card:${card.id}`).toString('base64url');
}

function describeCard(card: Card, customer: Customer) {
  const reference = referenceOf(card);
  // One part that waits is enough: a card in use whose physical part is still at 1 counts as
  // waiting.
  const waits = card.virtualActivateFlag === 1 || card.physicalActivateFlag === 1;
  return {
    customerCardInfoId: card.id,
    cardNo: reference,
    cardNoEncryptV2: reference,
    cardNoNotDecrypt: reference,
    cardName: customer.username,
    cardProductNo: card.productCode,
    cardProductName: card.productName,
    cardImage: card.image,
    cardScheme: card.scheme,
    dispalyCardNo2: `**** ${card.number.slice(-4)}`,
    accountManagementId: `A${card.id}`,
    currency: card.currency,
    currencyBalance: toMajor(spendable(card, customer)),
    usedLimit: toMajor(card.used),
    statementDueAmount: toMajor(card.statementDue),
    paymentDueDate: card.paymentDueDate,
    cardBlockFlag: card.blockFlag,
    canLinkDetail: card.virtualActivateFlag === 1 ? 0 : 1,
    virtualActivateFlag: card.virtualActivateFlag,
    physicalActivateFlag: card.physicalActivateFlag,
    cardActivateFlag: waits ? 1 : 0,
    productType: card.productType,
    vaBinding: card.boundToAccount,
    billInstallmentFlag: card.offersInstalments ? 1 : 0,
    vipFlag: card.givesPremium ? 1 : null,
  };
}

function spendable(card: Card, customer: Customer): number {
  // A card bound to an account spends that account's balance, or 0 if the customer has no account
  // in its currency. It has no part in the credit line here.
  if (card.boundToAccount) return customer.accounts[card.currency]?.balance ?? 0;
  return availableCredit(customer, card.currency);
}

/** The cards of one currency share its credit line. */
function availableCredit(customer: Customer, currency: Currency): number {
  // With a limit of 5,000.00 and two cards that have used 1,200.00 and 300.00, each of them shows
  // 3,500.00. The result is not held at zero, so it goes negative when more is used than the
  // limit.
  return customer.creditLimit[currency] - sum(customer, currency, (card) => card.used);
}

function describeTotals(customer: Customer, currency: Currency) {
  const available = toMajor(availableCredit(customer, currency));
  return {
    currency,
    creditLimit: toMajor(customer.creditLimit[currency]),
    customerCreditLimit: available,
    currencyBalance: available,
  };
}

function summariseRepayment(customer: Customer, currency: Currency) {
  const due = sum(customer, currency, (card) => card.statementDue);
  // The date comes from the first card in list order that has something due in this currency. If
  // there is none, the sums can still be told, and the date is null.
  const firstDue = customer.cards.find(
    (card) => card.currency === currency && card.statementDue > 0,
  );
  return {
    outStandingAmtCount: toMajor(sum(customer, currency, (card) => card.used)),
    balanceDueCount: toMajor(due),
    miniumumPaymentDueCount: toMajor(sum(customer, currency, (card) => card.minimumDue)),
    paymentDueDate: firstDue?.paymentDueDate ?? null,
  };
}

/**
 * Cards of other currencies are left out, as amounts are not converted. Without a card in the
 * currency the sum is 0.
 */
function sum(customer: Customer, currency: Currency, amount: (card: Card) => number): number {
  return customer.cards
    .filter((card) => card.currency === currency)
    .reduce((total, card) => total + amount(card), 0);
}
