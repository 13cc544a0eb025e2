/*
 * Shows three guide pages under a row of tabs. The index of the active page is held at the top and
 * passed to both the pages and the tabs; a press on a tab goes through the select function that
 * the pager provides, and the pager reports the change back through onChange. Tabs and pages are
 * tied together by position alone.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useLocalization } from '@/hooks';
import { BrandInitialIcon, HStack, LinearGradient, ScrollView, Text } from '@/kit';
import { TabbedPages } from '@/kit/display/TabbedPages';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { AccountPage, LiteCardsPage, TopUpPage } from '../guide/guidePages';
import { TessaryIcon } from '../offers/TessaryIcon';

const LIT = ['#FEE7C8', 'rgba(249, 245, 238, 0)'] as const;
/**
 * Two transparent stops let an inactive tab keep the same gradient element as the active one, with
 * other colours.
 */
const UNLIT = ['transparent', 'transparent'] as const;
const MARK_WIDTH = 60;

/** What the account, its top-ups and the cards that come with it are good for. */
export function TessaryGuide() {
  const [activeIndex, setActiveIndex] = useState(0);
  return (
    <TabbedPages
      activeIndex={activeIndex}
      onChange={setActiveIndex}
      renderTabs={(select) => <GuideTabs activeIndex={activeIndex} onSelect={select} />}
      pages={[
        { label: 'first', page: <AccountPage /> },
        { label: 'second', page: <TopUpPage /> },
        { label: 'third', page: <LiteCardsPage /> },
      ]}
    />
  );
}

type GuideTabsProps = { activeIndex: number; onSelect: (index: number) => void };

function GuideTabs({ activeIndex, onSelect }: GuideTabsProps) {
  const { t } = useLocalization();
  // The tabs share the window's width less the row's two margins of 10: at a width of 380 each
  // gets (380 - 20) / 3 = 120. The hook keeps this right when the window changes.
  const { width } = useWindowDimensions();
  // The order must match the pages in TessaryGuide: label 1 selects page 1, the top-up page. A
  // page added there needs a label here, and the tab width below divides by three.
  const labels: ReactNode[] = [
    <TessaryIcon key="first" type="tessary" width={MARK_WIDTH} />,
    <HStack key="second" style={styles.marks}>
      <TessaryIcon type="lomary" width={MARK_WIDTH} />
      <Text variant="heading-xxxs"> & </Text>
      <TessaryIcon type="ormint" width={MARK_WIDTH} />
    </HStack>,
    <Text key="third" variant="heading-xxxs" color="#17267A">
      {t('apply_guide_pirel_title', { d: <BrandInitialIcon key="d" width={12} /> })}
    </Text>,
  ];
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      role="tablist"
      style={styles.tabs}
    >
      {labels.map((label, index) => (
        <DimmingPressable
          // biome-ignore lint/suspicious/noArrayIndexKey: the tabs never move
          key={index}
          accessibilityRole="tab"
          aria-selected={index === activeIndex}
          onPress={() => onSelect(index)}
          style={{ width: (width - 20) / 3 }}
        >
          <LinearGradient colors={index === activeIndex ? LIT : UNLIT} style={styles.tab}>
            {label}
          </LinearGradient>
        </DimmingPressable>
      ))}
    </ScrollView>
  );
}

/**
 * The margin of 10 on either side is the 20 taken off in the tab width, so change both together.
 * Without growth the row keeps the height of its tabs and leaves the rest to the pages.
 */
const styles = StyleSheet.create({
  tabs: { flexGrow: 0, marginHorizontal: 10 },
  tab: { alignItems: 'center', justifyContent: 'center', height: 48 },
  marks: { alignItems: 'center' },
});
