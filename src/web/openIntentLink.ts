import { startIntent } from '@/platform/links';

/** Hands a link that pages write for Android to the system, as the web address that it stands for. */
export async function openIntentLink(url: string): Promise<void> {
  try {
    const data = url.replace('intent://', 'https://');
    await startIntent('android.intent.action.VIEW', { data });
  } catch (failure) {
    console.warn('[WebView] intent link not opened', failure);
  }
}
