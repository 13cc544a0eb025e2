/*
 * Shows a camera over the whole screen, with bands above and below a window in which the document
 * should lie. The route's field name and slot select a guide, which supplies the tip and the
 * outline, and `usePhotoCapture` runs the shot for that field. A finished photo and the back
 * button both end in `leave`. The camera is mounted only after the permission has been read as
 * granted.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/hooks';
import { HeaderButton, Identity, Image, NavBar, Pressable, Text } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { getCameraPermission } from '@/platform/cameraPermission';
import { type CameraSide, PhotoCamera } from '@/platform/photoCamera';
import { SwitchCameraIcon } from '../camera/cameraIcons';
import {
  type CameraGuide,
  CHINA_PROOF_FIELD,
  type ChinaMode,
  findGuide,
  imgDataChina,
  isAddressProof,
} from '../camera/guides';
import { usePhotoCapture } from '../camera/usePhotoCapture';

export type TakePictureParams = {
  /** The upload field that gets the photo. */
  filesName: string;
  /** Its slot. */
  operIndex?: number;
};

/** Photographs a document for an upload field, which finds the photo when the screen is left. */
export function TakePicturePage(props: RouteScreenProps<'TakePicturePage'>) {
  // Starts as false, so the page is plain black until the permission is known, and stays so if it
  // isn't granted.
  const [isAllowed, setAllowed] = useState(false);
  useEffect(() => {
    // An effect may return only a cleanup function, not a promise, hence the inner async function.
    const readPermission = async () => setAllowed((await getCameraPermission()).granted);
    // A failed read counts as no permission: it is logged, and the camera stays unmounted.
    readPermission().catch((error) => console.warn('[camera] tells no permission', error));
  }, []);

  return <View style={styles.page}>{isAllowed && <DocumentCamera {...props} />}</View>;
}

/**
 * A component of its own, so that the capture hook and the camera begin only once the camera is
 * allowed.
 */
function DocumentCamera({ route, navigation }: RouteScreenProps<'TakePicturePage'>) {
  // A field that names no slot gets the guide of the first one.
  const { filesName, operIndex = 0 } = route.params;
  const { t } = useLocalization();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [side, setSide] = useState<CameraSide>('back');
  // Which proof of an address in China is being photographed. The button that changes it appears
  // only for `CHINA_PROOF_FIELD`, and a change selects another guide while the camera stays
  // mounted.
  const [chinaMode, setChinaMode] = useState<ChinaMode>('chinaIDcardFiles');
  // Undefined if there is no guide. The tip, the outline, the frame lines and the dark bands are
  // then left out, and the capture hook is told so through `isGuided`.
  const guide = findGuide(filesName, operIndex, chinaMode);
  const leave = () => {
    // A shot can finish after the back button was pressed. Without this check, the second call
    // could close the screen beneath as well.
    if (navigation.isFocused()) navigation.goBack();
  };
  // `isCapturing` hides the shutter and disables the change of proof, so neither a second shot nor
  // another guide can come in during a shot.
  const { camera, isCapturing, takePicture, reportReady } = usePhotoCapture({
    filesName,
    isGuided: guide !== undefined,
    onTaken: leave,
  });
  // An address proof gets a taller window. On a screen 630 high its bands take 630 / 4.5 = 140 and
  // 630 / 3.5 = 180, which leaves 310. For other documents each band takes 210, and so does the
  // window.
  const isTall = isAddressProof(filesName);
  // Without a guide the bands have no background, and the camera picture shows through them.
  const band = guide && styles.dark;

  // The camera comes first and is positioned absolutely, so the bands and the window that follow
  // are drawn over it. Only the window is flexible: it takes the height that the bands leave.
  return (
    <>
      <PhotoCamera ref={camera} side={side} onReady={reportReady} style={StyleSheet.absoluteFill} />
      <View style={[band, { height: height / (isTall ? 4.5 : 3) }]}>
        <NavBar
          colorMode="onPrimary"
          onBack={leave}
          right={
            <HeaderButton
              side="right"
              icon={<SwitchCameraIcon width={24} color="icon-on-primary" />}
              accessibilityLabel={t('apply_guide_switch_camera')}
              onPress={() => setSide(side === 'back' ? 'front' : 'back')}
            />
          }
        />
        {guide && (
          <View style={styles.tip}>
            <Text variant="subtitle-md" color="text-on-primary" textAlign="center">
              {t(guide.cameraImgTip)}
            </Text>
          </View>
        )}
      </View>
      <View style={[styles.window, guide && styles.framed]}>
        {guide && <Outline guide={guide} tallest={height / 3} />}
      </View>
      <View style={[band, { height: height / (isTall ? 3.5 : 3), paddingBottom: bottom }]}>
        {filesName === CHINA_PROOF_FIELD && (
          <Pressable
            style={styles.toggle}
            disabled={isCapturing}
            onPress={() =>
              setChinaMode(
                chinaMode === 'chinaIDcardFiles' ? 'chinaOtherFiles' : 'chinaIDcardFiles',
              )
            }
          >
            <Identity width={18} height={16} />
            <Text variant="body-md" color="text-on-primary">
              {t(imgDataChina[chinaMode].cameraImgTip1)}
            </Text>
          </Pressable>
        )}
        <View style={styles.controls}>
          {!isCapturing && (
            <Pressable
              accessibilityLabel={t('apply_guide_take_photo')}
              onPress={takePicture}
              style={styles.shutter}
            >
              <View style={styles.shutterCentre} />
            </Pressable>
          )}
        </View>
      </View>
    </>
  );
}

/** The shape that the document should fill. */
function Outline({ guide, tallest }: { guide: CameraGuide; tallest: number }) {
  const { cameraImg, cameraImgH, cameraImgAlignItems } = guide;
  // A guide may have a tip but no picture.
  if (!cameraImg) return null;
  // The outline is never higher than a third of the screen, less 10. At a screen height of 630, a
  // guide height of 300 gives min(300, 210) - 10 = 200, and one of 150 gives 140.
  return (
    <View style={{ alignItems: cameraImgAlignItems }}>
      <Image
        source={{ uri: cameraImg }}
        placeholderContent={null}
        style={[styles.outline, { height: Math.min(cameraImgH, tallest) - 10 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000000' },
  dark: { backgroundColor: 'rgba(0,0,0,0.7)' },
  tip: { flex: 1, justifyContent: 'center', paddingHorizontal: 24 },
  window: { flex: 1, justifyContent: 'center' },
  framed: {
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.borderDivider.default,
  },
  outline: { width: '100%' },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    marginTop: 16,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: radius.xs,
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  controls: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  shutter: {
    width: 72,
    height: 72,
    padding: 5,
    borderWidth: 3,
    borderColor: '#FFFFFF',
    borderRadius: 36,
  },
  shutterCentre: { flex: 1, borderRadius: 28, backgroundColor: '#FFFFFF' },
});
