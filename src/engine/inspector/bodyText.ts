/** A body as text, for measuring and cutting it; empty when there is none or it can't be written. */
export function bodyText(body: unknown): string {
  if (typeof body === 'string') return body;
  try {
    return JSON.stringify(body ?? undefined) ?? '';
  } catch {
    return '';
  }
}
