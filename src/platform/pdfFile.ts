import { cacheFiles } from './fileSystem';

const maximumAge = 3600_000;

/** What was downloaded last into each file, and when. */
const copies = new Map<string, { address: string; loadedAt: number }>();

const lastTasks = new Map<string, Promise<unknown>>();

/**
 * Downloads a document under its name, unless that very document was downloaded within the last hour.
 * Documents of one name but of different addresses are never taken for each other: they share a file,
 * so one waits for the other.
 */
export function loadPdf(address: string, name: string): Promise<string> {
  const fileName = fileNameOf(name);
  return inTurn(fileName, () => loadInto(fileName, address));
}

/** Deletes every document, those too that are still on their way once they are there. */
export async function deletePdfFiles(): Promise<void> {
  const deletions = [...lastTasks.keys()].map((fileName) =>
    inTurn(fileName, () => {
      copies.delete(fileName);
      return cacheFiles.delete(fileName);
    }),
  );
  await Promise.all(deletions);
}

function inTurn<T>(fileName: string, task: () => Promise<T>): Promise<T> {
  const ownTask = lastTasks.get(fileName)?.then(task, task) ?? task();
  lastTasks.set(fileName, ownTask);
  return ownTask;
}

/** Has a document downloaded anew the next time, as one that turned out to be none. */
export const forgetPdf = (name: string) => void copies.delete(fileNameOf(name));

/**
 * The viewer takes what stands before a colon for the scheme of an address, and no file can be written
 * whose address has a bracket or a bar.
 */
function fileNameOf(name: string): string {
  const safeName = name.replace(/[/\\:[\]|\p{Cc}]/gu, '_');
  return /\.pdf$/i.test(safeName) ? safeName : `${safeName}.pdf`;
}

async function loadInto(fileName: string, address: string): Promise<string> {
  const copy = copies.get(fileName);
  if (copy?.address === address && Date.now() - copy.loadedAt < maximumAge) {
    const localUri = await cacheFiles.find(fileName);
    if (localUri) return localUri;
  }

  // The file must never pass for the document before.
  copies.delete(fileName);
  const localUri = await cacheFiles.download(address, fileName);
  copies.set(fileName, { address, loadedAt: Date.now() });
  return localUri;
}
