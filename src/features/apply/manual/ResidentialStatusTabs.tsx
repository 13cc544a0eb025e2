/*
 * Offers the residential statuses as tabs and passes the chosen one on, both to the draft in the
 * store and to the form around. The configuration decides whether all three are offered or "A"
 * alone; in the latter case a link leads back to the screen where the other way of applying
 * begins. The component keeps no status of its own, so the selected tab is always the one its
 * parent hands in.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { areEntriesHeld } from '@/forms/form';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { HStack, Text, VStack } from '@/kit';
import type { ResidentialStatus } from './personRules';

/**
 * The order here is the order of the tabs, as the filter below keeps it.
 */
export const residentialStatusDatas: readonly { value: ResidentialStatus; label: MessageKey }[] = [
  { value: 'C', label: 'apply_form_singaporean' },
  { value: 'P', label: 'apply_guide_singapore_pr' },
  { value: 'A', label: 'apply_form_race_others' },
];

type ResidentialStatusTabsProps = {
  /** That of the form around. */
  control: object;
  /**
   * Has to be updated by the parent after onChange, or the old tab stays selected.
   */
  status: ResidentialStatus;
  onChange: (status: ResidentialStatus) => void;
};

/** Decides on the papers that are asked for. Locals usually apply through the register instead. */
export function ResidentialStatusTabs({ control, status, onChange }: ResidentialStatusTabsProps) {
  const { t } = useLocalization();
  const navigation = useNavigation();
  // The same setting and the same reading as in withStatus, so that a record forced to "A" there
  // meets the single tab "A" here.
  const isOpenToLocals = useAppConfig(({ openManualST }) => Boolean(Number(openManualST)));

  // Pressing the tab that is already selected takes the same path and writes the same status
  // again.
  const choose = (value: ResidentialStatus) => {
    // While the entries are held nothing may change, neither the draft nor the form, so this comes
    // before both.
    if (areEntriesHeld(control)) return;
    const { setApplayCardDraftData } = cardApplyProcessSlice.actions;
    // The draft and the form's state are separate, so both are told; with only one of them the
    // stored status and the visible fields would part.
    appStore.dispatch(setApplayCardDraftData({ residentialStatus: value }));
    onChange(value);
  };
  // Closed to locals, this leaves one tab of the three.
  const offered = residentialStatusDatas.filter(({ value }) => isOpenToLocals || value === 'A');

  return (
    <VStack style={styles.section}>
      <Text variant="heading-xxs">{t('apply_upgrade_residence_status')}</Text>
      {!isOpenToLocals && (
        <Text variant="body-md" color="text-sec">
          {t('apply_guide_manual_usemyinfo1')}{' '}
          <Text
            variant="body-md"
            color="text-link"
            onPress={() => navigation.dispatch(StackActions.popTo('ApplyAllKidsRovuv'))}
          >
            {t('apply_guide_manual_usemyinfo2')}
          </Text>
        </Text>
      )}
      <HStack style={styles.tabs} accessibilityRole="tablist">
        {offered.map(({ value, label }) => (
          <Pressable
            key={value}
            accessibilityRole="tab"
            aria-selected={value === status}
            onPress={() => choose(value)}
            style={[styles.tab, value === status && styles.selected]}
          >
            <Text variant="subtitle-sm" color={value === status ? 'text-link' : 'text-sec'}>
              {t(label)}
            </Text>
          </Pressable>
        ))}
      </HStack>
    </VStack>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  tabs: { gap: 8 },
  tab: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: radius.xxs,
    backgroundColor: colors.background.highlight,
  },
  selected: { backgroundColor: colors.background.white },
});
