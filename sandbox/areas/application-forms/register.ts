import { randomInt, randomUUID } from 'node:crypto';
import { Refusal } from '../../wire/answerCodes';
import type { Customer } from '../../world/Customer';
import { customerRecords } from '../../world/records';
import type { SignedInCall } from '../Area';
import { ageOf } from './ageOf';
import { savedApplicationsOf } from './records';
import { registeredPersonOf } from './registeredPersons';

type SignOns = {
  /** Of the sign-on pages that were opened and not come back from. */
  states: Set<string>;
  /** Of the records that the register has handed out. */
  numbers: Set<string>;
};

const signOnsOf = customerRecords((): SignOns => ({ states: new Set(), numbers: new Set() }));

/** Gives what tells the sign-on of this customer from others. */
export function openSignOn(customer: Customer): string {
  const state = randomUUID();
  signOnsOf(customer).states.add(state);
  return state;
}

/** Has the register hand out the record of somebody who agreed to it: once for each sign-on. */
export function exchangeSignOn({ customer, fields }: SignedInCall) {
  const { states, numbers } = signOnsOf(customer);
  if (!fields.optionalText('code') || !states.delete(fields.text('state'))) {
    throw new Refusal(12060020, {
      en: 'Your sign-on has expired. Please log in with Singpass again.',
      zh: '您的登录授权已失效，请重新使用Singpass登录。',
    });
  }
  const myinfoApplyNo = `M${randomInt(100_000, 1_000_000)}`;
  numbers.add(myinfoApplyNo);
  return { myinfoApplyNo };
}

/** What the register says of the applicant, with what the steps have saved since. */
export function describeRegistered({ customer, fields, now }: SignedInCall) {
  if (!signOnsOf(customer).numbers.has(fields.text('myinfoApplyNo'))) {
    throw new Refusal(12060010, { en: 'The application does not exist.', zh: '该申请不存在。' });
  }
  const number = fields.optionalText('channelApplyNo');
  const saved = savedApplicationsOf(customer).find((each) => each.number === number)?.values;
  const person = registeredPersonOf(customer);
  return { ...person, ...saved, age: ageOf(person.birthDate, now) };
}
