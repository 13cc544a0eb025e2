import { buttonSamples } from './buttonSamples';
import { choiceSamples } from './choiceSamples';
import { displaySamples } from './displaySamples';
import { inputSamples } from './inputSamples';
import { layoutSamples } from './layoutSamples';
import { overlaySamples } from './overlaySamples';
import type { Sample } from './Sample';
import { textSamples } from './textSamples';

/** By the name that the page's address gives to see one group alone: `?samples=buttons`. */
export const sampleGroups: Readonly<Record<string, readonly Sample[]>> = {
  layout: layoutSamples,
  text: textSamples,
  buttons: buttonSamples,
  inputs: inputSamples,
  choice: choiceSamples,
  display: displaySamples,
  overlays: overlaySamples,
};
