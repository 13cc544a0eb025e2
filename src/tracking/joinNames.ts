type Names = readonly (string | undefined)[];

/** What there is of the names, in one text; absent when there is none. */
export function joinScalars(items: Names): string | undefined {
  return items.filter(Boolean).join(',') || undefined;
}

/**
 * The same within a length: names that don't fit are left out at the end, which then tells how many.
 * Not even the first may fit, and is cut.
 */
export function joinCapped(items: Names, cap = 100): string | undefined {
  const names = items.filter((item) => item !== undefined && item !== '');
  const whole = names.join(',');
  if (whole.length <= cap) return whole || undefined;

  for (let kept = names.length - 1; kept > 0; kept -= 1) {
    const text = `${names.slice(0, kept).join(',')},+${names.length - kept}`;
    if (text.length <= cap) return text;
  }
  return names[0]?.slice(0, cap);
}
