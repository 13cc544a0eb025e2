/*
 * Opens each screen of the table again and again while one of its calls fails or brings a
 * distorted answer, and checks that the screen recovers afterwards. For every call and every way
 * the order is fixed: order the fault, open the screen, wait for the request to end, look for a
 * misleading empty state, lift the fault, recover, leave. Faults are set on the sandbox's side,
 * except that a time-out also needs the patched `XMLHttpRequest` in the page. Complaints are
 * gathered and thrown together at the end, so one run tells all of them.
 */
import type { Page } from 'playwright-core';
import { payMerchant } from '../sandbox/areas/cards/payments';
import { findCardById, referenceOf } from '../sandbox/areas/cards/records';
import { dueOf } from '../sandbox/areas/cards/statements';
import { openGatewayOrder } from '../sandbox/areas/gateways/records';
import { paymentPasswordOf } from '../sandbox/areas/payment-password/PaymentPasswords';
import { distortions } from '../sandbox/wire/distort';
import type { Fault } from '../sandbox/world/Faults';
import { type FaultedScreen, faultedScreens } from './faultedScreens';
import { findTouchFaults } from './findTouchFaults';
import { hearComplaints } from './hearComplaints';
import { journey } from './journey';
import type { Phone } from './Phone';
import { backButton, isSeen, leave, open, openTab } from './visitScreen';

/**
 * The path stays out because the same fault is ordered for one call after another. `isFailure`
 * marks the ways in which a screen must not claim that there is nothing to show.
 */
type Way = { name: string; fault: Omit<Fault, 'path'>; isFailure: boolean };

/**
 * The delay only has to outlast the time-out that `prepare` raises after 100 ms; otherwise the
 * answer would come first.
 */
const failures: Record<string, Omit<Fault, 'path'>> = {
  'status 500': { status: 500 },
  'lost connection': { dropped: true },
  'time-out': { delay: 2_000 },
  refusal: { code: 5, msg: 'Not now.' },
};

const ways: Way[] = [
  ...Object.entries(failures).map(([name, fault]) => ({ name, fault, isFailure: true })),
  ...distortions.map((distortion) => ({
    name: distortion,
    fault: { distortion },
    isFailure: false,
  })),
];

/** Only a screen that does something wrong takes this long. */
const LONGEST_WAIT = 15_000;

/** So many of a screen's calls are tried on one phone; others may try the rest meanwhile. */
const CALLS_AT_A_TIME = 4;

for (const { name, screen, calls } of faultedScreens.flatMap(splitCalls)) {
  journey(`${name} holds whatever becomes of its calls`, async (phone) => {
    const { faults } = phone.sandbox.world();
    const complaints: string[] = [];
    // Read at the moment of a complaint, so that errors the page reports on its own are put down
    // to the way being tried just then.
    let attempt = '';
    const complain = (text: string) => complaints.push(`${attempt}: ${text}`);

    // Init scripts take effect from the next page load, so this and `prepare` come before the
    // sign-in.
    await hearComplaints(phone.page, complain);
    paymentPasswordOf(phone.customer()).pin = '135790';
    openGatewayOrders(phone);
    if (screen.needsMinimum) repayMinimum(phone);
    await prepare(phone.page);
    await phone.signIn();
    // A tab must be left first, so that opening it is a real return. Routes start from Receive,
    // since the home sends its own calls whenever it comes to the front and `waitForEnd` can't
    // tell whose request it saw.
    if ('tab' in screen.opens) await leave(phone, screen);
    else await openTab(phone, 'Receive');
    if (screen.needsCard) await openCard(phone);
    if (screen.rewardsOf) await visitRewards(phone, screen.rewardsOf);
    let isMeasured = false;
    for (const path of calls) {
      for (const { name, fault, isFailure } of ways) {
        attempt = `${path}, ${name}`;
        // Without a limit, so that the application's own repeats fail too until `clear`.
        faults.order({ ...fault, path, times: Number.POSITIVE_INFINITY });
        await phone.page.evaluate(
          (late) => {
            window.lateCall = late;
          },
          fault.delay ? path : undefined,
        );
        // Listens before the screen opens, or a quick request would be over unnoticed.
        const end = waitForEnd(phone.page, path);
        await open(phone, screen);
        await end.catch(() => complain('The screen does not ask for it.'));
        await phone.page.waitForTimeout(100);
        if (isFailure && screen.nothing && (await isSeen(phone.page, screen.nothing))) {
          complain(`A failure reads "${screen.nothing}".`);
        }
        faults.clear();
        await phone.page.evaluate(() => {
          window.lateCall = undefined;
        });
        await recover(phone, screen).catch(() => complain('Another try does not help.'));
        // Once per journey is enough, and only after the first recovery, when the screen has its
        // content.
        if (!isMeasured) (await findTouchFaults(phone.page)).forEach(complain);
        isMeasured = true;
        await leave(phone, screen);
      }
    }
    if (complaints.length > 0) throw new Error([...new Set(complaints)].join('\n'));
  });
}

function splitCalls(screen: FaultedScreen) {
  const { opens, calls } = screen;
  const name = 'tab' in opens ? opens.tab : opens.route;
  const parts = Math.ceil(calls.length / CALLS_AT_A_TIME);
  // Five calls become "(1 of 2)" with four and "(2 of 2)" with one.
  return Array.from({ length: parts }, (_, part) => ({
    name: parts > 1 ? `${name} (${part + 1} of ${parts})` : name,
    screen,
    calls: calls.slice(part * CALLS_AT_A_TIME, (part + 1) * CALLS_AT_A_TIME),
  }));
}

/** Under the names of their gateways, for the screens that need one. */
function openGatewayOrders(phone: Phone): void {
  const customer = phone.customer();
  const receiver = referenceOf(findCardById(customer, 5001));
  for (const gateway of ['fomopay', 'triplea'] as const) {
    const order = { gateway, receiver, amount: 80_00, orderNo: gateway };
    openGatewayOrder(phone.sandbox.world(), customer, order);
  }
}

function repayMinimum(phone: Phone): void {
  const customer = phone.customer();
  const card = findCardById(customer, 5001);
  const { minimum } = dueOf(customer, card, new Date());
  // A repayment is booked as a payment with a negative amount: a minimum of 5000 goes in as -5000.
  const repayment = { merchant: 'PayNow', amount: -minimum };
  payMerchant(phone.sandbox.world(), customer, card, repayment);
}

async function openCard(phone: Phone): Promise<void> {
  const opens = { route: 'CardDetail', parameters: { customerCardInfoId: '5001' } };
  await open(phone, { opens });
  await phone.seeText('Card Management');
  await leave(phone, { opens });
}

/**
 * Goes through the card's own page, because the rewards screens take no card as a parameter and
 * show the last one visited.
 */
async function visitRewards(phone: Phone, customerCardInfoId: string): Promise<void> {
  const card: FaultedScreen['opens'] = { route: 'CardDetail', parameters: { customerCardInfoId } };
  await open(phone, { opens: card });
  await phone.tapText('Spend & Rewards');
  await phone.seeText('Dining');
  await backButton(phone).click();
  await phone.seeText('Card Management');
  await leave(phone, { opens: card });
}

/** By the failure page's own button, or by coming again. */
async function recover(phone: Phone, screen: FaultedScreen): Promise<void> {
  const retry = phone.page.getByRole('button', { name: 'Retry' }).filter({ visible: true });
  if (await retry.count()) {
    await retry.last().click();
  } else if (!(await isSeen(phone.page, screen.shows))) {
    await leave(phone, screen);
    await open(phone, screen);
  }
  // `first` is needed as the text may stand there several times, and waiting for more than one
  // match throws.
  await phone.page
    .getByText(screen.shows)
    .filter({ visible: true })
    .first()
    .waitFor({ timeout: LONGEST_WAIT });
}

function waitForEnd(page: Page, path: string): Promise<unknown> {
  const options = {
    predicate: (request: { url(): string }) => request.url().includes(path),
    timeout: LONGEST_WAIT,
  };
  // An answer with status 500 still counts as finished; dropped and aborted requests count as
  // failed. `any` rejects only when neither came in time.
  return Promise.any([
    page.waitForEvent('requestfinished', options),
    page.waitForEvent('requestfailed', options),
  ]);
}

declare global {
  // biome-ignore lint/style/useConsistentTypeDefinitions: adds to the browser's own
  interface Window {
    /** The path whose calls time out at once, so that nobody waits as long as a customer would. */
    lateCall?: string;
  }
}

async function prepare(page: Page): Promise<void> {
  // The compiler names functions through a helper that the page doesn't have.
  await page.addInitScript('globalThis.__name = (named) => named');
  await page.addInitScript(() => {
    const { open } = XMLHttpRequest.prototype;
    XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...call: unknown[]) {
      if (window.lateCall && String(call[1]).includes(window.lateCall)) {
        // The event goes out before `abort`, so that the application hears of a time-out first;
        // the abort then ends the request, which `waitForEnd` needs.
        setTimeout(() => {
          this.dispatchEvent(new Event('timeout'));
          this.abort();
        }, 100);
      }
      open.apply(this, call as Parameters<typeof open>);
    };
  });
}
