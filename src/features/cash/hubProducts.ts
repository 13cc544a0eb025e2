let shownTypes: readonly string[] | undefined;

/** Remembers, until the application ends, which products the cash hub showed when it last loaded. */
export function setHubProducts(types: readonly string[]): void {
  shownTypes = types;
}

/** Nothing while the hub hasn't loaded. */
export function getHubProducts(): readonly string[] | undefined {
  return shownTypes;
}

/** Transfers are allowed as long as nobody knows better. */
export function isRemittoAllowed(): boolean {
  return shownTypes?.includes('remitto') ?? true;
}
