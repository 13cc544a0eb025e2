/** The side gutter of a page, in pixels. */
export const kPagepad = 16;

/** The wide side padding, in pixels. */
export const kFullPad = 30;

/** Spacings in units of 4 pixels. */
export const kSpacing = 2.5;
export const kSpacingMedium = 4;
export const kSpacingLarge = 5;

export const kCardPad = 5;
export const kCardPadY = 6;
