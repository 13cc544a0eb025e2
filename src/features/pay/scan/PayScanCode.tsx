/*
 * Shows the camera with a clear square frame, around which dark veils are laid out, and passes
 * what it reads to `usePayScanner`. The outer component deals with the permission and mounts the
 * scanner only once it is granted. Inside, one pause flag, made of the scanner's own pause and the
 * screen's focus, stops the camera, the moving line and the torch together. The entries below the
 * frame can pause and resume the scanner too.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { routeHome } from '@/engine/navigation/navigationRef';
import { useLocalization, useScanQRCode } from '@/hooks';
import {
  BrandInitialIcon,
  CloseLineIcon,
  HeaderButton,
  MaterialCommunityIcons,
  Pressable,
  Text,
} from '@/kit';
import { onIlluminance } from '@/platform/lightSensor';
import { QrScanner } from '@/platform/qrScanner';
import { ScanEntries } from './ScanEntries';
import { ScanLine } from './ScanLine';
import { type ReadQRCode, usePayScanner } from './usePayScanner';

/**
 * Without the safe area at the top, which is added where the header is laid out.
 */
const HEADER_HEIGHT = 50;
/**
 * Caps the width that the frame is measured from, so it doesn't grow with a tablet's screen.
 */
const WIDEST = 420;
/**
 * Left and right together, so 30 on each side of a phone's frame.
 */
const MARGINS = 60;
/** How far the frame stands above the middle, where there is room. */
const RAISED_BY = 60;
/** In lux. */
const DARK = 50;

type PayScanCodeProps = {
  readQRCode: ReadQRCode;
  /** Nobody scans while another screen lies above. */
  isFocused: boolean;
};

/** The camera's whole view, in which codes to pay are read. It needs the customer's permission. */
export function PayScanCode(props: PayScanCodeProps) {
  const { openCamer, hasQRPermissions } = useScanQRCode();

  // An effect event reads the permission as it is now without making it a dependency, so a change
  // of permission alone doesn't ask again.
  const askForCamera = useEffectEvent(() => {
    // Without the camera there is nothing to do here, so a rejected request leads home.
    if (!hasQRPermissions) openCamer().catch(routeHome);
  });
  // Runs on mounting and when the focus changes, so a customer who comes back without having given
  // permission is asked again.
  useEffect(() => {
    if (props.isFocused) askForCamera();
  }, [props.isFocused]);

  // The hooks in `Scanner`, the light sensor among them, don't run until the permission is there.
  return hasQRPermissions ? <Scanner {...props} /> : <View style={styles.page} />;
}

function Scanner({ readQRCode, isFocused }: PayScanCodeProps) {
  const { t } = useLocalization();
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const scanner = usePayScanner(readQRCode);
  // Losing focus pauses without touching the scanner's own state, so a pause of its own still
  // holds when the focus returns.
  const isPaused = scanner.isPaused || !isFocused;
  const torch = useTorch(isPaused, isFocused);

  // A width of 390 gives a frame of 330; 800 is capped at 420 and gives 360.
  const side = Math.min(width, WIDEST) - MARGINS;
  const headerHeight = top + HEADER_HEIGHT;
  // The space between header and frame if the frame stood in the middle. With a height of 844, a
  // side of 330 and a header of 97 it is 257 - 97 = 160.
  const room = (height - side) / 2 - headerHeight;
  // A room of 160 leaves a veil of 100, which raises the frame by 60. A room of 40 is too little
  // for that and stays 40. In landscape the room can be negative, and the veil is then 0.
  const veilHeight = Math.max(0, room > RAISED_BY ? room - RAISED_BY : room);

  return (
    <View style={styles.page}>
      <QrScanner
        onCode={scanner.takeCode}
        paused={isPaused}
        torch={torch.isOn}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.veil, styles.header, { height: headerHeight, paddingTop: top }]}>
        <Pressable accessibilityLabel={t('common_close')} onPress={routeHome} style={styles.title}>
          <CloseLineIcon width={24} color="icon-on-primary" />
          <Text variant="heading-sm" color="text-on-primary">
            {t('routeName_pay').toUpperCase()}
          </Text>
        </Pressable>
        <HeaderButton
          side="right"
          icon={<MaterialCommunityIcons name="image-outline" size={24} color="#FFFFFF" />}
          accessibilityLabel={t('pay_albums')}
          onPress={scanner.imageUpload}
        />
      </View>
      <View style={[styles.veil, { height: veilHeight }]} />
      <View style={[styles.middle, { height: side }]}>
        <View style={[styles.veil, styles.fill]} />
        <View style={[styles.frame, { width: side }]}>
          {!isPaused && <ScanLine frameHeight={side} />}
          {scanner.isReading && (
            <View style={styles.loading}>
              <Text variant="body-md" color="text-on-primary">
                {`${t('routeName_loading')}...`}
              </Text>
            </View>
          )}
          {torch.isOffered && (
            <Pressable
              accessibilityLabel={t(torch.isOn ? 'pay_torch_off' : 'pay_torch_on')}
              onPress={torch.toggle}
              style={styles.torch}
            >
              <MaterialCommunityIcons
                name="flashlight"
                size={28}
                color={torch.isOn ? colors.status.warning : '#FFFFFF'}
              />
            </Pressable>
          )}
        </View>
        <View style={[styles.veil, styles.fill]} />
      </View>
      <View style={[styles.veil, styles.below, { paddingBottom: bottom + 24 }]}>
        <View style={styles.accepted}>
          <Text variant="body-md" color="text-on-primary">
            {t('scan_QR_Code')}
          </Text>
          <View style={[styles.logos, { width: side }]}>
            <View style={[styles.logo, styles.ownLogo]}>
              <BrandInitialIcon width={18} />
            </View>
            <Text variant="subtitle-sm" color="text-on-primary" style={styles.logo}>
              UnionPay
            </Text>
            <Text variant="subtitle-sm" color="text-on-primary" style={styles.logo}>
              银联
            </Text>
          </View>
        </View>
        <ScanEntries pause={scanner.pause} resume={scanner.resume} />
      </View>
    </View>
  );
}

/** Lights the code; offered where it is dark, which a phone that can't tell is taken to be. */
function useTorch(isPaused: boolean, isFocused: boolean) {
  // Holds the customer's wish, which the pause can overrule.
  const [isWanted, setWanted] = useState(false);
  // Starts at 0, which counts as dark, so the torch is offered until a reading says otherwise.
  const [illuminance, setIlluminance] = useState(0);
  // Takes the pause into account directly, so the light is off in the same drawing in which the
  // pause begins.
  const isOn = isWanted && !isPaused;

  // It goes off for good with each pause, not only while it lasts.
  if (isWanted && isPaused) setWanted(false);
  // What `onIlluminance` returns is the effect's cleanup, so listening ends when the focus is
  // lost. It goes on through the scanner's own pauses.
  useEffect(() => (isFocused ? onIlluminance(setIlluminance) : undefined), [isFocused]);

  // A torch that is on stays offered however bright its own light makes the reading, or it
  // couldn't be switched off. When it is off, 49 lux offers it and 50 doesn't.
  return { isOn, isOffered: isOn || illuminance < DARK, toggle: () => setWanted(!isWanted) };
}

/**
 * The veils are separate views around the frame, not one layer with a hole: those at its sides
 * share the remaining width by `fill`, and the one below grows to the bottom edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000000' },
  veil: { backgroundColor: 'rgba(0,0,0,0.65)' },
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 16,
  },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, height: HEADER_HEIGHT },
  // Gives way to what stands below.
  middle: { flexDirection: 'row', flexShrink: 1 },
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  loading: {
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderRadius: radius.full,
    backgroundColor: 'rgba(26,29,41,0.8)',
  },
  torch: {
    position: 'absolute',
    bottom: 11,
    alignItems: 'center',
    justifyContent: 'center',
    width: 45,
    height: 45,
  },
  below: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingTop: 16,
    paddingHorizontal: 20,
  },
  accepted: { alignItems: 'center', gap: 12 },
  logos: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  logo: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: radius.xs,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  ownLogo: { backgroundColor: colors.background.white },
});
