/** Gaps and insets; each step is read by its own length. */
export const spacing = {
  0: 0,
  2: 2,
  4: 4,
  8: 8,
  10: 10,
  12: 12,
  16: 16,
  20: 20,
  24: 24,
  28: 28,
  32: 32,
  40: 40,
  48: 48,
  64: 64,
  80: 80,
  96: 96,
  128: 128,
} as const;

/** Corner radii. */
export const radius = {
  none: 0,
  xxxxs: 2,
  xxxs: 4,
  xxs: 6,
  xs: 8,
  s: 12,
  m: 16,
  l: 20,
  xl: 24,
  xxl: 32,
  full: 999,
} as const;

export type ShadowLayer = {
  offsetX: number;
  offsetY: number;
  blurRadius: number;
  spreadDistance: number;
  color: string;
};

/** Layers for the `boxShadow` of a view: blue tints, so that raised surfaces belong to the brand. */
export const shadow: Readonly<Record<'sm' | 'md', ShadowLayer[]>> = {
  sm: [{ offsetX: 0, offsetY: 1, blurRadius: 2, spreadDistance: 0, color: '#3366FF0D' }],
  md: [
    { offsetX: 0, offsetY: 2, blurRadius: 6, spreadDistance: -1, color: '#1F3FAA05' },
    { offsetX: 0, offsetY: 1, blurRadius: 20, spreadDistance: -1, color: '#1F3FAA14' },
  ],
};
