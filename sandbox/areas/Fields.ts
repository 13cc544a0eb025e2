import { answerCode, Refusal } from '../wire/answerCodes';
import { fromMajor } from '../wire/money';
import { isRecord } from '../wire/openEnvelope';
import type { Currency } from '../world/Customer';
import type { PhoneNumber } from '../world/findCustomer';

/** Reads the members of a request's body by type; a missing or wrong one refuses the request. */
export class Fields {
  constructor(private readonly body: Record<string, unknown>) {}

  /** Everything that was sent, for calls that keep what they get. */
  all(): Record<string, unknown> {
    return this.body;
  }

  text(name: string): string {
    return this.optionalText(name) ?? this.refuse(name);
  }

  optionalText(name: string): string | undefined {
    const value = this.body[name];
    return typeof value === 'string' && value !== '' ? value : undefined;
  }

  number(name: string): number {
    return this.optionalNumber(name) ?? this.refuse(name);
  }

  optionalNumber(name: string): number | undefined {
    const value = this.body[name];
    const number = typeof value === 'string' && value !== '' ? Number(value) : value;
    return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
  }

  /** An amount that arrives in cents. */
  cents(name: string): number {
    const value = this.amount(name);
    return Number.isInteger(value) ? value : this.refuse(name);
  }

  /** An amount that arrives in major units; gives cents. */
  major(name: string): number {
    return fromMajor(this.amount(name));
  }

  /** An amount in major units that arrives as the text that was typed; gives cents. */
  typedMajor(name: string): number {
    return fromMajor(this.typedNumber(name));
  }

  typedNumber(name: string): number {
    return typeof this.body[name] === 'string' ? this.number(name) : this.refuse(name);
  }

  /** Under names that end in "Amount" amounts are texts, under any other they are numbers. */
  private amount(name: string): number {
    if (name.endsWith('Amount')) return this.typedNumber(name);
    return typeof this.body[name] === 'number' ? this.number(name) : this.refuse(name);
  }

  currency(name: string): Currency {
    const value = this.text(name);
    return value === 'SGD' || value === 'USD' ? value : this.refuse(name);
  }

  phone(): PhoneNumber {
    return { areaCode: this.text('areaCode'), phoneNumber: this.text('phoneNumber') };
  }

  flag(name: string): boolean {
    return this.body[name] === true;
  }

  optionalList(name: string): unknown[] {
    const value = this.body[name];
    return Array.isArray(value) ? value : [];
  }

  list(name: string): unknown[] {
    const value = this.body[name];
    return Array.isArray(value) ? value : this.refuse(name);
  }

  record(name: string): Record<string, unknown> {
    const value = this.body[name];
    return isRecord(value) ? value : this.refuse(name);
  }

  private refuse(name: string): never {
    throw new Refusal(answerCode.missingField, `The field "${name}" is missing or not valid.`);
  }
}
