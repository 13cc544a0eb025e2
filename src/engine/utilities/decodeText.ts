/** Undoes the escapes of a text out of an address. One that is wrongly escaped stays as it came. */
export function decodeText(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
