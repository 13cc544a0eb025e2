/*
 * Lets the reader open the OTP sheet and see its error state without a server. A chip opens it
 * through useDisclose, and the sheet stays mounted with show switching. Submitting returns a
 * promise rejected with an object whose msg holds the error text; resending reports success at
 * once by calling onSent.
 */
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { useDisclose } from '@/kit/overlays/useDisclose';
import { Chip } from '../controls/Chip';
import { ChipRow } from '../controls/ChipRow';
import { GalleryBlock } from '../frame/GalleryBlock';
import { CODE_ERROR } from './sampleErrors';

/** The code sheet, which finds every code wrong. */
export function CodeSheetBlock() {
  const { isOpen, onOpen, onClose } = useDisclose();
  return (
    <GalleryBlock
      heading="03 场景：OTP 弹层（OTPInputPanel）"
      note={
        '弹层贴着键盘，起始高 596；键盘出现后，高度 = 内容实际高度 + 键盘高度，只增不减。\n' +
        '重发按钮距键盘 48，出错时 20；上限为屏高 − 顶部安全区 − 24，超出后内容滚动。\n' +
        '输满 6 位必定报错，用来看出错时的高度。'
      }
    >
      <ChipRow>
        <Chip label="打开弹层" onPress={onOpen} />
      </ChipRow>
      <OTPInputPanel
        show={isOpen}
        onClose={onClose}
        phoneNum="+6581234567"
        optPrefix="KXTB"
        onSubmit={() => Promise.reject({ msg: CODE_ERROR })}
        onResent={(onSent) => onSent()}
      />
    </GalleryBlock>
  );
}
