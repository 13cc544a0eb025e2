/*
 * Wraps the platform's image with address resolution, named sizes and a placeholder. The source is
 * resolved first; then the style's own width or height and `placeholderContent` decide between a
 * bare image and a frame that holds image and placeholder.
 */
import {
  type ImageContentFit,
  type ImageErrorEventData,
  type ImageLoadEventData,
  Image as PlatformImage,
  type ImageProps as PlatformImageProps,
} from 'expo-image';
import { cssInterop } from 'nativewind';
import { type ReactNode, useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { isPackagedImage } from '@/platform/packagedImage';
import { Spinner } from '../layout/Spinner';
import { resolveAssetUri } from './resolveAssetUri';

// Lets `className` reach the platform image as `style`; NativeWind doesn't do so by itself for a
// third-party component.
cssInterop(PlatformImage, { className: 'style' });

/**
 * Turns React Native's names for resizing into those of expo-image. That has no tiling, so
 * `repeat` covers the box instead.
 */
const contentFits = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  repeat: 'cover',
  center: 'scale-down',
  none: 'none',
} as const satisfies Record<string, ImageContentFit>;

const squareSizes = {
  '2xs': 24,
  xs: 40,
  sm: 64,
  md: 80,
  lg: 96,
  xl: 128,
  '2xl': 256,
  full: '100%',
} as const;

export type ImageResizeMode = keyof typeof contentFits;

export interface ImageProps extends Omit<PlatformImageProps, 'resizeMode' | 'style'> {
  /** How the image fits its box. */
  resizeMode?: ImageResizeMode;
  size?: keyof typeof squareSizes | 'none';
  /** Shown until the image is there: a spinner where the image has a size; null shows nothing. */
  placeholderContent?: ReactNode;
  style?: StyleProp<ImageStyle>;
  className?: string;
}

/** Paths without a scheme belong to the static-content server. */
function useResolvedSource(source: ImageProps['source']): ImageProps['source'] {
  // Read before the early returns, as a hook must run on each render.
  const server = useAppConfig((config) => config.staticResourceServer);

  // Packaged image numbers, plain strings and arrays have no `uri` of their own and pass through
  // unchanged.
  if (!source || typeof source !== 'object' || !('uri' in source)) return source;
  if (isPackagedImage(source)) return source;
  if (typeof source.uri !== 'string' || !server) return source;
  return { ...source, uri: resolveAssetUri(source.uri, server) };
}

function sizeStyle(size: ImageProps['size'] = 'none') {
  return size === 'none' ? undefined : { width: squareSizes[size], height: squareSizes[size] };
}

export function Image({
  source,
  alt,
  accessibilityLabel,
  resizeMode = 'contain',
  size,
  placeholderContent,
  style,
  className,
  onLoad,
  onError,
  ...platformProps
}: ImageProps) {
  const resolvedSource = useResolvedSource(source);
  const { width, height } = StyleSheet.flatten(style) ?? {};
  const isSized = width !== undefined || height !== undefined;
  // Null turns the placeholder off and given content turns it on. Left undefined, it depends on
  // the style: `width: 100` brings a spinner, no width or height brings none. The `size` prop
  // doesn't count here.
  const hasPlaceholder =
    placeholderContent !== null && (placeholderContent !== undefined || isSized);
  const [isLoading, setLoading] = useState(hasPlaceholder);

  // `platformProps` is spread last, so a `contentFit` from the caller wins over `resizeMode`.
  // `onLoad` and `onError` were taken out of it beforehand; left in, they would replace the
  // handlers that end the loading state.
  const imageProps: PlatformImageProps = {
    source: resolvedSource,
    alt: alt ?? accessibilityLabel ?? '',
    accessibilityLabel: accessibilityLabel ?? alt,
    contentFit: contentFits[resizeMode],
    onLoad: (event: ImageLoadEventData) => {
      setLoading(false);
      onLoad?.(event);
    },
    // A failure ends loading too, or the spinner would turn for good.
    onError: (event: ImageErrorEventData) => {
      setLoading(false);
      onError?.(event);
    },
    ...platformProps,
  };
  const baseStyle = [styles.image, sizeStyle(size)];

  if (!isSized && !hasPlaceholder) {
    return <PlatformImage {...imageProps} className={className} style={[baseStyle, style]} />;
  }

  // The caller's style sizes the frame, and the image fills it, so the placeholder lies exactly
  // over the image's place.
  return (
    <View className={className} style={[styles.frame, style]}>
      <PlatformImage {...imageProps} style={[baseStyle, StyleSheet.absoluteFill]} />
      {isLoading && hasPlaceholder && (
        <View style={styles.placeholder}>{placeholderContent ?? <Spinner />}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  image: { maxWidth: '100%' },
  frame: { overflow: 'hidden' },
  placeholder: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
