import { listOf, oneOf, type Read, record, text } from '@/engine/http/readers';
import { amountInCents } from '@/engine/http/wireAmounts';

/** Occupation, income and the origin of funds, as an application's record holds them. */
const occupationRecord = record({
  selfEmployment: oneOf('Y', 'N'),
  companyName: text,
  jobIndustry: text,
  profession: text,
  jobSeniorityList: listOf(text),
  serviceYears: text,
  serviceMonths: text,
  /** In cents; read in major units. */
  incomeYear: amountInCents,
  purposeOfAccountList: listOf(text),
  sourceOfFundsList: listOf(text),
  sourceOfFundsCountryList: listOf(text),
  sourceOfWealthList: listOf(text),
  empPassExpiryDate: text,
});

export type OccupationRecord = Partial<Read<typeof occupationRecord>>;

export const readOccupation = (info: unknown): OccupationRecord => occupationRecord(info) ?? {};
