/*
 * Pins the design tokens and what is derived from them to literal values. The first group covers
 * the colour helpers, the second the variables of the component theme, and the last two tests
 * cover text styles and the theme for utility classes. A deliberate change of a token, or a new
 * one, has to be repeated in the counts and values here.
 */
import {
  colors,
  colorTokens,
  dsVarsLight,
  resolveColor,
  rgb,
  semanticColors,
  withAlpha,
} from './colors';
import { createConfig } from './themeConfig';
import { resolveTextStyle, typography } from './typography';
import { componentColors, utilityClassTheme } from './utilityClassTheme';

describe('colour tokens', () => {
  it('reads the same colour in every form', () => {
    // The flat list and the nested groups must hold the same number of tokens, so a token added to
    // one form alone fails here.
    expect(colorTokens).toHaveLength(59);
    expect(colors.background.switchOffDisabled).toBe(
      semanticColors['background-switch-off-disabled'],
    );
    expect(colors.borderDivider.default).toBe('#0000000D');
    expect(colors.text.onPrimarySubdued).toBe('#FFFFFFB2');
    expect(Object.values(colors).flatMap((group) => Object.values(group))).toHaveLength(59);
    expect(dsVarsLight['--ds-text-sec']).toBe('94 99 119');
    expect(dsVarsLight['--ds-background-scrim']).toBe('0 0 0');
  });

  // Whatever isn't a token passes through unchanged. "toString" covers names that plain objects
  // inherit, which a careless lookup would take for a token.
  it.each([
    ['text-sec', '#5E6377'],
    ['#d8d8d8', '#d8d8d8'],
    ['white', 'white'],
    ['toString', 'toString'],
    [undefined, undefined],
  ])('resolves %s to %s', (color, resolved) => {
    expect(resolveColor(color)).toBe(resolved);
  });

  // The alpha is scaled to 255 and rounded: 0.06 gives 15.3, hence 0F. It replaces an existing
  // alpha instead of multiplying it, and is held between 0 and 1. Short hex forms and names come
  // back as they are.
  it.each([
    ['#1740FF', 0.06, '#1740FF0F'],
    ['#1740ff', 0.5, '#1740FF80'],
    ['#00000099', 0.2, '#00000033'],
    ['#1740FF', 1.2, '#1740FFFF'],
    ['#1740FF', -0.1, '#1740FF00'],
    ['#FFF', 0.5, '#FFF'],
    ['brand-blue', 0.5, 'brand-blue'],
  ])('gives %s the alpha %s as %s', (color, alpha, result) => {
    expect(withAlpha(color, alpha)).toBe(result);
  });

  it.each([
    ['', '0 0 0'],
    ['#FFF', '255 255 255'],
    ['#abc', '170 187 204'],
    ['#0000000D', '0 0 0'],
    ['#1740FF', '23 64 255'],
  ])('writes the channels of "%s" as %s', (color, channels) => {
    expect(rgb(color)).toBe(channels);
  });
});

describe('component theme', () => {
  const light = createConfig('light');
  const dark = createConfig('dark');

  // Steps 500 and 700 of typography differ because only the former is overridden; outline-300
  // shows a translucent token reduced to its channels.
  it.each([
    ['primary-500', '23 64 255'],
    ['primary-600', '0 25 200'],
    ['typography-0', '255 255 255'],
    ['typography-500', '94 99 119'],
    ['typography-700', '26 29 41'],
    ['outline-300', '0 0 0'],
    ['outline-600', '191 198 211'],
    ['background-200', '238 238 242'],
    ['background-950', '26 29 41'],
    ['background-error', '255 98 98'],
    ['indicator-error', '255 59 48'],
  ] as const)('has %s as %s', (name, channels) => {
    expect(light[`--color-${name}`]).toBe(channels);
  });

  it('differs between the schemes in the pressed primary steps only', () => {
    const names = Object.keys(light) as (keyof typeof light)[];
    expect(names).toHaveLength(128);
    expect(names.filter((name) => light[name] !== dark[name])).toEqual([
      '--color-primary-600',
      '--color-primary-700',
    ]);
    expect(dark['--color-primary-600']).toBe('0 111 11');
  });
});

it('hands out text styles that a caller may change', () => {
  // Equality checks the values, while `not.toBe` below proves that the caller gets a copy.
  expect(resolveTextStyle('caption-sm-500')).toEqual({
    fontSize: 10,
    lineHeight: 14,
    fontWeight: '500',
  });
  expect(resolveTextStyle('body-md')).not.toBe(typography['body-md']);
});

it('names every token for the utility classes', () => {
  const { colors: classColors, borderRadius, fontSize, boxShadow, spacing } = utilityClassTheme;

  // An opaque token keeps the placeholder that Tailwind fills with the opacity of a class. A
  // translucent one has its own alpha written in: 0D is 13 / 255, rounded to 0.05.
  expect(classColors['brand-blue']).toBe('rgb(var(--ds-brand-blue)/<alpha-value>)');
  expect(classColors['border-divider-default']).toBe('rgb(var(--ds-border-divider-default)/0.05)');
  // Counts the tokens that end in a fixed number, that is, the translucent ones.
  expect(Object.values(classColors).filter((color) => /\/[\d.]+\)$/.test(color))).toHaveLength(5);
  expect(classColors['text-on-primary-subdued']).toBe('rgb(var(--ds-text-on-primary-subdued)/0.7)');
  expect(Object.keys(borderRadius)[0]).toBe('radius-none');
  expect(fontSize['heading-xs']).toEqual(['16px', { lineHeight: '24px', fontWeight: '600' }]);
  // The alphas 05 and 14 are 5 / 255 and 20 / 255, rounded to 0.02 and 0.08.
  expect(boxShadow['shadow-md']).toBe(
    '0px 2px 6px -1px rgba(31,63,170,0.02), 0px 1px 20px -1px rgba(31,63,170,0.08)',
  );
  expect(spacing['16']).toBe('16px');
  expect(componentColors['typography-400']).toBe('rgb(var(--color-typography-400)/<alpha-value>)');
});
