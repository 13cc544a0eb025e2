/*
 * Describes everything that can be set on the gallery's sheet, with a starting state and
 * ready-made variations of it. The controls edit a `SheetPanel`, the sample sheet draws it, and a
 * preset replaces it as a whole.
 */
import { OPTION_ROW_HEIGHT } from '@/kit/choice/Option';
import {
  OPTION_BANK_ROW_HEIGHT,
  OPTION_BANK_ROW_HEIGHT_WITH_NUMBER,
} from '@/kit/choice/OptionBank';
import type { FooterKind } from '@/kit/choice/sheetPolicy';
import type { Preset } from '../controls/PresetChips';

/**
 * The keys are also the allowed values of `rowKind`, so a new kind of row needs its height here
 * first. The heights feed the forecast; the rows themselves are drawn by the kit.
 */
export const ROW_HEIGHTS = {
  option: OPTION_ROW_HEIGHT,
  bank: OPTION_BANK_ROW_HEIGHT,
  bankNumber: OPTION_BANK_ROW_HEIGHT_WITH_NUMBER,
};

/** How the gallery's sheet looks and behaves. */
export type SheetPanel = {
  showTitle: boolean;
  /**
   * Kept while `showTitle` is off, so the text returns with the toggle.
   */
  title: string;
  dismissible: boolean;
  fixed: boolean;
  /**
   * The page's own rule is that a search box needs a fixed height. The type doesn't enforce it;
   * presets with a search box set both fields.
   */
  showSearch: boolean;
  searchPlaceholder: string;
  footer: FooterKind;
  footerLabel: string;
  footerDisabled: boolean;
  /**
   * Both empty values show their empty state whatever `rows` says; 'list' does so only when no row
   * is left to show.
   */
  content: 'list' | 'custom' | 'empty' | 'empty-search';
  rowKind: keyof typeof ROW_HEIGHTS;
  /** The number of rows, as it is typed. */
  rows: string;
  /**
   * Has an effect for 'empty' and for a list that has run empty, not for 'empty-search' or
   * 'custom'.
   */
  emptyAction: boolean;
  chips: boolean;
  customBody: string;
  longBody: boolean;
  white: boolean;
};

export const defaultPanel: SheetPanel = {
  showTitle: true,
  title: '选项名称',
  dismissible: true,
  fixed: false,
  showSearch: false,
  searchPlaceholder: 'Search',
  footer: 'none',
  footerLabel: '确定',
  footerDisabled: false,
  content: 'list',
  rowKind: 'option',
  rows: '6',
  emptyAction: true,
  chips: false,
  customBody:
    '自定义内容：上下安全距离 20、左右 16，整体最小高度 218。规范以外的形态都放在这里，容器只负责四段结构、背景和圆角。',
  longBody: false,
  white: false,
};

/**
 * Each entry names only what differs from `defaultPanel`; every other field goes back to its
 * default. '文字链 footer' sets 4 rows and a link, and the empty `fields` of the first entry then
 * bring back 6 rows and no footer.
 */
export const presets: readonly Preset<SheetPanel>[] = [
  { label: '短列表抱内容', fields: {} },
  { label: '长列表定高', fields: { rows: '20', fixed: true } },
  { label: '长列表 + 搜索', fields: { rows: '40', fixed: true, showSearch: true } },
  {
    label: '多选确定按钮',
    fields: { rows: '8', footer: 'button', footerLabel: '确定（2）' },
  },
  { label: '文字链 footer', fields: { rows: '4', footer: 'link', footerLabel: '查看全部' } },
  {
    label: '热门项 chips',
    fields: { rows: '40', fixed: true, showSearch: true, chips: true },
  },
  { label: '空态 · 无内容', fields: { content: 'empty', emptyAction: true } },
  {
    label: '空态 · 搜索无结果',
    fields: { content: 'empty-search', fixed: true, showSearch: true },
  },
  {
    label: '自定义内容',
    fields: { content: 'custom', footer: 'button', footerLabel: '我知道了' },
  },
  {
    label: '自定义 · 长正文',
    fields: { content: 'custom', longBody: true, footer: 'button', footerLabel: '我知道了' },
  },
  { label: '无标题', fields: { showTitle: false } },
  {
    label: '不可点遮罩关(支付 / 协议)',
    fields: { content: 'custom', dismissible: false, footer: 'button', footerLabel: '确认' },
  },
  {
    label: '含密码输入 · 白底(OTP / 支付密码)',
    fields: { content: 'custom', dismissible: false, white: true },
  },
];
