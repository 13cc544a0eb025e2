import { drawToCanvas } from './drawToCanvas';

/** The text of a QR code that the picture shows; null when there is none. */
export async function readQrPixels(
  source: CanvasImageSource,
  width: number,
  height: number,
): Promise<string | null> {
  // The reader is large and few visits need it, so it is loaded with the first picture.
  const { default: readQr } = await import('jsqr');
  const pixels = drawToCanvas(source, width, height).getImageData(0, 0, width, height);
  return readQr(pixels.data, width, height)?.data ?? null;
}
