import { holdEntries } from '@/forms/form';

type Uploads = Set<Promise<boolean>>;

/** By the `control` of the form that the files belong to. */
const uploadsOfForms = new WeakMap<object, Uploads>();

/** Has `finishUploads` wait for a file, which resolves with whether it has arrived. */
export function noteUpload(form: object, upload: Promise<boolean>): void {
  const uploads: Uploads = uploadsOfForms.get(form) ?? new Set();
  uploadsOfForms.set(form, uploads.add(upload));
  upload.finally(() => uploads.delete(upload));
}

/** Waits for the files of a form that are on their way. What else stands in the form stays as it is. */
export const finishUploads = (form: object): Promise<boolean> =>
  holdEntries(form, () => haveArrived(form));

async function haveArrived(form: object): Promise<boolean> {
  const uploads = uploadsOfForms.get(form);
  let isComplete = true;
  while (uploads?.size) {
    const arrivals = await Promise.all(uploads);
    isComplete &&= arrivals.every(Boolean);
  }
  return isComplete;
}
