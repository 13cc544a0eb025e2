/*
 * Lists the card applications that wait for the issuer and passes a decision on one to the
 * applications area. Both uses start from the same filtered list, gathered anew from all customers
 * on each request. An application that no longer waits is therefore not found, and deciding on it
 * again gives 404.
 */
import { decide, isDecision, waitsForIssuer } from '../areas/applications/decide';
import { applicationsOf, type CardApplication, productOf } from '../areas/applications/records';
import type { Customer } from '../world/Customer';
import type { World } from '../world/World';
import { type Exchange, sendJson, sendStatus } from './respond';

const APPLICATIONS_PATH = '/issuer/applications';

type Waiting = { customer: Customer; application: CardApplication };

/** Where the issuer decides on the applications for cards: "/issuer/applications/A1/approve". */
export function answerIssuer(exchange: Exchange, world: World): void {
  const waiting = world.customers.flatMap((customer) =>
    applicationsOf(customer)
      .filter(waitsForIssuer)
      .map((application): Waiting => ({ customer, application })),
  );
  // "/issuer/applications/A1/approve" gives "A1" and "approve"; the bare path gives an empty
  // number, which asks for the list.
  const [number, decision] = exchange.url.pathname.slice(APPLICATIONS_PATH.length + 1).split('/');
  const found = waiting.find(({ application }) => application.number === number);
  if (!number) {
    sendJson(exchange, waiting.map(describeApplication));
  } else if (found && isDecision(decision)) {
    decide(world, found.customer, found.application, decision);
    sendStatus(exchange, 204);
  } else {
    sendStatus(exchange, 404);
  }
}

function describeApplication({ customer, application }: Waiting) {
  const { number, cards, applicant } = application;
  const names = cards.map((chosen) => productOf(chosen).name);
  // An empty name falls back to the username as a missing one does.
  return { id: number, names, applicant: applicant?.custName || customer.username };
}
