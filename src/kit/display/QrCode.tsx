import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

export type QrCodeProps = {
  value: string;
  /** In pixels, of each side. */
  size: number;
  /** Stands on white in the middle; readers get along without what it covers. */
  logo?: ReactNode;
  /** White on black, for a phone that inverts its colours. */
  isReversed?: boolean;
};

/** A QR code, dark on white to whoever reads it. */
export function QrCode({ value, size, logo, isReversed = false }: QrCodeProps) {
  const [color, backgroundColor] = isReversed ? ['white', 'black'] : ['black', 'white'];
  return (
    <View testID="qr-code" style={{ width: size, height: size }}>
      <QRCode
        value={value}
        size={size}
        ecl={logo ? 'Q' : 'M'}
        color={color}
        backgroundColor={backgroundColor}
      />
      {logo ? (
        <View style={styles.middle}>
          <View style={[styles.logo, { backgroundColor }]}>{logo}</View>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  logo: { padding: 3, borderRadius: 4 },
});
