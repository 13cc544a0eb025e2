import type { SheetPolicy } from '@/kit/choice/sheetPolicy';

/** The height that a select sheet would need, and what it decides from it. */
export function policyText(policy: SheetPolicy, windowHeight: number): string {
  const heights = `${Math.round(policy.virtualHeight)} / 屏高 ${Math.round(windowHeight)}`;
  const size = policy.fixed ? '定高(列表在内部滚动)' : '抱内容';
  const search = policy.showSearch ? '出(≥160%)' : '不出';
  return `${heights} = ${Math.round(policy.ratio * 100)}% → ${size} · 搜索框${search}`;
}
