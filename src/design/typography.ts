/**
 * Holds the text styles as one table and derives the permitted variant names from its keys. The
 * table is checked against `TypeStyle` yet keeps its literal types, so a misspelt variant fails to
 * compile. Components get their style through `resolveTextStyle`, whereas the theme for utility
 * classes reads the table itself and turns the lengths into pixels.
 */
type TypeStyle = {
  readonly fontSize: number;
  readonly lineHeight: number;
  /**
   * Weights are strings, and a value outside this union is refused where the table is checked.
   */
  readonly fontWeight: '400' | '500' | '600' | '700';
};

/** The text variants, all in the platform's own font. */
export const typography = {
  'heading-xxxxl': { fontSize: 42, lineHeight: 52, fontWeight: '700' },
  'heading-xxxl': { fontSize: 32, lineHeight: 40, fontWeight: '700' },
  'heading-xxl': { fontSize: 30, lineHeight: 38, fontWeight: '700' },
  'heading-xl': { fontSize: 28, lineHeight: 36, fontWeight: '700' },
  'heading-lg': { fontSize: 24, lineHeight: 32, fontWeight: '700' },
  'heading-md': { fontSize: 20, lineHeight: 28, fontWeight: '600' },
  'heading-sm': { fontSize: 18, lineHeight: 26, fontWeight: '600' },
  'heading-xs': { fontSize: 16, lineHeight: 24, fontWeight: '600' },
  'heading-xxs': { fontSize: 14, lineHeight: 22, fontWeight: '600' },
  'heading-xxxs': { fontSize: 12, lineHeight: 18, fontWeight: '600' },
  'subtitle-lg': { fontSize: 20, lineHeight: 28, fontWeight: '500' },
  'subtitle-md': { fontSize: 16, lineHeight: 24, fontWeight: '500' },
  'subtitle-sm': { fontSize: 14, lineHeight: 20, fontWeight: '500' },
  'body-lg': { fontSize: 16, lineHeight: 24, fontWeight: '400' },
  'body-md': { fontSize: 14, lineHeight: 20, fontWeight: '400' },
  'body-sm': { fontSize: 12, lineHeight: 16, fontWeight: '400' },
  'caption-md-500': { fontSize: 12, lineHeight: 16, fontWeight: '500' },
  'caption-md-400': { fontSize: 12, lineHeight: 16, fontWeight: '400' },
  'caption-sm-500': { fontSize: 10, lineHeight: 14, fontWeight: '500' },
  'caption-sm-400': { fontSize: 10, lineHeight: 14, fontWeight: '400' },
} as const satisfies Record<string, TypeStyle>;

/**
 * Follows the table: adding or renaming an entry changes this union too.
 */
export type TextVariant = keyof typeof typography;

/** A style of its own for the caller, who may change it without touching the table. */
export function resolveTextStyle(variant: TextVariant): TypeStyle {
  // A shallow copy is enough because the fields are plain numbers and strings.
  return { ...typography[variant] };
}
