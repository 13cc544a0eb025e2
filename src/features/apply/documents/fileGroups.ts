/*
 * Describes the kinds of documents and picks, from four flags about the applicant, which of them a
 * form asks for and in what order. Two lists are built, one for the manual form and one for
 * applicants who have been checked already; both share the proofs of income, studies and parental
 * consent. Nothing is stored, so the same flags give the same list.
 */
import type { QueryInfo } from '../flow/applicationSteps';
import type { FileGroup } from './UploadStep';

type Applicant = Pick<QueryInfo, 'isSingapo' | 'isHundred' | 'isStudent' | 'isChild'>;

const identity: FileGroup = {
  name: 'identityFiles',
  attachedType: '1',
  title: 'apply_manual_upload_your_id_document',
  tip: 'apply_guide_id_tip',
  componentType: 'IdUpload',
  pickerType: 'picture',
};

const passport: FileGroup = {
  name: 'passportFiles',
  attachedType: '7',
  title: 'apply_guide_passport',
  tip: 'apply_guide_passport_tip',
  componentType: 'IdUpload',
  pickerType: 'picture',
};

const incomeProof: FileGroup = {
  name: 'incomeProofFiles',
  attachedType: '2',
  title: 'apply_guide_proof_income',
  tip: 'apply_guide_proof_income_tip',
  componentType: 'OtherUpload',
  pickerType: 'all',
};

const studentId: FileGroup = {
  name: 'studentIdFiles',
  attachedType: '4',
  title: 'apply_guide_student',
  componentType: 'OtherUpload',
  pickerType: 'all',
};

/**
 * The one kind that is accepted as a PDF only.
 */
const parentConsent: FileGroup = {
  name: 'parentConsentFiles',
  attachedType: '5',
  title: 'apply_manual_upload_parent',
  tip: 'apply_guide_parent_example',
  componentType: 'OtherUpload',
  pickerType: 'pdf',
};

const portrait: FileGroup = {
  name: 'otherDetailsFiles',
  attachedType: '6',
  title: 'apply_guide_upload_other_title',
  tip: 'apply_guide_upload_other_tip',
  componentType: 'IdUpload',
  pickerType: 'picture',
};

/**
 * Limit and requirement are missing here because they hold for Lite products only; checkedGroups
 * adds them.
 */
const addressProof: FileGroup = {
  name: 'addressProofFiles',
  attachedType: '3',
  title: 'apply_manual_upload_address_proof',
  tip2: 'apply_guide_proof_address_tip2',
  componentType: 'OtherUpload',
  pickerType: 'all',
};

/** Lite products ask for no proof of what the applicant earns or studies. */
const furtherProofs = ({ isHundred, isStudent, isChild }: Applicant): FileGroup[] =>
  isHundred
    ? []
    : [incomeProof, ...(isStudent ? [studentId] : []), ...(isChild ? [parentConsent] : [])];

/**
 * A child without isSingapo who doesn't study gets passport, income proof, parental consent and
 * portrait. With isHundred set, just passport and portrait remain.
 */
export const manualGroups = (applicant: Applicant): FileGroup[] => [
  applicant.isSingapo ? identity : passport,
  ...furtherProofs(applicant),
  portrait,
];

/** The vendor has the passport and the face already. */
export const checkedGroups = (applicant: Applicant): FileGroup[] => [
  ...(applicant.isSingapo && !applicant.isHundred ? [identity] : []),
  ...furtherProofs(applicant),
  {
    ...addressProof,
    ...(applicant.isSingapo && { tip: 'apply_guide_proof_address_tip1' }),
    ...(applicant.isHundred && { limit: 3, isRequired: true }),
  },
];
