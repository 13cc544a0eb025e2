/** Sides of tick boxes and radio buttons, in pixels. */
const choiceSizes = { xs: 12, sm: 16, md: 20, lg: 24 } as const;

export type ChoiceSize = keyof typeof choiceSizes;

/** Sizes come from configuration too: an unknown one gives the usual size. */
export function choiceSizePx(size: ChoiceSize = 'md'): number {
  return choiceSizes[size] ?? choiceSizes.md;
}
