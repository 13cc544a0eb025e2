/*
 * Runs a web shop that offers goods and the demo customers' cards, takes orders and reports on
 * each payment. An order that passes the first checks becomes an approval in its cardholder's
 * records, and its id is the payment's id. The page then asks for the payment by that id, and each
 * answer works out the state from the approval and the sandbox's clock. The shop keeps no payments
 * of its own.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Approval, approvalsOf, askForApproval, endOf } from '../areas/approvals/records';
import { paysOnline } from '../areas/card-servicing/records';
import { availableCredit, type Card, cardsOf, nameWithHolder } from '../areas/cards/records';
import type { Customer } from '../world/Customer';
import type { World } from '../world/World';
import { type Exchange, readJson, sendFile, sendJson, sendStatus } from './respond';

const SHOP_PATH = '/shop';
const PAYMENTS_PATH = '/shop/payments';
/** Where an approved or refused payment leads back to. */
const ORDERS_PATH = '/shop/orders/';

const shopPage = readFileSync(join(__dirname, '..', 'pages', 'shop.html'), 'utf8');

/**
 * Prices are in cents: 139_90 is 139.90. An order names an article by its position here, so a new
 * order of the list changes what a page already open would buy.
 */
const goods = [
  { name: { en: 'Desk lamp', zh: '台灯' }, price: 48_00 },
  { name: { en: 'Running shoes', zh: '跑鞋' }, price: 139_90 },
  { name: { en: 'Coffee machine', zh: '咖啡机' }, price: 1_290_00 },
];

/**
 * A web shop of somebody else, which takes the demo customers' cards. Each payment waits for its
 * cardholder's approval, and the page shows what became of it.
 */
export async function answerShop(exchange: Exchange, world: World): Promise<void> {
  const { request, url } = exchange;
  if (url.pathname.startsWith(ORDERS_PATH)) return sendFile(exchange, 'shop.html', shopPage);
  // "/shop/payments/7/cancel" leaves "/7/cancel", whose first part is empty, so the id is "7" and
  // the step "cancel". For the shorter paths of the switch below these values go unused.
  const [, id, step] = url.pathname.slice(PAYMENTS_PATH.length).split('/');
  switch (`${request.method} ${url.pathname}`) {
    case `GET ${SHOP_PATH}`:
      return sendFile(exchange, 'shop.html', shopPage);
    case `GET ${SHOP_PATH}/offer`:
      return sendJson(exchange, { goods, cards: payingCards(world).map(describeCard) });
    case `POST ${PAYMENTS_PATH}`:
      return pay(exchange, world);
  }
  const payment = findPayment(world, id);
  // Requests that match no case above end here too; without a known id they get 404.
  if (!payment) return sendStatus(exchange, 404);
  const { approval } = payment;
  // `endOf` takes the time into account, so a payment that has already ended keeps its end and
  // can't be cancelled afterwards.
  if (step === 'cancel' && !endOf(approval, world.now())) approval.end = 'MERCHANT_CANCELLED';
  sendJson(exchange, describePayment(payment, world.now()));
}

type PayingCard = { customer: Customer; card: Card };

/** The credit cards that the shop can ask for money. Whether it gets any is their issuer's answer. */
function payingCards(world: World): PayingCard[] {
  const isActive = ({ productType, virtualActivateFlag }: Card) =>
    productType === 1 && virtualActivateFlag === 2;
  return world.customers.flatMap((customer) =>
    cardsOf(customer)
      .filter(isActive)
      .map((card) => ({ customer, card })),
  );
}

function describeCard({ customer, card }: PayingCard) {
  return { id: card.id, currency: card.currency, name: nameWithHolder(customer, card) };
}

async function pay(exchange: Exchange, world: World): Promise<void> {
  const order = await readJson(exchange.request);
  // The card is looked up among the paying cards again, so one that has stopped being active since
  // the page loaded is refused with 400.
  const paying = payingCards(world).find(({ card }) => card.id === Number(order.cardId));
  const article = goods[Number(order.article)];
  if (!paying || !article) return sendStatus(exchange, 400);
  const { customer, card } = paying;
  // The price is taken as an amount in the card's own currency, without conversion: the lamp costs
  // 48.00 of whichever it is.
  const canPay = article.price <= availableCredit(customer, card.currency);
  if (!canPay || !paysOnline(customer, card, world.now())) {
    // A declined order leaves no approval behind, so this answer has no id and there is nothing to
    // ask for later.
    return sendJson(exchange, { end: 'DECLINED' });
  }
  const purchase = {
    merchant: 'Harbour Home',
    country: 'SG',
    amount: article.price,
    currency: card.currency,
  };
  // Anything but "zh" counts as English.
  const language = order.language === 'zh' ? 'zh' : 'en';
  const approval = askForApproval(world, customer, card, purchase, { language });
  sendJson(exchange, describePayment({ customer, approval }, world.now()));
}

type Payment = { customer: Customer; approval: Approval };

function findPayment(world: World, id: string | undefined): Payment | undefined {
  // The customer is kept beside each approval because the description names the payer.
  const all = world.customers.flatMap((customer) =>
    approvalsOf(customer).all.map((approval): Payment => ({ customer, approval })),
  );
  return all.find(({ approval }) => approval.id === id);
}

function describePayment({ customer, approval }: Payment, now: Date) {
  const { id, expiresAt } = approval;
  const { username, areaCode, phoneNumber } = customer;
  return {
    id,
    payer: `${username}, ${areaCode} ${phoneNumber}`,
    end: endOf(approval, now) ?? null,
    secondsLeft: (expiresAt - now.getTime()) / 1000,
  };
}
