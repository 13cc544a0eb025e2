/*
 * Turns two successive states of the update service into the events that lie between them. Flags
 * count when they go from false to true and errors when their text changes, so one step can yield
 * several events, in the order of the checks below.
 */
import type { UpdateState } from '@/platform/updates';
import { ANALYTICS_EVENTS } from '@/tracking/reportFun';

export type OtaEvent = { name: string; params: Readonly<Record<string, string>> };

/** What has happened between two states of the update service. The first state is only a baseline. */
export function deriveOtaEvents(
  previous: UpdateState | undefined,
  current: UpdateState,
): OtaEvent[] {
  if (!previous) return [];
  const update = { update_id: current.updateId ?? 'unknown' };
  const events: OtaEvent[] = [];

  if (current.isUpdateAvailable && !previous.isUpdateAvailable) {
    events.push({ name: ANALYTICS_EVENTS.OTA_UPDATE_AVAILABLE, params: update });
  }
  if (current.isUpdatePending && !previous.isUpdatePending) {
    events.push({ name: ANALYTICS_EVENTS.OTA_UPDATE_DOWNLOADED, params: update });
  }
  // "offline" after null or after another message is reported; the same text again is not, nor is
  // an error that clears.
  if (current.checkError && current.checkError !== previous.checkError) {
    events.push(failed('check', current.checkError));
  }
  if (current.downloadError && current.downloadError !== previous.downloadError) {
    events.push(failed('download', current.downloadError));
  }
  return events;
}

function failed(phase: 'check' | 'download', message: string): OtaEvent {
  return { name: ANALYTICS_EVENTS.OTA_UPDATE_ERROR, params: { phase, message } };
}
