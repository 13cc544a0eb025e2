/**
 * Turns a byte count into short text in steps of 1024, so 1536 becomes "1.5 KB".
 */
const KILOBYTE = 1024;
const MEGABYTE = KILOBYTE * KILOBYTE;

export function formatBytes(size: number | undefined): string {
  if (size === undefined) return '-';
  if (size < KILOBYTE) return `${size} B`;
  if (size < MEGABYTE) return `${(size / KILOBYTE).toFixed(1)} KB`;
  return `${(size / MEGABYTE).toFixed(2)} MB`;
}
