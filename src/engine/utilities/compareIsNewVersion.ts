/** Whether version `b` is newer than version `a`. */
export const compareIsNewVersion = (a: string, b: string): boolean =>
  a.localeCompare(b, undefined, { numeric: true, sensitivity: 'base' }) < 0;
