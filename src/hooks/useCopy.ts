import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { copyText } from '@/platform/clipboard';

/** Puts a text on the clipboard and says so. Where there is nothing to copy, nothing happens. */
export function useCopy(onCopied?: () => void): (text: string | undefined) => void {
  const { t } = useLocalization();
  const toast = useToast();
  return (text) => {
    if (!text) return;
    const tell = () => {
      toast.show({ title: t('card_copy_succeeded') });
      onCopied?.();
    };
    copyText(text).then(tell, () => {});
  };
}
