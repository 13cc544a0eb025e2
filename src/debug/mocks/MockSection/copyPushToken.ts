/*
 * Puts this device's push token on the clipboard and turns a missing token or a failure into text,
 * so the caller needs no catch.
 */
import { copyText } from '@/platform/clipboard';
import { getDeviceToken } from '@/platform/pushMessaging';

/** Resolves with what became of it. */
export async function copyPushToken(): Promise<string> {
  try {
    const token = await getDeviceToken();
    if (!token) return '拿不到（未授权推送？）';
    await copyText(token);
    // The last six characters are enough to compare devices by.
    return `已复制 …${token.slice(-6)}`;
  } catch (failure) {
    console.warn('[3ds] copy push token failed', failure);
    return '失败，看日志';
  }
}
