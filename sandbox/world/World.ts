import type { SandboxSettings } from '../settings';
import type { Text } from '../wire/Language';
import { SeenNonces } from '../wire/openEnvelope';
import { Challenges } from './Challenges';
import type { Customer } from './Customer';
import { Documents } from './Documents';
import { createDemoCustomers } from './demoCustomers';
import { Faults } from './Faults';
import { Logins } from './Logins';
import { TextCodes, type TextMessage } from './TextCodes';

export type Push = {
  to: string;
  title: string;
  body: string;
  data: Record<string, string>;
  sentAt: string;
};

/** In both languages: it arrives in the one that the phone is set to. */
type PushNotice = { title: Text; body: Text; data: Record<string, string> };

/**
 * What all areas share in one run of the sandbox; their own records hang on it and on its customers
 * (`records.ts`). A reset replaces it by a new one.
 */
export class World {
  readonly customers: Customer[] = createDemoCustomers();
  readonly logins = new Logins();
  readonly documents = new Documents();
  readonly faults = new Faults();
  readonly nonces = new SeenNonces();
  readonly textMessages: TextMessage[] = [];
  readonly pushes: Push[] = [];
  readonly codes = new TextCodes(
    () => this.now(),
    (message) => {
      this.textMessages.push(message);
      this.report(`SMS to ${message.to}: ${message.prefix}-${message.code} (${message.purpose})`);
    },
  );
  readonly challenges = new Challenges(this.codes, () => this.now());
  private hoursPassed = 0;

  constructor(
    readonly settings: SandboxSettings,
    private readonly report: (line: string) => void,
  ) {}

  /**
   * What the time is for the issuer and everybody who trades with it. The application hears it with
   * every answer.
   */
  now(): Date {
    return new Date(Date.now() + this.hoursPassed * 3_600_000);
  }

  /** Spares whoever tries the application a wait, such as the one for a new payee. */
  letPass(hours: number): void {
    this.hoursPassed += hours;
  }

  /** Reaches the phone on which the customer has allowed notifications. */
  push(customer: Customer, { title, body, data }: PushNotice): void {
    const { areaCode, phoneNumber, language } = customer;
    const to = `${areaCode} ${phoneNumber}`;
    if (!customer.pushToken) {
      this.report(`No phone of ${to} takes pushes`);
      return;
    }
    const message = { title: title[language], body: body[language] };
    this.pushes.push({ ...message, data, to, sentAt: this.now().toISOString() });
    this.report(`Push to ${to}: ${message.title}: ${message.body}`);
  }
}
