import { ENV } from '@/engine/environment/env';
import { buildSettings } from '@/platform/buildSettings';

/** Request encryption as a developer forces it: on, off, or undefined for what the build says. */
export type EncipherOverride = '21' | '-1' | undefined;

let override: EncipherOverride;

export function getEncipherOverride(): EncipherOverride {
  return override;
}

export function isEncipherOverridden(): boolean {
  return override !== undefined;
}

export function setEncipherOverrideMem(mode: EncipherOverride): void {
  override = mode;
}

/** The mode in which a request sent now travels. Only test builds listen to the override. */
export function getEffectiveEncipherMode(): string {
  return (ENV.appMode === 'prod' ? undefined : override) ?? ENV.encipherMode;
}

export function getBuiltinEncipherMode(): string {
  return buildSettings.encipherMode;
}
