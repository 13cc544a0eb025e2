/*
 * Draws two word marks as single-colour vectors. Each component splits colour and style from its
 * props and passes the remaining lengths to `markSize`, which fills in whatever length is absent.
 * The result is spread onto an `Svg` whose viewBox has the same proportions as the size given to
 * `markSize`; the two must be changed together.
 */
import { View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { type IconProps, resolveIconColor } from './iconSizing';
import { Shapes } from './makeIcon';

type WordMarkProps = Omit<IconProps, 'size'>;

/** Keeps the mark's own aspect when only one length is given. */
function markSize({ width, height }: WordMarkProps, own: { width: number; height: number }) {
  // A given width wins. A height alone is scaled by the mark's aspect: for a 24 by 18 mark, height
  // 36 gives 36 * 24 / 18 = 48.
  const drawnWidth =
    width ?? (height === undefined ? own.width : (height * own.width) / own.height);
  // A given height is kept even beside a given width, so both together may depart from the mark's
  // aspect. Width 48 alone gives 48 * 18 / 24 = 36.
  return { width: drawnWidth, height: height ?? (drawnWidth * own.height) / own.width };
}

export function ApplePayMarkIcon({ color = 'icon-default', style, ...lengths }: WordMarkProps) {
  // Resolved once, as the frame's stroke and the letters' fill share it. The frame is inset by 0.5
  // because half of its one-unit stroke lies outside the rectangle.
  const paint = resolveIconColor(color);
  return (
    <View style={style}>
      <Svg viewBox="0 0 24 18" {...markSize(lengths, { width: 24, height: 18 })}>
        <Rect x={0.5} y={0.5} width={23} height={17} rx={3.5} stroke={paint} fill="none" />
        <Path
          d="M4.6 12.1v-6.6a.7 .7 0 0 1 .7-.7h1.8a2.7 2.7 0 0 1 1.91 4.61a2.7 2.7 0 0 1-1.91 .79h-1.1v1.9a.7 .7 0 0 1-.7 .7a.7 .7 0 0 1-.7-.7zM7.1 8.8a1.3 1.3 0 0 0 .92-.38a1.3 1.3 0 0 0-.92-2.22h-1.1v2.6h1.1zM20.03 8.8l-2.2 4.6a2.2 2.2 0 0 1-1.98 1.25h-.2a.7 .7 0 0 1-.7-.7a.7 .7 0 0 1 .7-.7h.2a.8 .8 0 0 0 .72-.45l.32-.67l-1.62-3.32a.7 .7 0 0 1 .86-.97a.7 .7 0 0 1 .4 .35l1.13 2.33l1.11-2.32a.7 .7 0 0 1 1.29 .07a.7 .7 0 0 1-.03 .53zM9.3 10.3a2.5 2.5 0 0 1 2.5-2.5q.67 0 1.22 .31a.7 .7 0 0 1 1.28 .39v3.6a.7 .7 0 0 1-1.28 .39q-.55 .31-1.22 .31a2.5 2.5 0 0 1-2.5-2.5zM12.58 9.52a1.1 1.1 0 0 0-1.56 0a1.1 1.1 0 0 0 .78 1.88a1.1 1.1 0 0 0 .78-1.88z"
          fill={paint}
          opacity={0.8}
          fillRule="evenodd"
          clipRule="evenodd"
        />
      </Svg>
    </View>
  );
}
ApplePayMarkIcon.displayName = 'ApplePayMarkIcon';

/**
 * Outlines in the units of the 30 by 12 viewBox. The last entry holds two separate letters in one
 * path.
 */
const velkLetters = [
  {
    d: 'M6.15 .73a1.01 1.01 0 0 1 .49-.61a1.01 1.01 0 0 1 1.45 1.17l-2.91 9.98a1.01 1.01 0 0 1-1.93 0l-2.91-9.98a1.01 1.01 0 0 1 .69-1.25a1.01 1.01 0 0 1 1.24 .69l1.94 6.66z',
  },
  {
    d: 'M11.26 4.99h1.82a1.01 1.01 0 0 1 1.01 1.01a1.01 1.01 0 0 1-1.01 1.01h-1.82v2.98h2.34a1.01 1.01 0 0 1 1.01 1a1.01 1.01 0 0 1-1.01 1.01h-3.35a1.01 1.01 0 0 1-1.01-1.01v-9.98a1.01 1.01 0 0 1 1.01-1.01h3.35a1.01 1.01 0 0 1 1.01 1.01a1.01 1.01 0 0 1-1.01 1h-2.34z',
  },
  {
    d: 'M17.74 1.01v8.98h2.35a1.01 1.01 0 0 1 1.01 1a1.01 1.01 0 0 1-1.01 1.01h-3.36a1.01 1.01 0 0 1-1-1.01v-9.98a1.01 1.01 0 0 1 1-1.01a1.01 1.01 0 0 1 1.01 1.01zM24.34 1.01v3.24a1.01 1.01 0 0 1 .07-.09l3.47-3.83a1.01 1.01 0 0 1 1.42-.07a1.01 1.01 0 0 1 .07 1.42l-3.01 3.33l3.21 5.48a1.01 1.01 0 0 1-.36 1.37a1.01 1.01 0 0 1-1.38-.36l-2.88-4.92l-.61 .67v3.74a1.01 1.01 0 0 1-1.01 1.01a1.01 1.01 0 0 1-1.01-1.01v-9.98a1.01 1.01 0 0 1 1.01-1.01a1.01 1.01 0 0 1 1.01 1.01z',
  },
];

export function VelkLogoIcon({ color = 'icon-default', style, ...lengths }: WordMarkProps) {
  return (
    <View style={style}>
      <Svg
        viewBox="0 0 30 12"
        {...markSize(lengths, { width: 30, height: 12 })}
        fill={resolveIconColor(color)}
      >
        <Shapes shapes={velkLetters} />
      </Svg>
    </View>
  );
}
VelkLogoIcon.displayName = 'VelkLogoIcon';
