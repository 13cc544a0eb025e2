/**
 * The browser's address of a local file says nothing of its name. Behind a "#" it does, as a path on
 * the phone would, and leads to the same content. Other addresses stay as they are.
 */
export function nameBlobAddress(uri: string, fileName: string): string {
  return uri.startsWith('blob:') ? `${uri}#/${encodeURIComponent(fileName)}` : uri;
}
