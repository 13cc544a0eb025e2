/*
 * Collects the server, mode, gray tag and encryption in force into one plain object. It is a
 * snapshot without a subscription: after a change, the caller has to read again.
 */
import { ENV } from '@/engine/environment/env';
import {
  getBuiltinEncipherMode,
  getEffectiveEncipherMode,
  isEncipherOverridden,
} from '@/engine/http/encipherOverride';
import { getGrayEnv } from '@/engine/http/grayEnv';
import { isCustomActive, isPresetActive } from './switchEnv';

/** Where requests go now, and how they travel. */
export function readNetwork() {
  return {
    appMode: ENV.appMode,
    baseUrl: ENV.baseUrl,
    activePresets: { uat: isPresetActive('uat'), sit: isPresetActive('sit') },
    isCustomActive: isCustomActive(),
    grayEnv: getGrayEnv(),
    encipherMode: getEffectiveEncipherMode(),
    builtinEncipherMode: getBuiltinEncipherMode(),
    isEncipherOverridden: isEncipherOverridden(),
  };
}

/**
 * Derived from the returned object, so a field added there appears here too.
 */
export type Network = ReturnType<typeof readNetwork>;
