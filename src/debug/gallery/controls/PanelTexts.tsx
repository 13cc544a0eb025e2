/*
 * Lists labelled inputs for the string fields of a panel. The text stays with the owner of the
 * panel, so an input shows a change only after onChange has led to a new panel.
 */
import { Input } from '@/kit/inputs/Input';
import { VStack } from '@/kit/layout/VStack';
import { Note } from '../frame/Note';
import type { PanelProps } from './PanelProps';

type PanelTextsProps<Field, Panel> = PanelProps<Panel> & {
  rows: readonly { field: Field; label: string }[];
};

/** A text field for each of these fields of a panel. */
export function PanelTexts<Field extends string, Panel extends Record<Field, string>>({
  rows,
  panel,
  onChange,
}: PanelTextsProps<Field, Panel>) {
  // Each edit copies the panel and replaces one field; the others keep the values of the last
  // render.
  return rows.map(({ field, label }) => (
    <TextRow
      key={field}
      label={label}
      value={panel[field]}
      onChange={(text) => onChange({ ...panel, [field]: text })}
    />
  ));
}

type TextRowProps = { label: string; value: string; onChange: (value: string) => void };

function TextRow({ label, value, onChange }: TextRowProps) {
  return (
    <VStack style={{ gap: 4, paddingVertical: 8 }}>
      <Note>{label}</Note>
      <Input value={value} onChangeText={onChange} accessibilityLabel={label} clearable />
    </VStack>
  );
}
