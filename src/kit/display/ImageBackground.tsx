import type { ReactNode } from 'react';
import {
  type DimensionValue,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Image, type ImageProps } from './Image';

export interface ImageBackgroundProps extends Omit<ImageProps, 'style'> {
  /** The height of the image where it isn't that of the whole. */
  imgH?: number;
  imageStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A share of the parent is the whole of the view, which the image lies in. */
function lengthInside(length: ViewStyle['width']): DimensionValue | undefined {
  return typeof length === 'number' || length === undefined ? length : '100%';
}

/** An image behind other content. */
export function ImageBackground({
  imgH,
  imageStyle,
  style,
  children,
  ...imageProps
}: ImageBackgroundProps) {
  const { width, height } = StyleSheet.flatten(style) ?? {};
  const size = { width: lengthInside(width), height: imgH ?? lengthInside(height) };

  return (
    <View style={style}>
      <Image {...imageProps} style={[StyleSheet.absoluteFill, size, imageStyle]} />
      {children}
    </View>
  );
}
