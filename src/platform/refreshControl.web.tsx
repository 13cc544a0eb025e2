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

  const begin = ({ nativeEvent, currentTarget }: GestureResponderEvent) => {
    const isFree = enabled && !refreshing && !isScrolledDown(nativeEvent.target, currentTarget);
    startY.current = isFree ? nativeEvent.touches[0]?.pageY : undefined;
  };
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    const y = nativeEvent.touches[0]?.pageY;
    if (startY.current === undefined || y === undefined) return;
    setDistance(Math.min(Math.max((y - startY.current) / 2, 0), TRIGGER_DISTANCE));
  };
  const end = () => {
    startY.current = undefined;
    setDistance(0);
    if (distance >= TRIGGER_DISTANCE) onRefresh?.();
  };

  return (
    <View style={style} onTouchStart={begin} onTouchMove={follow} onTouchEnd={end}>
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
