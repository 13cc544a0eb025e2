/*
 * Draws what `useProductScan` decides: a loading panel while a link's code is looked up, a bare
 * black page when there is nothing to show, and the scanner otherwise. The scan view keeps no scan
 * state of its own. It hands camera codes and button presses to the hook's functions and gets
 * `isBusy` back, while the layout follows from the window size and the safe area.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseLineIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/hooks';
import { HeaderButton, Pressable, Text } from '@/kit';
import { PaymentLoading } from '@/kit/display/PaymentLoading';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { QrScanner } from '@/platform/qrScanner';
import { useProductScan } from '../scan/useProductScan';

const WIDEST = 420;
const MARGIN = 20;

/** Reads the QR codes by which salesmen, agents and other customers bring new applications. */
export function ScanCodePage(props: RouteScreenProps<'ScanCodePage'>) {
  // Called once, above the early returns, so that the order of hooks stays the same when the view
  // changes.
  const scan = useProductScan(props);
  if (scan.view === 'link') {
    return (
      <View style={[styles.page, styles.centred]}>
        <View style={styles.resolving}>
          <PaymentLoading />
        </View>
      </View>
    );
  }
  if (scan.view === 'nothing') return <View style={styles.page} />;
  // The scanner is mounted in this branch alone; the two other views don't start the camera.
  return <ScanView {...scan} />;
}

/**
 * Derived from the hook's return type, so a change of signature there shows up here as a type
 * error.
 */
type ScanViewProps = Pick<
  ReturnType<typeof useProductScan>,
  'isBusy' | 'takeCode' | 'takePicture' | 'applyWithoutCode' | 'close'
>;

/**
 * The camera picture fills the page, and half-transparent bands are laid over it. The square in
 * the middle has no background, so the picture shows there undimmed.
 */
function ScanView({ isBusy, takeCode, takePicture, applyWithoutCode, close }: ScanViewProps) {
  const { t } = useLocalization();
  // A screen pushed on top leaves this one mounted; losing focus is what pauses the scanner then.
  const isFocused = useIsFocused();
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // The square follows the narrower of the window and 420, less both margins: a width of 390 gives
  // 350, a width of 800 gives 380.
  const side = Math.min(width, WIDEST) - 2 * MARGIN;
  // A quarter of the height that the square leaves over: for 844 by 390 that is (844 - 350) * 0.25
  // = 123.5. The band is taller by its top padding.
  const barHeight = (height - side) * 0.25;

  return (
    <View style={styles.page}>
      <QrScanner onCode={takeCode} paused={!isFocused} style={StyleSheet.absoluteFill} />
      <View style={[styles.dim, { paddingTop: top + 32 }]}>
        <View style={[styles.bar, { height: barHeight }]}>
          <HeaderButton
            side="left"
            icon={<CloseLineIcon width={24} color="icon-on-primary" />}
            accessibilityLabel={t('common_close')}
            onPress={close}
          />
          <HeaderButton
            side="right"
            label={t('pay_albums')}
            color="text-on-primary"
            onPress={takePicture}
          />
        </View>
      </View>
      <View style={[styles.middle, { height: side }]}>
        <View style={[styles.dim, styles.fill]} />
        <View style={[styles.window, { width: side }]}>
          {isBusy && (
            <Text variant="body-md" color="text-on-primary">
              {`${t('routeName_loading')}...`}
            </Text>
          )}
        </View>
        <View style={[styles.dim, styles.fill]} />
      </View>
      <View style={[styles.dim, styles.below, { paddingBottom: bottom + 24 }]}>
        <Text variant="body-md" color="text-on-primary" textAlign="center">
          {t('pay_tips_text')}
        </Text>
        <Pressable onPress={applyWithoutCode} style={styles.panel}>
          <Text variant="subtitle-md" color="text-on-primary" textAlign="center">
            {t('pay_tips')}
          </Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * `dim` has to be on everything around the window, or a bright strip would show. `below` grows
 * into the remaining height for the same reason.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000000' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  resolving: { padding: 32, borderRadius: radius.s, backgroundColor: '#1A1D29' },
  dim: { backgroundColor: 'rgba(0,0,0,0.5)' },
  fill: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  // Gives way to what stands below.
  middle: { flexDirection: 'row', flexShrink: 1 },
  window: { alignItems: 'center', justifyContent: 'center' },
  below: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: 16,
    paddingTop: 20,
    paddingHorizontal: 20,
  },
  panel: {
    padding: 16,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.4)',
    borderRadius: radius.xs,
  },
});
