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
