/*
 * Demonstrates the form inputs and checkboxes on one live form, with a numbered block for each
 * feature. DesignSystemForms creates the form, and fieldBlocks binds the fields to it through its
 * control. Three of the blocks also print what the form stores, by way of StoredValue, so the
 * effect on the data can be seen beside the field. Nothing is submitted.
 */
import type { Control, UseFormReturn } from 'react-hook-form';
import { colors } from '@/design/colors';
import { MaterialIcons, SearchIcon } from '@/design/icons/iconSet';
import { FormCheckbox, FormInput, useAppForm, useWatchAppForm } from '@/forms/form';
import type { FormInputProps } from '@/forms/form/FormInput';
import { Button } from '@/kit/buttons/Button';
import { Pressable } from '@/kit/layout/Pressable';
import { Text } from '@/kit/text/Text';
import type { GalleryBlockProps } from '../frame/GalleryBlock';
import { GalleryPage } from '../frame/GalleryPage';
import { Note } from '../frame/Note';
import { FormInputReference } from './FormInputReference';

/**
 * Gives DemoValues its keys, so a new demo field has to be added here before a block can name it.
 * The values are all strings, the checkboxes included: they store "Y" or "N" and not a boolean.
 * checkboxReverse starts as "Y", which for a reversed box means not ticked.
 */
const defaultValues = {
  basic: '',
  basicReadonly: 'read-only preset value',
  password: '',
  stripSpaces: '',
  passwordStripSpaces: '',
  multilineTall: '',
  leftSlot: '',
  rightSlot: '',
  leftAndRight: '',
  customBg: '',
  customDisabledBg: 'disabled state',
  errorLabelDemo: '',
  subLabelDemo: '',
  checkbox: 'N',
  checkboxReverse: 'Y',
  illegalCombo: '',
};

type DemoValues = typeof defaultValues;

export function DesignSystemForms() {
  // With onBlur, a field is validated when it loses focus and not while the user is still typing
  // for the first time.
  const form = useAppForm<DemoValues>({ mode: 'onBlur', defaultValues });
  return (
    <GalleryPage title="Forms (features/Form/*)" blocks={fieldBlocks(form)} hasFields isWhite>
      <FormInputReference />
    </GalleryPage>
  );
}

/**
 * A plain function, not a component: it is called on every render of the page and uses no hooks.
 * It needs the form's control for binding, and setError for the block that raises an error by
 * hand.
 */
function fieldBlocks({ control, setError }: UseFormReturn<DemoValues>): GalleryBlockProps[] {
  // Makes the previews part of a block, to be spread in beside its heading. One preview comes out
  // per field given, so the block on background colours, which passes two, gets two. Callers leave
  // control out, which the type enforces, because it is filled in here.
  const inputs = (...fields: Omit<FormInputProps<DemoValues>, 'control'>[]) => ({
    previews: fields.map((field) => ({ element: <FormInput control={control} {...field} /> })),
  });

  // Each field has a name of its own, so typing in one block does not change another; two blocks
  // with the same name would share a value. In block 11 the button raises a "required" error
  // without a message, which leaves the wording to the field: it reads "Please enter the phone
  // number", from errorLabel and not from the label on display. In blocks 13 and 14 the same tick
  // stores opposite values, "Y" in the first and "N" in the second.
  return [
    {
      heading: '1. 基础用法',
      ...inputs({ name: 'basic', label: 'Full Name', placeholder: 'Enter your name' }),
    },
    {
      heading: '2. isReadOnly：业务锁定，不可编辑，文字保持正常颜色；置灰用 isDisabled',
      ...inputs({
        name: 'basicReadonly',
        label: 'Locked field',
        defaultValue: defaultValues.basicReadonly,
        isReadOnly: true,
      }),
    },
    {
      heading: '3. isPassword',
      note: '由 PasswordInput 绘制，不去除空格。',
      ...inputs({
        name: 'password',
        label: 'Password',
        placeholder: '8+ chars',
        isPassword: true,
        maxLength: 32,
      }),
    },
    {
      heading: '4. stripSpaces',
      ...inputs({
        name: 'stripSpaces',
        label: 'Username (no spaces)',
        placeholder: "try typing 'foo bar' — spaces will disappear",
        stripSpaces: true,
      }),
      children: <StoredValue control={control} name="stripSpaces" />,
    },
    {
      heading: '5. isPassword + stripSpaces',
      note: '取代了原来单独的无空格密码组件。',
      ...inputs({
        name: 'passwordStripSpaces',
        label: 'Password (no spaces)',
        placeholder: 'Space is stripped even in masked input',
        isPassword: true,
        stripSpaces: true,
      }),
    },
    {
      heading: '6. multiline + minHeight 120',
      note: '文字顶部对齐，用于地址和备注字段。',
      ...inputs({
        name: 'multilineTall',
        label: 'Address',
        placeholder: 'Multi-line address, top-aligned, grows past 120px',
        multiline: true,
        minHeight: 120,
        maxLength: 200,
      }),
    },
    {
      heading: '7. left 插槽',
      note: '插槽两侧的间距由字段提供。',
      ...inputs({
        name: 'leftSlot',
        label: 'Amount',
        placeholder: '0.00',
        keyboardType: 'numeric',
        left: (
          <Text fontSize={14} color="text-default" fontWeight="500">
            S$
          </Text>
        ),
      }),
    },
    {
      heading: '8. right 插槽',
      ...inputs({
        name: 'rightSlot',
        label: 'Search',
        placeholder: 'Type to search…',
        right: <SearchIcon size="md" color="icon-secondary" />,
      }),
    },
    {
      heading: '9. left + right',
      note: '单行字段默认可清除，因此自带的清除按钮仍会出现。',
      ...inputs({
        name: 'leftAndRight',
        label: 'Amount + clear',
        placeholder: '0.00',
        keyboardType: 'numeric',
        left: <Text variant="body-md">USD</Text>,
        right: (
          <Pressable accessibilityLabel="Cancel">
            <MaterialIcons name="cancel" size={18} color={colors.text.sec} />
          </Pressable>
        ),
      }),
    },
    {
      heading: '10. 背景色：bgColor / disabledBgColor',
      ...inputs(
        {
          name: 'customBg',
          label: 'Custom background',
          placeholder: 'pale purple',
          bgColor: '#F3F0FF',
        },
        {
          name: 'customDisabledBg',
          label: 'Disabled with custom bg',
          defaultValue: defaultValues.customDisabledBg,
          isDisabled: true,
          disabledBgColor: '#F5F5F5',
        },
      ),
    },
    {
      heading: '11. errorLabel',
      note: '用于 FormPhoneSearchInput 这类自带标签的包装组件：内部字段的必填提示需要另一种说法。',
      ...inputs({
        name: 'errorLabelDemo',
        label: 'Displayed label',
        errorLabel: 'the phone number',
        placeholder: '必填提示使用 errorLabel',
      }),
      children: (
        <Button
          variant="secondary"
          size="md"
          onPress={() => setError('errorLabelDemo', { type: 'required' })}
        >
          触发必填校验
        </Button>
      ),
    },
    {
      heading: '12. subLabel',
      ...inputs({
        name: 'subLabelDemo',
        label: 'Full name',
        subLabel: 'As it appears on your ID',
        placeholder: 'TAN MEI LING',
      }),
    },
    {
      heading: '13. FormCheckbox：默认（选中 = "Y"）',
      children: (
        <>
          <FormCheckbox
            control={control}
            name="checkbox"
            defaultValue="N"
            label="I agree to the terms"
          />
          <StoredValue control={control} name="checkbox" />
        </>
      ),
    },
    {
      heading: '14. FormCheckbox reverse（选中 = "N"，用于退出类选项）',
      note: '取代了原来单独的反向勾选组件。',
      children: (
        <>
          <FormCheckbox
            control={control}
            name="checkboxReverse"
            reverse
            defaultValue="Y"
            label={'I do NOT want marketing emails (opt-out — checked means "N")'}
          />
          <StoredValue control={control} name="checkboxReverse" />
        </>
      ),
    },
    {
      heading: '15. isPassword + multiline',
      note: '绘制为单行的 PasswordInput，multiline 不起作用。',
      ...inputs({
        name: 'illegalCombo',
        label: 'Illegal combo',
        placeholder: 'isPassword wins; multiline ignored',
        isPassword: true,
        multiline: true,
      }),
    },
  ];
}

/**
 * The name is limited to the keys of the demo form, so a misspelt field does not compile.
 */
type StoredValueProps = { control: Control<DemoValues>; name: keyof DemoValues };

/**
 * Prints the stored value as JSON, whose quotes make an empty text visible as "" and would show
 * stray spaces: typing "foo bar" into the stripping field prints "foobar".
 */
function StoredValue({ control, name }: StoredValueProps) {
  // Watches a single field from inside this small component, so the page component does not have
  // to follow the values itself.
  const value = useWatchAppForm({ control, name });
  // A field without a default starts out without any value.
  return <Note isCode>{`当前值：${JSON.stringify(value ?? '')}`}</Note>;
}
