/*
 * Covers the start with the logo while the device identity is looked up, then puts the children in
 * its place and takes the system's splash screen away.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { type ImageStyle, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { initDeviceId } from '@/engine/session/deviceIdentity';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { Image } from '@/kit/display/Image';
import { hideSplash, systemPlacesSplashLogo } from '@/platform/splash';

/**
 * Holds the application back until the device knows the name by which it goes at the server. Its
 * logo lies where the system's own splash screen had it, so that nothing moves in between.
 */
export function SplashScreen({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    const settle = async () => {
      // A failed lookup is only logged. Both outcomes go on to `setReady`, or the user would be
      // left at the logo for good.
      try {
        const id = await initDeviceId();
        // Goes into the store before the children are mounted, so they can read it from their
        // first render.
        if (id) dispatch(globalSlice.actions.setInstallationId(id));
      } catch (failure) {
        console.warn('[splash] device identity not resolved', failure);
      }
      setReady(true);
      hideSplash().catch(() => {});
    };
    void settle();
  }, [dispatch]);

  if (isReady) return children;
  return (
    <View style={styles.screen}>
      <Image
        source={require('../../assets/splash.png')}
        resizeMode="contain"
        placeholderContent={null}
        style={[styles.logo, logoPlace]}
      />
    </View>
  );
}

const LOGO_HEIGHT = 160;

/**
 * Both branches place the logo's centre: at a height of 812 each gives 375, while at 1000 the
 * first gives about 462 and the second 469.
 */
const logoPlace: ImageStyle = systemPlacesSplashLogo
  ? { top: `${(375 / 812) * 100}%`, marginTop: -LOGO_HEIGHT / 2 }
  : { top: '50%', marginTop: -LOGO_HEIGHT / 2 - 31 };

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: colors.background.default,
  },
  logo: { position: 'absolute', width: 240, height: LOGO_HEIGHT },
});
