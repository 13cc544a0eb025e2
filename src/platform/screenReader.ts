import { AccessibilityInfo } from 'react-native';

/** Whether taps may come from a screen reader, without a touch. No browser tells, so there they may. */
export const isScreenReaderOn = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();
