import type { PhotoChange, PhotoSize } from '@/platform/photoEditing';

const GUIDED_SHAPE = 533 / 800;
const QUALITY = 0.5;

/**
 * A document is photographed upright and at most `widest` wide. A guided photo keeps the band that the
 * guide frames, in the middle of its height.
 */
export function planPhoto(seen: PhotoSize, widest: number, isGuided: boolean): PhotoChange {
  const shorter = Math.min(seen.width, seen.height);
  const width = Math.min(shorter, widest);
  const height = (width * Math.max(seen.width, seen.height)) / shorter;
  const bandHeight = width * GUIDED_SHAPE;
  return {
    isTurned: seen.width > seen.height,
    size: { width, height },
    ...(isGuided && {
      crop: { originX: 0, originY: (height - bandHeight) / 2, width, height: bandHeight },
    }),
    quality: QUALITY,
  };
}
