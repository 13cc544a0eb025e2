import type { Control } from 'react-hook-form';
import { listOf, type Read, type Reader, record, text, textOrNumber } from '@/engine/http/readers';
import { amountInCents } from '@/engine/http/wireAmounts';
import type { AttachedFile } from '@/features/application-documents/offers/attachedFiles';
import type { ConsentValues } from '@/features/application-documents/offers/consentStep';

const address = record({
  /** Two letters, or "SGUNFORMATTED" where the register has the address as lines only. */
  country: text,
  postal: text,
  block: text,
  street: text,
  floor: text,
  unit: text,
  building: text,
  line1: text,
  line2: text,
  /** Area code, a blank, number. */
  homePhone: text,
});

export type MyInfoAddress = Read<typeof address>;

const income = record({ yearofassessment: text, amount: amountInCents });
const contribution = record({ month: text, date: text, amount: amountInCents, employer: text });

/** A list that isn't there says less than an empty one. */
const listOrNothing =
  <Item>(read: Reader<Item>) =>
  (value: unknown) =>
    Array.isArray(value) ? listOf(read)(value) : undefined;

/** What the national register knows of the applicant, and what the steps have saved since. */
export const myInfoRecord = record({
  custName: text,
  aliasName: text,
  gender: text,
  birthDate: text,
  nationality: text,
  icNumber: text,
  countryOfBirth: text,
  maritalStatus: text,
  race: text,
  residentialStatus: text,
  /** "1" for those who need no passport here, "0" for those with a work pass. */
  isAlien: text,
  passport: text,
  passportExpiryDate: text,
  /** Area code, a blank, number. */
  mobile: text,
  email: text,
  residentAddress: address,
  billingAddress: address,
  sameResidentialFlag: text,
  proOwnStatus: text,
  noahistoryBasics: listOf(income),
  cpfcontributions: listOrNothing(contribution),
  selfEmployment: text,
  companyName: text,
  jobIndustry: text,
  profession: text,
  jobSeniorityList: listOf(text),
  purposeOfAccountList: listOf(text),
  sourceOfFundsList: listOf(text),
  sourceOfFundsCountryList: listOf(text),
  sourceOfWealthList: listOf(text),
  occupation: text,
  passtype: text,
  passstatus: text,
  passexpirydate: text,
  employmentsector: text,
  determineLimitFlag: text,
  /** In dollars; 0 as long as none is chosen. */
  preCreditLimit: (value) => amountInCents(value) ?? 0,
  preNameOnCard: text,
  /** The number 0 says that there is no check; the text says that it was asked for. */
  passportVerificationStatus: textOrNumber,
});

export type MyInfoRecord = Read<typeof myInfoRecord>;

type AddressValues = Omit<MyInfoAddress, 'line2'> & { homePhoneAreaCode?: string };

/** What the form holds over all of its steps. */
export type MyInfoValues = ConsentValues & {
  passport?: string;
  passportExpiryDate?: string;
  mobile?: string;
  mobileAreaCode?: string;
  email?: string;
  sameResidentialFlag?: 'Y' | 'N';
  residentAddress?: AddressValues;
  billingAddress?: AddressValues;
  /** Shown among the inputs, never saved. */
  myInfoData?: { proOwnStatus?: string };
  selfEmployment?: 'Y' | 'N';
  companyName?: string;
  jobIndustry?: string;
  profession?: string;
  jobSeniorityList?: string[];
  purposeOfAccountList?: string[];
  sourceOfFundsList?: string[];
  sourceOfFundsCountryList?: string[];
  sourceOfWealthList?: string[];
  passportFiles?: AttachedFile[];
  determineLimitFlag?: 'Y' | 'N';
  /** In dollars. */
  preCreditLimit?: number;
  preNameOnCard?: string;
};

/** What every section of the form gets. */
export type SectionProps = {
  /** The latest record: what is shown, and what inputs begin with. */
  myInfoData: MyInfoRecord;
  control: Control<MyInfoValues>;
};

/** What the residence section checks before its inputs are. Both are true when they stop the step. */
export type ResidenceChecks = {
  checkgetaddress: () => boolean;
  toastfloorandunit: () => boolean;
};
