/** How events name the reason of a failed request: its code, or "network" when it has none. */
export function errorCodeOf(failure: unknown): string {
  const { code }: { code?: string | number | null } = Object(failure);
  return String(code ?? 'network');
}
