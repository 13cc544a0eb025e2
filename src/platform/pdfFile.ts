import { cacheFiles } from './fileSystem';

const maximumAge = 3600_000;

const downloads = new Map<string, { address: string; localUri: string; time: number }>();
const lastLoads = new Map<string, Promise<string>>();

/**
 * Downloads a document under its name, unless that very document was downloaded within the last hour.
 * Documents of one name but of different addresses are never taken for each other: they share a file,
 * so one waits for the other.
 */
export function loadPdf(address: string, name: string): Promise<string> {
  const safeName = name.replace(/[/\\\p{Cc}]/gu, '_');
  const fileName = /\.pdf$/i.test(safeName) ? safeName : `${safeName}.pdf`;

  const load = () => loadInto(fileName, address);
  const ownLoad = lastLoads.get(fileName)?.then(load, load) ?? load();
  lastLoads.set(fileName, ownLoad);
  return ownLoad;
}

async function loadInto(fileName: string, address: string): Promise<string> {
  const last = downloads.get(fileName);
  const isCurrent = last?.address === address && Date.now() - last.time < maximumAge;
  if (isCurrent && (await cacheFiles.exists(fileName))) return last.localUri;

  const localUri = await cacheFiles.download(address, fileName);
  downloads.set(fileName, { address, localUri, time: Date.now() });
  return localUri;
}
