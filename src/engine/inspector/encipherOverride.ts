/** Request encryption as a developer forces it: on, off, or undefined for what the build says. */
export type EncipherOverride = '21' | '-1' | undefined;

let override: EncipherOverride;

export function getEncipherOverride(): EncipherOverride {
  return override;
}

/** Production builds never ask for the override. */
export function setEncipherOverrideMem(mode: EncipherOverride): void {
  override = mode;
}
