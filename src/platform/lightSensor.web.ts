/** Browsers keep to themselves how bright it is. */
export function onIlluminance(_listener: (lux: number) => void): () => void {
  return () => {};
}
