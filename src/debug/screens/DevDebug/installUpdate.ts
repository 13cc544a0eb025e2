import { messageOf } from '@/engine/utilities/messageOf';
import { checkForUpdate, fetchUpdate, restart } from '@/platform/updates';

/** Starts the newest code package if there is one, and tells each step as it begins. */
export async function installUpdate(tell: (text: string) => void): Promise<void> {
  try {
    tell('Checking for updates...');
    const isAvailable = await checkForUpdate();
    console.info('checkForUpdateAsync', { isAvailable });
    if (!isAvailable) return tell('No update available');

    tell('Downloading update...');
    const isNew = await fetchUpdate();
    console.info('fetchUpdateAsync', { isNew });

    tell('Restarting app...');
    await restart();
  } catch (failure) {
    console.error('update error', failure);
    tell(messageOf(failure));
  }
}
