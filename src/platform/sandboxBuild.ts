import { buildSettings } from './buildSettings';

/**
 * Whether this build's app server runs on the same machine. Only then do the browser sides of
 * `src/platform` stand in for what a browser lacks, so that the screens behind it can be seen and
 * tested.
 */
export const isSandboxBuild = ['localhost', '127.0.0.1'].includes(
  new URL(buildSettings.baseUrl).hostname,
);
