import { useEffect, useEffectEvent } from 'react';
import type { DebugToolProps } from './DebugTool';

/**
 * For a tool that shows a view further in: the panel's back control leads out of that before it
 * leaves the tool. `stepBack` is null on the tool's first view.
 */
export function useStepBack(
  onBackHandlerChange: DebugToolProps['onBackHandlerChange'],
  stepBack: (() => void) | null,
): void {
  const isFurtherIn = stepBack !== null;
  const tellPanel = useEffectEvent((isOpen: boolean) =>
    onBackHandlerChange(isOpen ? stepBack : null),
  );
  useEffect(() => {
    tellPanel(isFurtherIn);
    return () => tellPanel(false);
  }, [isFurtherIn]);
}
