import { decodeText } from '@/engine/utilities/decodeText';

/** The name of a document: its title, or else the file's name in its address. */
export function documentName({ url, title }: { url?: string; title?: string }): string {
  if (title) return title;
  if (!url) return 'PDF Viewer';

  return decodeText(url.replace(/^.*\//s, '').replace(/[?#].*$/s, ''));
}
