export const SHEET_HEADER_HEIGHT = 56;
export const SHEET_LIST_PADDING_V = 8;
export const SHEET_SEARCH_HEIGHT = 48;
export const SHEET_FOOTER_BUTTON_HEIGHT = 76;
export const SHEET_FOOTER_LINK_HEIGHT = 60;

/** Above this share of the window the sheet takes its fixed height. */
export const SHEET_MAX_RATIO = 0.9;
/** From this share on the list can be searched. */
export const SHEET_SEARCH_RATIO = 1.6;

export type FooterKind = 'button' | 'link' | 'none';

export function footerHeight(kind?: FooterKind) {
  if (kind === 'button') return SHEET_FOOTER_BUTTON_HEIGHT;
  return kind === 'link' ? SHEET_FOOTER_LINK_HEIGHT : 0;
}

export type SheetContents = {
  itemCount: number;
  rowHeight: number;
  windowHeight: number;
  bottomInset: number;
  footer?: FooterKind;
};

export type SheetPolicy = {
  /** The height that would show every row, without the search field. */
  virtualHeight: number;
  /** Of that height to the window's. */
  ratio: number;
  showSearch: boolean;
  fixed: boolean;
};

export function computeSheetPolicy({
  itemCount,
  rowHeight,
  windowHeight,
  bottomInset,
  footer,
}: SheetContents): SheetPolicy {
  const virtualHeight =
    SHEET_HEADER_HEIGHT +
    2 * SHEET_LIST_PADDING_V +
    Math.max(0, itemCount) * rowHeight +
    footerHeight(footer) +
    bottomInset;
  const ratio = windowHeight > 0 ? virtualHeight / windowHeight : 0;

  return {
    virtualHeight,
    ratio,
    showSearch: ratio >= SHEET_SEARCH_RATIO,
    fixed: ratio > SHEET_MAX_RATIO,
  };
}
