/** The bundler gives a browser an address of its own in place of the number that Android gets. */
export function isPackagedImage(source: unknown): boolean {
  const { uri }: { uri?: unknown } = Object(source);
  return typeof uri === 'string' && uri.startsWith('/assets/');
}
