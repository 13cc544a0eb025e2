import { code128 } from './code128';

/** "1" for a bar module, "0" for a space; an encoder may give it in pieces, nested as it likes. */
export type ModulePattern = string | readonly ModulePattern[];

export type BarcodeEncoder = {
  isValid: (value: string) => boolean;
  encode: (value: string) => ModulePattern;
};

const encoders: Readonly<Record<string, BarcodeEncoder>> = { CODE128: code128 };

function findEncoder(format: string) {
  return Object.hasOwn(encoders, format) ? encoders[format] : undefined;
}

function segmentsOf(pattern: ModulePattern): readonly string[] {
  return typeof pattern === 'string' ? [pattern] : pattern.flatMap(segmentsOf);
}

export type BarcodeDrawing = {
  /** One closed rectangle for each run of bar modules within a segment. */
  path: string;
  width: number;
};

export function drawPattern(
  pattern: ModulePattern,
  singleBarWidth: number,
  height: number,
): BarcodeDrawing {
  const rectangles: string[] = [];
  let offset = 0;

  for (const segment of segmentsOf(pattern)) {
    for (const run of segment.matchAll(/1+/g)) {
      const x = offset + run.index * singleBarWidth;
      const width = run[0].length * singleBarWidth;
      rectangles.push(`M${x} 0h${width}v${height}h${-width}z`);
    }
    offset += segment.length * singleBarWidth;
  }
  return { path: rectangles.join(''), width: offset };
}

/** Throws when the value can't be drawn, with the reason as its message. */
export function drawBarcode(
  value: unknown,
  format: string,
  singleBarWidth: number,
  height: number,
): BarcodeDrawing {
  if (typeof value !== 'string' || value === '') {
    throw new Error('Barcode value must be a non-empty string');
  }
  const encoder = findEncoder(format);
  if (!encoder) throw new Error(`Invalid barcode format: ${format}`);
  if (!encoder.isValid(value)) throw new Error('Invalid barcode value for selected format');
  return drawPattern(encoder.encode(value), singleBarWidth, height);
}
