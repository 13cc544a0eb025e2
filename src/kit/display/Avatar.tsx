/*
 * Shows a picture cut to a circle, or the children when no source is given.
 */
import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

const diameters = { xs: 24, sm: 32, md: 48, lg: 64, xl: 96, '2xl': 128 } as const;

type AvatarProps = {
  size?: keyof typeof diameters | number;
  source?: ImageSourcePropType;
  /** Stands in where there is no picture. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A person's picture in a circle. */
export function Avatar({ size = 'md', source, children, style }: AvatarProps) {
  // A number is taken as the diameter itself, and a name missing from the table gives 48.
  const diameter = typeof size === 'number' ? size : (diameters[size] ?? diameters.md);
  // Half the diameter as radius makes the circle, and the box's hidden overflow clips the picture
  // to it.
  const circle = { width: diameter, height: diameter, borderRadius: diameter / 2 };
  return (
    <View style={[styles.box, circle, style]}>
      {source ? <Image source={source} resizeMode="cover" style={styles.picture} /> : children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
