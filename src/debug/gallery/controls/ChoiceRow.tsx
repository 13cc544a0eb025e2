/*
 * Offers the values of one panel field as chips and marks the one in force. It keeps no state: a
 * press hands a new panel to onChange, and the mark moves once the owner passes that panel back.
 */
import { VStack } from '@/kit/layout/VStack';
import { Note } from '../frame/Note';
import { Chip } from './Chip';
import { ChipRow } from './ChipRow';
import type { PanelProps } from './PanelProps';

type ChoiceRowProps<Field extends keyof Panel, Panel> = PanelProps<Panel> & {
  field: Field;
  label: string;
  /**
   * Values must be strings that the field accepts, as they also serve as keys.
   */
  options: readonly { value: Panel[Field] & string; label: string }[];
};

/** One of a few for a field of a panel. */
export function ChoiceRow<Field extends keyof Panel, Panel>({
  field,
  label,
  options,
  panel,
  onChange,
}: ChoiceRowProps<Field, Panel>) {
  return (
    <VStack style={{ gap: 8, paddingVertical: 8 }}>
      <Note>{label}</Note>
      <ChipRow>
        {options.map((option) => (
          <Chip
            key={option.value}
            label={option.label}
            isChosen={option.value === panel[field]}
            onPress={() => onChange({ ...panel, [field]: option.value })}
          />
        ))}
      </ChipRow>
    </VStack>
  );
}
