/*
 * Documents the text components by example: each block pairs live samples with the usage line or
 * the rule they illustrate. The order runs from a bare variant through colour, number and style
 * overrides to defaults and the full list of variants. A helper supplies the shared card layout,
 * and everything is constant data built on load.
 */
import type { ReactNode } from 'react';
import { colors } from '@/design/colors';
import { ErrorText } from '@/kit/text/ErrorText';
import { Heading } from '@/kit/text/Heading';
import { Text } from '@/kit/text/Text';
import type { GalleryBlockProps } from './frame/GalleryBlock';
import { GalleryPage } from './frame/GalleryPage';
import { TypographyRows } from './TypographyRows';

/**
 * The key is the colour handed to Text and the value is the label on screen. Object.entries keeps
 * string keys like these in the order written, which is the order shown. The list has to stand
 * above blocks, where it is read on load.
 */
const coloredTexts = {
  'text-default': 'text-default',
  'text-sec': 'text-sec（次要文字）',
  'text-ter': 'text-ter（三级文字）',
  'text-disabled': 'text-disabled（禁用文字）',
  'status-error': 'status-error',
  'status-success': 'status-success',
  'brand-blue': 'brand-blue',
  '#FF8E40': '#FF8E40（设计系统外的裸色值，仍可用，但不推荐）',
};

/**
 * Returns just the two fields that every sample block has in common, meant to be spread next to a
 * heading. It cannot overwrite the heading, note or usage of a block. The samples form one preview
 * without a caption, so several texts share a single card.
 */
function onWhite(samples: ReactNode): Pick<GalleryBlockProps, 'layout' | 'previews'> {
  return { layout: 'cards', previews: [{ element: samples }] };
}

/**
 * The overrides build on the variant: body-sm with lineHeight 24 keeps its size of 12 and weight
 * of 400 and changes the line alone. A size of 18 would not fit the variant's line of 16, which is
 * why that sample sets 26 too. Samples that print a tag such as <Text> are written as strings in
 * braces, since JSX would otherwise read them as elements.
 */
const blocks: readonly GalleryBlockProps[] = [
  {
    heading: '1. 只写 variant（最常用，90% 以上的场景）',
    ...onWhite(
      <>
        <Text variant="body-md">body-md（默认颜色为 text-default）</Text>
        <Text variant="body-sm">body-sm</Text>
        <Heading variant="heading-xs">heading-xs</Heading>
        <Heading variant="heading-md">heading-md</Heading>
      </>,
    ),
    usage: '<Text variant="body-md">…</Text>',
  },
  {
    heading: '2. variant + color token',
    ...onWhite(
      Object.entries(coloredTexts).map(([color, label]) => (
        <Text key={color} variant="body-md" color={color}>
          {label}
        </Text>
      )),
    ),
    usage: '<Text variant="body-md" color="text-sec">…</Text>',
  },
  {
    heading: '3. variant + 数值覆盖（设计稿偏离规范时）',
    ...onWhite(
      <>
        <Text variant="body-sm">body-sm（默认 fontSize 12、lineHeight 16、fontWeight "400"）</Text>
        <Text variant="body-sm" lineHeight={24}>
          body-sm + lineHeight 24
        </Text>
        <Text variant="body-sm" fontWeight="700">
          body-sm + fontWeight "700"
        </Text>
        <Text variant="body-sm" fontSize={18} lineHeight={26}>
          body-sm + fontSize 18 + lineHeight 26
        </Text>
      </>,
    ),
    note: 'fontSize 和 lineHeight 只接受数字（旧组件库的 "md"、"lg" 等命名尺寸已移除）；fontWeight 接受 "normal"、"bold"、"100" 至 "900"。调大 fontSize 时应同时设置 lineHeight：行高是绝对像素，字号超过行高会裁掉字形（只给 fontSize 时，组件会去掉 variant 的行高）。',
  },
  {
    heading: '4. variant="custom"（规范没有对应档位时的出口）',
    ...onWhite(
      <>
        <Text variant="custom" style={{ fontSize: 18, fontWeight: '500' }}>
          18 / 500（设计系统没有这一档）
        </Text>
        <Text variant="custom" style={{ fontSize: 17, fontWeight: '800' }}>
          17 / 800（设计系统没有这一档）
        </Text>
      </>,
    ),
    note: 'custom 不查字体表，字号和字重由调用方通过 style 指定。',
    usage: '<Text variant="custom" style={{ fontSize: 18, fontWeight: "500" }}>…</Text>',
  },
  {
    heading: '5. 布局写在 style（旧组件库的间距、flex、背景简写已移除）',
    ...onWhite(
      <>
        <Text variant="body-md" style={{ textAlign: 'center', marginBottom: 8 }}>
          居中，下方 8
        </Text>
        <Text
          variant="body-md"
          style={{ paddingHorizontal: 12, backgroundColor: colors.background.highlight }}
        >
          左右内边距 12，浅蓝底色
        </Text>
        <Text variant="body-md" style={{ opacity: 0.5 }}>
          opacity 0.5
        </Text>
      </>,
    ),
    usage: '<Text variant="body-md" style={{ marginBottom: 8 }}>…</Text>',
  },
  {
    heading: '6. ErrorText（错误文案组件）',
    ...onWhite(<ErrorText>Please enter a valid email address</ErrorText>),
    note: '等于 text-error 颜色、上内边距 8 的 Text；用于表单校验和字段级错误，与组件库的 FormControl 系列配合使用。',
  },
  {
    heading: '7. 不写 variant 时的默认值',
    ...onWhite(
      <>
        <Text>{'<Text> → body-sm (12/16/400)'}</Text>
        <Heading>{'<Heading> → heading-xxs (14/22/600)'}</Heading>
      </>,
    ),
    note: '两者默认颜色都是 text-default；Heading 另带标题的无障碍角色。',
  },
  { heading: '8. 全部字体 variant', ...onWhite(<TypographyRows />) },
];

/**
 * Has no state or props; the page depends on the constant blocks alone.
 */
export function DesignSystemText() {
  return <GalleryPage title="Text / Heading (src/components/src/Text · Heading)" blocks={blocks} />;
}
