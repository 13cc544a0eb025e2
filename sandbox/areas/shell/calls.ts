/*
 * Answers calls that need no signed-in customer, each handler returning the plain value of its
 * answer. Release and notice are read from records that belong to the world, the front settings
 * are built anew for the origin of each call, and the rest is fixed text.
 */
import type { Area } from '../Area';
import { frontSettings, SUPPORT_ADDRESS } from './frontSettings';
import { noticeOf, releaseOf } from './records';

/** What the application asks while it starts and whenever it comes back. */
export const shell: Area = {
  open: {
    '/velk-service-user/settings/queryAppFrontSetting': ({ origin }) => frontSettings(origin),
    '/velk-service-user/settings/queryAppFrontSettingDynamic': () => ({
      transDelayNotification: {
        en: 'Transactions may take longer than usual today.',
        zh: '今日交易处理时间可能较长。',
      },
    }),
    '/velk-service-user/settings/launch/v2': ({ world, origin }) => ({
      ...releaseOf(world),
      appVersion: '3.0.0',
      appUrl: `${origin}/site/download`,
    }),
    '/velk-service-user/notice/appNoticeConfig/queryAppNoticeConfig': ({ world }) => {
      // The record starts with an empty title, which gives null here instead of a blank notice.
      const notice = noticeOf(world);
      return notice.noticeTitle ? { isVaild: '1', ...notice } : null;
    },
    '/velk-apply-online/card/apply/queryContactInfo': () => ({
      email: SUPPORT_ADDRESS,
      mobile: '+65 6000 0000',
    }),
  },
};
