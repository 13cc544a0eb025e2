/*
 * Lays out the PinInput gallery page: the keyboard, display and code sheet blocks in that order,
 * each keeping its own state, then a closing block of text only.
 */
import { GalleryBlock } from '../frame/GalleryBlock';
import { GalleryPage } from '../frame/GalleryPage';
import { CodeSheetBlock } from './CodeSheetBlock';
import { DisplayBlock } from './DisplayBlock';
import { KeyboardBlock } from './KeyboardBlock';

/**
 * The note's figures follow from each other: six cells and five gaps give 6 × 48 + 5 × 11 = 343.
 * Likewise 76 with an error is 48 + 8 + 20 for the text line.
 */
export function DesignSystemPinInput() {
  return (
    <GalleryPage
      title="PinInput (src/components/src/PinInput)"
      note={
        '格子固定 48 × 48、圆角 8、background-form，间距 11；整行宽随内容并居中（6 格 = 343），' +
        '宽屏不拉伸，窄屏等比收缩。\n' +
        'Default / Active（1.5 蓝色内描边，1.5 × 22 光标）/ Filled / Error（background-error-subdued，' +
        '1 红描边，下方 8 处 body-md 红字）/ Disabled。\n' +
        'Mask 为 10 × 10 圆点，字符为 heading-md；位数由 length 决定（默认 6），不是变体。'
      }
      hasFields
    >
      <KeyboardBlock />
      <DisplayBlock />
      <CodeSheetBlock />
      <GalleryBlock
        heading="04 规格备忘 / 登记例外"
        note={
          '容器高 48，有错误文字时 76；没有错误时组件不留空位。\n' +
          'OTP 弹层按设计稿 05 节，贴着键盘（高度 = 键盘 + 内容）；出错时底部距离由 48 变为 20，腾出一行错误文字。\n' +
          '安全键盘、重发倒计时、「忘记支付密码」链接不属于组件，由页面组合；可点的纯文字都有 44 高的触控区，间距从触控区算起。\n' +
          '线上支付密码页（连边格子）已商定改为本组件的样式，等待排期；OTP 弹层与卡片 PIN 页也将迁移。'
        }
      />
    </GalleryPage>
  );
}
