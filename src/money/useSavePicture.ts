import { useLoadingToast, useLocalization, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { cacheFiles, discardFile } from '@/platform/fileSystem';
import { requestGalleryPermission, saveImageToGallery } from '@/platform/gallery';

/** Saves the picture at an address to the phone's gallery, under a name of this kind and the time. */
export const useSavePicture = (kind: string) =>
  useSaveFile((address: string) => cacheFiles.download(address, `${kind}_${Date.now()}.png`));

/** Saves a picture to the phone's gallery; `makeFile` gives the local address of its file. */
export function useSaveFile<Source extends unknown[]>(
  makeFile: (...source: Source) => Promise<string>,
) {
  const { t } = useLocalization();
  const toast = useToast();
  const showLoading = useLoadingToast();

  const save = async (source: Source): Promise<string | undefined> => {
    const isAllowed = await requestGalleryPermission({
      title: t('common_permission_needed'),
      message: t('common_permission_photograph'),
      buttonNegative: t('common_deny'),
      buttonPositive: t('common_allow'),
    });
    if (!isAllowed) return undefined;
    try {
      await saveCopy(await makeFile(...source));
      return t('repayment_finished_down');
    } catch (failure) {
      console.error('[picture] not saved', failure);
      return t('repayment_failed_down');
    }
  };

  return useSubmit(async (...source: Source) => {
    const outcome = await showLoading(() => save(source));
    if (outcome) toast.show({ title: outcome });
  });
}

/** The gallery's copy is the customer's; the application needs none. */
async function saveCopy(file: string): Promise<void> {
  try {
    await saveImageToGallery(file);
  } finally {
    await discardFile(file);
  }
}
