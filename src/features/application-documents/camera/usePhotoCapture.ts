/*
 * Drives the camera from the press of the shutter to a finished photo. `takePicture` has the
 * camera take a picture, lets `planPhoto` work out its size and crop, and keeps the resulting
 * address in a ref. The store learns of it in the clean-up of the effect, so a finished photo and
 * an early exit go the same way out. Two flags guard the start: the camera must have reported that
 * it is ready, and no other picture may be under way.
 */
import { useEffect, useRef, useState } from 'react';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { useLatest, useLocalization, useStaysOpen } from '@/hooks';
import { useToast } from '@/kit';
import { discardFile } from '@/platform/fileSystem';
import type { PhotoCameraHandle } from '@/platform/photoCamera';
import { changePhoto } from '@/platform/photoEditing';
import { planPhoto } from './planPhoto';

const NOTICE_MS = 60_000;

type CaptureOptions = {
  /** The upload field that the photo is for. */
  filesName: string;
  isGuided: boolean;
  /** The photo is finished. */
  onTaken: () => void;
};

/**
 * Takes one photo and hands it to the field that opened the camera, as the screen is left. Whoever
 * leaves without one hands back an empty address.
 */
export function usePhotoCapture({ filesName, isGuided, onTaken }: CaptureOptions) {
  const { t } = useLocalization();
  const toast = useToast();
  const camera = useRef<PhotoCameraHandle>(null);
  const [isReady, setReady] = useState(false);
  const [isCapturing, setCapturing] = useState(false);
  const result = useRef('');
  const isOpen = useStaysOpen();
  const getLeaving = useLatest({ filesName, toast });

  useEffect(
    () => () => {
      const { filesName: field, toast: toasts } = getLeaving();
      toasts.closeAll();
      const photo = { filesName: field, uri: result.current };
      appStore.dispatch(cardApplyProcessSlice.actions.setTakesPitrueData(photo));
    },
    [getLeaving],
  );

  const takePicture = async () => {
    if (!isReady || isCapturing || !camera.current) return;
    setCapturing(true);
    const notice = toast.show({
      title: t('apply_guide_camera_successful'),
      isLoading: true,
      duration: NOTICE_MS,
    });
    try {
      const photo = await camera.current.takePhoto();
      const widest = appConfigCache.get().imgWidthLimitAtUpload;
      const finished = await changePhoto(photo, (seen) => planPhoto(seen, widest, isGuided));
      // The clean-up has already dispatched its empty address by now, so no field would pick this
      // file up.
      if (!isOpen()) return void discardFile(finished);
      result.current = finished;
      camera.current?.pause();
      onTaken();
    } catch (error) {
      console.warn('[camera] took no photo', error);
      if (!isOpen()) return;
      toast.close(notice);
      toast.show({ title: t('common_try_again') });
      // Freed on failure alone: after a success the flag stays set, so that a second press can't
      // replace the photo while the screen closes.
      setCapturing(false);
    }
  };

  return { camera, isCapturing, takePicture, reportReady: () => setReady(true) };
}
