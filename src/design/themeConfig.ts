/*
 * Builds the colour variables of the component theme as one flat map per scheme. `createConfig`
 * gathers scales from the design tokens and a few colours of its own, and `toVars` flattens each
 * group into variable names. The values are bare channels such as "23 64 255", since the utility
 * classes wrap them in `rgb()` and add the opacity there; an alpha in a source colour is dropped.
 */
import { colors, rgb, type StyleVariables } from './colors';

const scaleSteps = [
  '0',
  '50',
  '100',
  '200',
  '300',
  '400',
  '500',
  '600',
  '700',
  '800',
  '900',
  '950',
] as const;

type Scale = Readonly<Record<(typeof scaleSteps)[number], string>>;

/** Greys and a red that only the component theme uses, beside the tokens. */
const ownColors = {
  surfaceSubdued: '#F6F6F9',
  surfaceHovered: '#F0F0F4',
  surfacePressed: '#EEEEF2',
  surfaceSelected: '#E6E6EF',
  borderDisabled: '#BFC6D3',
  focusedCritical: '#FF3B30',
};

/** Every step of a group in one colour. */
export function scale(color: string) {
  const channels = rgb(color);
  // The cast holds because the entries come from the very list that `Scale` takes its keys from.
  return Object.fromEntries(scaleSteps.map((step) => [step, channels])) as Scale;
}

/**
 * Group "primary" with step 500 becomes "--color-primary-500".
 */
export function toVars(group: string, steps: Readonly<Record<string, string>>): StyleVariables {
  return Object.fromEntries(
    Object.entries(steps).map(([step, channels]) => [`--color-${group}-${step}`, channels]),
  );
}

/** The variables behind classes such as "bg-primary-500", for one colour scheme. */
export function createConfig(mode: string): StyleVariables {
  // Any mode other than "dark" yields the light scheme.
  const dark = mode === 'dark';
  const pressed = rgb(dark ? '#006F0B' : colors.brand.bluePress);
  const secondaryText = rgb(colors.text.sec);

  // Each spread comes first so that the steps after it override the base colour: typography 500 is
  // the secondary text colour, while 700 keeps the default.
  const groups: Record<string, Scale> = {
    primary: { ...scale(colors.brand.blue), 600: pressed, 700: pressed },
    secondary: scale(ownColors.surfaceSubdued),
    tertiary: scale(colors.background.highlight),
    error: scale(colors.text.error),
    success: scale(colors.text.success),
    warning: scale(colors.text.warning),
    info: scale(colors.brand.blue),
    typography: {
      ...scale(colors.text.default),
      0: rgb(colors.text.onPrimary),
      400: secondaryText,
      500: secondaryText,
      600: secondaryText,
      950: rgb(colors.text.onBill),
    },
    outline: {
      ...scale(colors.borderDivider.default),
      400: rgb(colors.borderDivider.subdued),
      600: rgb(ownColors.borderDisabled),
    },
    background: {
      ...scale(colors.background.default),
      0: rgb(colors.background.white),
      50: rgb(ownColors.surfaceSubdued),
      100: rgb(ownColors.surfaceHovered),
      200: rgb(ownColors.surfacePressed),
      300: rgb(ownColors.surfaceSelected),
      950: rgb(colors.text.onBill),
    },
  };

  // Ten groups of twelve steps make 120 variables. The named background and indicator steps add 5
  // and 3 without replacing a numbered one.
  return {
    ...Object.assign({}, ...Object.entries(groups).map(([name, steps]) => toVars(name, steps))),
    ...toVars('background', {
      error: rgb(dark ? '#FF626208' : '#FF626214'),
      warning: rgb(colors.background.highlight),
      success: rgb(colors.text.successSubdued),
      muted: rgb(ownColors.surfaceSubdued),
      info: rgb(colors.background.highlight),
    }),
    ...toVars('indicator', {
      primary: rgb(colors.brand.blue),
      info: rgb(colors.brand.blue),
      error: rgb(ownColors.focusedCritical),
    }),
  };
}
