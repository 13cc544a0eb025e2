/*
 * Turns the values of a step into the body of its save request. `myInfoSaveBody` looks up the
 * step's function in `fieldsOf`, drops what is undefined, and lays the result between the caller's
 * values and the numbers, cards and page type of the application. It reads no store and sends
 * nothing itself, so the caller must pass a current application.
 */
import {
  buildKestraApplyFields,
  type FlatProduct,
} from '@/engine/configuration/applicationChannel';
import type { AppliedProduct } from '@/engine/store/records/applicationRecords';
import type { CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import type { RequestBody } from '@/services/requests/post';
import { limitFields } from '../card/limits';
import { programmeFields, referralFields } from '../flow/applicationFlows';
import { hasFixedLimit } from '../flow/mainProduct';
import type { TypedCode } from '../flow/useConfirmedSave';
import { mobileText } from '../personal/mobileNumber';
import type { MyInfoAddress, MyInfoValues } from './myInfoValues';

/**
 * Keys both tables below, so a new step doesn't compile until it has its fields and a page type.
 */
export type StepNo = 1 | 2 | 3 | 4 | 5 | 6;

export type StepSave = {
  stepNo: StepNo;
  /** Valid values of the step. */
  values: MyInfoValues;
  /** Without it the cards are those of the application. */
  cards?: readonly (AppliedProduct | FlatProduct)[];
  /** For the first step, which confirms a number. */
  code?: TypedCode;
  /**
   * Has an effect in the first step only; the others never pass it on.
   */
  petraneAgreement?: Parameters<typeof buildKestraApplyFields>[0]['petraneAgreement'];
};

/** What a save sends: the step's own fields win over a caller's, and those of the journey over both. */
export function myInfoSaveBody(
  application: CardApplyState,
  { stepNo, values, cards = application.appliedRovuvFlat, code, petraneAgreement }: StepSave,
): RequestBody {
  // The typed code is laid over the fields of the step. Without a code the spread adds nothing.
  const fields = { ...fieldsOf[stepNo](values, application), ...code };
  // The order decides who wins, as later entries replace earlier ones: a caller's `stepNo` of 9
  // gives way to the real one, and `pageType` comes last so that nothing can replace it.
  return {
    ...application.passthrough,
    // What isn't known takes nothing from a caller.
    ...Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)),
    stepNo,
    channelApplyNo: application.channelApplyNo,
    myinfoApplyNo: application.myinfoApplyNo,
    cardAndProductList: cards,
    ...(stepNo === 1 && buildKestraApplyFields({ ...application, petraneAgreement })),
    pageType: pageTypes[stepNo],
  };
}

/**
 * The last two steps share a page type; only `stepNo` tells them apart.
 */
const pageTypes: Readonly<Record<StepNo, string>> = {
  1: 'BASE_INFO',
  2: 'ADDRESS_INFO',
  3: 'WORK_INFO',
  4: 'IMAGE_UPLOAD',
  5: 'CARD_PERSONALIZE',
  6: 'CARD_PERSONALIZE',
};

/** The record has the phone number in one. */
export function withHomePhone(address: MyInfoValues['residentAddress'] = {}) {
  // '+65' and ' 61234567' become '+65 61234567'. An empty or missing number stays as it is, so
  // that an area code is never sent alone for it.
  const { homePhoneAreaCode, homePhone } = address;
  return { ...address, homePhone: homePhone && `${homePhoneAreaCode} ${homePhone.trim()}` };
}

type Fields = (values: MyInfoValues, application: CardApplyState) => RequestBody;

const fieldsOf: Readonly<Record<StepNo, Fields>> = {
  // Staff and location may be undefined here. They are then filtered out by `myInfoSaveBody`, and
  // a value from the caller stays in place.
  1: (values, application) => ({
    email: values.email,
    passport: values.passport,
    passportExpiryDate: values.passportExpiryDate,
    mobile: mobileText(values),
    cardIssuer: 'G',
    salesStaff: application.applyExtraParms?.staff_id,
    location: application.applyExtraParms?.location,
    ...programmeFields(application),
    ...referralFields(application),
  }),
  2: ({ sameResidentialFlag, residentAddress = {}, billingAddress }) => {
    // Splits off the phone, which belongs to the residence and not to a mailing address. With the
    // flag 'Y' the rest serves as the mailing address, and whatever was typed for a separate one
    // is ignored.
    const { homePhoneAreaCode, homePhone, ...address } = residentAddress;
    return {
      sameResidentialFlag,
      residentAddress: withHomePhone(residentAddress),
      billingAddress: sameResidentialFlag === 'Y' ? address : (billingAddress as MyInfoAddress),
      appResidencyCode: 'SG',
    };
  },
  3: (values) => ({
    selfEmployment: values.selfEmployment,
    companyName: values.companyName,
    jobIndustry: values.jobIndustry,
    profession: values.profession,
    jobSeniorityList: values.jobSeniorityList,
    purposeOfAccountList: values.purposeOfAccountList,
    sourceOfFundsList: values.sourceOfFundsList,
    sourceOfFundsCountryList: values.sourceOfFundsCountryList,
    sourceOfWealthList: values.sourceOfWealthList,
  }),
  // Only the reference of each uploaded file is sent, 'F7' for instance, without its name or
  // address. No files give an empty list, which is sent too.
  4: ({ passportFiles = [] }) => ({
    userPassportFiles: passportFiles.map(({ attachedImage }) => attachedImage),
  }),
  // The limit is typed in whole units and sent in cents. If the applied cards have a fixed limit,
  // the applicant's choice is replaced by 'Y' and 0.
  5: ({ preNameOnCard, determineLimitFlag, preCreditLimit = 0 }, { appliedRovuv }) => ({
    preNameOnCard,
    ...limitFields({ determineLimitFlag, preCreditLimit }, hasFixedLimit(appliedRovuv)),
  }),
  // A consent that wasn't asked for is undefined here and so isn't sent, rather than being sent as
  // a refusal.
  6: (values) => ({
    dncFlag: values.dncFlag,
    marlowFlag: values.marlowFlag,
    usaTaxResident: values.usaTaxResident,
    usaTaxTin: values.usaTaxTin,
    pdpaFlag: values.pdpaFlag,
    harbrookFlag: values.harbrookFlag,
  }),
};
