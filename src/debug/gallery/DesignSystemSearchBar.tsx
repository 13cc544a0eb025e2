/*
 * Shows the search field on its two surfaces, in its states and in the shapes that screens use.
 * The field is controlled, so samples meant for typing go through a small wrapper that holds their
 * text, while samples of a fixed state pass a constant value and a handler that does nothing. No
 * text is shared between samples.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { SearchBar, type SearchBarProps } from '@/kit/inputs/SearchBar';
import { Box } from '@/kit/layout/Box';
import { GalleryPage } from './frame/GalleryPage';
import { PreviewCells } from './frame/PreviewCells';

/**
 * Stands in as the handler of fixed samples: what is typed is dropped and the constant value
 * stays.
 */
const ignoreTyping = () => {};

export function DesignSystemSearchBar() {
  return (
    <GalleryPage
      hasFields
      title="SearchBar"
      note="343 × 48，圆角 999（胶囊），padding 12，图标与文字间距 8；底色 form 或 form-strong；聚焦态 1px 主色描边。左侧恒为搜索图标，仅输入后右侧出现实心关闭图标（均为设计稿导出的矢量）。API：value / onChangeText / placeholder / surface / disabled / style。"
      blocks={[
        { heading: 'Layer 1 · Surface 对照', children: <SurfaceMatrix /> },
        {
          heading: 'Layer 2 · Status 交互(点击输入框切态)',
          children: <StatusInteractive />,
        },
        { heading: 'Layer 3 · 业务形态', children: <BusinessRecipes /> },
      ]}
    />
  );
}

/**
 * Owns the text of one field, starting empty. The type keeps callers from passing value or
 * onChangeText, and both are written after the spread, so the local state would win in any case.
 */
function LiveSearchBar(props: Omit<SearchBarProps, 'value' | 'onChangeText'>) {
  const [value, setValue] = useState('');
  return <SearchBar {...props} value={value} onChangeText={setValue} />;
}

/**
 * Puts each surface on the ground it is meant for. The first sample passes no surface and so shows
 * the default; the second changes its card to the page's background colour.
 */
function SurfaceMatrix() {
  return (
    <>
      <Box card style={styles.card}>
        <PreviewCells
          previews={[
            {
              caption: 'surface="on-white"(默认)· 底色 background.form #F3F5FB · 用于白色卡片',
              element: <LiveSearchBar placeholder="Search" />,
            },
          ]}
        />
      </Box>
      <Box card style={[styles.card, styles.pageGround]}>
        <PreviewCells
          previews={[
            {
              caption:
                'surface="on-sheet" · 底色 background.form-strong #EEF0F8 · 用于动作面板与页面底色',
              element: <LiveSearchBar surface="on-sheet" placeholder="Search" />,
            },
          ]}
        />
      </Box>
    </>
  );
}

/**
 * Fixed and live samples are mixed on purpose: the empty and disabled states must hold still to be
 * compared, while focus, typing and the clear button need a field that really changes. The live
 * one passes autoFocus={false}, so the page opens with it at rest.
 */
function StatusInteractive() {
  return (
    <PreviewCells
      previews={[
        {
          caption: 'Default · 未聚焦、空 —— 无描边',
          element: <SearchBar value="" onChangeText={ignoreTyping} placeholder="Search" />,
        },
        {
          caption:
            'Active / Typing / Filled · 点击下方输入框实时切态(聚焦 = 蓝描边,输入后 = 右侧清除按钮)',
          element: <LiveSearchBar autoFocus={false} placeholder="Search" />,
        },
        {
          caption:
            'Disabled · 空值(规格 Disabled 变体形态)· 仅 icon / 占位文字换 disabled 色,底色与尺寸不变、无透明度',
          element: <SearchBar disabled value="" onChangeText={ignoreTyping} placeholder="Search" />,
        },
        {
          caption: 'Disabled · 有值 · 已输入文字同样换 text.disabled',
          element: (
            <SearchBar
              disabled
              value="Cannot edit"
              onChangeText={ignoreTyping}
              placeholder="Search"
            />
          ),
        },
      ]}
    />
  );
}

/**
 * The second recipe wraps the field in a padded box with the page's background, because the
 * on-sheet surface is judged against that ground and not against white.
 */
function BusinessRecipes() {
  return (
    <PreviewCells
      previews={[
        {
          caption: 'RemittoGuide / SearchList(白底页面,on-white)',
          element: <LiveSearchBar placeholder="Search by name / bank / account no." />,
        },
        {
          caption: 'FormSelect(弹层内,on-sheet)',
          element: (
            <Box style={styles.sheet}>
              <LiveSearchBar surface="on-sheet" placeholder="Please enter country" />
            </Box>
          ),
        },
      ]}
    />
  );
}

/**
 * An empty boxShadow list stands for no shadow, so pageGround looks like flat page ground and not
 * like a raised card.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 16 },
  pageGround: { boxShadow: [], backgroundColor: colors.background.default },
  sheet: { padding: 12, borderRadius: radius.xs, backgroundColor: colors.background.default },
});
