/*
 * Defines the state behind the dialog page and how it becomes dialog content. The defaults give
 * the panel its type, the presets list what they change in it, and two pure functions turn a panel
 * into the body paragraphs and the prompt, for both ways of opening.
 */
import type { DialogProps } from '@/kit/overlays/Dialog';
import type { Preset } from '../controls/PresetChips';

/** What the switches and fields of the gallery say about the dialog that it shows. */
export type DialogPanel = typeof defaultPanel;

/**
 * Some fields count only together with another: showBody2 and showBody3 need showBody, and
 * showLink needs showPrompt, so its true does nothing at first.
 */
export const defaultPanel = {
  showTitle: true,
  title: 'Title title Title title Title title',
  showClose: true,
  showIllustration: false,
  showBody: true,
  body1:
    'Textmain text main textmain textmain textmain textmain textmain text mainMain text main text main textmain',
  showBody2: false,
  body2: 'Textmain text main textmain',
  showBody3: false,
  body3: 'Textmain text main textmain',
  showAgreement: false,
  agreementLabel: '阅读并同意用户协议',
  primaryLabel: 'Button',
  showSecondary: false,
  secondaryLabel: 'Button',
  stack: false,
  showPrompt: false,
  promptText: 'Prompt content',
  showLink: true,
  linkText: 'Text link',
  closeOnOverlay: false,
};

/** Long enough for a dialog to grow. */
const longFiller = `${Array(6)
  .fill(
    'Title title Textmain text main textmain textmain textmain text main text main textmain textmain text',
  )
  .join(' ')}.`;

const permission = {
  showIllustration: true,
  title: 'Enable notification permissions',
  primaryLabel: 'Allow',
};

/**
 * The fields are differences from defaultPanel, so {} is the plain default dialog. A value equal
 * to the default, such as stack: false, changes nothing and just spells out what the preset is
 * about.
 */
export const presets: readonly Preset<DialogPanel>[] = [
  { label: '常规', fields: {} },
  { label: '带协议', fields: { showAgreement: true } },
  { label: '带提示·文字链接', fields: { showPrompt: true, showLink: true } },
  { label: '多段文字', fields: { showBody2: true, showBody3: true, showPrompt: true } },
  {
    label: '并排双钮',
    fields: { showBody2: true, showBody3: true, showSecondary: true, stack: false },
  },
  {
    label: '叠放双钮',
    fields: {
      showTitle: false,
      showBody2: true,
      showBody3: true,
      showSecondary: true,
      stack: true,
    },
  },
  { label: '无标题无关闭', fields: { showTitle: false, showClose: false } },
  { label: '长正文 → 自动升 480', fields: { body1: longFiller, showAgreement: true } },
  { label: '插图 · 通知授权形态', fields: permission },
  {
    label: '插图 + 协议行(小弹窗上限 440 内抱内容)',
    fields: { ...permission, showAgreement: true },
  },
  {
    label: '插图 · 在线客服形态(无标题无正文 · 叠放双钮)',
    fields: {
      showIllustration: true,
      showTitle: false,
      showBody: false,
      showSecondary: true,
      stack: true,
    },
  },
  {
    label: '插图 + 长正文 → 480 正文区变短',
    fields: { showIllustration: true, body1: longFiller },
  },
];

export function paragraphsOf(panel: DialogPanel): string[] {
  const { showBody, body1, showBody2, body2, showBody3, body3 } = panel;
  const paragraphs = [body1, showBody2 ? body2 : '', showBody3 ? body3 : ''];
  // Empty texts drop out along with those switched off: 'First', 'Second' and a third that is off
  // give ['First', 'Second']. Without the body the list is empty, whatever the other switches say.
  return showBody ? paragraphs.filter(Boolean) : [];
}

export function promptOf(panel: DialogPanel, onLinkPress: () => void): DialogProps['prompt'] {
  // No prompt at all when switched off; with just the link off, the text stays and linkText is
  // undefined.
  if (!panel.showPrompt) return undefined;
  return {
    text: panel.promptText,
    linkText: panel.showLink ? panel.linkText : undefined,
    onLinkPress,
  };
}
