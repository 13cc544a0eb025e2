/**
 * Every colour of the application by the role it plays. Each form in which a token is read (value,
 * nested member, palette step, style variable, utility class) is derived from this table.
 */
const tokenTable = {
  'background-accent-subdued': ['#FFF6F0', 'accent-100'],
  'background-default': ['#F8F9FE', 'neutral-100'],
  'background-error-subdued': ['#FFF7F7', 'error-100'],
  'background-form': ['#F3F5FB', 'neutral-150'],
  'background-form-strong': ['#EEF0F8', 'neutral-200'],
  'background-highlight': ['#E9F2FF', 'primary-200'],
  'background-info-subdued': ['#EEF0F8', 'neutral-200'],
  'background-scrim': ['#00000099', 'opacity-black-600'],
  'background-success-subdued': ['#F4FBF7', 'success-100'],
  'background-switch-off': ['#9FA7C0', 'neutral-750'],
  'background-switch-off-disabled': ['#C9CEE2', 'neutral-600'],
  'background-warning-subdued': ['#FFF9E9', 'warning-100'],
  'background-white': ['#FFFFFF', 'opacity-white-1000'],
  'border-divider-default': ['#0000000D', 'opacity-black-50'],
  'border-divider-error': ['#DC3E42', 'error-750'],
  'border-divider-primary': ['#1740FF', 'primary-850'],
  'border-divider-strong': ['#0000001A', 'opacity-black-100'],
  'border-divider-subdued': ['#00000008', 'opacity-black-30'],
  'brand-accent': ['#FF7A1A', 'accent-750'],
  'brand-blue': ['#1740FF', 'primary-850'],
  'brand-blue-disabled': ['#99BFFF', 'primary-600'],
  'brand-blue-hover': ['#2C5DFF', 'primary-800'],
  'brand-blue-press': ['#0019C8', 'primary-950'],
  'brand-blue-sec-btn-full': ['#F5FAFF', 'primary-100'],
  'brand-deep-blue': ['#1740FF', 'primary-850'],
  'gradient-card-end': ['#1740FF', 'primary-850'],
  'gradient-card-start': ['#4A82FF', 'primary-750'],
  'gradient-tessary-end': ['#FF8E40', 'gradient-tessary_end'],
  'gradient-tessary-start': ['#FFBE41', 'gradient-tessary_start'],
  'icon-accent': ['#FF7A1A', 'accent-750'],
  'icon-brand': ['#1740FF', 'primary-850'],
  'icon-brand-disabled': ['#99BFFF', 'primary-600'],
  'icon-default': ['#1A1D29', 'neutral-1000'],
  'icon-disabled': ['#C9CEE2', 'neutral-600'],
  'icon-error': ['#DC3E42', 'error-750'],
  'icon-on-primary': ['#FFFFFF', 'opacity-white-1000'],
  'icon-secondary': ['#7C8299', 'neutral-850'],
  'icon-success': ['#22A06B', 'success-750'],
  'icon-warning': ['#EAAA08', 'warning-750'],
  'status-error': ['#DC3E42', 'error-750'],
  'status-success': ['#22A06B', 'success-750'],
  'status-warning': ['#EAAA08', 'warning-750'],
  'surface-accent': ['#FF7A1A', 'accent-750'],
  'surface-default': ['#FFFFFF', 'opacity-white-1000'],
  'text-accent': ['#FF7A1A', 'accent-750'],
  'text-default': ['#1A1D29', 'neutral-1000'],
  'text-disabled': ['#9FA7C0', 'neutral-750'],
  'text-error': ['#DC3E42', 'error-750'],
  'text-link': ['#1740FF', 'primary-850'],
  'text-on-accent': ['#1A1D29', 'neutral-1000'],
  'text-on-bill': ['#1A1D29', 'neutral-1000'],
  'text-on-primary': ['#FFFFFF', 'opacity-white-1000'],
  'text-on-primary-subdued': ['#FFFFFFB2', 'opacity-white-700'],
  'text-primary-subdued': ['#99BFFF', 'primary-600'],
  'text-sec': ['#5E6377', 'neutral-900'],
  'text-success': ['#22A06B', 'success-750'],
  'text-success-subdued': ['#F4FBF7', 'success-100'],
  'text-ter': ['#7C8299', 'neutral-850'],
  'text-warning': ['#EAAA08', 'warning-750'],
} as const;

export type ColorToken = keyof typeof tokenTable;

/** A token name or any colour that the drawing layer understands. */
export type ColorText = ColorToken | (string & {});

const tokenGroups = [
  'background',
  'border-divider',
  'brand',
  'gradient',
  'icon',
  'status',
  'surface',
  'text',
] as const;

type TokenGroup = (typeof tokenGroups)[number];

type CamelCase<Words extends string> = Words extends `${infer First}-${infer Rest}`
  ? `${First}${Capitalize<CamelCase<Rest>>}`
  : Words;

type GroupMembers<Group extends TokenGroup> = {
  readonly [Token in ColorToken as Token extends `${Group}-${infer Member}`
    ? CamelCase<Member>
    : never]: string;
};

type Colors = { readonly [Group in TokenGroup as CamelCase<Group>]: GroupMembers<Group> };

export const colorTokens = Object.keys(tokenTable) as ColorToken[];

function mapTokens<Value>(read: (token: ColorToken) => Value) {
  return Object.fromEntries(colorTokens.map((token) => [token, read(token)])) as Readonly<
    Record<ColorToken, Value>
  >;
}

export const semanticColors = mapTokens<string>((token) => tokenTable[token][0]);

/** The design palette's name for each token's colour; for reading only, nothing is drawn with it. */
export const semanticAlias = mapTokens<string>((token) => tokenTable[token][1]);

function camelCase(words: string) {
  return words.replace(/-([a-z])/g, (_, letter: string) => letter.toUpperCase());
}

function groupMembers(group: TokenGroup) {
  const prefix = `${group}-`;
  return Object.fromEntries(
    colorTokens
      .filter((token) => token.startsWith(prefix))
      .map((token) => [camelCase(token.slice(prefix.length)), semanticColors[token]]),
  );
}

export const colors = Object.fromEntries(
  tokenGroups.map((group) => [camelCase(group), groupMembers(group)]),
) as Colors;

/** The colour behind a token name; any other text is a colour already and comes back unchanged. */
export function resolveColor(color: ColorText): string;
export function resolveColor(color: ColorText | undefined): string | undefined;
export function resolveColor(color: ColorText | undefined) {
  if (color === undefined || !Object.hasOwn(semanticColors, color)) return color;
  return semanticColors[color as ColorToken];
}

/** Replaces the alpha of a six- or eight-digit colour; any other text comes back unchanged. */
export function withAlpha(color: string, alpha: number) {
  const digits = /^#([0-9a-f]{6})([0-9a-f]{2})?$/i.exec(color)?.[1];
  if (digits === undefined) return color;

  const alphaByte = Math.round(Math.min(Math.max(alpha, 0), 1) * 255);
  return `#${digits}${alphaByte.toString(16).padStart(2, '0')}`.toUpperCase();
}

/** Under texts that lie over a page: what the page says itself doesn't show through. */
export const OPAQUE_SCRIM = withAlpha(colors.background.scrim, 1);

/** The red, green and blue of a hexadecimal colour as "23 64 255", without its alpha. */
export function rgb(color: string | undefined) {
  if (!color) return '0 0 0';

  const digits = color.replace('#', '');
  const pairs = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  return [0, 2, 4].map((start) => Number.parseInt(pairs.slice(start, start + 2), 16)).join(' ');
}

export type StyleVariables = Readonly<Record<`--${string}`, string>>;

export const dsVarsLight: StyleVariables = Object.fromEntries(
  colorTokens.map((token) => [`--ds-${token}`, rgb(semanticColors[token])]),
);
