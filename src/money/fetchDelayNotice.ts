import { answerOf, type Read, record, text } from '@/engine/http/readers';
import type { Post } from '@/services/requests/post';

const noticeTexts = record({ en: text, zh: text });
const dynamicSettings = record({ transDelayNotification: noticeTexts });

export type NoticeTexts = Read<typeof noticeTexts>;

/** What the server has to say of delayed transactions; no text when there are none. */
export async function fetchDelayNotice(post: Post): Promise<NoticeTexts> {
  const path = '/velk-service-user/settings/queryAppFrontSettingDynamic';
  const settings = await post(path).then(answerOf(dynamicSettings));
  return settings.transDelayNotification ?? {};
}
