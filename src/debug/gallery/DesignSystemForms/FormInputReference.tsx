/*
 * Draws a quick-reference panel for the props of FormInput. The text lives in one constant that
 * maps a group title to its lines, and the component walks that map once, giving each group a
 * title with one Note per line. It holds no state and takes no props, so changing the panel means
 * editing the constant.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { Heading } from '@/kit/text/Heading';
import { Text } from '@/kit/text/Text';
import { Note } from '../frame/Note';

/**
 * Groups appear in the order written here, since object entries keep insertion order for string
 * keys that are not whole numbers. The text is plain data that no type ties to FormInput, so a
 * changed prop must be edited here by hand.
 */
const groups: Readonly<Record<string, readonly string[]>> = {
  必填: ['control：useAppForm 返回的表单状态', 'name：字段在表单中的路径'],
  标签与提示: [
    'label：字段上方的标签，也用于必填提示',
    'subLabel：标签下方的说明',
    'placeholder：占位文字，默认为 "Please enter " 加标签',
    'placeholderTextColor：占位文字的颜色',
    'errorLabel：必填提示中代替 label',
  ],
  状态开关: [
    'isPassword：以 PasswordInput 绘制，优先于其他一切开关',
    'stripSpaces：输入时去除空白字符',
    'multiline：多行',
    'minHeight：最小高度，地址用 120，备注用 70；不设时从 48 起随内容增长',
    'isDisabled：置灰，不可编辑',
    'isReadOnly：不可编辑，文字颜色不变，底色表示已锁定',
    'showErrorBorder：由表单之外的校验状态显示红色边框',
  ],
  外观: ['bgColor：背景色', 'disabledBgColor：isDisabled 时的背景色'],
  插槽: [
    'left：文字之前的内容',
    'right：文字之后的内容',
    'importantForAutofill：Android 是否自动填充该字段',
  ],
  透传给文本框: [
    'maxLength：最大字符数',
    'keyboardType：键盘类型',
    'autoCapitalize："characters" 时，失焦后转为大写并去除首尾空格',
    'autoComplete：Android 自动填充的类型',
    'textContentType：iOS 自动填充的类型',
    'onChangeText：文字改变时调用',
    'onFocus：聚焦时调用',
    'onBlur：失焦时调用',
    'style：文字样式',
    'hideError：不显示错误文案',
  ],
};

/** What the text field of the forms takes, at a glance. */
export function FormInputReference() {
  // Title and line double as React keys, so a line must not occur twice within one group.
  return (
    <View style={styles.panel}>
      <Heading variant="heading-xs">FormInput props</Heading>
      {Object.entries(groups).map(([title, lines]) => (
        <View key={title} style={styles.group}>
          <Text variant="subtitle-sm">{title}</Text>
          {lines.map((line) => (
            <Note key={line}>{line}</Note>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: 16,
    padding: 16,
    borderRadius: radius.xs,
    backgroundColor: colors.background.default,
  },
  group: { gap: 4 },
});
