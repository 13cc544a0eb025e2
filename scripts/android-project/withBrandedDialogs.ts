import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidStyles } from 'expo/config-plugins';
import { colors } from '../../src/design/colors';

/** The system's dialogs, as that for a date, take their colour from the theme, and are teal without. */
export function withBrandedDialogs(config: ExpoConfig): ExpoConfig {
  return withAndroidStyles(config, (change) => {
    change.modResults = AndroidConfig.Styles.assignStylesValue(change.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'colorAccent',
      value: colors.brand.blue,
    });
    return change;
  });
}
