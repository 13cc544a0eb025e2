import { useNavigation } from '@react-navigation/native';
import { useCheckCamera, useLocalization, useStaysOpen, useSubmit } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { useToast } from '@/kit';
import { discardFile } from '@/platform/fileSystem';
import { useTakenPhoto } from '../camera/useTakenPhoto';
import { noteUpload } from '../offers/finishUploads';
import { getFileInfoFromUri, type PickedFile } from './pickedFile';
import { type FileKeeper, sendFile } from './sendFile';

type UploadingOptions = {
  /** The `control` of the form that the file belongs to. */
  form: object;
  /** The field, which the camera leaves its photos for. */
  name: string;
  keeper: FileKeeper;
  /** Takes over a file that has arrived. */
  onSent: (fileId: string, file: PickedFile) => Promise<void> | void;
  /** The field shows the phone's own file after that, and deletes it later. */
  keepsFile?: boolean;
};

/** Uploads the files of one field, one at a time, and tells the customer of what fails. */
export function useUploading({ form, name, keeper, onSent, keepsFile }: UploadingOptions) {
  const navigation = useNavigation();
  const { t } = useLocalization();
  const toast = useToast();
  const { checkCamera } = useCheckCamera();
  const isOpen = useStaysOpen();
  const tell = (message: MessageKey) => {
    if (isOpen()) toast.show({ title: t(message) });
  };

  const deliver = async (file: PickedFile): Promise<boolean> => {
    const sending = await sendFile(file, keeper);
    if (sending.kind !== 'sent') {
      if (sending.message) tell(sending.message);
      return false;
    }
    try {
      await onSent(sending.fileId, file);
      return true;
    } catch {
      tell('common_try_again');
      return false;
    }
  };

  const { isBusy, submit } = useSubmit(async (choose: () => Promise<PickedFile | undefined>) => {
    const file = await choose().catch((error: unknown) => {
      console.warn('[upload] found no file', error);
      tell('common_try_again');
    });
    if (!file) return;
    const delivery = deliver(file);
    noteUpload(form, delivery);
    const hasArrived = await delivery;
    if (!keepsFile || !hasArrived) await discardFile(file.uri);
  });

  useTakenPhoto(name, (uri) => submit(() => getFileInfoFromUri(uri)));

  /** Calls `onOpened` unless the camera may not be used. */
  const openCamera = (operIndex: number, onOpened: () => void) => {
    const open = () => {
      if (!isOpen()) return;
      navigation.navigate('TakePicturePage', { filesName: name, operIndex });
      onOpened();
    };
    checkCamera().then(open, () => {});
  };

  return { isBusy, upload: submit, openCamera };
}
