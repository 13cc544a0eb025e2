/** A header by its lower-case name: platforms hand over the names in different cases. */
export function readHeader(headers: object, name: string): string | undefined {
  const header = Object.entries(headers).find(([key]) => key.toLowerCase() === name);
  return header && String(header[1]);
}
