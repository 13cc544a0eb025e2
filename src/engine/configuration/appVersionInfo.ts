/** The server's answer to the question whether there is a newer version. */
export type AppVersionInfo = {
  update: boolean;
  /** This version may not be used any more. */
  force: boolean;
  updateContent: string;
  updateContentZh?: string;
  /** Names the newest release. */
  appVersion?: string;
  /** The application's page in the store. */
  appUrl: string;
};
