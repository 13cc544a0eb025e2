type SavedValues = Readonly<Record<string, unknown>>;

/** Steps save documents by their ids, and are told what each is called. */
export function describeDocuments(values: SavedValues, titles: ReadonlyMap<string, string>) {
  const groups = Object.entries(values).filter(([name]) => name.endsWith('Files'));
  return Object.fromEntries(
    groups.map(([name, ids]) => [
      name,
      (Array.isArray(ids) ? ids : [])
        .filter((id) => titles.has(id))
        .map((id) => ({ attachedImage: id, attachedName: titles.get(id), imageTempUrl: '' })),
    ]),
  );
}
