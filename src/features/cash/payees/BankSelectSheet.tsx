/*
 * Lets the customer search and pick a bank from the list held in the store, and fetches that list
 * on opening if it is empty. The sheet works with ids as strings, while the caller gets the whole
 * entry back.
 */
import { useEffect, useEffectEvent } from 'react';
import type { BankListEntry } from '@/engine/dictionary/dictionaryEntries';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useRefreshOperations } from '@/hooks';
import { OPTION_BANK_ROW_HEIGHT, OptionBank, SelectSheet } from '@/kit';
import { bankLogo } from './payeeRules';

type BankSelectSheetProps = {
  isOpen: boolean;
  onClose: () => void;
  /** The id of the chosen bank. */
  value?: string;
  onSelect: (bank: BankListEntry) => void;
};

/**
 * One shared array, so the selector returns the same value each time while there is no list. A new
 * array would look like a change.
 */
const NO_BANKS: readonly BankListEntry[] = [];

/** Offers the banks to which money can be sent. */
export function BankSelectSheet({ isOpen, onClose, value, onSelect }: BankSelectSheetProps) {
  const { t } = useLocalization();
  const { refreshData } = useRefreshOperations();
  const banks = useAppSelector(({ dict }) => dict.bankList ?? NO_BANKS);
  const findBank = (id: string) => banks.find((bank) => String(bank.id) === id);

  // An effect event sees the current banks without being a dependency. The list is thus asked for
  // on opening and not whenever it changes; after a failure, opening again retries.
  const provideBanks = useEffectEvent(() => {
    // The request tells of its failure, and the sheet has no banks then.
    if (banks.length === 0) refreshData('bankList').catch(() => {});
  });
  useEffect(() => {
    if (isOpen) provideBanks();
  }, [isOpen]);

  return (
    <SelectSheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('bank_name')}
      searchPlaceholder={t('enter_search_bank_name')}
      options={banks.map(({ id, bankName }) => ({ value: String(id), label: bankName }))}
      value={value}
      onChange={(id) => {
        // An id that is no longer in the list selects nothing.
        const bank = findBank(id);
        if (bank) onSelect(bank);
      }}
      rowHeight={OPTION_BANK_ROW_HEIGHT}
      renderItem={(option, isPicked, onPress) => (
        <OptionBank
          bankName={option.label}
          logo={{ uri: bankLogo(findBank(option.value)?.swiftCode) }}
          selected={isPicked}
          onPress={onPress}
        />
      )}
    />
  );
}
