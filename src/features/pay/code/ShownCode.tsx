import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/design/colors';
import { Barcode, Center, Spinner, Text, VStack } from '@/kit';
import { QrCode } from '@/kit/display/QrCode';
import { useInvertedColors } from '@/platform/accessibilitySettings';
import type { PaymentCodeOrder } from './paymentCodeOrder';

/** Where the merchant is: the network has codes of their own for Mainland China. */
export type CodeRegion = 'international' | 'mainland';

type ShownCodeProps = {
  order: PaymentCodeOrder | undefined;
  region: CodeRegion;
  /** There is a card to make a code for. */
  hasCard: boolean;
};

const QR_SIDE = 220;
const WIDEST_BARCODE = 300;
/** What terminals need to see on white beside the bars, and the page's own margins. */
const BESIDE_BARCODE = 88;

const reversedBars = { lineColor: 'white', backgroundColor: 'black' };

/**
 * What the merchant's terminal scans; room for it until there is a code. Terminals read dark codes on
 * white alone, so it is drawn reversed for a phone that inverts its colours.
 */
export function ShownCode({ order, region, hasCard }: ShownCodeProps) {
  const { width } = useWindowDimensions();
  const isReversed = useInvertedColors();
  const { emvCpqrcPayload, barcodeCpqrcPayload } = order ?? {};
  if (!emvCpqrcPayload) {
    return <Center style={styles.placeholder}>{hasCard && !order && <Spinner />}</Center>;
  }
  if (region === 'international') {
    return (
      <View style={isReversed && styles.reversed}>
        <QrCode
          value={emvCpqrcPayload}
          size={QR_SIDE}
          logo={<NetworkMark text={'Union\nPay'} />}
          isReversed={isReversed}
        />
      </View>
    );
  }
  if (!barcodeCpqrcPayload) return <View style={styles.placeholder} />;
  return (
    <VStack style={[styles.codes, isReversed && styles.reversed]}>
      <Barcode
        {...(isReversed && reversedBars)}
        value={barcodeCpqrcPayload}
        maxWidth={Math.min(WIDEST_BARCODE, width - BESIDE_BARCODE)}
        height={82}
      />
      <QrCode
        value={barcodeCpqrcPayload}
        size={180}
        logo={<NetworkMark text="银联" />}
        isReversed={isReversed}
      />
    </VStack>
  );
}

function NetworkMark({ text }: { text: string }) {
  return (
    <View style={styles.mark}>
      <Text variant="custom" color="text-on-primary" textAlign="center" style={styles.markText}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { width: QR_SIDE, height: QR_SIDE },
  codes: { alignItems: 'center', gap: 12 },
  reversed: { padding: 20, backgroundColor: 'black' },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 20,
    borderRadius: 3,
    backgroundColor: colors.brand.blue,
  },
  markText: { fontSize: 8, lineHeight: 9, fontWeight: '700' },
});
