export const BALANCE_CARD_HEIGHT = 225;
/** The face leaves room at the sides for its shadow, and above it for the tab. */
export const FACE = { left: 16, top: 25, height: 200 } as const;

/** The widest face, and the widest block that holds it with that room. */
export const BALANCE_CARD_MAX_WIDTH = 600;
export const BALANCE_CARD_BLOCK_MAX_WIDTH = BALANCE_CARD_MAX_WIDTH + 2 * FACE.left;

const TAB_HEIGHT = 22;
const CORNER = 12;
const INSET = { left: 10, right: 76 } as const;

/**
 * The tab that peeks out behind the card's upper edge: a long ramp that rises from the left, a round
 * corner and a short drop. The ramp touches the corner, which has no closed formula: the angle comes
 * nearer with every turn.
 */
export function peekTabPath(faceWidth: number): string {
  const rise = TAB_HEIGHT - CORNER;
  const run = faceWidth - INSET.left - INSET.right;
  let angle = Math.atan(TAB_HEIGHT / (run - CORNER));
  for (let turn = 0; turn < 3; turn += 1) {
    const [sin, cos, tan] = [Math.sin(angle), Math.cos(angle), Math.tan(angle)];
    const rest = run - CORNER * sin - CORNER * cos - (rise + CORNER * sin) * tan;
    angle = Math.atan((rise + CORNER * cos) / rest);
  }
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  const startX = INSET.left + (rise + CORNER * cos) / Math.tan(angle);
  const at = (x: number, height: number) => `${FACE.left + x} ${FACE.top - height}`;

  return [
    `M${at(INSET.left, 0)}`,
    `L${at(startX, rise + CORNER * cos)}`,
    `A${CORNER} ${CORNER} 0 0 1 ${at(startX + CORNER * sin + CORNER * cos, rise + CORNER * sin)}`,
    `L${at(faceWidth - INSET.right, 0)}`,
    'Z',
  ].join('');
}
