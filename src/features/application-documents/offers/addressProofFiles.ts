import type { AddressProofUpload } from '@/engine/store/records/applicationRecords';

/**
 * The proof of address as steps save it, always in a list of one: an empty text once it was taken away,
 * and null where nothing was uploaded since the application was opened. Other proofs stay.
 */
export const addressProofFiles = (proof: AddressProofUpload | undefined): [string | null] => [
  proof?.ocrAttachedImage ?? null,
];
