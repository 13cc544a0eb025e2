/*
 * Walks through what the profile tab leads to: settings, messages, card applications and signing
 * out. openProfile signs in and selects the tab; after that most taps go through inFront, which
 * takes the last visible match. Several journeys change the sandbox's records behind the
 * application's back, or order a fault for one call, and then check that the screen agrees with
 * the server. A fault has to be ordered before the tap that sends its call.
 */
import type { Locator } from 'playwright-core';
import { alertThresholdsOf } from '../sandbox/areas/customer-settings/records';
import { messagesOf } from '../sandbox/areas/messages/records';
import { journey } from './journey';
import type { Phone } from './Phone';

/** What can be tapped in front: the tabs keep their screens, so one of the same name may lie behind. */
const inFront = ({ page }: Phone, name: string | RegExp) =>
  page
    .getByRole('button', { name })
    .or(page.getByRole('radio', { name }))
    .filter({ visible: true })
    .last();

const tap = (phone: Phone, name: string | RegExp) => inFront(phone, name).click();
const goBack = (phone: Phone) => tap(phone, 'Back');
/**
 * Exact, since a short title would otherwise also match a longer heading that contains it.
 */
const seeTitle = (phone: Phone, title: string) =>
  phone.page.getByRole('heading', { name: title, exact: true }).last().waitFor();

async function openProfile(phone: Phone): Promise<void> {
  await phone.signIn();
  await phone.page.getByRole('tab', { name: 'Profile' }).click();
  await phone.seeText('Payment Tips');
}

journey('Every setting opens from the profile tab and leads back to it', async (phone) => {
  await openProfile(phone);
  // Row and title are separate because Application Status opens a page titled Card Application
  // Status. Each pass taps its row on the profile tab, so it also proves that the step back before
  // it really led there.
  for (const [row, title] of [
    ['My Profile', 'My Profile'],
    ['Application Status', 'Card Application Status'],
    ['Notifications', 'Notifications'],
    ['Login Settings', 'Login Settings'],
    ['Payment Settings', 'Payment Settings'],
    ['System Settings', 'System Settings'],
    ['Device Management', 'Device Management'],
    ['Version', 'Version'],
    ['Language', 'Language'],
  ] as const) {
    await tap(phone, row);
    await seeTitle(phone, title);
    await goBack(phone);
  }
  await tap(phone, 'Device Management');
  await tap(phone, "Grace's old phone");
  await phone.seeText('Device Model');
});

journey('The address is changed on the web site', async (phone) => {
  await openProfile(phone);
  await tap(phone, 'My Profile');
  await tap(phone, /Mailing Address/);
  // The web site is shown in a frame, and locators of the page itself do not look into frames.
  await phone.page.frameLocator('iframe').getByText('Write to us from the e-mail').waitFor();
});

journey('The profile shows what the server knows now', async (phone) => {
  await openProfile(phone);
  // Changed only after the profile has been drawn with the old values. Leaving the tab and
  // returning, without loading the page again, has to be enough to show the new ones.
  Object.assign(phone.customer(), { username: 'Grace Lim', verified: false });
  await phone.page.getByRole('tab', { name: 'Receive' }).click();
  await phone.page.getByRole('tab', { name: 'Profile' }).click();
  await inFront(phone, /Grace Lim/).waitFor();
  // One pattern for the whole name of the button, so the status must stand in the row of My
  // Profile and not just anywhere on the screen.
  await inFront(phone, /My Profile.*Not Authorised/).waitFor();
});

journey('The chosen language is that of the whole application', async (phone) => {
  await openProfile(phone);
  await tap(phone, 'Language');
  await tap(phone, '中文 Chinese');
  // A selected tab with a Chinese label shows that the choice reaches beyond the language page and
  // leads away from the profile tab.
  await phone.page.getByRole('tab', { name: '首页', selected: true }).waitFor();
});

journey('A new alert limit holds, and a refused one does not', async (phone) => {
  await openProfile(phone);
  await tap(phone, 'System Settings');
  // The row's name holds its current value, so this tap also checks that the limit starts at S$
  // 500.
  await tap(phone, /Payment Alert Limit.*S\$ 500/);
  await tap(phone, 'S$ 1000');
  await goBack(phone);
  await inFront(phone, /Payment Alert Limit.*S\$ 1000/).click();

  // Ordered only once the row has shown S$ 1000, so that the refusal meets the second change and
  // not the first.
  phone.orderFault({ path: '/velk-service-user/push/notification/setThreshold', code: 5 });
  await tap(phone, /All transactions/);
  await phone.seeText('Something went wrong. Please try again later.');
  await goBack(phone);
  await inFront(phone, /Payment Alert Limit.*S\$ 1000/).waitFor();
  // The row could be right while the server is wrong, so the record is checked too: S$ 1000 is
  // 100000 cents.
  if (alertThresholdsOf(phone.customer()).SGD !== 1000_00)
    throw new Error('The limit was not kept.');
});

/** Three pages: a list may load one ahead. */
function fillMessageCentre(phone: Phone): Locator[] {
  // This is the sandbox's own list, not a copy for the test: what is pushed here is what the
  // message centre will load. It must therefore be filled before the application asks for it.
  const messages = messagesOf(phone.customer());
  const oldest = messages.at(-1);
  if (!oldest) throw new Error('There are no messages.');
  // Adds copies of the oldest message until there are 30, counting the day down so that the order
  // stays newest first. Each copy has an id and a time of its own, such as 9031 and 2026-01-31,
  // since the time is how a message is found on the page.
  for (let day = 31; messages.length < 30; day -= 1) {
    messages.push({ ...oldest, id: 9000 + day, sentAt: `2026-01-${day} 08:00:00` });
  }
  return messages.map(({ sentAt }) => phone.page.getByText(sentAt));
}

journey('A message opens once it is marked as read, and leads to its campaign', async (phone) => {
  const sent = fillMessageCentre(phone);
  await openProfile(phone);
  await tap(phone, 'Notifications');
  phone.orderFault({
    path: '/velk-service-user/notification/read/one',
    code: 5,
    msg: 'Not now.',
  });
  // The refused call must leave the list in front. The same tap succeeds further down, for the
  // ordered fault is used up by one call.
  await tap(phone, /Double miles from S\$600/);
  await phone.seeText('Not now.');
  await phone.seeText('Transaction Verification');

  await tap(phone, /Double miles from S\$600/);
  await tap(phone, 'View Event Details');
  await phone.page.frameLocator('iframe').getByText('earns double miles').waitFor();
  await goBack(phone);

  // Asked without waiting: a count of 0 means that the last message is not on the page yet, so the
  // list loads in parts.
  if (await sent.at(-1)?.count()) throw new Error('All messages were loaded, though few are seen.');
  // The last indexes of pages of 12, 12 and 6 messages. They are scrolled to in turn, because a
  // later message does not exist on the page until the list has loaded that far.
  for (const endOfPage of [11, 23, 29]) await sent[endOfPage]?.scrollIntoViewIfNeeded();
  await tap(phone, /Our privacy policy has changed/);
  await tap(phone, 'View full Privacy Policy');
  await phone.page.frameLocator('iframe').getByText('What we collect').waitFor();
});

journey('A message that was left before it could open stays closed', async (phone) => {
  await openProfile(phone);
  await tap(phone, 'Notifications');
  phone.orderFault({ path: '/velk-service-user/notification/read/one', delay: 500 });
  // Listening starts before the tap, or the response might be missed. The delay of 500 ms leaves
  // time to go back before it arrives.
  const answer = phone.page.waitForResponse(/notification\/read\/one/);
  await tap(phone, /Double miles from S\$600/);
  await goBack(phone);
  await answer;
  // Gives a message that opens wrongly the time to appear, since the taps below could otherwise be
  // over before it does.
  await phone.page.waitForTimeout(300);
  await tap(phone, 'System Settings');
  await seeTitle(phone, 'System Settings');
  await goBack(phone);
  await tap(phone, 'Version');
});

journey('An application that waits for an identity check goes on after it', async (phone) => {
  await openProfile(phone);
  await tap(phone, 'Application Status');
  await tap(phone, /Additional Information Required/);
  await tap(phone, 'Proceed with ID Verification');
  await tap(phone, 'Cancel');
  await phone.seeText('The identity check was cancelled.');
  await tap(phone, 'Proceed with ID Verification');
  await tap(phone, 'Verify');
  await tap(phone, 'Submit');
  await phone.seeText('Application has been successfully submitted');
  // Detached asks more than hidden: the old status must be gone from the page altogether, also
  // from screens that are kept behind.
  await phone.page.getByText('Additional Information Required').waitFor({ state: 'detached' });
});

journey('A dialog that fades away takes no second tap', async (phone) => {
  await openProfile(phone);
  await tap(phone, 'Log out');
  const cancel = inFront(phone, 'Cancel');
  await phone.findClear(cancel);
  // The place is measured while the dialog still stands, and clicked with the bare mouse, because
  // a locator would wait for the button to be ready. Twenty pixels in from the corner lie within
  // the button.
  const { x = 0, y = 0 } = (await cancel.boundingBox()) ?? {};
  const place = { x: x + 20, y: y + 20 };
  await phone.page.mouse.click(place.x, place.y);
  // Asks the browser which element is topmost at that point now, which is where a second tap would
  // land.
  const touched = await phone.page.evaluate(
    (point) => document.elementFromPoint(point.x, point.y)?.textContent,
    place,
  );
  if (touched === 'Cancel') throw new Error('The button can be tapped again.');
});

journey('Signing out works even when the server refuses it', async (phone) => {
  await openProfile(phone);
  phone.orderFault({ path: '/velk-service-auth/login/out', code: 5, msg: 'Not now.' });
  await tap(phone, 'Log out');
  await tap(phone, 'Confirm');
  // Exact, or the row Login Settings of the profile tab would pass for the button of the login
  // page.
  await phone.page.getByRole('button', { name: 'Login', exact: true }).waitFor();
  await phone.seeText('Not now.');
});
