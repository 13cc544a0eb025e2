import { toMajor } from '../../wire/money';
import type { Currency, Customer } from '../../world/Customer';
import { accountsOf } from '../account/records';
import {
  availableCredit,
  type Card,
  cardsOf,
  creditLimitsOf,
  referenceOf,
  sumOfCards,
} from './records';

export function describeCard(card: Card, customer: Customer) {
  const reference = referenceOf(card);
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
  if (card.boundToAccount) return accountsOf(customer)[card.currency]?.balance ?? 0;
  return availableCredit(customer, card.currency);
}

export function describeTotals(customer: Customer, currency: Currency) {
  const available = toMajor(availableCredit(customer, currency));
  return {
    currency,
    creditLimit: toMajor(creditLimitsOf(customer)[currency]),
    customerCreditLimit: available,
    currencyBalance: available,
  };
}

export function summariseRepayment(customer: Customer, currency: Currency) {
  const due = sumOfCards(customer, currency, (card) => card.statementDue);
  const firstDue = cardsOf(customer).find(
    (card) => card.currency === currency && card.statementDue > 0,
  );
  return {
    outStandingAmtCount: toMajor(sumOfCards(customer, currency, (card) => card.used)),
    balanceDueCount: toMajor(due),
    miniumumPaymentDueCount: toMajor(sumOfCards(customer, currency, (card) => card.minimumDue)),
    paymentDueDate: firstDue?.paymentDueDate ?? null,
  };
}
