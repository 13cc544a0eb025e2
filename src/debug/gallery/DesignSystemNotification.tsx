/*
 * Builds the gallery page for the Notification bar from data. Four base bars, one per type, are
 * combined with small prop fragments for closing and for an action, and a helper turns such bars
 * into a captioned preview. The resulting blocks go to GalleryPage, followed by a Contract section
 * with the call signature and the recorded exceptions. The blocks are computed while the module
 * loads, so the base bars, fragments and helper have to be declared before them.
 */
import { Notification, type NotificationProps } from '@/kit/display/Notification';
import { Box } from '@/kit/layout/Box';
import { VStack } from '@/kit/layout/VStack';
import { Contract } from './frame/Contract';
import type { GalleryBlockProps } from './frame/GalleryBlock';
import { GalleryPage } from './frame/GalleryPage';
import type { Preview } from './frame/PreviewCells';

const doNothing = () => {};

/**
 * The const assertion keeps type as the literal 'info'. Without it the property would widen to
 * string, and spreading the object into a bar would no longer satisfy NotificationProps. The same
 * holds for the three below.
 */
const info = { type: 'info', message: '账单日为每月 15 日' } as const;
const success = { type: 'success', message: '还款成功，额度已恢复' } as const;
const warning = { type: 'warning', message: '还款处理中，预计 1 个工作日内到账' } as const;
const error = { type: 'error', message: '还款失败，余额不足' } as const;

/**
 * The four types in matrix order, used whole for the previews where the bars share the same
 * extras.
 */
const bars: readonly NotificationProps[] = [info, success, warning, error];
/**
 * A fragment to spread over a bar: passing onClose is what turns the close cross on, as there is
 * no separate flag for it.
 */
const closable = { onClose: doNothing };
/**
 * The counterpart for the action. Label and handler are produced together, so a sample cannot get
 * one without the other.
 */
const withAction = (buttonLabel: string) => ({ buttonLabel, onButtonPress: doNothing });

/**
 * Takes bars as rest arguments and stacks them with a gap of 8 under one caption, which may be
 * undefined. The bar's type is the React key, so a single preview may hold a given type only once;
 * two info bars need two previews. As a const arrow function called during module load, it must
 * stay above the blocks.
 */
const barPreview = (caption: string | undefined, ...shown: NotificationProps[]): Preview => ({
  caption,
  element: (
    <VStack style={{ gap: 8 }}>
      {shown.map((bar) => (
        <Notification key={bar.type} {...bar} />
      ))}
    </VStack>
  ),
});

/**
 * In the spreads later props win, so fragments come after the base bar. The "Button = on" preview
 * lists its bars singly because the labels differ by type, while "Close = on" can map over all
 * four. The "off" samples in 02 pass the base bar untouched, which shows that leaving the props
 * out is the same as off. The white card in 04 is written out because barPreview has no place for
 * a surrounding Box.
 */
const blocks: readonly GalleryBlockProps[] = [
  {
    heading: '01 Type × Close / Button 全矩阵',
    previews: [
      barPreview('Close = off · Button = off（默认）', ...bars),
      barPreview('Close = on', ...bars.map((bar) => ({ ...bar, ...closable }))),
      barPreview(
        'Button = on',
        { ...info, ...withAction('查看') },
        { ...success, ...withAction('查看') },
        { ...warning, ...withAction('详情') },
        { ...error, ...withAction('重试') },
      ),
    ],
  },
  {
    heading: '02 三个布尔各关一次',
    previews: [
      barPreview('Show Status Icon = off（登记例外 04：没有图标，四种类型难以区分，慎用）', {
        ...error,
        ...closable,
        showStatusIcon: false,
      }),
      barPreview('Show Close = off ≡ Trailing=None', info),
      barPreview('Show Button = off ≡ Trailing=None', success),
    ],
  },
  {
    heading: '02b Button 与 Close 并存',
    note: '规格改版后，Trailing 是两个可以并存的布尔：按钮在前，叉在后，文案、按钮、叉之间各 8。通知权限引导条同时给出「允许」和关闭。',
    previews: [
      barPreview(undefined, {
        type: 'warning',
        message: '开启通知，及时收到账单与还款提醒',
        ...withAction('允许'),
        ...closable,
      }),
    ],
  },
  {
    heading: '03 两行：顶部对齐，超出两行截断',
    previews: [
      barPreview(
        undefined,
        {
          type: 'info',
          message: '本期账单已生成，请在到期日前完成还款，以免产生滞纳金和利息',
          ...closable,
        },
        {
          type: 'error',
          message:
            '还款失败：付款账户余额不足，请充值后重试，或换用其他账户还款；若款项已从账户扣除，将在三个工作日内原路退回，请留意银行短信通知',
          ...closable,
        },
        {
          type: 'warning',
          message: '文案折行时，操作和叉留在首行 20 高的槽里，不随第二行下沉',
          ...withAction('去开启'),
          ...closable,
        },
      ),
    ],
  },
  {
    heading: '04 与容器搭配（登记例外 04：底色与页面底、白底几乎无差，靠图标区分）',
    previews: [
      barPreview('页面底色（background.default #F8F9FE）', info),
      {
        caption: '白色卡片',
        element: (
          <Box card style={{ paddingVertical: 16 }}>
            <Notification {...info} />
          </Box>
        ),
      },
    ],
  },
];

/**
 * Display text only, so nothing checks it against the real props. Line breaks and indentation
 * inside the template literal are kept, and the braces stay literal because no dollar sign
 * precedes them.
 */
const signature = `<Notification
  type="info"  // success | warning | error
  message={…}
  showStatusIcon={true}
  onClose={…}
  buttonLabel="…"
  onButtonPress={…}
  style={…}
/>
// Close / Button：两个布尔，默认都关，可以并存`;

const exceptions = [
  '四个状态图标和关闭叉是设计稿导出的矢量（14 和 16），状态图标居中于 16 × 20 的槽；info 图标先用默认图标色，等 info 的图标色 token。',
  '尾部操作不是 Button 的一个尺寸（已决定不增加 26 高的档），而是 caption-md 12 的行内可点文字。',
  '状态色文字未达到 AA 对比度，四种底色几乎无差；两条都登记在规格第 04 节。',
];

export function DesignSystemNotification() {
  return (
    <GalleryPage
      title="Notification (src/components/src/Notification)"
      note="343 × 40（单行）/ 60（两行），顶部对齐；圆角 8；上下 padding 10，左右 16。四种类型（info / success / warning / error）× 两个布尔 Close、Button，默认都关，可以同时打开。文案 body-md，最多两行，超出省略。文案与尾部元素之间、按钮与叉之间各 8。"
      blocks={blocks}
    >
      <Contract signature={signature} notesTitle="登记例外(与规格对齐):" notes={exceptions} />
    </GalleryPage>
  );
}
