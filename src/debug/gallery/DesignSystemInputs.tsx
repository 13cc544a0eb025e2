/*
 * Builds the gallery page for the single-line, multi-line and password inputs. Two module
 * constants describe the page as data: a list of state samples, and the list of numbered blocks
 * that takes it in as its first entry; GalleryPage receives the latter. The samples are mostly
 * small wrapper components that hold their own text in state, so typing in one field leaves the
 * others alone. The constants create JSX while the module loads, which is why the wrappers are
 * function declarations further down: those are hoisted, whereas a const arrow function would not
 * yet be initialised.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { SearchIcon } from '@/design/icons/iconSet';
import { Dropdown } from '@/kit/choice/Dropdown';
import { Input, type InputProps } from '@/kit/inputs/Input';
import { PasswordInput } from '@/kit/inputs/PasswordInput';
import { Text } from '@/kit/text/Text';
import type { GalleryBlockProps } from './frame/GalleryBlock';
import { GalleryPage } from './frame/GalleryPage';

/**
 * Must stay above the blocks constant, which reads this array while the module loads. An entry
 * carries its live sample in children and, where useful, a line on how business code gets the same
 * result in usage.
 */
const stateParts: readonly GalleryBlockProps[] = [
  {
    heading:
      'Default → Active（点击聚焦，蓝色边框）→ Typing（有文字，出现清除按钮，失焦后隐藏）→ Filled',
    children: <DemoInput placeholder="Please input" clearable />,
  },
  {
    heading: 'error：红色边框；编辑时以蓝色聚焦边框为准',
    children: (
      <>
        <DemoInput placeholder="Please input" error />
        <Text color="text-error">Error text</Text>
      </>
    ),
    usage: '边框状态和清除按钮均为内置：<Input error clearable />',
  },
  {
    heading:
      'Phone code：前缀宽 74（下拉框的窄形态）+ 1 × 15 分隔线 + 输入框，间距 8；前缀是规范的例外，没有按钮形态',
    children: <PhoneCodeInput />,
    usage: '业务页面使用 FormPhoneSearchInput：前缀就是这个下拉框，并自带区号面板',
  },
  {
    heading: 'Currency：currency 属性绘制币种前缀和 1 × 15 分隔线',
    children: (
      <DemoInput currency="S$" keyboardType="numeric" placeholder="Please input" clearable />
    ),
    usage: 'FormInput 透传同名属性：<FormInput currency="S$" />',
  },
];

/**
 * An entry shows its sample through children or splits into parts with headings of their own;
 * block 9 has neither and consists of text alone. Block 3 overrides the look inline, for example a
 * height of 44 against the standard 48, and sets minHeight to the same 44 along with it. The
 * search sample in block 5 uses Input directly, without value or onChangeText, so there the typed
 * text is not kept in React state.
 */
const blocks: readonly GalleryBlockProps[] = [
  {
    heading: '0. 规范状态：默认外观即规范（高 48，圆角 8，表单底色，body-md 文字，蓝色光标）',
    parts: stateParts,
  },
  {
    heading: '1. 基础：value、placeholder、onChangeText',
    children: <DemoInput placeholder="输入点什么" />,
  },
  {
    heading: '2. disabled（不可编辑）',
    children: <DemoInput disabled placeholder="不可编辑" value="readonly value" />,
  },
  {
    heading: '3. containerStyle：尺寸、背景、边框、间距',
    parts: [
      {
        heading: '奖励计划账户编辑弹窗的样式',
        children: (
          <DemoInput
            placeholder="Please input"
            containerStyle={{
              height: 44,
              minHeight: 44,
              backgroundColor: colors.background.white,
              borderWidth: 1,
              borderColor: 'rgba(51, 102, 255, 0.20)',
              borderRadius: 6,
            }}
          />
        ),
      },
      {
        heading: '浮层样式：验证码和金额浮层',
        children: (
          <View style={{ padding: 12, backgroundColor: colors.background.default }}>
            <DemoInput
              placeholder="Please input"
              containerStyle={{ backgroundColor: 'transparent', paddingVertical: 0 }}
            />
          </View>
        ),
        usage:
          'containerStyle={{ height, paddingHorizontal, backgroundColor, borderColor, borderWidth, borderRadius }}',
      },
    ],
  },
  {
    heading: '4. style：文字样式，与平台 TextInput 一致',
    children: (
      <DemoInput
        placeholder="24 号大字"
        style={{ fontSize: 24, lineHeight: 32, color: colors.text.default, fontWeight: '600' }}
      />
    ),
    usage: 'style={{ fontSize, color, fontWeight, textAlign, letterSpacing }}',
  },
  {
    heading: '5. left / right 插槽',
    parts: [
      {
        heading: 'left：币种文字；清除按钮仅在聚焦且有文字时显示',
        children: (
          <DemoInput
            keyboardType="numeric"
            placeholder="0.00"
            clearable
            left={
              <Text fontSize={16} color="text-default">
                SGD
              </Text>
            }
          />
        ),
      },
      {
        heading: 'right：搜索图标',
        children: (
          <Input placeholder="搜索" right={<SearchIcon size="md" color="icon-secondary" />} />
        ),
        usage: '插槽两侧的间距由组件提供',
      },
    ],
  },
  {
    heading: '6. multiline：文字顶部对齐，上下各 14，高度随内容增长，边框状态与单行一致',
    children: (
      <DemoInput
        multiline
        containerStyle={{ minHeight: 80 }}
        placeholder="首行位置与单行文字相同；聚焦、错误、禁用的外观一致；最小高度由 containerStyle 决定"
      />
    ),
  },
  {
    heading: '7. PasswordInput：独立组件，带显示切换和清除',
    children: <DemoPasswordInput />,
    usage: "import { PasswordInput } from 'src/components/src/Input'",
    note: 'value 和 onChangeText 由调用方传入，但内部的文本框不受控：只有当 value 从外部改变时（快速登录填充、清除按钮），才用新文字重建文本框。Android 上短暂显示最后输入的字符，是平台对所有密码框的自带行为。',
  },
  {
    heading: '8. multiline + minHeight 120：表单字段多行用法的基础（申请地址；备注用 70）',
    children: (
      <DemoInput
        multiline
        containerStyle={{ minHeight: 120 }}
        placeholder="MAILING ADDRESS"
        maxLength={200}
        autoCapitalize="characters"
      />
    ),
    usage: '多行字段默认没有清除按钮；校验失败时同样显示红色边框',
  },
  {
    heading: '9. error',
    usage:
      'error 为内置属性，FormInput 校验失败时自动传入（多行同样）；只有 FormInput 的 showErrorBorder（来自表单之外的校验状态）仍通过 containerStyle 设置边框颜色',
  },
  { heading: '10. 契约', parts: [{ heading: 'Input', children: <InputContract /> }] },
];

/**
 * Only hands the prepared blocks to the page frame. Since they are built once at module level, a
 * re-render of the page passes the same array and the same elements again.
 */
export function DesignSystemInputs() {
  return (
    <GalleryPage title="Inputs (src/components/src/Input)" blocks={blocks} hasFields isWhite />
  );
}

/**
 * Turns the controlled Input into a sample that can be typed in. The incoming value is renamed and
 * serves only as the starting text.
 */
function DemoInput({ value: start = '', ...props }: InputProps) {
  // useState reads its argument on the first render only, so a later change of the value prop
  // would not reach the field. The disabled sample starts from "readonly value"; samples without a
  // value start empty.
  const [value, setValue] = useState(start);
  // The spread comes first so that the local value and setter win. An onChangeText given to this
  // wrapper is therefore replaced and never called.
  return <Input {...props} value={value} onChangeText={setValue} />;
}

/**
 * Keeps the password in state because PasswordInput takes value and onChangeText from its caller.
 * It does not go through DemoInput, which is bound to Input.
 */
function DemoPasswordInput() {
  const [value, setValue] = useState('');
  return <PasswordInput placeholder="请输入密码" value={value} onChangeText={setValue} />;
}

/**
 * Composes prefix, divider and field by hand, since this prefix is a dropdown and not the plain
 * text that the currency prop takes. With gaps of 8 the parts before the field take 74 + 8 + 1 + 8
 * = 91, so a row 343 wide leaves 252 for the number. The dropdown has a fixed value and no handler
 * here.
 */
function PhoneCodeInput() {
  return (
    <View style={styles.phone}>
      <Dropdown value="+65" style={styles.areaCode} />
      <View style={styles.divider} />
      <View style={styles.number}>
        <DemoInput keyboardType="phone-pad" placeholder="Mobile number" clearable />
      </View>
    </View>
  );
}

/**
 * These lines are also the React keys in InputContract, so each must be unique within its array.
 * The same text in the other array would not clash, because the two are mapped as separate lists.
 */
const contract = [
  '布局和外观：containerStyle',
  '文字样式：style',
  '状态：disabled、error',
  '清除按钮：clearable，仅在聚焦且有文字时显示，点击清空且不失焦',
  '插槽：left、right',
  '其余 TextInput 属性原样透传：keyboardType、multiline、maxLength、value',
];

const formerProps = [
  '不再接受旧组件库的样式简写：size、variant、bg、px、borderColor',
  '不再接受旧组件库的状态属性：isDisabled、isReadOnly、type="password"',
];

/**
 * Draws the accepted props first and the refused ones after them in the error colour. The mark is
 * added when drawing, so the strings above stay free of it.
 */
function InputContract() {
  return (
    <>
      {contract.map((line) => (
        <Text key={line}>{`✓ ${line}`}</Text>
      ))}
      {formerProps.map((line) => (
        <Text key={line} color="text-error">{`✗ ${line}`}</Text>
      ))}
    </>
  );
}

/**
 * The number wrapper needs flex: 1 to take the width left over by the fixed dropdown and divider.
 * These styles are declared last, which works because PhoneCodeInput reads them when it renders,
 * after the module has loaded.
 */
const styles = StyleSheet.create({
  phone: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  areaCode: { width: 74 },
  divider: { width: 1, height: 15, backgroundColor: colors.borderDivider.strong },
  number: { flex: 1 },
});
