/**
 * Builds the Tailwind theme from the design tokens; on a shared colour name,
 * utilityClassTheme.colors wins over componentColors because it is spread later.
 */
const { componentColors, utilityClassTheme } = require('./src/design/utilityClassTheme');

/** @type {import('tailwindcss').Config} */
module.exports = {
  content: ['./index.ts', './src/**/*.{ts,tsx}'],
  presets: [require('nativewind/preset')],
  darkMode: 'class',
  theme: {
    ...utilityClassTheme,
    colors: {
      transparent: 'transparent',
      current: 'currentColor',
      ...componentColors,
      ...utilityClassTheme.colors,
    },
  },
};
