import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withMainApplication } from 'expo/config-plugins';

/**
 * On phones in dark mode, the window would be made dark, and show between two pages: expo-system-ui makes
 * the application light only once the window is there.
 */
export function withoutDarkFlashes(config: ExpoConfig): ExpoConfig {
  return withMainApplication(config, (change) => {
    change.modResults.contents = startLight(change.modResults.contents);
    return change;
  });
}

const START = /^ {4}super\.onCreate\(\)\n/m;
const LIGHT = '    AppCompatDelegate.setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_NO)\n';

function startLight(application: string): string {
  if (application.includes(LIGHT)) return application;
  if (!START.test(application)) {
    throw new Error('The template of MainApplication has changed: pages would flash dark');
  }
  return AndroidConfig.CodeMod.addImports(
    application.replace(START, (start) => start + LIGHT),
    ['androidx.appcompat.app.AppCompatDelegate'],
    false,
  );
}
