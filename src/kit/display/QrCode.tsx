import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

export type QrCodeProps = {
  value: string;
  /** In pixels, of each side. */
  size: number;
  /** Stands on white in the middle; readers get along without what it covers. */
  logo?: ReactNode;
};

/** A QR code, always dark on white, as readers want it. */
export function QrCode({ value, size, logo }: QrCodeProps) {
  return (
    <View testID="qr-code" style={{ width: size, height: size }}>
      <QRCode value={value} size={size} ecl={logo ? 'Q' : 'M'} />
      {logo ? (
        <View style={styles.middle}>
          <View style={styles.logo}>{logo}</View>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  logo: { padding: 3, borderRadius: 4, backgroundColor: '#FFFFFF' },
});
