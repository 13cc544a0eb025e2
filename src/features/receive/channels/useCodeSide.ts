import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

type Size = { width: number; height: number };

/** Readers of most phones get along with this at arm's length. */
const SMALLEST_SIDE = 200;
const BESIDE = 144;

/** The side of a code that leaves the given height to everything above and below it. */
function codeSideOf(area: Size, others: number): number {
  return Math.max(SMALLEST_SIDE, Math.floor(Math.min(area.width - BESIDE, area.height - others)));
}

/**
 * Makes a code as large as its page has room for. `gaps` is the height between its blocks; the page
 * names each block that it reports. Until all of them are known the code is to be kept out of sight.
 */
export function useCodeSide<Block extends string>(gaps: number, blocks: readonly Block[]) {
  const [area, setArea] = useState<Size>();
  const [heights, setHeights] = useState<Partial<Record<Block, number>>>({});
  const others = blocks.map((block) => heights[block]);
  const isMeasured = area !== undefined && others.every((height) => height !== undefined);

  return {
    side: isMeasured
      ? codeSideOf(
          area,
          others.reduce<number>((sum, height = 0) => sum + height, gaps),
        )
      : SMALLEST_SIDE,
    isMeasured,
    onAreaLayout: ({ nativeEvent }: LayoutChangeEvent) => setArea(nativeEvent.layout),
    onBlockLayout:
      (block: Block) =>
      ({ nativeEvent }: LayoutChangeEvent) =>
        setHeights((known) => ({ ...known, [block]: nativeEvent.layout.height })),
  };
}
