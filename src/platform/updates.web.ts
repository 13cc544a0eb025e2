/*
 * Gives a page the same functions as a phone but with fixed answers: nothing to find, download or
 * report. Only a restart does something.
 */
import type { AvailableUpdate, UpdateState } from './updates';

/** A page is always the newest: it has no update service. */
export const runningUpdate = {
  isEnabled: false,
  isEmbedded: true,
  updateId: null,
  runtimeVersion: null,
  channel: null,
};

/**
 * One shared object, so a render never sees a changed state.
 */
const noUpdate: UpdateState = {
  isUpdateAvailable: false,
  isUpdatePending: false,
  checkError: null,
  downloadError: null,
  updateId: null,
};

export function useUpdateState(): UpdateState {
  return noUpdate;
}

export async function checkForUpdate(): Promise<AvailableUpdate | undefined> {
  return undefined;
}

export async function fetchUpdate(): Promise<boolean> {
  return false;
}

export async function restart(): Promise<void> {
  window.location.reload();
}
