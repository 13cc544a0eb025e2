/*
 * Keeps a filter with at most one value across all groups. The applied choice is the one in force,
 * while a second one holds what is marked in the sheet. Opening sets that mark from the applied
 * filter, tapping options changes the mark alone, and confirming makes it the applied filter and
 * tells the parent. Closing without confirming leaves the filter as it was.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { FilterIcon } from '@/design/icons/applicationIcons';
import { useLocalization } from '@/hooks';
import { Pressable } from '@/kit';
import {
  choiceAtOpening,
  type FilterChoice,
  type FilterGroup,
  type ShownGroups,
} from './filterGroups';
import type { FilterName } from './productList';
import { SelectionFilterBarButton } from './SelectionFilterBarButton';
import { SelectionFilterSheet } from './SelectionFilterSheet';

type SelectionFilterProps = {
  /**
   * Called groups inside the component, as each group has options of its own.
   */
  options: readonly FilterGroup[];
  /** The empty value removes the filter. */
  onConfirm: (filter: { name: FilterName; value: string }) => void;
};

/** A bar with a button for each group of options, and a sheet to choose one in: one holds at a time. */
export function SelectionFilter({ options: groups, onConfirm }: SelectionFilterProps) {
  const { t } = useLocalization();
  // Refers to its group by position, not by name, so it holds only while the parent keeps the
  // groups in the same order.
  const [applied, setApplied] = useState<FilterChoice>();
  const [sheet, setSheet] = useState<{ isOpen: boolean; shown: ShownGroups }>({
    isOpen: false,
    shown: 'all',
  });
  const [choice, setChoice] = useState<FilterChoice>();

  const open = (shown: ShownGroups) => {
    // Worked out anew at each opening, so a mark that was never confirmed is gone.
    setChoice(choiceAtOpening(groups, shown, applied));
    setSheet({ isOpen: true, shown });
  };
  // What was shown stays, so the sheet keeps its title and contents while it closes.
  const close = () => setSheet(({ shown }) => ({ isOpen: false, shown }));
  const confirm = () => {
    // Without a choice, or with a position that has no group, confirming does nothing and the
    // sheet stays open.
    const group = choice && groups[choice.group];
    if (!group) return;
    close();
    // The choice { group: 0, value: '' } leaves no filter applied, but the parent is still told,
    // with the first group's name and the empty value.
    setApplied(choice.value ? choice : undefined);
    onConfirm({ name: group.name, value: choice.value });
  };

  return (
    <View style={styles.bar}>
      <View style={styles.buttons}>
        {groups.map(({ name, title, options }, index) => {
          // With { group: 1, value: 'x' } applied, the second button shows the label of 'x'; the
          // others get undefined, match no option and show their titles.
          const value = applied?.group === index ? applied.value : undefined;
          return (
            <SelectionFilterBarButton
              key={name}
              label={options.find((option) => option.value === value)?.label ?? title}
              isApplied={value !== undefined}
              isOpen={sheet.isOpen && sheet.shown === index}
              onPress={() => open(index)}
            />
          );
        })}
      </View>
      <Pressable
        accessibilityLabel={t('apply_card_filter')}
        hitSlop={12}
        onPress={() => open('all')}
      >
        <FilterIcon width={20} color="icon-default" />
      </Pressable>
      <SelectionFilterSheet
        isOpen={sheet.isOpen}
        groups={groups}
        shown={sheet.shown}
        choice={choice}
        onChoose={setChoice}
        onConfirm={confirm}
        onClose={close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 54,
    paddingHorizontal: 16,
    backgroundColor: colors.background.white,
  },
  buttons: { flex: 1, flexDirection: 'row', gap: 8 },
});
