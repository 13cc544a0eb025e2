/*
 * Shows filter options in a bottom sheet and reports taps without keeping a choice itself: the
 * choice comes in from the parent, onChoose sends a new one up, and onConfirm asks for it to be
 * applied. A number in shown picks a single group by its position, while 'all' lists every group
 * below one shared chip.
 */
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/hooks';
import { BottomSheet, ScrollView, Text } from '@/kit';
import type { FilterChoice, FilterGroup, FilterOption, ShownGroups } from './filterGroups';
import { OptionChip } from './OptionChip';

type SelectionFilterSheetProps = {
  isOpen: boolean;
  groups: readonly FilterGroup[];
  shown: ShownGroups;
  /**
   * While it is undefined the confirm button is disabled.
   */
  choice: FilterChoice | undefined;
  onChoose: (choice: FilterChoice) => void;
  onConfirm: () => void;
  onClose: () => void;
};

/**
 * The empty value marks the option that removes the filter.
 */
const isAll = ({ value }: FilterOption) => value === '';

/** The options of one group, or those of all under one common "All". */
export function SelectionFilterSheet({
  isOpen,
  groups,
  shown,
  choice,
  onChoose,
  onConfirm,
  onClose,
}: SelectionFilterSheetProps) {
  const { t } = useLocalization();
  // The first group's empty option stands for all groups; if it has none, the shared chip isn't
  // shown.
  const all = groups[0]?.options.find(isAll);
  // Group and value both have to match, since two groups may contain the same value, such as the
  // empty one.
  const isChosen = (group: number, value: string) =>
    choice?.group === group && choice.value === value;
  // The default covers a position without a group, which then gives no chips.
  const chips = (group: number, options: readonly FilterOption[] = []) => (
    <View style={styles.chips}>
      {options.map(({ label, value }) => (
        <OptionChip
          key={value}
          label={label}
          isSelected={isChosen(group, value)}
          onPress={() => onChoose({ group, value })}
        />
      ))}
    </View>
  );

  // The shared chip reports group 0 with the empty value. It looks selected whenever the choice
  // has no value, so also before anything is chosen, when confirming is still disabled. Below it
  // the groups leave out their own empty options, which would otherwise repeat it.
  return (
    <BottomSheet
      isOpen={isOpen}
      onClose={onClose}
      title={shown === 'all' ? t('apply_card_filter') : groups[shown]?.title}
      footer={{
        kind: 'button',
        label: t('common_confirm'),
        disabled: !choice,
        onPress: onConfirm,
      }}
    >
      <ScrollView contentContainerStyle={styles.content}>
        {shown !== 'all' && chips(shown, groups[shown]?.options)}
        {shown === 'all' && all && (
          <View style={styles.chips}>
            <OptionChip
              label={all.label}
              isSelected={!choice?.value}
              onPress={() => onChoose({ group: 0, value: all.value })}
            />
          </View>
        )}
        {shown === 'all' &&
          groups.map(({ name, title, options }, group) => (
            <View key={name} style={styles.group}>
              <Text variant="body-md" color="text-sec">
                {title}
              </Text>
              {chips(
                group,
                options.filter((option) => !isAll(option)),
              )}
            </View>
          ))}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 20, paddingHorizontal: 8, paddingVertical: 8 },
  group: { gap: 12 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
