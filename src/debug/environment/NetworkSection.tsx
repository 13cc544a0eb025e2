/*
 * Shows where a test build sends its requests and how, and lets a developer change both. Values
 * come from readNetwork, and each choice goes through choose, which runs a setter and then
 * refreshes what is shown. The domain and tag fields keep their text in state of their own: a tag
 * is applied with each keystroke, a domain only when its row is pressed.
 */
import { useState } from 'react';
import { PanelGroup } from '../panel/PanelGroup';
import { PanelHint } from '../panel/PanelHint';
import { PanelRow } from '../panel/PanelRow';
import { PanelSwitchRow } from '../panel/PanelSwitchRow';
import { PanelTextField } from '../panel/PanelTextField';
import {
  clearCustomBaseUrl,
  setCustomBaseUrl,
  setEncipherModeOverride,
  setEnvPreset,
  setGrayEnv,
} from './networkChoices';
import { type Network, readNetwork } from './readNetwork';
import type { EnvPreset } from './switchEnv';

/**
 * Each name is both the label of a row and the key under which activePresets tells whether it is
 * in force.
 */
const presets: readonly EnvPreset[] = ['uat', 'sit'];

const HINT =
  'Env switch, gray tag and the encryption toggle take effect for subsequent requests immediately ' +
  'and are persisted (survive restart). Gray tag applies as you type. Custom domain does not toggle ' +
  'encryption by itself.';

/** Leads the requests of a test build to another server, and decides how they travel. */
export function NetworkSection() {
  // The function is passed uncalled, so React reads the network once for the first render, and the
  // two fields below start from that.
  const [network, setNetwork] = useState(readNetwork);
  // An address that isn't a custom one appears only under "Current", and the field starts empty.
  const [domain, setDomain] = useState(network.isCustomActive ? network.baseUrl : '');
  const [tag, setTag] = useState(network.grayEnv);

  /** What a choice changes tells nobody, so the page reads it again. */
  const choose = (choice: () => void) => {
    // The setter has to take effect before it returns, because the network is read straight after
    // it.
    choice();
    setNetwork(readNetwork());
  };
  const choosePreset = (preset: EnvPreset) => {
    // A second press on the active preset would otherwise wipe a domain that is typed but not yet
    // applied.
    if (network.activePresets[preset]) return;
    choose(() => setEnvPreset(preset));
    setDomain('');
  };
  const changeTag = (text: string) => {
    // The field keeps the text as typed, and only the applied tag is trimmed. Trimming the field
    // too would swallow a blank as soon as it is typed, so "a b" could not be entered.
    setTag(text);
    choose(() => setGrayEnv(text.trim()));
  };
  const returnToBuild = () => {
    choose(clearCustomBaseUrl);
    setDomain('');
  };

  // Switching encryption off is an override as well, with mode -1; only the reset row passes
  // undefined and so gives the decision back. That row has no press handler while nothing is
  // overridden, nor has the one that clears the tag while its field is empty.
  return (
    <>
      <CurrentNetwork {...network} />
      <PanelGroup title="Switch environment">
        {presets.map((preset) => (
          <PanelRow
            key={preset}
            label={preset}
            active={network.activePresets[preset]}
            onPress={() => choosePreset(preset)}
          />
        ))}
      </PanelGroup>
      <PanelGroup title="Gray tag (X-Gray-Env)" preserveCase>
        <PanelTextField
          label="Gray tag"
          placeholder="Type to set (empty = off)"
          value={tag}
          onChangeText={changeTag}
        />
        <PanelRow label="Clear gray tag" onPress={tag === '' ? undefined : () => changeTag('')} />
      </PanelGroup>
      <PanelGroup title="Request encryption (encipher)">
        <PanelSwitchRow
          label="mode 21 envelope (AES body + HMAC sign)"
          value={network.encipherMode === '21'}
          onValueChange={(isOn) => choose(() => setEncipherModeOverride(isOn ? '21' : '-1'))}
        />
        <PanelRow
          label={`Reset → built-in (${network.builtinEncipherMode})`}
          active={!network.isEncipherOverridden}
          onPress={
            network.isEncipherOverridden
              ? () => choose(() => setEncipherModeOverride(undefined))
              : undefined
          }
        />
      </PanelGroup>
      <PanelGroup title="Custom domain">
        <PanelTextField
          label="Custom domain"
          placeholder="https://test.example.com"
          keyboardType="url"
          value={domain}
          onChangeText={setDomain}
        />
        <PanelRow
          label="Apply custom domain"
          active={network.isCustomActive}
          onPress={() => choose(() => setCustomBaseUrl(domain))}
        />
        <PanelRow label="Clear → built-in env" onPress={returnToBuild} />
      </PanelGroup>
      <PanelHint>{HINT}</PanelHint>
    </>
  );
}

/**
 * Shows the state last read, not what is being typed. An overridden mode 21 reads "21 (override)",
 * and an empty tag reads "(off)".
 */
function CurrentNetwork(network: Network) {
  const origin = network.isEncipherOverridden ? 'override' : 'built-in';
  return (
    <PanelGroup title="Current">
      <PanelRow label="appMode" value={network.appMode} />
      <PanelRow label="baseUrl" value={network.baseUrl} />
      <PanelRow label="gray tag" value={network.grayEnv || '(off)'} />
      <PanelRow label="encipher" value={`${network.encipherMode} (${origin})`} />
    </PanelGroup>
  );
}
