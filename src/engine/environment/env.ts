import { buildSettings } from '@/platform/buildSettings';

const nodeEnv: 'development' | 'production' =
  process.env.NODE_ENV === 'development' ? 'development' : 'production';

/**
 * What this build is and which servers it speaks to.
 *
 * Outside "prod" the debug centre changes `baseUrl` and `appMode` while the application runs, so
 * take a field when you use it and don't keep a copy.
 */
export const ENV = {
  nodeEnv,
  version: buildSettings.version,
  buildNumber: buildSettings.buildNumber,
  platform: buildSettings.platform,
  appMode: buildSettings.appMode,
  baseUrl: buildSettings.baseUrl,
  tamrixUrl: buildSettings.mainWebUrl,
  staticUrl: buildSettings.staticUrl,
  appScheme: buildSettings.appScheme,
  encipherMode: buildSettings.encipherMode,
  chainId: buildSettings.chainId,
};
