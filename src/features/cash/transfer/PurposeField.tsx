/*
 * Shows the purpose of a transfer and opens the sheet that offers the choices. The parent owns the
 * chosen purpose and decides when to report it missing; only the open state of the sheet is kept
 * here. A pick goes straight to the parent and comes back as a prop.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { DictEntry } from '@/engine/dictionary/dictionaryEntries';
import { useOptionLabel } from '@/forms/form/fieldOptions';
import { useLocalization } from '@/hooks';
import { ErrorText, Text, VStack } from '@/kit';
import { ChoiceRow, type ChoiceRowProps } from './ChoiceRow';
import { TransferPurpose } from './TransferPurpose';

type PurposeFieldProps = Pick<ChoiceRowProps, 'isBusy'> & {
  /**
   * Undefined until one is chosen; the row then shows a prompt in place of the label below it.
   */
  purpose: DictEntry | undefined;
  /**
   * Turns on the error text. It is independent of purpose, so the parent has to clear it once a
   * choice is made.
   */
  isMissing: boolean;
  onChoose: (purpose: DictEntry) => void;
};

/** What the money is for. */
export function PurposeField({ isBusy, purpose, isMissing, onChoose }: PurposeFieldProps) {
  const { t } = useLocalization();
  const labelOf = useOptionLabel();
  const [isOpen, setOpen] = useState(false);
  return (
    <VStack style={styles.purpose}>
      <ChoiceRow isBusy={isBusy} onPress={() => setOpen(true)}>
        <Text variant="subtitle-sm" style={styles.fill}>
          {t('remitto_transfer_purpose')}
        </Text>
        {!purpose && (
          <Text variant="body-md" color="text-ter">
            {t('remitto_transfer_purpose_please')}
          </Text>
        )}
      </ChoiceRow>
      <ErrorText style={styles.error}>
        {isMissing && t('remitto_transfer_purpose_please')}
      </ErrorText>
      {purpose && <Text variant="body-md">{labelOf(purpose)}</Text>}
      <TransferPurpose open={isOpen} setOpen={setOpen} value={purpose?.value} onOk={onChoose} />
    </VStack>
  );
}

const styles = StyleSheet.create({
  purpose: { gap: 8 },
  fill: { flex: 1 },
  error: { paddingTop: 0 },
});
