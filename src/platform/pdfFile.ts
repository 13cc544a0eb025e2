import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { cacheFiles } from './fileSystem';
import { plainStore } from './plainStore';

const maximumAge = 3600_000;

const lastLoads = new Map<string, Promise<string>>();

/**
 * Downloads a document under its name, unless that very document was downloaded within the last hour,
 * be it before a restart.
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
  const markKey = `document.${fileName}`;
  // An address may open the document to whoever holds it, so the mark has its digest alone.
  const digest = bytesToHex(sha256(utf8ToBytes(address)));
  if (isCurrent(await plainStore.getItem(markKey), digest)) {
    const localUri = await cacheFiles.find(fileName);
    if (localUri) return localUri;
  }

  // The file must never lie under the mark of the document before.
  await plainStore.removeItem(markKey);
  const localUri = await cacheFiles.download(address, fileName);
  await plainStore.setItem(markKey, `${digest} ${Date.now()}`);
  return localUri;
}

function isCurrent(mark: string | null, digest: string): boolean {
  const [markedDigest, time] = mark?.split(' ') ?? [];
  const age = Date.now() - Number(time);
  return markedDigest === digest && age >= 0 && age < maximumAge;
}
