import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Path, type PathProps } from 'react-native-svg';
import { Icon, type IconFrameProps } from './Icon';
import { type IconProps, resolveIconColor, resolveIconPx } from './iconSizing';

/** Path data and, where a shape doesn't take the icon's colour, its own. */
export type Shape = PathProps & { d: string };

export function Shapes({ shapes }: { shapes: readonly Shape[] }) {
  return shapes.map((shape) => <Path key={shape.d} {...shape} />);
}

function named<Props>(displayName: string, draw: (props: Props) => ReactNode) {
  return Object.assign(draw, { displayName });
}

type Artwork = {
  viewBox: string;
  outlines: readonly string[];
  fillRule: 'evenodd' | 'nonzero';
};

function SquareIcon({ artwork, ...props }: IconProps & { artwork: Artwork }) {
  const { viewBox, outlines, fillRule } = artwork;
  const side = resolveIconPx(props, viewBox);
  const fill = resolveIconColor(props.color) ?? '#000';

  return (
    <View style={props.style}>
      <Svg viewBox={viewBox} width={side} height={side}>
        <Shapes shapes={outlines.map((d) => ({ d, fill, fillRule }))} />
      </Svg>
    </View>
  );
}

/** A square icon of several outlines in one colour. */
export function makeIconMultiPath(
  viewBox: string,
  outlines: readonly string[],
  displayName: string,
  fillRule: Artwork['fillRule'] = 'nonzero',
) {
  const artwork = { viewBox, outlines, fillRule };
  return named(displayName, (props: IconProps) => <SquareIcon {...props} artwork={artwork} />);
}

export function makeIcon(
  viewBox: string,
  outline: string,
  displayName: string,
  fillRule?: 'evenodd',
) {
  return makeIconMultiPath(viewBox, [outline], displayName, fillRule);
}

type Drawing = readonly Shape[] | ((props: IconFrameProps) => ReactNode);

/** Callers hand on optional properties of their own: an undefined one leaves the default alone. */
function laidOver(defaults: IconFrameProps, props: IconFrameProps): IconFrameProps {
  const given = Object.entries(props).filter(([, value]) => value !== undefined);
  return { ...defaults, ...Object.fromEntries(given) };
}

/** An icon on the frame: what its caller passes replaces the icon's own defaults. */
export function makeFrameIcon(displayName: string, defaults: IconFrameProps, drawing: Drawing) {
  return named(displayName, (props: Omit<IconFrameProps, 'children'>) => {
    const merged = laidOver(defaults, props);
    return (
      <Icon {...merged}>
        {typeof drawing === 'function' ? drawing(merged) : <Shapes shapes={drawing} />}
      </Icon>
    );
  });
}
