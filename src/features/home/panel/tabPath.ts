type TabPathOptions = {
  /** The tab is on the right. */
  isMirrored?: boolean;
  dx?: number;
  dy?: number;
};

/**
 * The outline of a folder's face: a tab over half the width with one round corner and a shoulder
 * that runs down to the body, whose other corners are square.
 */
export function tabPath(
  width: number,
  height: number,
  { isMirrored = false, dx = 0, dy = 0 }: TabPathOptions = {},
): string {
  const side = isMirrored ? -1 : 1;
  const near = (isMirrored ? width : 0) + dx;
  const far = (isMirrored ? 0 : width) + dx;
  /** A point at a distance from the near edge. */
  const at = (distance: number, y: number) => `${near + side * distance} ${y + dy}`;
  /** A relative step away from the near edge. */
  const step = (distance: number, y: number) => `${side * distance} ${y}`;

  return [
    `M${at(0, 16)}`,
    `C${at(0, 7.16344)} ${at(7.16344, 0)} ${at(16, 0)}`,
    `L${at(width / 2 - 5, 0)}`,
    `c${step(6.582, 0)} ${step(12.493, 4.03089)} ${step(14.896, 10.1586)}`,
    `l${step(12.032, 30.6828)}`,
    `c${step(2.403, 6.1277)} ${step(8.314, 10.1586)} ${step(14.896, 10.1586)}`,
    `L${far} ${51 + dy}`,
    `V${height + dy}`,
    `H${near}`,
    'Z',
  ].join('');
}
