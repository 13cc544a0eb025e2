import { Button } from '@/kit/buttons/Button';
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
        <Button
          key={label}
          size="md"
          variant="secondary"
          onPress={() => onApply({ ...defaults, ...fields })}
        >
          {label}
        </Button>
      ))}
    </ChipRow>
  );
}
