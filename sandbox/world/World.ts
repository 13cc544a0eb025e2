import type { Customer } from '../data/Customer';
import { createDemoData, type DemoData } from '../data/createDemoData';
import type { SandboxSettings } from '../settings';
import { SeenNonces } from '../wire/openEnvelope';
import { Challenges } from './Challenges';
import { Faults } from './Faults';
import { Logins } from './Logins';
import { PaymentPasswords } from './PaymentPasswords';
import { PhoneProofs } from './PhoneProofs';
import { TextCodes, type TextMessage } from './TextCodes';
import { Uploads } from './Uploads';

export type Push = { to: string; title: string; body: string; data: Record<string, string> };

/** Everything that one run of the sandbox remembers. A reset replaces it by a new one. */
export class World {
  readonly data: DemoData = createDemoData(new Date());
  readonly logins = new Logins();
  readonly faults = new Faults();
  readonly nonces = new SeenNonces();
  readonly uploads = new Uploads();
  readonly textMessages: TextMessage[] = [];
  readonly pushes: Push[] = [];
  readonly codes = new TextCodes((message) => {
    this.textMessages.push(message);
    this.report(`SMS to ${message.to}: ${message.code} (${message.purpose})`);
  });
  readonly challenges = new Challenges(this.codes);
  readonly phoneProofs = new PhoneProofs(this.codes);

  readonly paymentPasswords: PaymentPasswords;

  constructor(
    readonly settings: SandboxSettings,
    private readonly report: (line: string) => void,
  ) {
    this.paymentPasswords = new PaymentPasswords(settings, this.codes);
  }

  push(customer: Customer, message: Omit<Push, 'to'>): void {
    const to = `${customer.areaCode} ${customer.phoneNumber}`;
    this.pushes.push({ to, ...message });
    this.report(`Push to ${to}: ${message.title}: ${message.body}`);
  }
}
