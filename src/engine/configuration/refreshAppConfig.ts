import { isRecord } from '@/engine/utilities/isRecord';
import { singleFlight } from '@/engine/utilities/singleFlight';
import type { AppConfig } from './appConfig';
import { appConfigCache } from './appConfigCache';

const CONFIG_PATH = '/velk-service-user/settings/queryAppFrontSetting';

/** The server's copy: any of the keys, and the images to fetch ahead. */
export type AppConfigReply = Partial<AppConfig> & { precachingResources?: string[] };

/** Fetches the server's copy and applies it. */
export const refreshAppConfig = singleFlight(fetchAppConfig);

async function fetchAppConfig(
  post: (url: string) => Promise<unknown>,
): Promise<AppConfigReply | null> {
  try {
    const reply = await post(CONFIG_PATH);
    if (!isRecord(reply)) return null;
    if (Object.keys(reply).length > 0) appConfigCache.update(reply);
    return reply;
  } catch {
    // The request has told the user already.
    return null;
  }
}
