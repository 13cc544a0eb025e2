import { getDocumentAsync } from 'expo-document-picker';

export type PickedDocument = {
  uri: string;
  name: string;
  size: number | null;
  mimeType: string | null;
};

/** Lets the user choose one file of the given MIME types; null when they don't. */
export async function pickDocument(mimeTypes: string[]): Promise<PickedDocument | null> {
  const { assets } = await getDocumentAsync({ type: mimeTypes, copyToCacheDirectory: true });
  const document = assets?.[0];
  if (!document) return null;
  const { uri, name, size, mimeType } = document;
  return { uri, name, size: size ?? null, mimeType: mimeType ?? null };
}
