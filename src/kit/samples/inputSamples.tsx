/*
 * Gathers text fields, search bars, password and PIN inputs and the number keypad into one list of
 * titled samples. The inputs take their text from a prop, so small wrappers hold that text in
 * state and feed it back on each change, which makes the samples editable. Samples for a fixed
 * look use the bare input with a constant value. In the keypad samples the PIN boxes just display,
 * and the text comes from the keys.
 */
import { useState } from 'react';
import { colors } from '@/design/colors';
import { Input, type InputProps } from '../inputs/Input';
import { KeyboardMainNumber } from '../inputs/KeyboardMainNumber';
import { PasswordInput } from '../inputs/PasswordInput';
import { PinInput, type PinInputProps } from '../inputs/PinInput';
import { SearchBar, type SearchBarProps } from '../inputs/SearchBar';
import { Box } from '../layout/Box';
import { VStack } from '../layout/VStack';
import { Text } from '../text/Text';
import { longTexts } from './longTexts';
import type { Sample } from './Sample';

/**
 * The caller's value is renamed to start because it is just the first text; later changes to that
 * prop are ignored. The value and onChangeText come after the spread, so the wrapper's state wins
 * over a handler from the caller.
 */
function TypedInput({ value: start = '', ...props }: InputProps) {
  const [value, setValue] = useState(start);
  return <Input {...props} value={value} onChangeText={setValue} />;
}

/**
 * The placeholder stands before the spread and can be replaced by a caller, while value and
 * onChangeText stand after it and cannot. The props are partial because the wrapper supplies those
 * itself.
 */
function TypedSearch({ value: start = '', ...props }: Partial<SearchBarProps>) {
  const [value, setValue] = useState(start);
  return <SearchBar placeholder="Search / 搜索" {...props} value={value} onChangeText={setValue} />;
}

/**
 * The text is owned outside the input, and the link empties it without any typing. This shows
 * whether the field follows its prop, so the state starts filled to give the reset something to
 * clear.
 */
function ResettablePassword() {
  const [password, setPassword] = useState('correct horse');
  return (
    <VStack style={{ gap: 8 }}>
      <PasswordInput placeholder="Password" value={password} onChangeText={setPassword} />
      <Text color="text-link" onPress={() => setPassword('')}>
        Reset from outside
      </Text>
    </VStack>
  );
}

/**
 * Without a value the PIN starts empty; with "12" and a length of 4 it starts half filled and can
 * be typed on.
 */
function TypedPin({ value: start = '', ...props }: Partial<PinInputProps>) {
  const [value, setValue] = useState(start);
  return <PinInput {...props} value={value} onChangeText={setValue} />;
}

/**
 * The updater functions work on the latest text, so quick presses in a row do not overwrite each
 * other. Text is cut to six characters after a key is added, and deleting from an empty text
 * leaves it empty. The point is taken out for the PIN boxes but stays in the state and counts
 * towards the six: "12.34" shows as "1234".
 */
function KeypadEntry({ isSpread = false }) {
  const [typed, setTyped] = useState('');
  return (
    <Box style={{ gap: 12, padding: 8, backgroundColor: colors.background.highlight }}>
      <PinInput value={typed.replace('.', '')} mask={isSpread} />
      <KeyboardMainNumber
        setValue={(key) => setTyped((text) => (text + key).slice(0, 6))}
        deleteValue={() => setTyped((text) => text.slice(0, -1))}
        hideHot={isSpread}
        layout={isSpread ? { keyHeight: 50, gap: 3 } : undefined}
      />
    </Box>
  );
}

export const inputSamples: readonly Sample[] = [
  {
    title: 'Input: states',
    element: (
      <VStack style={{ gap: 12 }}>
        <TypedInput placeholder="Placeholder / 请输入" clearable />
        <TypedInput value="Text with a clear control 文字" clearable />
        <TypedInput value="Read-only" readOnly />
        <TypedInput value="Disabled" disabled />
        <Input placeholder="Disabled and empty" disabled />
        <TypedInput value="In error" error />
        <TypedInput value={longTexts.en} clearable />
      </VStack>
    ),
  },
  {
    title: 'Input: slots and several lines',
    element: (
      <VStack style={{ gap: 12 }}>
        <TypedInput currency="SGD" value="1,234.50" keyboardType="decimal-pad" clearable />
        <TypedInput currency="SGD" value="1,234.50" disabled />
        <TypedInput
          left={<Text variant="body-md">+65</Text>}
          right={<Text color="text-link">Get code</Text>}
          value="8123 4567"
        />
        <TypedInput multiline numberOfLines={4} value={longTexts.en} />
        <TypedInput multiline numberOfLines={3} placeholder="请输入备注" />
      </VStack>
    ),
  },
  {
    title: 'SearchBar',
    element: (
      <VStack style={{ gap: 12 }}>
        <TypedSearch />
        <TypedSearch value="Singapore 新加坡" />
        <TypedSearch value="On a sheet" surface="on-sheet" />
        <TypedSearch value="Disabled" disabled />
      </VStack>
    ),
  },
  {
    title: 'PasswordInput',
    element: (
      <VStack style={{ gap: 12 }}>
        <ResettablePassword />
        <PasswordInput placeholder="请输入密码" error />
        <PasswordInput value="disabled" disabled />
      </VStack>
    ),
  },
  {
    title: 'PinInput',
    element: (
      <VStack style={{ gap: 16 }}>
        <TypedPin />
        <TypedPin value="123" mask />
        <TypedPin value="12" length={4} />
        <PinInput
          value="123456"
          errorText="Incorrect OTP. Please try again 验证码错误，请重新输入"
        />
        <PinInput value="1234" mask error />
        <PinInput value="12" />
        <PinInput value="12" disabled />
        <Box style={{ width: 240 }}>
          <PinInput value="1234" />
        </Box>
      </VStack>
    ),
  },
  { title: 'KeyboardMainNumber: compact', element: <KeypadEntry /> },
  { title: 'KeyboardMainNumber: spread, without the point', element: <KeypadEntry isSpread /> },
];
