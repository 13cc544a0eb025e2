/** One family has every weight here; what it lacks, Chinese above all, comes from the system. */
export function textFontOf(_weight?: string | number): string {
  return 'Roboto, System';
}
