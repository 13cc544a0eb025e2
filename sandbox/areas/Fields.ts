import type { Currency } from '../data/Customer';
import { answerCode, Refusal } from '../wire/answerCodes';
import { isRecord } from '../wire/openEnvelope';

/** Reads the members of a request's body by type; a missing or wrong one refuses the request. */
export class Fields {
  constructor(private readonly body: Record<string, unknown>) {}

  text(name: string): string {
    return this.optionalText(name) ?? this.refuse(name);
  }

  optionalText(name: string): string | undefined {
    const value = this.body[name];
    return typeof value === 'string' && value !== '' ? value : undefined;
  }

  number(name: string): number {
    const value = this.body[name];
    const number = typeof value === 'string' && value !== '' ? Number(value) : value;
    return typeof number === 'number' && Number.isFinite(number) ? number : this.refuse(name);
  }

  /** An amount whose name ends in "Amount": it arrives as the text of its minor units. */
  cents(name: string): number {
    const value = this.text(name);
    return /^\d+$/.test(value) ? Number(value) : this.refuse(name);
  }

  currency(name: string): Currency {
    const value = this.text(name);
    return value === 'SGD' || value === 'USD' ? value : this.refuse(name);
  }

  flag(name: string): boolean {
    return this.body[name] === true;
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
