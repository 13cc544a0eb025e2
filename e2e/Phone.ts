import type { Locator, Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/createSandbox';
import type { Language } from '../sandbox/wire/Language';
import type { Customer } from '../sandbox/world/Customer';
import { DEMO_PASSWORD } from '../sandbox/world/demoCustomers';
import type { Fault } from '../sandbox/world/Faults';
import type { ApplicationUnderTest } from './ApplicationUnderTest';

/** The demo customer with everything that the screens can show. */
const GRACE = '81234567';

const signInTexts = {
  en: {
    start: 'Continue',
    phoneNumber: 'Enter your mobile phone no.',
    password: 'Please enter your password',
    login: 'Login',
  },
  zh: {
    start: '继续',
    phoneNumber: '请输入您的手机号',
    password: '请输入您的密码',
    login: '登录',
  },
};

/** How long a page may take to leave; what was found on it isn't tapped any more. */
const LEAVING_TIMEOUT = 10_000;

/** The customer's hand and eyes. Every step waits for what it needs, within the time given. */
export class Phone {
  private messagesRead = 0;

  /** How the customer's hand taps: a journey about touches brings another one. */
  tap = (target: Locator): Promise<void> =>
    // The page that is being left may bear the same text: what was found there is then looked for anew.
    target.click({ timeout: LEAVING_TIMEOUT }).catch(() => target.click());

  constructor(
    readonly page: Page,
    readonly sandbox: Sandbox,
    private readonly application: ApplicationUnderTest,
    private readonly language: Language = 'en',
  ) {}

  async open(path = '/'): Promise<void> {
    await this.page.goto(`${this.application.address}${path}`);
  }

  /** A push may bring a screen all its parameters, where links are held short. */
  async tapNotification(data: Record<string, string>): Promise<void> {
    await this.page.evaluate((content) => postMessage({ push: 'opened', data: content }), data);
  }

  /** An address of the sandbox's web sites, at a host of the given name. */
  siteAddress(host: string, path: string): string {
    return `http://${host}:${this.application.sandboxPort}${path}`;
  }

  async seeText(text: string | RegExp): Promise<void> {
    await this.shown(text).waitFor();
  }

  async tapText(text: string | RegExp): Promise<void> {
    await this.tap(this.shown(text));
  }

  async tapButton(name: string | RegExp): Promise<void> {
    await this.tap(this.button(name).first());
  }

  /** On a keypad that the application draws, with a finger: each of its taps counts. */
  async tapDigits(digits: string): Promise<void> {
    for (const digit of digits)
      await this.button(new RegExp(`^${digit}$`))
        .first()
        .tap();
  }

  /** By the button of the page in front. */
  async goBack(): Promise<void> {
    await this.tap(this.button('Back').last());
  }

  /** Finds the field by its label, or by its placeholder where it has no other. */
  async fillLabel(label: string, value: string): Promise<void> {
    const exact = { exact: true };
    const named = this.page.getByLabel(label, exact).or(this.page.getByPlaceholder(label, exact));
    const field = named.and(this.page.locator('input, textarea')).filter({ visible: true });
    await field.filter({ visible: true }).first().fill(value);
  }

  /** Opens the application for the first time and signs a demo customer in. */
  async signIn(phoneNumber?: string): Promise<void> {
    await this.open();
    await this.logIn(phoneNumber);
  }

  /** Goes on from the guide of a first start. */
  async logIn(phoneNumber?: string): Promise<void> {
    await this.tapButton(signInTexts[this.language].start);
    await this.enterLogin(phoneNumber);
  }

  /** On the sign-in page itself. */
  async enterLogin(phoneNumber = GRACE, password = DEMO_PASSWORD): Promise<void> {
    const texts = signInTexts[this.language];
    await this.fillLabel(texts.phoneNumber, phoneNumber);
    await this.fillLabel(texts.password, password);
    await this.tapButton(texts.login);
  }

  /** The code of the newest text message, once there is one that was not read before. */
  async readSmsCode(): Promise<string> {
    const { code } = await this.waitForServer(
      () => this.sandbox.world().textMessages[this.messagesRead],
      'No text message arrived.',
    );
    this.messagesRead += 1;
    return code;
  }

  /** Types that code into the sheet which asks for it. */
  async enterSmsCode(): Promise<void> {
    await this.fillLabel('Please enter the OTP below.', await this.readSmsCode());
  }

  /** Waits until the server has what the customer can't see, and gives it. */
  async waitForServer<Found>(
    find: () => Found | false | undefined,
    complaint: string,
  ): Promise<Found> {
    const deadline = Date.now() + 30_000;
    while (Date.now() < deadline) {
      const found = find();
      if (found) return found;
      await this.page.waitForTimeout(50);
    }
    throw new Error(complaint);
  }

  /**
   * A demo customer as the server holds it, to look at or to change; what an area knows of one comes
   * from that area: `accountsOf(phone.customer())`.
   */
  customer(phoneNumber = GRACE): Customer {
    const { customers } = this.sandbox.world();
    const found = customers.find((each) => each.phoneNumber === phoneNumber);
    if (!found) throw new Error(`The sandbox has no customer with the number ${phoneNumber}.`);
    return found;
  }

  /** Pulls the page down by its upper part, as far as it takes to load it anew. */
  async pullDown(): Promise<void> {
    await this.findClear(this.page.locator('body'));
    await this.swipe({ x: 190, y: 150 }, 200);
  }

  /** Moves a finger so many pixels down, or up where they are less than 0. */
  async swipe({ x, y }: { x: number; y: number }, down: number): Promise<void> {
    const finger = await this.page.context().newCDPSession(this.page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', moved?: number) =>
      finger.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: moved === undefined ? [] : [{ x, y: y + moved }],
      });
    await touch('touchStart', 0);
    for (let step = 1; step <= 10; step += 1) await touch('touchMove', (down * step) / 10);
    await touch('touchEnd');
    await finger.detach();
  }

  /** Pulls the page down until the text is there: an invitation may come between and take the touch. */
  async pullDownFor(text: string): Promise<void> {
    const found = this.shown(text);
    for (let pull = 0; pull < 3 && !(await found.isVisible()); pull += 1) {
      await this.pullDown();
      await found.waitFor({ timeout: 4000 }).catch(() => {});
    }
    await found.waitFor();
  }

  /** Waits until nothing is in the way of a touch that the browser doesn't check itself. */
  async findClear(target: Locator): Promise<void> {
    await target.click({ trial: true });
  }

  orderFault(fault: Fault): void {
    this.sandbox.world().faults.order(fault);
  }

  private button(name: string | RegExp): Locator {
    return this.page.getByRole('button', { name }).filter({ visible: true });
  }

  private shown(text: string | RegExp): Locator {
    return this.page.getByText(text).filter({ visible: true }).first();
  }
}
