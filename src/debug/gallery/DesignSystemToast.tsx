/*
 * Shows a gallery page of buttons that each raise a toast, above a numbered list of usage rules.
 * The trigger tables are plain data: a Triggers element turns each entry into a button, and a
 * press either hands the options straight to the toast host or runs a function that drives the
 * host through two steps. Both two-step functions remember the id of their first toast and finish
 * from a timer.
 */
import type { Toast, ToastOptions } from '@/kit/overlays/createToastHost';
import { useToast } from '@/kit/overlays/useToast';
import { Text } from '@/kit/text/Text';
import { ButtonColumn } from './frame/ButtonColumn';
import type { GalleryBlockProps } from './frame/GalleryBlock';
import { GalleryPage } from './frame/GalleryPage';

const PAIR_DELAY_MS = 1500;
const LOADING_MS = 3000;

type Trigger = {
  label: string;
  /**
   * Options suffice for a single toast. A function receives the host itself, for a sequence that
   * needs the id of an earlier toast.
   */
  show: ToastOptions | ((toast: Toast) => void);
};

const liteTriggers: readonly Trigger[] = [
  { label: '最短单行 · 已复制', show: { title: '已复制' } },
  { label: '一行接近上限', show: { title: '网络异常,请稍后重试。' } },
  {
    label: '自动换行 · 两行',
    show: { title: '验证码已发送到您的手机,请注意查收并在 60 秒内输入。' },
  },
  {
    label: '超长(三行以上,不硬裁)',
    show: {
      title:
        '这是一段用来验证超长文案的示例：组件本身不会裁剪文字，多少行都会完整显示；但调用方仍应把文案控制在两行以内，以免遮挡页面内容。',
    },
  },
];

/**
 * The two functions named here are declared further down, which works because function
 * declarations are hoisted; as const arrows they would not exist yet when this table is built.
 */
const blockTriggers: readonly Trigger[] = [
  {
    label: '加载中 · 三字 88×88(3s 后自动关)',
    show: { title: '加载中', isLoading: true, duration: LOADING_MS },
  },
  {
    label: '加载中 · 无文案 也是 88×88(应用内加载的写法)',
    show: { isLoading: true, duration: LOADING_MS },
  },
  {
    label: '加载中 · 长文案按 279 撑开',
    show: { title: '正在为您提交申请,请稍候', isLoading: true, duration: LOADING_MS },
  },
  { label: '操作完成 · 静态对勾', show: { title: '已完成', isSuccess: true } },
  { label: '成对使用 · 加载中 1.5s 后原地换对勾', show: swapLoadingForSuccess },
  {
    label: '成对使用 · close(loading) 紧接 show(success)(PwdVerify 写法)',
    show: closeLoadingThenShowSuccess,
  },
];

const paymentTriggers: readonly Trigger[] = [
  {
    label: 'Payment loading · logo + 三点(3s 后自动关)',
    show: { payment: true, duration: LOADING_MS },
  },
];

// Toasts belong to the application: the second of a pair comes even if this page has been left.

function swapLoadingForSuccess(toast: Toast) {
  const id = toast.show({ title: '提交中', isLoading: true, duration: null });
  // Passing the first toast's id makes this call address that toast rather than ask for another.
  // With PAIR_DELAY_MS it runs 1500 ms after the press.
  setTimeout(() => toast.show({ id, title: '已提交', isSuccess: true }), PAIR_DELAY_MS);
}

function closeLoadingThenShowSuccess(toast: Toast) {
  const id = toast.show({ isLoading: true, duration: null });
  setTimeout(() => {
    // The close names the loading toast by id and comes first, so it can't touch the success
    // toast, which is shown without an id of its own.
    toast.close(id);
    toast.show({ title: '已完成', isSuccess: true });
  }, PAIR_DELAY_MS);
}

const rules = [
  '文案控制在两行以内；这由调用方保证，组件不裁剪。',
  'Toast 只反馈结果：不放按钮、链接或关闭图标。',
  '三种类型：文字 = 即时的结果提示；加载中 = 等待服务端返回；完成 = 强成功确认。失败没有自己的方块和颜色，需要状态色时用结果页或通知条。',
  '加载中必须配合防重复提交和超时兜底（加载中的 Toast 默认 15 秒后自动关闭）。',
  '加载中被结果替换是正常流程；同一时间只显示一个 Toast，新的替换旧的，不堆叠也不排队。',
  '位置和动画（包括加载图标的旋转）属于页面级宿主 ToastProvider，不属于 Toast 的内容。',
];

const blocks: readonly GalleryBlockProps[] = [
  {
    heading: 'Toast · Lite（设计稿：轻提示）',
    note: '圆角 12；内边距上下 16、左右 20；最大宽 279，最小高 52，随内容收缩；文字 14/20，白色居中；背景为不透明的黑色。允许超过两行，不裁剪，长文案也放得下。',
    parts: [{ heading: 'Layer 1 · Lite 触发', children: <Triggers triggers={liteTriggers} /> }],
  },
  {
    heading: 'Toast · 方块（设计稿：加载中 / 操作完成）',
    note: '内容纵向排列，四边内边距 16，间距 8；最小 88 × 88，最大宽 279，圆角 12；加载和完成图标 24，白色。三个字时正好是 88 × 88；无文案时仍是 88 × 88，图标居中；更长的文案撑宽到 279 后换行。加载图标匀速旋转（由宿主驱动），完成图标静止。成对使用时同一个方块原地换图标，不移动也不改变大小。没有失败方块：失败用结果页或通知条。',
    parts: [
      { heading: 'Layer 2 · 方块触发', children: <Triggers triggers={blockTriggers} /> },
      {
        heading: 'Layer 2b · payment（项目自有变体，设计稿中没有）',
        children: <Triggers triggers={paymentTriggers} />,
      },
    ],
  },
  {
    heading: '使用规则(设计侧硬约束)',
    layout: 'cards',
    previews: [{ element: <Rules /> }],
  },
];

export function DesignSystemToast() {
  return <GalleryPage blocks={blocks} />;
}

function Triggers({ triggers }: { triggers: readonly Trigger[] }) {
  const toast = useToast();
  const buttons = triggers.map(({ label, show }) => ({
    label,
    // The host comes from the hook above, since a hook can't be called inside a press handler.
    onPress: () => (typeof show === 'function' ? show(toast) : toast.show(show)),
  }));
  return <ButtonColumn buttons={buttons} />;
}

function Rules() {
  // The text doubles as the key, so no two rules may be equal; index 0 is printed as "1.".
  return rules.map((rule, index) => (
    <Text key={rule} variant="body-md">
      {`${index + 1}. ${rule}`}
    </Text>
  ));
}
