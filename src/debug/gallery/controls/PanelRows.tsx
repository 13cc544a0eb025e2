import { TextRow } from './TextRow';
import { ToggleRow } from './ToggleRow';

type PanelRowsProps<Field, Panel> = {
  rows: readonly { field: Field; label: string }[];
  panel: Panel;
  onChange: (panel: Panel) => void;
};

/** A switch for each of these fields of a panel. */
export function PanelToggles<Field extends string, Panel extends Record<Field, boolean>>({
  rows,
  panel,
  onChange,
}: PanelRowsProps<Field, Panel>) {
  return rows.map(({ field, label }) => (
    <ToggleRow
      key={field}
      label={label}
      value={panel[field]}
      onChange={(isOn) => onChange({ ...panel, [field]: isOn })}
    />
  ));
}

/** A text field for each of these fields of a panel. */
export function PanelTexts<Field extends string, Panel extends Record<Field, string>>({
  rows,
  panel,
  onChange,
}: PanelRowsProps<Field, Panel>) {
  return rows.map(({ field, label }) => (
    <TextRow
      key={field}
      label={label}
      value={panel[field]}
      onChange={(text) => onChange({ ...panel, [field]: text })}
    />
  ));
}
