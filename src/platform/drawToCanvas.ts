/** Draws a picture, or the video's current frame, so that its pixels can be read. */
export function drawToCanvas(
  source: CanvasImageSource,
  width: number,
  height: number,
): CanvasRenderingContext2D {
  const context = Object.assign(document.createElement('canvas'), { width, height }).getContext(
    '2d',
    { willReadFrequently: true },
  );
  if (!context) throw new Error('This browser has no canvas');
  context.drawImage(source, 0, 0, width, height);
  return context;
}
