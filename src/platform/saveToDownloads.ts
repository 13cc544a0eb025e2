/** The browser's counterpart of keeping a file on the phone: it goes to the downloads. */
export function saveToDownloads(address: string, name: string): void {
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
}
