type Uploads = Set<Promise<boolean>>;

/** By the `control` of the form that the files belong to. */
const uploadsOfForms = new WeakMap<object, Uploads>();

/** Has `finishUploads` wait for a file, which resolves with whether it has arrived. */
export function noteUpload(form: object, upload: Promise<boolean>): void {
  const uploads: Uploads = uploadsOfForms.get(form) ?? new Set();
  uploadsOfForms.set(form, uploads.add(upload));
  upload.finally(() => uploads.delete(upload));
}

/** Waits for the files of a form that are on their way. */
export async function finishUploads(form: object): Promise<boolean> {
  const uploads = uploadsOfForms.get(form);
  let haveArrived = true;
  while (uploads?.size) {
    const arrivals = await Promise.all(uploads);
    haveArrived &&= arrivals.every(Boolean);
  }
  return haveArrived;
}
