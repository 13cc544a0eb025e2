/*
 * Measures how long a pushed screen takes from its first render to the end of its animation, and
 * logs one line for it. The wrapper begins a push while it renders and notes the commit in a
 * layout effect; the navigator's listeners add the start and end of the animation. These steps
 * meet in a shared map by route key, and whichever ending comes first takes the push out: the end
 * of the animation, a timer or the unmounting of the screen. Route names and background times are
 * kept beside it as context for the line.
 */
import type { NativeStackNavigationEventMap } from '@react-navigation/native-stack';
import { type ComponentType, useLayoutEffect, useState } from 'react';
import { ENV } from '@/engine/environment/env';
import { onApplicationState } from '@/platform/applicationState';

/** How long the opening of a screen takes, one line in the log for each. Only test builds measure. */
export const TRANSITION_PROBE_ENABLED = ENV.appMode !== 'prod';

const UNFINISHED_MS = 5000;
const SAMPLING_MS = 2000;
const LOG_WITHIN_MS = 1000;
/**
 * The size is compared before a key is added, so the set grows to 501 keys; the next new key
 * empties it first. A screen still open from before then counts as unseen if it mounts again.
 */
const MAX_SEEN_KEYS = 500;
const RECENT_ROUTES = 6;
const SLOW = { renderMs: 150, frameGapMs: 100, commitToEndMs: 900 };

/**
 * Times are in milliseconds since the epoch. An optional one stays undefined until its step has
 * happened, and the log line then shows null for what depends on it.
 */
type Push = {
  to: string;
  from: string | null;
  renderAt: number;
  commitAt?: number;
  startAt?: number;
  endAt?: number;
  frames: number;
  maxGap: number;
};

type ScreenProps = { route: { key: string } };
type TransitionEvent = { data: NativeStackNavigationEventMap['transitionStart']['data'] };

const loadedAt = Date.now();
let activeSince = loadedAt;
let backgroundSince: number | null = null;
let lastBackgroundMs: number | null = null;
let isWatchingApplication = false;
let recentRoutes: string[] = [];

/** The pushes that are under way, by route key. */
const pushes = new Map<string, Push>();
const seenKeys = new Set<string>();
/**
 * Holds one wrapper for each route name; another component under the same name replaces it.
 */
const probes = new Map<string, { of: unknown; probe: unknown }>();

/** Wraps the screen of a route so that its pushes are measured; the same wrapper on every call. */
export function withTransitionProbe<Props extends ScreenProps>(
  component: ComponentType<Props>,
  routeName: string,
): ComponentType<Props> {
  if (!TRANSITION_PROBE_ENABLED) return component;
  const known = probes.get(routeName);
  // React mounts a screen anew when its component type changes, so a fresh wrapper on each call
  // would throw away the screen's state.
  if (known?.of === component) return known.probe as ComponentType<Props>;
  const probe = createProbe(component, routeName);
  probes.set(routeName, { of: component, probe });
  return probe;
}

function createProbe<Props extends ScreenProps>(
  Screen: ComponentType<Props>,
  routeName: string,
): ComponentType<Props> {
  function TransitionProbe(props: Props) {
    const { key } = props.route;
    // The initializer runs once for a mounted wrapper and before the screen below it renders, so
    // the render time includes the screen's own first render. Its result is not used.
    useState(() => beginPush(key, routeName));
    useLayoutEffect(() => measureLayout(key), [key]);
    return <Screen {...props} />;
  }
  TransitionProbe.displayName = `TransitionProbe(${routeName})`;
  return TransitionProbe;
}

/** For the navigator: when the animation of each screen starts and ends. */
export const transitionProbeListeners = TRANSITION_PROBE_ENABLED
  ? ({ route }: ScreenProps) => ({
      transitionStart: ({ data }: TransitionEvent) => {
        const push = pushes.get(route.key);
        // Only the first start counts, and the closing of a screen is no push.
        if (push && !data.closing) push.startAt ??= Date.now();
      },
      transitionEnd: ({ data }: TransitionEvent) => {
        const push = pushes.get(route.key);
        if (!push || data.closing) return;
        // Has to be set before the push is finished, since the description reads it to tell a
        // complete push from an incomplete one.
        push.endAt = Date.now();
        finishPush(route.key);
      },
    })
  : undefined;

export function noteActiveRoute(name: string): void {
  // Only neighbours are compared: A, B, A is kept as three names, A, A as one.
  if (!TRANSITION_PROBE_ENABLED || !name || name === recentRoutes.at(-1)) return;
  recentRoutes = [...recentRoutes, name].slice(-RECENT_ROUTES);
}

/** Follows the application to the background and back, once for the life of the process. */
export function startTransitionProbe(): void {
  if (!TRANSITION_PROBE_ENABLED || isWatchingApplication) return;
  isWatchingApplication = true;
  onApplicationState((state) => {
    const now = Date.now();
    if (state === 'background') backgroundSince = now;
    if (state !== 'active') return;
    // Becoming active without having been in the background keeps the last background time, yet
    // restarts the time since active.
    if (backgroundSince !== null) lastBackgroundMs = now - backgroundSince;
    backgroundSince = null;
    activeSince = now;
  });
}

/** A screen that is revealed again was measured when it opened. */
function beginPush(key: string, to: string): void {
  if (seenKeys.has(key)) return;
  if (seenKeys.size > MAX_SEEN_KEYS) seenKeys.clear();
  seenKeys.add(key);
  const from = recentRoutes.at(-1) ?? null;
  pushes.set(key, { to, from, renderAt: Date.now(), frames: 0, maxGap: 0 });
}

function measureLayout(key: string): () => void {
  const push = pushes.get(key);
  // The commit is noted once; when the effect runs again for the same push, the first time stands.
  if (push && push.commitAt === undefined) {
    push.commitAt = Date.now();
    sampleFrames(key, push, push.commitAt);
  }
  // Gives up waiting for the end of the animation. If the push is already finished, the call does
  // nothing.
  const timer = setTimeout(() => finishPush(key), UNFINISHED_MS);
  return () => {
    clearTimeout(timer);
    finishPush(key);
  };
}

function sampleFrames(key: string, push: Push, samplingSince: number): void {
  let previous = samplingSince;
  const sample = () => {
    // Compares the object and not just the key, so sampling stops once the push is finished, even
    // if another one has begun under the same key.
    if (pushes.get(key) !== push) return;
    const now = Date.now();
    push.frames += 1;
    // The first gap counts from the commit. Frames at 0, 16 and 136 ms after it give a largest gap
    // of 120, which is above the limit of 100.
    push.maxGap = Math.max(push.maxGap, now - previous);
    previous = now;
    if (now - samplingSince < SAMPLING_MS) requestAnimationFrame(sample);
  };
  requestAnimationFrame(sample);
}

function finishPush(key: string): void {
  const push = pushes.get(key);
  // Removed before anything else, so that the other callers that may still come for this key find
  // nothing and write no second line.
  pushes.delete(key);
  if (push?.commitAt === undefined) return;
  // Described now and not in the idle callback, so that waiting for an idle moment changes none of
  // the numbers.
  const line = describe(push, push.commitAt);
  requestIdleCallback(() => console.info('[nav-perf] push', line), { timeout: LOG_WITHIN_MS });
}

function describe({ to, from, renderAt, startAt, endAt, frames, maxGap }: Push, commitAt: number) {
  const now = Date.now();
  const renderMs = commitAt - renderAt;
  // A missing end becomes null and counts as 0 in the test for slowness; render time or frame gaps
  // can still make such a push slow.
  const commitToEndMs = endAt === undefined ? null : endAt - commitAt;
  return {
    from,
    to,
    complete: endAt !== undefined,
    slow:
      renderMs > SLOW.renderMs ||
      maxGap > SLOW.frameGapMs ||
      (commitToEndMs ?? 0) > SLOW.commitToEndMs,
    renderMs,
    commitToStartMs: startAt === undefined ? null : startAt - commitAt,
    commitToEndMs,
    frames,
    maxFrameGapMs: maxGap,
    uptimeS: seconds(now - loadedAt),
    sinceActiveS: seconds(now - activeSince),
    lastBackgroundS: lastBackgroundMs === null ? null : seconds(lastBackgroundMs),
    heapMB: readHeapSize(),
    recent: recentRoutes.join('>'),
  };
}

const seconds = (milliseconds: number) => Math.round(milliseconds / 1000);

type EnginePerformance = { memory?: { usedJSHeapSize?: number } };

function readHeapSize(): number | null {
  const size = (performance as EnginePerformance).memory?.usedJSHeapSize;
  // Bytes become mebibytes: 52,428,800 gives 50. A missing or zero size gives null.
  return size ? Math.round(size / 2 ** 20) : null;
}
