import type { SignedInCall } from '../Area';
import { showDocument } from '../uploads/showDocument';
import { uploadsOf } from '../uploads/Uploads';

type SavedValues = Readonly<Record<string, unknown>>;

/** Steps save documents by their ids, and are told what each is called and where it is to be seen. */
export function describeDocuments(call: SignedInCall, values: SavedValues) {
  const { received, titles } = uploadsOf(call.world);
  const groups = Object.entries(values).filter(([name]) => name.endsWith('Files'));
  return Object.fromEntries(
    groups.map(([name, ids]) => [
      name,
      (Array.isArray(ids) ? ids : [])
        .filter((id) => received.has(id))
        .map((id) => ({
          attachedImage: id,
          attachedName: titles.get(id),
          imageTempUrl: showDocument(call, id),
        })),
    ]),
  );
}
