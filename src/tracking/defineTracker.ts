import { reportFun } from './reportFun';
import { getCommonParams } from './trackingContext';

export type TrackParams = Readonly<Record<string, unknown>>;

/** Sends the event that the tracker's table holds under the key. It never throws. */
export type Track<Key extends string> = (key: Key, params?: TrackParams) => void;

type TrackerEntry = Readonly<{ module: string; event: string }>;

type TrackerOptions<Key extends string> = {
  /** Adds parameters of the flow to every event. */
  enrich?: (key: Key) => TrackParams | undefined;
};

export function defineTracker<Key extends string>(
  flow: string,
  table: Readonly<Record<Key, TrackerEntry>>,
  { enrich }: TrackerOptions<Key> = {},
): Track<Key> {
  function enrichSafely(key: Key): TrackParams | undefined {
    try {
      return enrich?.(key);
    } catch {
      return undefined;
    }
  }

  return (key, params) => {
    try {
      if (!Object.hasOwn(table, key)) return;
      const { module, event } = table[key];
      const layers = [{ flow, module }, getCommonParams(), enrichSafely(key), params];
      reportFun('logEvent', { name: event, params: Object.assign({}, ...layers.map(present)) });
    } catch {
      // Tracking never disturbs the screen that it watches.
    }
  };
}

/** Without the absent values, which must not erase what an earlier layer said. */
function present(layer: TrackParams | undefined): TrackParams {
  return Object.fromEntries(Object.entries(layer ?? {}).filter(([, value]) => value !== undefined));
}
