import { messageOf } from '@/engine/utilities/messageOf';
import { checkForUpdate, fetchUpdate, restart } from '@/platform/updates';
import { noteUpdateTime } from './updateTime';

/** How a page calls the steps. */
type UpdateTexts = {
  checking: string;
  upToDate: string;
  downloading: string;
  restarting: string;
  failed: (reason: string) => string;
};

/** Starts the newest code package if there is one, and tells each step as it begins. */
export async function installUpdate(
  tell: (text: string) => void,
  texts: UpdateTexts,
): Promise<void> {
  try {
    tell(texts.checking);
    const update = await checkForUpdate();
    console.info('checkForUpdateAsync', update);
    if (!update) return tell(texts.upToDate);

    tell(texts.downloading);
    const isNew = await fetchUpdate();
    console.info('fetchUpdateAsync', { isNew });
    // Only now, for a failed download leaves the application as it is, and before the restart, which
    // would cut the note off.
    if (update.createdAt) await noteUpdateTime(update.createdAt).catch(() => {});

    tell(texts.restarting);
    await restart();
  } catch (failure) {
    console.error('update error', failure);
    tell(texts.failed(messageOf(failure)));
  }
}
