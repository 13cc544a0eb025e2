/*
 * Draws four groups of rows: facts of the application, its caches, facts of the running build, and
 * the check for an update. Most values are read while drawing; cache sizes and the time of the
 * last update are loaded. Clearing a cache and checking for an update run through `useSubmit`,
 * whose busy flag changes the row's label, and leave their result as a hint below their own group.
 */
import { useState } from 'react';
import { ENV } from '@/engine/environment/env';
import { getEffectiveEncipherMode } from '@/engine/http/encipherOverride';
import { messageOf } from '@/engine/utilities/messageOf';
import { useLoad, useSubmit } from '@/hooks';
import { applicationPackage } from '@/platform/applicationPackage';
import { buildServiceSettings } from '@/platform/buildSettings';
import { operatingSystem, scriptEngine } from '@/platform/operatingSystem';
import { runningUpdate, type UpdateState, useUpdateState } from '@/platform/updates';
import { PanelGroup } from '../panel/PanelGroup';
import { PanelHint } from '../panel/PanelHint';
import { PanelRow } from '../panel/PanelRow';
import { type ClearableCache, caches } from './caches';
import { formatBytes } from './formatBytes';
import { formatTime } from './formatTime';
import { installUpdate } from './installUpdate';
import { readUpdateTime } from './updateTime';

/**
 * `installUpdate` receives these texts together with the setter of the message, so the wording
 * stays here while the steps are decided there.
 */
const updateTexts = {
  checking: 'Checking...',
  upToDate: 'Already the latest version',
  downloading: 'Downloading...',
  restarting: 'Restarting...',
  failed: (reason: string) => `Error: ${reason}`,
};

/** What runs on this phone, what it keeps of images and web pages, and the way to a newer update. */
export function AppInfoSection() {
  return (
    <>
      <Application />
      <Caches />
      <RunningBuild />
      <Actions />
    </>
  );
}

function Application() {
  return (
    <PanelGroup title="App">
      <Fact label="app version" value={ENV.version} />
      <Fact label="build number" value={ENV.buildNumber} />
      <Fact label="native version" value={applicationPackage.version} />
      <Fact label="native build" value={applicationPackage.buildNumber} />
      <Fact label="appMode" value={ENV.appMode} />
      <Fact label="platform" value={`${operatingSystem.name} ${operatingSystem.version}`} />
      <Fact label="engine" value={scriptEngine} />
      <Fact label="encipher" value={getEffectiveEncipherMode() === '21' ? 'on (21)' : 'off'} />
    </PanelGroup>
  );
}

/**
 * The caches share one message, so the result of clearing one replaces that of another.
 * `sizeLabel` serves as the React key and has to differ between caches.
 */
function Caches() {
  const [message, setMessage] = useState('');
  return (
    <>
      <PanelGroup title="Cache">
        {caches.map((cache) => (
          <CacheRows key={cache.sizeLabel} cache={cache} onCleared={setMessage} />
        ))}
      </PanelGroup>
      {message !== '' && <PanelHint>{message}</PanelHint>}
    </>
  );
}

function CacheRows({
  cache,
  onCleared,
}: {
  cache: ClearableCache;
  onCleared: (message: string) => void;
}) {
  // Belongs to this cache's rows alone, so clearing or measuring one cache doesn't load the sizes
  // of the others.
  const size = useLoad(cache.readSize);
  const { isBusy, submit: clear } = useSubmit(async () => {
    // `clear` resolves to the text to show, and a failure is turned into a text as well. Without
    // that catch a rejected `clear` would skip the refresh below, and the row would keep a size
    // that a partly done clearing may have changed.
    onCleared(await cache.clear().catch((failure) => `Error: ${messageOf(failure)}`));
    size.refresh();
  });
  // The upper row isn't just a display: pressing it measures the cache again.
  return (
    <>
      <PanelRow label={cache.sizeLabel} value={formatBytes(size.data)} onPress={size.refresh} />
      <PanelRow label={isBusy ? 'Clearing...' : cache.clearLabel} onPress={clear} />
    </>
  );
}

function RunningBuild() {
  const updateTime = useLoad(readUpdateTime);
  const update = useUpdateState();
  // Plain values read from a module object, unlike the update state above, which comes from a hook
  // and can change while the section is open.
  const { runtimeVersion, channel, isEmbedded, updateId } = runningUpdate;
  return (
    <PanelGroup title="Build / Runtime">
      <Fact label="build time" value={formatTime(applicationPackage.buildTime)} />
      <Fact label="runtime version" value={runtimeVersion} />
      <Fact label="update channel" value={channel} />
      <Fact label="update id" value={isEmbedded ? 'embedded' : updateId} />
      <Fact label="ota status" value={describeUpdate(update)} />
      <Fact label="hot update time" value={formatTime(updateTime.data)} />
      <Fact label="projectId" value={buildServiceSettings?.projectId} />
    </PanelGroup>
  );
}

function describeUpdate({ isUpdatePending, isUpdateAvailable }: UpdateState): string {
  // Tested first, so a downloaded update is reported as such even if `isUpdateAvailable` is set
  // too.
  if (isUpdatePending) return 'downloaded (effective next launch)';
  return isUpdateAvailable ? 'available' : 'up to date';
}

function Actions() {
  const [message, setMessage] = useState('');
  // The setter itself is passed on, so one run can show several messages in turn, each replacing
  // the last, such as "Checking..." and then "Already the latest version".
  const { isBusy, submit: checkUpdate } = useSubmit(() => installUpdate(setMessage, updateTexts));
  return (
    <>
      <PanelGroup title="Actions">
        <PanelRow
          label={isBusy ? 'Checking hot update...' : 'Check for hot update'}
          onPress={checkUpdate}
        />
      </PanelGroup>
      {message !== '' && <PanelHint>{message}</PanelHint>}
    </>
  );
}

function Fact({ label, value }: { label: string; value: string | null | undefined }) {
  // `||` rather than `??`, so that an empty string also becomes a dash, just like null and
  // undefined, and no row is left without a value.
  return <PanelRow label={label} value={value || '-'} />;
}
