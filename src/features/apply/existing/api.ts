/*
 * Holds the requests for customers who already have a record: one reads it, one saves a step and
 * one hands the application in. The record descriptions serve both to read the answer and to
 * derive the types, so a new field is added in one place.
 */
import { answerOf, type Read, record, text } from '@/engine/http/readers';
import { amountInCents } from '@/engine/http/wireAmounts';
import type { Post, RequestBody } from '@/services/requests/post';
import { saveStep } from '../api';

const EXISTS = '/velk-apply-online/card/apply/exists';

/**
 * Describes the residential and the billing address alike.
 */
const keptAddress = record({
  postal: text,
  /** All of it as one text, but for the country. */
  addressAll: text,
  country: text,
});

export type KeptAddress = Read<typeof keptAddress>;

const existingCustomer = record({
  custName: text,
  birthDate: text,
  maritalStatus: text,
  nationality: text,
  icNumber: text,
  passportExpiryDate: text,
  email: text,
  mobile: text,
  profession: text,
  incomeYear: amountInCents,
  residentAddress: keptAddress,
  billingAddress: keptAddress,
  preNameOnCard: text,
});

/** What the issuer knows of a customer who holds cards already. */
export type ExistingCustomerRecord = Read<typeof existingCustomer>;

export async function queryCustomerInfo(
  post: Post,
  channelApplyNo: string,
): Promise<ExistingCustomerRecord> {
  const path = `${EXISTS}/queryCustomerInfo`;
  const customer = await post(path, { channelApplyNo }).then(answerOf(existingCustomer));
  // An answer without a single known field counts as a failure, so the page offers Retry and not
  // an empty card to confirm. One field, such as custName, is enough to pass.
  if (Object.keys(customer).length === 0) throw new Error('There is nothing to confirm');
  return customer;
}

export const saveExistingApplication = (post: Post, body: RequestBody) =>
  saveStep(post, `${EXISTS}/saveApplication`, body);

export const submitExistingApplication = (post: Post, body: RequestBody) =>
  post(`${EXISTS}/submitApplication`, body);
