import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg from 'react-native-svg';
import type { ColorText } from '../colors';
import { type IconProps, resolveIconColor, sizeStep, viewBoxSize } from './iconSizing';

export interface IconFrameProps extends IconProps {
  fill?: ColorText;
  viewBox?: string;
  children?: ReactNode;
}

/**
 * The frame of an icon. One length gives a square, two give that rectangle; shapes without a fill
 * of their own take `fill`, or else `color`.
 */
export function Icon({ viewBox = '0 0 24 24', fill, style, children, ...props }: IconFrameProps) {
  const { width, height, color } = props;
  const box = viewBoxSize(viewBox);

  return (
    <View style={style}>
      <Svg
        viewBox={viewBox}
        width={width ?? height ?? sizeStep(props) ?? box.width}
        height={height ?? width ?? sizeStep(props) ?? box.height}
        fill={resolveIconColor(fill ?? color)}
        color={resolveIconColor(color)}
      >
        {children}
      </Svg>
    </View>
  );
}
