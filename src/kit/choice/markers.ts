/*
 * Builds the round and square selection icons by joining outlines into one path, filled by the
 * even-odd rule.
 */
import { makeIcon } from '@/design/icons/makeIcon';

const GRID = '0 0 24 24';

/**
 * Radius 10 here and 8 in the hole leave a ring 2 wide; the tile's rim is 2 wide as well.
 */
const DISC = 'M12 2a10 10 0 1 1 0 20a10 10 0 1 1 0-20z';
const DISC_HOLE = 'M12 4a8 8 0 1 1 0 16a8 8 0 1 1 0-16z';
const DOT = 'M12 7a5 5 0 1 1 0 10a5 5 0 1 1 0-10z';
const TILE = 'M7 3h10a4 4 0 0 1 4 4v10a4 4 0 0 1-4 4h-10a4 4 0 0 1-4-4v-10a4 4 0 0 1 4-4z';
const TILE_HOLE = 'M7 5h10a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2h-10a2 2 0 0 1-2-2v-10a2 2 0 0 1 2-2z';
const CHECK_MARK =
  'M6.29 13.51l3.1 3.1a1 1 0 0 0 1.42 0l7.1-7.1a1 1 0 0 0-1.42-1.42l-6.39 6.39l-2.39-2.39a1 1 0 0 0-1.42 1.42z';

/** What lies within another outline is cut out of it. */
const marker = (name: string, ...outlines: string[]) =>
  makeIcon(GRID, outlines.join(''), name, 'evenodd');

export const EmptyCircle = marker('EmptyCircle', DISC, DISC_HOLE);
export const CheckedCircle = marker('CheckedCircle', DISC, CHECK_MARK);
/**
 * The dot lies inside both other outlines, and a third level is filled again.
 */
export const DottedCircle = marker('DottedCircle', DISC, DISC_HOLE, DOT);
export const EmptySquare = marker('EmptySquare', TILE, TILE_HOLE);
export const CheckedSquare = marker('CheckedSquare', TILE, CHECK_MARK);
