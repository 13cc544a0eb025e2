/** As high as a finger needs. */
const TOUCH_HEIGHT = 44;

/** The `hitSlop` above and below that a control of this height lacks, and no more: others may be near. */
export function touchMargin(height: number) {
  const margin = Math.max(0, (TOUCH_HEIGHT - height) / 2);
  return { top: margin, bottom: margin };
}
