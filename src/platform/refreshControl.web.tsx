import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  StyleSheet,
  View,
} from 'react-native';

/** So far down, letting go refreshes. */
const TRIGGER_DISTANCE = 64;
const REST_DISTANCE = 40;

/** Pulls a list down to refresh it, which the web's own scroll view doesn't do. */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  style,
  children,
}: RefreshControlProps) {
  const startY = useRef<number>(undefined);
  const [distance, setDistance] = useState(0);
  const shownDistance = refreshing ? REST_DISTANCE : distance;

  const pulledTo = (touch: { pageY: number } | undefined) => {
    if (startY.current === undefined || !touch) return 0;
    return Math.min(Math.max((touch.pageY - startY.current) / 2, 0), TRIGGER_DISTANCE);
  };
  const begin = ({ nativeEvent, currentTarget }: GestureResponderEvent) => {
    const isFree = enabled && !refreshing && !isScrolledDown(nativeEvent.target, currentTarget);
    startY.current = isFree ? nativeEvent.touches[0]?.pageY : undefined;
  };
  // The browser thins these events out while it tries to scroll: the last one decides nothing.
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    setDistance(pulledTo(nativeEvent.touches[0]));
  };
  const letGo = () => {
    startY.current = undefined;
    setDistance(0);
  };
  const end = ({ nativeEvent }: GestureResponderEvent) => {
    const isFarEnough = pulledTo(nativeEvent.changedTouches[0]) === TRIGGER_DISTANCE;
    letGo();
    if (isFarEnough) onRefresh?.();
  };

  return (
    <View
      style={style}
      onTouchStart={begin}
      onTouchMove={follow}
      onTouchEnd={end}
      onTouchCancel={letGo}
    >
      {children}
      {shownDistance > 0 && (
        <View style={[styles.sign, { transform: [{ translateY: shownDistance - REST_DISTANCE }] }]}>
          <ActivityIndicator animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  );
}

/** Whether a list between the touched element and the whole shows another part than its start. */
function isScrolledDown(touched: unknown, whole: unknown): boolean {
  for (let node = touched; node instanceof Element && node !== whole; node = node.parentElement) {
    if (node.scrollTop > 0) return true;
  }
  return false;
}

const styles = StyleSheet.create({
  sign: {
    position: 'absolute',
    top: 24,
    alignSelf: 'center',
    padding: 8,
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 1px 6px rgba(0,0,0,0.2)',
  },
});
