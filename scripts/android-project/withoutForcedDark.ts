import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidStyles } from 'expo/config-plugins';

/** The dark mode of some makers may turn codes inside out, which customers show to pay and be paid. */
export function withoutForcedDark(config: ExpoConfig): ExpoConfig {
  return withAndroidStyles(config, (change) => {
    change.modResults = AndroidConfig.Styles.assignStylesValue(change.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:forceDarkAllowed',
      value: 'false',
      targetApi: '29',
    });
    return change;
  });
}
