import { getDocumentAsync } from 'expo-document-picker';
import { copyToCache } from './fileSystem';

export type PickedDocument = {
  uri: string;
  name: string;
  size: number | null;
  mimeType: string | null;
};

/** Lets the user choose one file of the given MIME types; null when they don't. */
export async function pickDocument(mimeTypes: string[]): Promise<PickedDocument | null> {
  // The picker would copy on the thread that draws: while a drive still sends the file, nothing moves.
  const { assets } = await getDocumentAsync({ type: mimeTypes, copyToCacheDirectory: false });
  const document = assets?.[0];
  if (!document) return null;
  const { uri, name, size, mimeType } = document;
  return {
    uri: await copyToCache(uri),
    name,
    size: size ?? null,
    mimeType: mimeType ?? null,
  };
}
