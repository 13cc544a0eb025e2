const familyByWeight: Readonly<Record<string, string>> = {
  500: 'Roboto-Medium',
  600: 'Roboto-SemiBold',
};

/**
 * The font family of a text. The weights between regular and bold have families of their own: older
 * phones know no others within one.
 */
export function textFontOf(weight: string | number = 400): string {
  return familyByWeight[weight] ?? 'Roboto';
}
