/*
 * Prints three records as indented JSON: the live environment, the service settings where there
 * are any, and the values of the build. Only the first follows changes.
 */
import { useSyncExternalStore } from 'react';
import { ENV } from '@/engine/environment/env';
import { buildServiceSettings, buildSettings } from '@/platform/buildSettings';
import { subscribeEnvKey } from '../../environment/environmentKey';
import { DeveloperCard } from './DeveloperCard';
import { Dump } from './Dump';

const { version, buildNumber, platform, appMode, baseUrl, staticUrl, appScheme } = buildSettings;

/**
 * Filled once at load, `nodeEnv` included, so later changes of ENV don't show here.
 */
const build = {
  nodeEnv: ENV.nodeEnv,
  version,
  buildNumber,
  platform,
  appMode,
  baseUrl,
  staticUrl,
  appScheme,
};

const asText = (record: object) => JSON.stringify(record, null, 2);

/** The environment in force, which the debug centre may have changed, above what was built in. */
export function EnvironmentCard() {
  // The snapshot is text because React compares snapshots by identity: ENV changed in place would
  // look the same, and a new object at each read would render without end.
  const environment = useSyncExternalStore(subscribeEnvKey, () => asText(ENV));
  return (
    <DeveloperCard title="Env">
      <Dump text={environment} />
      {buildServiceSettings && <Dump text={asText(buildServiceSettings)} />}
      <Dump text={asText(build)} />
    </DeveloperCard>
  );
}
