/** A browser's back button moves through its history and can't be answered by a page. */
export function onSystemBack(_listener: () => boolean): () => void {
  return () => {};
}
