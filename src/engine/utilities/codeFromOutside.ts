/**
 * What a link has brought, as a screen may show it: codes and addresses are ASCII without blanks, and
 * anything else may be a stranger's sentence in the issuer's name, so nothing is left of it.
 */
export function codeFromOutside(text: string): string {
  return /^[!-~]+$/.test(text) ? text : '';
}
