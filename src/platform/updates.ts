import * as Updates from 'expo-updates';

/** The code package that runs now. */
export const runningUpdate = {
  isEnabled: Updates.isEnabled,
  // Without an update service nothing else can run.
  isEmbedded: !Updates.isEnabled || Updates.isEmbeddedLaunch,
  updateId: Updates.updateId,
  runtimeVersion: Updates.runtimeVersion,
  channel: Updates.channel,
};

export type UpdateState = {
  isUpdateAvailable: boolean;
  /** An update has been downloaded and waits for a restart. */
  isUpdatePending: boolean;
  checkError: string | null;
  downloadError: string | null;
  /** The id of the downloaded update, else of the available one. */
  updateId: string | null;
};

export type AvailableUpdate = {
  /** A date-time of the kind that JSON has. */
  createdAt?: string;
};

/** Follows the update service as it checks for updates and downloads them. */
export function useUpdateState(): UpdateState {
  const state = Updates.useUpdates();
  return {
    isUpdateAvailable: state.isUpdateAvailable,
    isUpdatePending: state.isUpdatePending,
    checkError: state.checkError?.message ?? null,
    downloadError: state.downloadError?.message ?? null,
    updateId: state.downloadedUpdate?.updateId ?? state.availableUpdate?.updateId ?? null,
  };
}

/** Resolves with the update that the server has, if there is a newer one. */
export async function checkForUpdate(): Promise<AvailableUpdate | undefined> {
  const { manifest } = await Updates.checkForUpdateAsync();
  return manifest && { createdAt: 'createdAt' in manifest ? manifest.createdAt : undefined };
}

/** Downloads the update that the server has; resolves with whether there was a new one. */
export async function fetchUpdate(): Promise<boolean> {
  return (await Updates.fetchUpdateAsync()).isNew;
}

/** Starts the application again, with the downloaded update if there is one. */
export function restart(): Promise<void> {
  return Updates.reloadAsync();
}
