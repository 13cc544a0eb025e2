import type { ExpoConfig } from 'expo/config';
import { withMainActivity } from 'expo/config-plugins';

/**
 * On Android 12 and 13, whoever leaves while the splash screen shows finds it over the application for
 * good: its package takes it over from the system, and then no longer hears when to remove it. So it
 * stays the system's. Expo 58 doesn't need this.
 */
export function withoutStuckSplash(config: ExpoConfig): ExpoConfig {
  return withMainActivity(config, (change) => {
    change.modResults.contents = leaveSplashToSystem(change.modResults.contents);
    return change;
  });
}

const TAKING_OVER =
  /^ {4}SplashScreenManager\.registerOnActivity\(this\)\n.*@generated end expo-splashscreen\n/m;

const GIVING_BACK = `    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) {
      splashScreen.clearOnExitAnimationListener()
    }
`;

function leaveSplashToSystem(activity: string): string {
  if (activity.includes(GIVING_BACK)) return activity;
  if (!TAKING_OVER.test(activity)) {
    throw new Error(
      'The template of MainActivity has changed: the splash screen could stay over the application',
    );
  }
  return activity.replace(TAKING_OVER, (taking) => taking + GIVING_BACK);
}
