/*
 * Draws a card's picture at one of three fixed sizes. Unblocked it is a bare image; blocked, a
 * sized frame holds the image, a dark veil over it and the mark in the middle.
 */
import { Image, type ImageProps } from 'expo-image';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { CardBlockIcon } from '@/design/icons/applicationIcons';
import { BlockedMark } from './BlockedMark';

const sizes = {
  sm: { width: 47, height: 30 },
  md: { width: 90, height: 57, borderRadius: 4 },
  lg: { width: 181, height: 114, borderRadius: 8 },
} as const;

export interface CardFaceImageProps extends Omit<ImageProps, 'style'> {
  size?: keyof typeof sizes;
  /** Frozen by its holder or blocked by the issuer: the face lies under a veil. */
  blocked?: boolean;
  style?: StyleProp<ImageStyle>;
}

/** The face of a card. */
export function CardFaceImage({
  size = 'md',
  blocked = false,
  style,
  ...imageProps
}: CardFaceImageProps) {
  // At `sm` there is no `borderRadius`, so `corners` is empty and the edges stay square.
  const { width, height, ...corners } = sizes[size];
  if (!blocked) return <Image {...imageProps} style={[{ width, height }, corners, style]} />;

  // The frame doesn't clip, so image and veil both take `corners`; otherwise the veil would show
  // square edges over a rounded card.
  return (
    <View style={[{ width, height }, style]}>
      <Image {...imageProps} style={[StyleSheet.absoluteFill, corners]} />
      <View style={[styles.veil, corners]}>
        <BlockedMark>
          <CardBlockIcon width={24} height={24} />
        </BlockedMark>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
});
