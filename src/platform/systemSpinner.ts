import { Platform } from 'react-native';

/** Up to Android 8.1 it is invisible while animations are switched off or the battery saver is on. */
export const canSystemSpinnerVanish = (): boolean => Number(Platform.Version) < 28;
