import type { AddressProofUpload } from '@/engine/store/records/applicationRecords';
import { addressProofFiles } from '../offers/addressProofFiles';
import { type AddressValues, isMailedLocally } from './addressValues';
import { isLocalAddress } from './applicationAddress';

type SubmitExtras = {
  /** The proof of address that was uploaded last. */
  ocrInfoData: AddressProofUpload | undefined;
  /** The step was opened again from the declaration. */
  isEdit: boolean;
  /** The free-text lines in Latin letters; empty for lines without Chinese. */
  residentPinyin: string;
  billingPinyin: string;
};

export type AddressStepFields = ReturnType<typeof buildSubmitParams>;

/** What the address step saves of valid values. */
export function buildSubmitParams(
  { residentAddress, billingAddress, sameResidentialFlag }: AddressValues,
  { ocrInfoData, isEdit, residentPinyin, billingPinyin }: SubmitExtras,
) {
  const residentialLine = residentPinyin || residentAddress.line1 || '';
  return {
    stepNo: 2,
    ocrSessionId: ocrInfoData?.ocrSessionId,
    residentAddress: {
      ...residentAddress,
      line1: isLocalAddress(residentAddress) ? '' : residentialLine,
    },
    billingAddress: isMailedLocally(sameResidentialFlag, billingAddress)
      ? // A line that was written for an address abroad could lead the card there.
        { ...billingAddress, country: 'SG', line1: '' }
      : { line1: billingPinyin || billingAddress.line1 || '', country: billingAddress.country },
    // The choice itself isn't saved: the country tells it.
    sameResidentialFlag: 'N',
    // Otherwise a later step saves it, or asks for proofs itself.
    ...(isEdit && { addressProofFiles: addressProofFiles(ocrInfoData) }),
  };
}
