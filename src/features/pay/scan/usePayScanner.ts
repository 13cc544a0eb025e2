import { useRef, useState } from 'react';
import { useLocalization } from '@/hooks';
import { useDialog } from '@/kit';
import { pickImage } from '@/platform/imagePicker';
import { readQrImage } from '@/platform/qrImage';

/** 'stopped' while something else has the customer's attention: a dialog, or a screen that opens. */
type ScannerPhase = 'scanning' | 'choosingPicture' | 'reading' | 'stopped';

/** Resolves when the code was accepted; rejects with the text that tells why it wasn't. */
export type ReadQRCode = (text: string) => Promise<void>;

/** Reads one code at a time, of the camera or of a stored picture, and goes on after a refusal. */
export function usePayScanner(readQRCode: ReadQRCode) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const [phase, setDrawnPhase] = useState<ScannerPhase>('scanning');
  // The camera reports the next code before the screen is drawn again.
  const present = useRef(phase);

  const setPhase = (next: ScannerPhase) => {
    present.current = next;
    setDrawnPhase(next);
  };
  const resume = () => setPhase('scanning');
  const pause = () => setPhase('stopped');

  const refuse = (content: string) => {
    pause();
    showDialog({ content, hideCancelText: true, onGone: resume });
  };

  const read = async (text: string) => {
    setPhase('reading');
    await readQRCode(text).then(pause, (reason) => refuse(String(reason)));
  };

  const chooseFromAlbum = async () => {
    setPhase('choosingPicture');
    const picture = await pickImage();
    if (!picture) return resume();
    const text = await readQrImage(picture.uri);
    if (text === null) refuse(t('common_faileds'));
    else await read(text);
  };

  return {
    isPaused: phase === 'reading' || phase === 'stopped',
    isReading: phase === 'reading',
    pause,
    resume,
    takeCode: (text: string) => {
      if (present.current === 'scanning') void read(text);
    },
    imageUpload: () => {
      if (present.current !== 'scanning') return;
      chooseFromAlbum().catch((failure: unknown) => {
        console.warn('[pay-scan] no picture', failure);
        refuse(t('common_faileds'));
      });
    },
  };
}
