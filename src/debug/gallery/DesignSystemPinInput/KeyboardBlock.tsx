/*
 * Lets PinInput collect digits by itself and report them through onChangeText, while this
 * component keeps the value and the props under test. The chips change those props, fill or empty
 * the value from outside, and reach the focus methods through a ref. A code line prints the state
 * that the cells were last given.
 */
import { useRef, useState } from 'react';
import { PinInput, type PinInputHandle } from '@/kit/inputs/PinInput';
import { Chip } from '../controls/Chip';
import { ChipRow } from '../controls/ChipRow';
import { GalleryBlock } from '../frame/GalleryBlock';
import { Note } from '../frame/Note';
import { CODE_ERROR, PASSWORD_ERROR } from './sampleErrors';

/** "text" comes with a message, "bare" without one. */
type ErrorMode = 'off' | 'text' | 'bare';

/**
 * Pressing the Error chip walks off, text, bare and back to off. "as const" keeps the entries as
 * literals, so a lookup fits ErrorMode and not just string.
 */
const nextErrorMode = { off: 'text', text: 'bare', bare: 'off' } as const;

/** Cells that the system's keyboard types into. */
export function KeyboardBlock() {
  // Null until the cells are mounted, hence the optional calls in the two ref chips.
  const cells = useRef<PinInputHandle>(null);
  const [value, setValue] = useState('');
  const [length, setLength] = useState(6);
  const [mask, setMask] = useState(false);
  const [errorMode, setErrorMode] = useState<ErrorMode>('off');
  const [disabled, setDisabled] = useState(false);

  // Receives the whole new value, not one digit, so it replaces the old one. The fill and Clear
  // chips call setValue directly and therefore leave the error mode as it was.
  const type = (digits: string) => {
    setErrorMode('off');
    setValue(digits);
  };
  // Empties the value along with the change, so that six digits are not left over for four cells.
  const changeLength = () => {
    setLength(length === 6 ? 4 : 6);
    setValue('');
  };
  // Picked by mask, but handed over in "text" mode alone.
  const errorText = mask ? PASSWORD_ERROR : CODE_ERROR;
  const readout = `value="${value}" length=${length} mask=${mask} error=${errorMode} disabled=${disabled}`;

  return (
    <GalleryBlock
      heading="01 系统键盘模式（传 onChangeText）"
      note={
        '点按整行获得焦点并唤起数字键盘；只收数字，超出位数的截掉。光标跟随真实焦点与已输入的位数。\n' +
        '用户重新输入时，组件自行撤下 Error 状态（清空 value 不算）。'
      }
      layout="cards"
      previews={[
        {
          element: (
            <PinInput
              ref={cells}
              value={value}
              length={length}
              onChangeText={type}
              mask={mask}
              disabled={disabled}
              error={errorMode === 'bare'}
              errorText={errorMode === 'text' ? errorText : undefined}
              textInputProps={{ autoComplete: 'sms-otp', textContentType: 'oneTimeCode' }}
            />
          ),
        },
      ]}
    >
      <Note isCode>{readout}</Note>
      <ChipRow>
        <Chip label={`Mask: ${mask ? 'yes' : 'no'}`} onPress={() => setMask(!mask)} />
        <Chip
          label={`Error: ${errorMode}`}
          onPress={() => setErrorMode(nextErrorMode[errorMode])}
        />
        <Chip
          label={`Disabled: ${disabled ? 'on' : 'off'}`}
          onPress={() => setDisabled(!disabled)}
        />
        <Chip label={`length: ${length}`} onPress={changeLength} />
        <Chip label="填满" onPress={() => setValue('123456'.slice(0, length))} />
        <Chip label="Clear" onPress={() => setValue('')} />
        <Chip label="ref.focus()" onPress={() => cells.current?.focus()} />
        <Chip label="ref.blur()" onPress={() => cells.current?.blur()} />
      </ChipRow>
    </GalleryBlock>
  );
}
