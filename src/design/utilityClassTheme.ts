import { type ColorToken, colorTokens, rgb, semanticColors } from './colors';
import { radius, type ShadowLayer, shadow, spacing } from './spacing';
import { createConfig } from './themeConfig';
import { typography } from './typography';

/** `tailwind.config.js` reads this module in Node.js: it and what it imports stay plain data. */

function mapEntries<Source extends object, Value>(
  source: Source,
  name: (key: string) => string,
  convert: (value: Source[keyof Source]) => Value,
): Record<string, Value> {
  return Object.fromEntries(
    Object.entries(source).map(([key, value]) => [name(key), convert(value)]),
  );
}

const sameName = (key: string) => key;
const pixels = (length: number) => `${length}px`;

/** The alpha digits of an eight-digit colour as a number with two decimals, if it has any. */
function alphaOf(color: string) {
  const digits = color.slice(7);
  return digits ? Number((Number.parseInt(digits, 16) / 255).toFixed(2)) : undefined;
}

function tokenColor(token: ColorToken) {
  return `rgb(var(--ds-${token})/${alphaOf(semanticColors[token]) ?? '<alpha-value>'})`;
}

function boxShadow(layers: ShadowLayer[]) {
  return layers
    .map(({ offsetX, offsetY, blurRadius, spreadDistance, color }) => {
      const lengths = [offsetX, offsetY, blurRadius, spreadDistance].map(pixels).join(' ');
      return `${lengths} rgba(${rgb(color).replaceAll(' ', ',')},${alphaOf(color)})`;
    })
    .join(', ');
}

/** What may follow a utility prefix: "bg-brand-blue", "rounded-radius-xs", "text-body-md", "p-16". */
export const utilityClassTheme = {
  colors: Object.fromEntries(colorTokens.map((token) => [token, tokenColor(token)])),
  borderRadius: mapEntries(radius, (name) => `radius-${name}`, pixels),
  fontSize: mapEntries(
    typography,
    sameName,
    ({
      fontSize,
      lineHeight,
      fontWeight,
    }): [string, { lineHeight: string; fontWeight: string }] => [
      pixels(fontSize),
      { lineHeight: pixels(lineHeight), fontWeight },
    ],
  ),
  boxShadow: mapEntries(shadow, (name) => `shadow-${name}`, boxShadow),
  spacing: mapEntries(spacing, sameName, pixels),
};

/** The colour scales of the component theme: "bg-primary-500", "text-typography-400". */
export const componentColors = Object.fromEntries(
  Object.keys(createConfig('light')).map((variable) => [
    variable.replace('--color-', ''),
    `rgb(var(${variable})/<alpha-value>)`,
  ]),
);
