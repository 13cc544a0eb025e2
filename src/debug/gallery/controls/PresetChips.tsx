import { Chip } from './Chip';
import { ChipRow } from './ChipRow';

export type Preset<Panel> = { label: string; fields: Partial<Panel> };

type PresetChipsProps<Panel> = {
  presets: readonly Preset<Panel>[];
  defaults: Panel;
  onApply: (panel: Panel) => void;
};

/** Each chip replaces the whole panel: what a preset doesn't name returns to its default. */
export function PresetChips<Panel>({ presets, defaults, onApply }: PresetChipsProps<Panel>) {
  return (
    <ChipRow>
      {presets.map(({ label, fields }) => (
        <Chip key={label} label={label} onPress={() => onApply({ ...defaults, ...fields })} />
      ))}
    </ChipRow>
  );
}
