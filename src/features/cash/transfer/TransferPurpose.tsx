/*
 * Offers the entries of the purpose dictionary in a sheet. The sheet reports a pick as text, which
 * is matched to its dictionary entry so that the parent receives the whole entry.
 */
import type { DictEntry } from '@/engine/dictionary/dictionaryEntries';
import { useDictionaryTable, useSheetOptions } from '@/forms/form/fieldOptions';
import { useLocalization } from '@/hooks';
import { SelectSheet } from '@/kit';

type TransferPurposeProps = {
  open: boolean;
  setOpen: (isOpen: boolean) => void;
  /** The value of the chosen purpose. */
  value: DictEntry['value'] | undefined;
  onOk: (purpose: DictEntry) => void;
};

/** Offers what money can be transferred for. */
export function TransferPurpose({ open, setOpen, value, onOk }: TransferPurposeProps) {
  const { t } = useLocalization();
  const purposes = useDictionaryTable('REMITTO_TRANSFER_PURPOSE');
  const options = useSheetOptions(purposes);
  return (
    <SelectSheet
      isOpen={open}
      onClose={() => setOpen(false)}
      title={t('remitto_transfer_purpose')}
      options={options}
      value={value}
      onChange={(picked) => {
        // Values are compared as text, so an entry with the value 3 matches "3".
        const purpose = purposes.find((one) => String(one.value) === picked);
        // A pick that matches no entry is dropped, and the parent keeps its earlier purpose.
        if (purpose) onOk(purpose);
      }}
    />
  );
}
