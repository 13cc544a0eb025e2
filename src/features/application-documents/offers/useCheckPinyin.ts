import { useLocalization } from '@/hooks';
import { useToast } from '@/kit';
import { LONGEST_LINE, type Pinyin } from './useAddressLine';

/** Tells whether address lines can be saved as they were converted, and the applicant why not. */
export function useCheckPinyin(): (lines: readonly Pinyin[]) => boolean {
  const { t } = useLocalization();
  const toast = useToast();
  return (lines) => {
    // The text under the field says so.
    if (lines.some(({ text }) => text.length > LONGEST_LINE)) return false;
    const hasFailed = lines.some((line) => line.hasFailed);
    if (hasFailed) toast.show(t('apply_guide_pinyin_error'));
    return !hasFailed;
  };
}
