import { useEffect, useEffectEvent, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether a screen reader reads out what is shown. */
export const useScreenReader = (): boolean =>
  useSetting('screenReaderChanged', () => AccessibilityInfo.isScreenReaderEnabled());

/** Whether the phone shows every colour as its opposite. */
export const useInvertedColors = (): boolean =>
  useSetting('invertColorsChanged', () => AccessibilityInfo.isInvertColorsEnabled());

type Change = 'screenReaderChanged' | 'invertColorsChanged';

function useSetting(change: Change, ask: () => Promise<boolean>): boolean {
  const [isOn, setOn] = useState(false);
  const update = useEffectEvent(() => void ask().then(setOn));
  useEffect(() => {
    // The first answer may come before Android has looked.
    const subscription = AccessibilityInfo.addEventListener(change, () => update());
    update();
    return () => subscription.remove();
  }, [change]);
  return isOn;
}
