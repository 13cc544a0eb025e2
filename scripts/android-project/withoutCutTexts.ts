import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidStyles } from 'expo/config-plugins';

/**
 * From Android 15 on, a text may be drawn wider than React Native has measured it, and loses its last
 * word or letter. React Native 0.89 doesn't need this.
 */
export function withoutCutTexts(config: ExpoConfig): ExpoConfig {
  return withAndroidStyles(config, (change) => {
    change.modResults = AndroidConfig.Styles.assignStylesValue(change.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return change;
  });
}
