import { saveToDownloads } from './saveToDownloads';

export async function shareText(text: string): Promise<void> {
  await navigator.share({ text });
}

/** Where the browser can't share files, the file goes to the downloads. */
export async function shareFile(localUri: string, mimeType: string): Promise<void> {
  const content = await (await fetch(localUri)).blob();
  const name = `document.${mimeType.split('/')[1]}`;
  const files = [new File([content], name, { type: mimeType })];
  if (navigator.canShare?.({ files })) await navigator.share({ files });
  else saveToDownloads(localUri, name);
}
