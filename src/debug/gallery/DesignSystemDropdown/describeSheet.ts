import type { SheetPolicy } from '@/kit/choice/sheetPolicy';

/** How a sheet fits itself to its options, in one line. */
export function describeSheet(
  itemCount: number,
  windowHeight: number,
  { virtualHeight, ratio, fixed, showSearch }: SheetPolicy,
) {
  const share = `${Math.round(virtualHeight)} / 屏高 ${Math.round(windowHeight)} = ${(ratio * 100).toFixed(0)}%`;
  const height = fixed ? '钉最大高，列表内滚动' : '抱内容';
  const search = showSearch ? '出(≥160%)' : '不出';
  return `${itemCount} 项 → 虚拟高 ${share} → ${height} · 搜索框${search}`;
}
