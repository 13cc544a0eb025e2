import { flag, type Read, record, text, withDefault } from '@/engine/http/readers';

/** The server's answer to the question whether there is a newer version. */
export const appVersionInfo = record({
  update: withDefault(flag, false),
  /** This version may not be used any more. */
  force: withDefault(flag, false),
  updateContent: withDefault(text, ''),
  updateContentZh: text,
  /** Names the newest release. */
  appVersion: text,
  /** The application's page in the store. */
  appUrl: withDefault(text, ''),
});

export type AppVersionInfo = Read<typeof appVersionInfo>;
