/*
 * Journeys through the home: what it shows with and without cards, in another currency and
 * language, and while its calls fail, then the help bubble and the chat behind it. They act as a
 * customer on the page, but also reach into the sandbox to prepare customers, book money or order
 * faults. Such changes don't come from the application, so a pull-down has to fetch them. `pushUp`
 * and `takesBeside` serve the bubble journey alone.
 */
import type { Locator } from 'playwright-core';
import { bookOnAccount } from '../sandbox/areas/account/records';
import { DEMO_PASSWORD } from '../sandbox/world/demoCustomers';
import { payOutside } from '../sandbox/world/outside';
import { homeCalls } from './faultedScreens';
import { journey } from './journey';
import type { Phone } from './Phone';

/**
 * Taken by position, so the card list must stay third in `homeCalls`.
 */
const [, , cardListCall = ''] = homeCalls;

journey('The home shows cards, account and totals in both currencies', async (phone) => {
  const grace = phone.customer();
  await phone.signIn();
  await phone.seeText('Grace Tan');
  await phone.seeText('17,977.60');
  await phone.seeText('Solvane Card (1848)');
  await phone.page.getByRole('tab', { name: 'Profile' }).click();
  await phone.seeText('My Payee List');
  await phone.page.getByRole('tab', { name: 'Home' }).click();
  await phone.seeText('Solvane Card (1848)');
  await phone.tapButton('More');
  await phone.seeText('Velk Everyday Card (7316)');

  await phone.tapText('USD');
  await phone.seeText('11,230.10');
  await phone.seeText('Velk Travel Card (4092)');
  await phone.page.getByText('Pirel Card').waitFor({ state: 'detached' });
  // The page changes before the server has necessarily heard of it, hence the wait for the
  // customer's record.
  await phone.waitForServer(
    () => grace.defaultCurrency === 'USD',
    'The server was not told the currency.',
  );

  await phone.page.getByRole('tab', { name: 'Tessary' }).click();
  await phone.seeText('Available Spend Limit');
  bookOnAccount(phone.sandbox.world(), grace, 'USD', 124_80, { channel: '2' });
  payOutside(phone.sandbox.world(), 'Another bank', -124_80, 'USD');
  await phone.pullDown();
  await phone.seeText('100.00');
});

journey('A home without cards offers them', async (phone) => {
  // Set before the sign-in, which goes by password here.
  phone.customer('87654321').signsInWithCode = false;
  await phone.signIn('87654321');
  await phone.seeText('Hello, Friend');
  await phone.seeText('Welcome to Velk Rovuv App');
  await phone.page.getByRole('button', { name: 'Add cards' }).waitFor();
  await phone.page.getByRole('button', { name: 'Apply for cards', exact: true }).waitFor();
});

journey('The home speaks Chinese on a Chinese phone', async (phone) => {
  // The languages have to be in place before the application loads, so this precedes `open`.
  await phone.page.addInitScript(() => {
    Object.defineProperty(navigator, 'languages', { value: ['zh-CN'] });
  });
  await phone.open();
  await phone.tapButton('继续');
  await phone.fillLabel('请输入您的手机号', '82345678');
  await phone.fillLabel('请输入您的密码', DEMO_PASSWORD);
  await phone.tapButton('登录');
  await phone.seeText('信用卡（1）');
  await phone.seeText('Velk日常卡 (2765)');
  await phone.seeText('卡片管理');
});

journey('The home keeps what it shows when the server fails', async (phone) => {
  phone.orderFault({ path: cardListCall, code: 5, msg: 'The service is busy.' });
  await phone.signIn('82345678');
  await phone.seeText("Couldn't load");
  // `isVisible` answers at once without waiting, so it is asked only after the failure is on the
  // page. Offering cards would tell a customer who has some that there are none.
  if (await phone.page.getByText('Add cards').isVisible()) throw new Error('Cards are offered.');
  await phone.pullDownFor('Velk Everyday Card (2765)');

  for (const path of homeCalls) {
    phone.orderFault({ path, status: 500 });
    // Only a 500 for this path counts, as the other calls of the same pull-down succeed. The texts
    // are checked after it has arrived; before that they would prove nothing.
    const failure = phone.page.waitForResponse(
      (response) => response.url().includes(path) && response.status() === 500,
    );
    await phone.pullDown();
    await failure;
    await phone.seeText('Mei Lim');
    await phone.seeText('5,813.10');
    await phone.seeText('Velk Everyday Card (2765)');
    await phone.seeText('Card Management');
  }
});

/** Drags until it has moved: an invitation may come between and take the touch. */
async function pushUp(
  { page, findClear }: Phone,
  target: Locator,
  distance: number,
): Promise<void> {
  // Three tries at most. A target without a box ends them early and leads to the same error.
  for (let push = 0; push < 3; push += 1) {
    await findClear(target);
    const before = await target.boundingBox();
    if (!before) break;
    const x = before.x + before.width / 2;
    const y = before.y + before.height / 2;
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x, y - distance, { steps: 10 });
    await page.mouse.up();
    await page.waitForTimeout(500);
    const after = await target.boundingBox();
    // Three quarters of the way is enough: a push of 200 must lift the target by more than 150
    // pixels.
    if (after && after.y < before.y - distance * 0.75) return;
  }
  throw new Error('It does not move.');
}

/**
 * Probes the point 5 pixels left of the disc at half its height. If the topmost element there
 * belongs to the disc, its touch area reaches beyond what is drawn.
 */
function takesBeside(disc: Element): boolean {
  const { left, top, height } = disc.getBoundingClientRect();
  return disc.contains(document.elementFromPoint(left - 5, top + height / 2));
}

journey('The help bubble can be pushed aside, and opens by a tap alone', async (phone) => {
  await phone.signIn('82345678');
  await phone.seeText('Mei Lim');
  const bubble = phone.page.getByRole('button', { name: 'Open Live Chat' }).first();
  if (await bubble.evaluate(takesBeside)) throw new Error('It takes touches beside its disc.');
  await pushUp(phone, bubble, 200);
  const offer = phone.page.getByText('Visit Support Center');
  // Checked before the click, since afterwards the offer is meant to be there.
  if (await offer.isVisible()) throw new Error('The drag opened the help.');
  await bubble.click();
  await offer.waitFor();
});

journey('The chat answers what it knows, and names a person for the rest', async (phone) => {
  await phone.signIn('82345678');
  await phone.seeText('Mei Lim');
  await phone.tapButton('Open Live Chat');
  await phone.seeText('Visit Support Center');
  // The wait starts before the click, or the new window could open unheard.
  const opened = phone.page.waitForEvent('popup');
  // With the help open, the name alone may fit more than one button; `last` takes the one that
  // comes latest in the document, where the bubble journey takes the first.
  await phone.page.getByRole('button', { name: 'Open Live Chat' }).last().click();
  const chat = await opened;
  const ask = async (question: string) => {
    await chat.getByRole('textbox').fill(question);
    await chat.getByRole('button', { name: 'Send' }).click();
  };
  await ask('Somebody has stolen my card!');
  await chat.getByText('“Block/Unblock Card”').waitFor();
  await ask('Do you have jobs?');
  await chat.getByText('+65 6000 0000').waitFor();
});
