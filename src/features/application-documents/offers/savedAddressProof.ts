import { appStore } from '@/engine/store/appStore';

/**
 * The proof that the address was saved with in this run of the application. One that has taken its
 * place since, or its removal, counts only once the address is saved again.
 */
export function savedAddressProof() {
  const proof = appStore.getState().cardApply.ocrInfoData;
  return proof?.isSaved ? proof : undefined;
}
