import { Path } from 'react-native-svg';
import { makeFrameIcon } from '@/design/icons/makeIcon';

/** Lines in the colour of their icon. */
const line = {
  stroke: 'currentColor',
  strokeWidth: 1.75,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
  fill: 'none',
} as const;

const FRAME_24 = { viewBox: '0 0 24 24', color: 'icon-default' };

export const ArrowUp24 = makeFrameIcon('ArrowUp24', FRAME_24, [{ ...line, d: 'M7 14l5-5l5 5' }]);

export const ArrowRight24 = makeFrameIcon('ArrowRight24', FRAME_24, [
  { ...line, d: 'M10 7l5 5l-5 5' },
]);

export const CircleWarning16 = makeFrameIcon(
  'CircleWarning16',
  { viewBox: '0 0 16 16', color: 'icon-disabled' },
  [
    {
      ...line,
      strokeWidth: 1.25,
      d: 'M8 1.5a6.5 6.5 0 1 1 0 13a6.5 6.5 0 1 1 0-13zM8 4.75v4M8 11v.01',
    },
  ],
);

/** For the lower right corner of what is chosen. */
export const CheckCorner20 = makeFrameIcon(
  'CheckCorner20',
  { viewBox: '0 0 20 20', color: 'border-divider-primary' },
  () => (
    <>
      <Path d="M20 0v16a4 4 0 0 1-4 4H0z" fill="currentColor" />
      <Path {...line} d="M10.5 14l2.25 2.25l4-4.5" stroke="white" />
    </>
  ),
);

/** The shaded end that a label seems to be folded behind its box with. */
export const BadgeFold = makeFrameIcon(
  'BadgeFold',
  { viewBox: '0 0 5 6', color: 'brand-deep-blue' },
  [{ d: 'M0 0h5v6z', fill: 'currentColor' }],
);
