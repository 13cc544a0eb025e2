/*
 * Shows tab strips with text, logos and a mix of both, either in equal cells or scrolling. The
 * label lists are constants, the blocks pair them with captions, and a small wrapper gives each
 * strip its own active tab. Where no type is passed, TabGroup picks the layout from measured
 * widths, so one sample can differ between phone and tablet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { TessaryIcon } from '@/features/account/offers/TessaryIcon';
import type { TabLabel } from '@/kit/display/Tab';
import { TabGroup, type TabGroupProps } from '@/kit/display/TabGroup';
import type { GalleryBlockProps } from './frame/GalleryBlock';
import { GalleryPage } from './frame/GalleryPage';

/**
 * The path is a literal because the bundler resolves image requires at build time.
 */
const velk_wordmark = require('../../../assets/wordmarks/velk_wordmark.webp');
const paynow_wordmark = require('../../../assets/wordmarks/paynow_wordmark.webp');

const two = ['Fundra', 'Remitto'];
const three = ['Tab 1', 'Tab 2', 'Tab 3'];
/**
 * Extends the three-tab list, so a change there shows up here too.
 */
const five = [...three, 'Tab 4', 'Tab 5'];
const eight = [
  'Overview',
  'Transactions',
  'Statements',
  'Rewards',
  'Benefits',
  'Settings',
  'Support',
  'About',
];
const long = ['Personal Info', 'Address Information', 'Other'];

/**
 * Mixes both forms that a logo can take, an image source and a React element. The first image
 * returns at the end, so entries are not unique and position alone tells the tabs apart.
 */
const fourLogos: readonly TabLabel[] = [
  { logo: velk_wordmark },
  { logo: paynow_wordmark },
  { logo: <TessaryIcon type="ormint" /> },
  { logo: velk_wordmark },
];
const threeLogos = fourLogos.slice(0, 3);

/**
 * The captions follow from the layout rule. On a 375 wide screen 343 remains inside the insets of
 * 16, so two cells are (343 − 12) / 2 = 165.5 and three are (343 − 24) / 3 ≈ 106.3. Four logos
 * need 4 × 80 + 36 + 32 = 388, more than 375, and scroll; three need 240 + 24 + 32 = 296 and stay
 * equal.
 */
const blocks: readonly GalleryBlockProps[] = [
  {
    heading: '01 等分（Type = equal）',
    layout: 'cards',
    previews: [
      { caption: '2 个：现金记录、币种切换的形态', element: <Demo tabs={two} /> },
      { caption: '3 个', element: <Demo tabs={three} /> },
      { caption: '5 个：等分的上限', element: <Demo tabs={five} /> },
      {
        caption: '长标签：可以超出格子，不截断；设计稿手动换行，或改用滚动',
        element: <Demo tabs={long} />,
      },
    ],
  },
  {
    heading: '02 滚动（Type = scroll，6 个及以上自动滚动）',
    layout: 'cards',
    previews: [
      { caption: '8 个', element: <Demo tabs={eight} /> },
      { caption: '3 个，强制滚动', element: <Demo tabs={three} type="scroll" /> },
    ],
  },
  {
    heading: '03 Logo tab 与图文混排（规范已变更）',
    note:
      'Logo 80 × 16，在标签 20 高的位置内垂直居中，对齐文字基线；始终保持品牌色，选中只靠指示条，' +
      '指示条宽 80，不是整格宽。\n' +
      '等分还是滚动由实测宽度决定：375 宽的手机放不下 4 个 logo，转为滚动，平板上等分；' +
      '收款页的 3 个 logo 加 2 个文字同理。',
    layout: 'cards',
    previews: [
      {
        caption: '1 个 logo：格宽 343，指示条仍为 80',
        element: <Demo tabs={fourLogos.slice(0, 1)} />,
      },
      { caption: '2 个 logo：格宽 165.5', element: <Demo tabs={fourLogos.slice(0, 2)} /> },
      { caption: '3 个 logo：格宽 106.3，等分的上限', element: <Demo tabs={threeLogos} /> },
      {
        caption: '4 个 logo：手机上 4 × 80 加间距放不下，滚动；平板等分',
        element: <Demo tabs={fourLogos} />,
      },
      {
        caption: '3 个 logo + 2 个文字：收款页形态，手机滚动，平板等分',
        element: <Demo tabs={[...threeLogos, '银行转账', '本地转账']} />,
      },
    ],
  },
  {
    heading: '04 tone = on-primary（品牌蓝头部）',
    note: '设计待办：设计稿还没有这个变体。',
    previews: [{ element: <Demo tabs={two} tone="on-primary" /> }],
  },
  {
    heading: 'API',
    usage: `<TabGroup
  tabs: (string | { logo } | ({ selected, color }) => ReactNode)[]
  activeIndex: number
  onTabPress: (index) => void
  type?: 'equal' | 'scroll'
  scrollX?: SharedValue<number>
  tone?: 'default' | 'on-primary'
  style?
/>
<Tab label selected onPress tone fill />`,
  },
];

export function DesignSystemTabs() {
  return (
    <GalleryPage
      title="Tab / TabGroup (src/components/src/TabGroup)"
      note={
        'Tab：上 14 + 标签 20 + 8 + 指示条 2，最小高 44。\n' +
        '选中：subtitle-sm、text-default，品牌蓝指示条与标签同宽；未选中：body-md、text-sec，指示条留位。\n' +
        'TabGroup：equal（间距 12，标签在格内居中）或 scroll（间距 24，格宽随内容，横向滚动）；' +
        '左右 16，底部对齐，无背景。\n' +
        '不传 type 时自动选择：标签单行，首帧不可见，先量出每个标签的宽度；' +
        'n × 最宽标签 + 12 × (n − 1) + 32 不超过可用宽度则等分，否则滚动，与 logo 或文字的个数无关。\n' +
        '点按切换有 200 ms 动画；传入 pager 的 scrollX 时，指示条跟手。'
      }
      blocks={blocks}
    />
  );
}

/** A strip over the whole width of its card that moves by itself. */
function Demo(strip: Pick<TabGroupProps, 'tabs' | 'type' | 'tone'>) {
  // Each strip starts on its first tab, and TabGroup reports the pressed index straight to the
  // setter.
  const [activeIndex, setActiveIndex] = useState(0);
  // The tone picks the ground as well: on-primary is drawn on a blue card, and the rest, including
  // strips without a tone, use the plain one.
  return (
    <View style={strip.tone === 'on-primary' ? styles.brandCard : styles.strip}>
      <TabGroup {...strip} activeIndex={activeIndex} onTabPress={setActiveIndex} />
    </View>
  );
}

/**
 * The negative margin carries the strip 16 beyond its parent's content on either side. TabGroup's
 * own inset of 16 then puts the labels back in line with that content.
 */
const styles = StyleSheet.create({
  strip: { marginHorizontal: -16 },
  brandCard: { borderRadius: radius.xs, backgroundColor: colors.brand.blue },
});
