/** Where a sheet lies: its window's area, which may end above the screen's navigation area. */
export type SheetRoom = {
  containerHeight: number;
  screenHeight: number;
  topInset: number;
  bottomInset: number;
};

/** Pixels, or a share of the container such as "90%". */
export type SheetHeight = number | `${number}%`;

export type SheetBounds = {
  maxHeight: number;
  paddingBottom: number;
  /** Absent where the sheet takes the height of its style, or else that of its content. */
  height?: number;
};

const EDGE_PADDING = 8;
const LARGEST_SHARE = 0.9;
const ROOM_ABOVE = 24;

/** Room kept for the keyboard from the start, so that the sheet needn't jump when it comes. */
const KEYBOARD_RESERVE = 262;

function paddingAboveEdge({ containerHeight, screenHeight, bottomInset }: SheetRoom) {
  const endsAboveNavigation = screenHeight - containerHeight >= bottomInset - 1;
  return EDGE_PADDING + (endsAboveNavigation ? 0 : bottomInset);
}

export function resolveSheetHeight(
  sheetHeight: number | string | undefined,
  containerHeight: number,
): number | undefined {
  if (typeof sheetHeight === 'number') return sheetHeight;
  const share = /^(\d+(?:\.\d+)?)%$/.exec(sheetHeight ?? '')?.[1];
  return share === undefined ? undefined : (Number(share) / 100) * containerHeight;
}

function givenHeight(
  sheetHeight: SheetHeight | undefined,
  containerHeight: number,
  maxHeight: number,
) {
  const height = resolveSheetHeight(sheetHeight, containerHeight);
  return height === undefined ? undefined : Math.min(height, maxHeight);
}

export function sheetBounds(room: SheetRoom, sheetHeight: SheetHeight | undefined): SheetBounds {
  const { containerHeight } = room;
  const maxHeight = containerHeight * LARGEST_SHARE;
  const height = givenHeight(sheetHeight, containerHeight, maxHeight);
  const bounds = { maxHeight, paddingBottom: paddingAboveEdge(room) };
  return height === undefined ? bounds : { ...bounds, height };
}

export type KeyboardSheetState = {
  keyboardHeight: number;
  /** Of the content; 0 until it is measured. */
  innerHeight: number;
  firstInnerHeight: number;
  /** The sheet's height so far: it never shrinks while it is open. */
  height: number;
};

/** A sheet that makes room for the keyboard and keeps it. */
export function keyboardSheetBounds(
  room: SheetRoom,
  sheetHeight: SheetHeight | undefined,
  { keyboardHeight, innerHeight, firstInnerHeight, height }: KeyboardSheetState,
): Required<SheetBounds> {
  const { containerHeight, screenHeight, topInset } = room;
  const maxHeight = containerHeight - topInset - ROOM_ABOVE;
  const belowContainer = Math.max(screenHeight - containerHeight, 0);
  const paddingBottom = Math.max(paddingAboveEdge(room), keyboardHeight - belowContainer);
  const floor = firstInnerHeight > 0 ? firstInnerHeight + KEYBOARD_RESERVE : 0;
  const wanted = Math.max(
    givenHeight(sheetHeight, containerHeight, maxHeight) ?? 0,
    floor,
    innerHeight + paddingBottom,
    height,
  );
  return { maxHeight, paddingBottom, height: Math.min(maxHeight, wanted) };
}
