/*
 * Drives the code cells from outside: this component holds the value and passes no onChangeText,
 * so the cells draw whatever state it gives them. The digit, backspace and Clear chips change the
 * value, the other chips flip one prop each, and the code line under the preview prints all four
 * states after each render.
 */
import { useState } from 'react';
import { PinInput } from '@/kit/inputs/PinInput';
import { Chip } from '../controls/Chip';
import { ChipRow } from '../controls/ChipRow';
import { GalleryBlock } from '../frame/GalleryBlock';
import { Note } from '../frame/Note';
import { PASSWORD_ERROR } from './sampleErrors';

const LENGTH = 6;

/** Cells that only show what is typed elsewhere: here by the buttons under them. */
export function DisplayBlock() {
  const [value, setValue] = useState('');
  const [active, setActive] = useState(true);
  const [hasError, setError] = useState(false);
  // Goes to the cells alone; the chips still change the value while it is on.
  const [disabled, setDisabled] = useState(false);

  // Entering a digit also drops the error, while backspace and Clear leave it standing.
  const type = (digit: string) => {
    setError(false);
    // Digits past LENGTH are cut: with "123456" held, a 7 makes "1234567", which slice brings back
    // to "123456".
    setValue((value + digit).slice(0, LENGTH));
  };
  const readout = `value="${value}" active=${active} error=${hasError} disabled=${disabled}`;

  return (
    <GalleryBlock
      heading="02 展示模式（不传 onChangeText，外部键盘驱动）"
      note={
        '支付密码由页面上的安全键盘持有 value，组件只负责画；光标跟随 active（默认开）。\n' +
        '这里用按钮代替安全键盘。'
      }
      layout="cards"
      previews={[
        {
          element: (
            <PinInput
              value={value}
              length={LENGTH}
              mask
              active={active}
              disabled={disabled}
              errorText={hasError ? PASSWORD_ERROR : undefined}
            />
          ),
        },
      ]}
    >
      <Note isCode>{readout}</Note>
      <ChipRow>
        {[...'1234567890'].map((digit) => (
          <Chip key={digit} label={digit} onPress={() => type(digit)} />
        ))}
        <Chip label="⌫" onPress={() => setValue(value.slice(0, -1))} />
        <Chip label={`active: ${active ? 'on' : 'off'}`} onPress={() => setActive(!active)} />
        <Chip label={`Error: ${hasError ? 'on' : 'off'}`} onPress={() => setError(!hasError)} />
        <Chip
          label={`Disabled: ${disabled ? 'on' : 'off'}`}
          onPress={() => setDisabled(!disabled)}
        />
        <Chip label="Clear" onPress={() => setValue('')} />
      </ChipRow>
    </GalleryBlock>
  );
}
