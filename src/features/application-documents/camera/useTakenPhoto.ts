import { useEffect, useEffectEvent } from 'react';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';

/** Takes over, once, the photo that the camera has left for the upload field of this name. */
export function useTakenPhoto(name: string, onTaken: (uri: string) => void): void {
  const photo = useAppSelector((state) => state.cardApply.takesPitrueData);
  const takeOver = useEffectEvent(onTaken);

  useEffect(() => {
    if (!photo?.uri || photo.filesName !== name) return;
    // Another field of the same name may have been faster.
    if (appStore.getState().cardApply.takesPitrueData !== photo) return;
    appStore.dispatch(cardApplyProcessSlice.actions.setTakesPitrueData(undefined));
    takeOver(photo.uri);
  }, [photo, name]);
}
