/** The path behind a file's local address, as libraries of the system's side of things take it. */
export function filePath(localUri: string): string {
  return localUri.startsWith('file://')
    ? decodeURIComponent(localUri.slice('file://'.length))
    : localUri;
}
