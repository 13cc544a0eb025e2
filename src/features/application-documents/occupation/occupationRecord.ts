import { listOf, oneOf, type Read, record, text } from '@/engine/http/readers';
import { amountInCents } from '@/engine/http/wireAmounts';

/** Stands for the date that applicants for a lite card aren't asked for. */
export const NO_EXPIRY_DATE = '1970-01-01';

const expiryDate = (value: unknown) => (value === NO_EXPIRY_DATE ? undefined : text(value));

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
  empPassExpiryDate: expiryDate,
});

export type OccupationRecord = Partial<Read<typeof occupationRecord>>;

export const readOccupation = (info: unknown): OccupationRecord => occupationRecord(info) ?? {};
