/*
 * Asks computeSheetPolicy how a sheet would fit, feeding it the window height and bottom inset of
 * the device. Both come from hooks, so the forecast follows a rotation.
 */
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { computeSheetPolicy, type SheetContents } from '@/kit/choice/sheetPolicy';

/** How a select sheet with these contents would fit itself to this screen, also in words. */
export function useSheetForecast(
  contents: Pick<SheetContents, 'itemCount' | 'rowHeight' | 'footer'>,
) {
  const { height: windowHeight } = useWindowDimensions();
  const { bottom: bottomInset } = useSafeAreaInsets();
  const policy = computeSheetPolicy({ ...contents, windowHeight, bottomInset });
  const { virtualHeight, ratio, fixed, showSearch } = policy;

  const heights = `虚拟高 ${Math.round(virtualHeight)} / 屏高 ${Math.round(windowHeight)}`;
  const size = fixed ? '钉最大高，列表内滚动' : '抱内容';
  const search = showSearch ? '出(≥160%)' : '不出';
  const text = `${heights} = ${Math.round(ratio * 100)}% → ${size} · 搜索框${search}`;
  // Only the text is rounded: a ratio of 1.604 reads 160%, while the policy keeps the exact
  // number.
  return { policy, text };
}
