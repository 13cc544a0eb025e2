/*
 * Draws the step tracker over its possible lengths and positions, then with long labels, on two
 * backgrounds and with positions out of range. All samples are constant data built on load, and
 * the page adds a contract with the signature and the agreed exceptions. Steps takes its length
 * from the label list and counts the current step from 1.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { Steps } from '@/kit/display/Steps';
import { Box } from '@/kit/layout/Box';
import { VStack } from '@/kit/layout/VStack';
import { Contract } from './frame/Contract';
import type { GalleryBlockProps } from './frame/GalleryBlock';
import { GalleryPage } from './frame/GalleryPage';

/**
 * The full matrix takes its shorter trackers from the front of this list, so it needs at least
 * four different labels; each one also serves as a key.
 */
const labels = ['个人信息', '地址信息', '上传资料', '定制卡片'];
const englishLabels = ['Personal Info', 'Address Info', 'Other Info', 'Card Personalization'];

/**
 * Must stay above blocks, whose elements read these styles while the module loads.
 */
const styles = StyleSheet.create({
  trackers: { gap: 16 },
  strip: { padding: 16, backgroundColor: colors.background.white },
});

/**
 * For each count, slice cuts the list and map draws one tracker per position, with "shown" being
 * the cut list. Count 3 gives three labels and current 1, 2 and 3; together the counts give 4 + 3
 * + 2 = 9 trackers.
 */
const blocks: readonly GalleryBlockProps[] = [
  {
    heading: '01 Steps × Current 全矩阵',
    layout: 'cards',
    previews: [4, 3, 2].map((count) => ({
      caption: `Steps = ${count}`,
      element: (
        <VStack style={styles.trackers}>
          {labels.slice(0, count).map((label, index, shown) => (
            <Steps key={label} labels={shown} current={index + 1} />
          ))}
        </VStack>
      ),
    })),
  },
  {
    heading: '02 英文长标签（登记例外：允许两行）',
    note: '设计稿只画了四个汉字的标签；四步的列宽里「Card Personalization」必然折行，组件允许两行：该列由 36 长到 52，其余列保持顶部对齐。',
    previews: [2, 4].map((current) => ({
      caption: `current = ${current}`,
      element: <Steps labels={englishLabels} current={current} />,
    })),
  },
  {
    heading: '03 底色归容器（规格已去掉写死的白底）',
    previews: [
      {
        caption: '页面底色（background.default #F8F9FE）',
        element: <Steps labels={labels} current={3} />,
      },
      {
        caption: '申请页形态：白条 + padding 16',
        element: (
          <Box style={styles.strip}>
            <Steps labels={labels} current={3} />
          </Box>
        ),
      },
    ],
  },
  {
    heading: '04 边界（Current clamp）',
    note: '规格要求 Current ≤ Steps；组件收敛到 1 … 标签数：0 按 1 显示，9 按 4 显示。',
    previews: [0, 9].map((current) => ({
      caption: `current = ${current}`,
      element: <Steps labels={labels} current={current} />,
    })),
  },
];

/**
 * Plain text for the contract panel; it is not checked against the component's real props.
 */
const signature = `<Steps
  labels={['…', '…']}
  current={1}  // 从 1 起
  style={…}
/>`;

const exceptions = [
  '标签允许两行（英文长标签）；设计稿只有一行 16 高。',
  '步数就是列表长度，没有固定的 2 / 3 / 4 枚举；五步及以上没有设计。',
  '点击不跳步。',
  '底色和外边距由容器给。',
];

export function DesignSystemSteps() {
  return (
    <GalleryPage
      title="Steps (src/components/src/Steps)"
      note="宽度撑满，高 36 = 轨道 12 + 间距 8 + 标签 16。圆点 12，连线 1，点与线间距 2；各步等宽，两端用透明的半截连线占位，圆点始终在列中央。已到达的点和线是 brand.blue，其余是次级图标色。标签 caption-md、三级文字色；当前步字重 500、链接色。Steps 2 / 3 / 4 × Current 共 9 个变体。"
      blocks={blocks}
    >
      <Contract signature={signature} notesTitle="登记例外:" notes={exceptions} />
    </GalleryPage>
  );
}
