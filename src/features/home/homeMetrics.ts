/** Lengths that the parts of the home page and its guides share, in pixels. */
export const HOME_GUTTER = 16;

export const HOME_OPS_IMAGE_MAX_WIDTH = 480;

/** The panel of cards and account. */
export const CD = {
  /** The titles of the two faces; what a face shows begins below. */
  titleH: 52,
  /** The panel while it is collapsed, and always with the account in front. */
  minH: 212,
  cardItemH: 52,
  /** What the expanded panel is made of besides its rows. */
  basicH: 160,
  /** From so many cards on the panel grows no further, and its rows scroll. */
  maxVisibleRovuv: 5,
  maxH: 420,
  nocardY: 42,
  /** The button that expands it. */
  stretchH: 24,
  /** The band that the panel's lower edge is tucked into. */
  whiteLineH: 31,
  arcOverlap: 12,
  /** The same for holders of a premium card. */
  blackLineH: 79,
} as const;

export function homeContentWidth(windowWidth: number): number {
  return windowWidth - 2 * HOME_GUTTER;
}

/** The height of the panel that shows all its cards. */
export function computeContentH(cardCount: number): number {
  if (cardCount >= CD.maxVisibleRovuv) return CD.maxH;
  return Math.max(CD.cardItemH * cardCount + CD.basicH, CD.minH);
}
