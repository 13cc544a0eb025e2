import { decodeText } from '@/engine/utilities/decodeText';
import { isRecord } from '@/engine/utilities/isRecord';

export type IntentParams = Readonly<Record<string, string>>;

/** The query of a link. Senders escape the values twice, so they are decoded once more. */
export function parseUrlParams(link: string): IntentParams {
  const [, query = ''] = link.split('?');
  const entries = [...new URLSearchParams(query)];
  return Object.fromEntries(entries.map(([name, value]) => [name, decodeText(value)]));
}

/** The parameters of a push message, up to the first that can't be read. */
export function parseNotificationParams(text: string): IntentParams {
  const params = new Map<string, string>();
  try {
    const record: unknown = JSON.parse(text);
    for (const [name, value] of Object.entries(isRecord(record) ? record : {})) {
      params.set(name, decodeURIComponent(String(value)));
    }
  } catch {
    // What was read before it still counts.
  }
  return Object.fromEntries(params);
}
