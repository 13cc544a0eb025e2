/** An address as logs and events may hold it: what follows in query and fragment may tell of the user. */
export function withoutQuery(address: string): string {
  return address.split(/[?#]/, 1)[0] ?? '';
}
