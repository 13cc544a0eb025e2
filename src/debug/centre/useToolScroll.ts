import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

/** A view further in begins at its top; the tool's first view is found again where it was left. */
export function useToolScroll() {
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  const place = useRef({ isFurtherIn: false, offset: 0, leftAt: 0 });

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    place.current.offset = nativeEvent.contentOffset.y;
  };
  const changeView = (isFurtherIn: boolean) => {
    if (isFurtherIn === place.current.isFurtherIn) return;
    place.current.isFurtherIn = isFurtherIn;
    if (isFurtherIn) place.current.leftAt = place.current.offset;
    scroller.current?.scrollTo({ y: isFurtherIn ? 0 : place.current.leftAt, animated: false });
  };
  return { scroller, follow, changeView };
}
