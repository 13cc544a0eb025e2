/*
 * Answers calls that need no signed-in customer, each handler returning the plain value of its
 * answer. Addresses are built from the origin of the call, while release and notice come from the
 * data of the world.
 */
import { frontSettings } from '../data/configuration';
import type { Area } from './Area';

/** What the application asks while it starts and whenever it comes back. */
export const shell: Area = {
  open: {
    '/velk-service-user/settings/queryAppFrontSetting': ({ origin }) => frontSettings(origin),
    '/velk-service-user/settings/launch/v2': ({ world, origin }) => ({
      ...world.data.release,
      appVersion: '3.0.0',
      appUrl: `${origin}/site/download`,
    }),
    '/velk-service-user/notice/appNoticeConfig/queryAppNoticeConfig': ({ world }) => {
      // The notice is spread last, so an isVaild of its own would win over the '1'.
      const { notice } = world.data;
      return notice && { isVaild: '1', ...notice };
    },
    '/velk-apply-online/card/apply/queryContactInfo': () => ({
      email: 'care@example.com',
      mobile: '+65 6000 0000',
    }),
    '/velk-service-user/minio/gen/upload/url': ({ world, fields, origin }) =>
      `${origin}${world.uploads.openFor(fields.text('fileName'))}`,
  },
};
