/** The form in which the server takes area codes: "+65". */
export function withPlusAreaCode<Code extends string | null | undefined>(code: Code) {
  return !code || code.startsWith('+') ? code : (`+${code}` as const);
}
