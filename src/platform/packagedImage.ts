/** Whether the image comes with the application, and so from no server. */
export function isPackagedImage(source: unknown): boolean {
  return typeof source === 'number';
}
