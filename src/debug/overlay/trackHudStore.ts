import { useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import { isRecord } from '@/engine/utilities/isRecord';
import { keepEqual } from '@/engine/utilities/keepEqual';
import { LS } from '@/engine/utilities/LS';

/** The traffic that the overlay shows, a tab each. */
export type CaptureKind = 'track' | 'http';

export const WIDTH_MODES = ['default', 'twoThirds', 'full'] as const;
export type WidthMode = (typeof WIDTH_MODES)[number];

/** How opaque the ground of the overlay is; its texts always are. */
export const ALPHA_STEPS = [0.35, 0.55, 0.75, 1] as const;

export type TrackHudSettings = {
  visible: boolean;
  widthMode: WidthMode;
  alphaIdx: number;
  collapsed: boolean;
};

const STORAGE_KEY = '@velk_debug_track_hud';

const settings = createObservable<TrackHudSettings>({
  visible: false,
  widthMode: 'default',
  alphaIdx: 1,
  collapsed: false,
});
const captureJump = createObservable<{ token: number; kind: CaptureKind }>({
  token: 0,
  kind: 'track',
});
let isHydrated = false;

export const getTrackHudVisible = () => settings.get().visible;
export const getTrackHudWidthMode = () => settings.get().widthMode;
export const getTrackHudAlphaIdx = () => settings.get().alphaIdx;
export const getTrackHudCollapsed = () => settings.get().collapsed;

export const setTrackHudVisible = (visible: boolean) => change({ visible });
export const setTrackHudWidthMode = (widthMode: WidthMode) => change({ widthMode });
export const setTrackHudCollapsed = (collapsed: boolean) => change({ collapsed });

/** Takes any whole number: one past the last step is the first again. */
export function setTrackHudAlphaIdx(index: number): void {
  const count = ALPHA_STEPS.length;
  change({ alphaIdx: ((index % count) + count) % count });
}

/** Grows with each request to see the captured traffic in the developers' panel. */
export const getCaptureJumpToken = () => captureJump.get().token;
export const getCaptureJumpKind = () => captureJump.get().kind;

export function requestOpenCapture(kind: CaptureKind): void {
  captureJump.set({ token: getCaptureJumpToken() + 1, kind });
}

/** Tells of every changed setting and every request to see the captured traffic. */
export function subscribeTrackHud(listener: () => void): () => void {
  const endings = [settings.subscribe(listener), captureJump.subscribe(listener)];
  return () => {
    for (const end of endings) end();
  };
}

export function useTrackHudSettings(): TrackHudSettings {
  return useSyncExternalStore(subscribeTrackHud, settings.get);
}

/**
 * Brings back the settings of the last start, once per process. It may end after a developer has
 * used the overlay already, so it switches nothing off.
 */
export async function hydrateTrackHud(): Promise<void> {
  if (isHydrated) return;
  isHydrated = true;
  try {
    const stored = await LS.get(STORAGE_KEY);
    if (isRecord(stored)) merge(readSettings(stored));
  } catch {
    // The overlay starts as it does the first time.
  }
}

function readSettings(stored: Record<string, unknown>): Partial<TrackHudSettings> {
  const widthMode = WIDTH_MODES.find((mode) => mode === stored.widthMode);
  const alphaIdx = ALPHA_STEPS.findIndex((_, index) => index === stored.alphaIdx);
  return {
    ...(stored.visible === true && { visible: true }),
    ...(stored.collapsed === true && { collapsed: true }),
    ...(widthMode && { widthMode }),
    ...(alphaIdx >= 0 && { alphaIdx }),
  };
}

function change(changed: Partial<TrackHudSettings>): void {
  const before = settings.get();
  merge(changed);
  if (settings.get() !== before) LS.set(STORAGE_KEY, settings.get());
}

function merge(changed: Partial<TrackHudSettings>): void {
  const before = settings.get();
  settings.set(keepEqual(before, { ...before, ...changed }));
}
