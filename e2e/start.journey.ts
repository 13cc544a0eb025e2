/*
 * Checks the way from the first launch to the tabs, the introduction under a mouse, and the demo
 * page that surrounds the phone. The demo journeys run on a second sandbox that `showDemo` starts
 * and closes, so they change the world of `demo` and not that of `phone.sandbox`.
 */
import { createSandbox, type Sandbox } from '../sandbox/createSandbox';
import { letTimePass } from '../sandbox/letTimePass';
import { journey } from './journey';
import type { Phone } from './Phone';

journey(
  'The first launch leads through the introduction and the sign-in to the tabs',
  async (phone) => {
    await phone.signIn();
    await phone.seeText('Receive');
  },
);

/** Drags the introduction to the next page, and waits until it rests there. */
async function turnPage({ page }: Phone, next: number): Promise<void> {
  // A drag of 180 pixels to the left. The steps in between give the page moves to follow while the
  // button is down.
  await page.mouse.move(300, 400);
  await page.mouse.down();
  await page.mouse.move(120, 400, { steps: 5 });
  await page.mouse.up();
  await page.waitForFunction((place) => {
    const views = [...document.querySelectorAll('div')];
    return views.some(({ scrollLeft, clientWidth }) => scrollLeft / clientWidth === place);
  }, next);
}

journey('A mouse leafs through the introduction too', async (phone) => {
  await phone.open();
  await phone.page.getByRole('button', { name: 'Continue' }).waitFor();
  await turnPage(phone, 1);
  await turnPage(phone, 2);
  await phone.page.mouse.click(195, 400);
  await phone.seeText('Forgot Password?');
});

/** The page around the phone, whose own screen stays empty. */
async function showDemo({ page }: Phone, run: (demo: Sandbox) => Promise<void>): Promise<void> {
  // Port 0 has the system choose a free one, which `listen` returns. The demo is closed even if
  // `run` throws, so no server outlives its journey.
  const demo = createSandbox({ application: { address: 'about:blank' } });
  const port = await demo.listen(0);
  try {
    await page.setViewportSize({ width: 1366, height: 650 });
    await page.goto(`http://127.0.0.1:${port}`);
    await run(demo);
  } finally {
    await demo.close();
  }
}

journey('The demo sign-in stays beside the phone, however much the phone is told', (phone) =>
  showDemo(phone, async (demo) => {
    const [grace] = demo.world().customers;
    if (grace) grace.pushToken = 'phone';
    letTimePass(demo.world(), 62 * 24);
    await phone.seeText(/^Statement ready/);
    for (const text of ['Demo sign-in', 'Messages to the phone', /^Statement ready/]) {
      // The whole box has to lie within the window's height of 650: text at 630 that is 30 high
      // ends at 660 and fails. A text that isn't visible has no box and fails too.
      const place = await phone.page.getByText(text).first().boundingBox();
      if (!place || place.y < 0 || place.y + place.height > 650) {
        throw new Error(`"${text}" isn't in the window.`);
      }
    }
  }),
);

journey('A place opens beside the phone, or in a tab where that has no room', (phone) =>
  showDemo(phone, async () => {
    const { page } = phone;
    await page.getByRole('link', { name: 'Codes' }).click();
    // The wait begins before the click, or a quick download could be over unnoticed. The same goes
    // for the new tab below.
    const download = page.waitForEvent('download');
    await page.frameLocator('#place iframe').getByRole('link').first().click();
    await download;
    await page.frameLocator('#place iframe').getByText('Received').waitFor();

    await page.getByRole('button', { name: 'Around the phone' }).click();
    // Narrower than the 1366 pixels from before, so the shop no longer fits beside the phone and
    // has to open in a tab.
    await page.setViewportSize({ width: 1000, height: 650 });
    const opened = page.context().waitForEvent('page');
    await page.getByRole('link', { name: 'Shop' }).click();
    await (await opened).getByText('Harbour Home').waitFor();
  }),
);
