/*
 * Watches the state of the update service and sends what changes in it to the console and to
 * analytics. The inner component exists only where updates are enabled, so its hooks don't run
 * elsewhere. It keeps the last state it has seen and lets deriveOtaEvents compare it with the new
 * one; nothing is drawn.
 */
import { useEffect, useRef } from 'react';
import { runningUpdate, type UpdateState, useUpdateState } from '@/platform/updates';
import { ANALYTICS_EVENTS, reportFun } from '@/tracking/reportFun';
import { deriveOtaEvents, type OtaEvent } from './deriveOtaEvents';

/** Reports which code runs and what becomes of updates over the air. It starts none itself. */
export function OtaUpdateMonitor() {
  return runningUpdate.isEnabled ? <EnabledMonitor /> : null;
}

function EnabledMonitor() {
  const { isUpdateAvailable, isUpdatePending, checkError, downloadError, updateId } =
    useUpdateState();
  // A ref, because remembering a state must not cause another render.
  const previous = useRef<UpdateState>(undefined);

  useEffect(() => report('[OTA] launch', describeLaunch()), []);

  useEffect(() => {
    const current = { isUpdateAvailable, isUpdatePending, checkError, downloadError, updateId };
    for (const event of deriveOtaEvents(previous.current, current)) {
      report(`[OTA] ${event.name}`, event);
    }
    // Replaced only after the comparison; otherwise both states would be the same and no event
    // would come out.
    previous.current = current;
  }, [isUpdateAvailable, isUpdatePending, checkError, downloadError, updateId]);

  return null;
}

/**
 * Empty values also become "unknown", since the fallbacks use || and not ??.
 */
function describeLaunch(): OtaEvent {
  const { isEmbedded, updateId, runtimeVersion, channel } = runningUpdate;
  return {
    name: ANALYTICS_EVENTS.OTA_LAUNCH,
    params: {
      update_id: isEmbedded ? 'embedded' : updateId || 'unknown',
      is_embedded: String(isEmbedded),
      runtime_version: runtimeVersion || 'unknown',
      channel: channel || 'unknown',
    },
  };
}

function report(line: string, event: OtaEvent): void {
  console.info(line, event.params);
  reportFun('logEvent', event);
}
