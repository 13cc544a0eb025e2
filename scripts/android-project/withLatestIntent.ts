import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withMainActivity } from 'expo/config-plugins';

/**
 * The activity follows its latest intent, once: a tapped push, a link, or the way back from a sign-on.
 *
 * Where the system has ended the process and kept the task, it starts the activity with the intent
 * that had begun the task, which was followed long ago, and hands over the present one before React
 * Native listens. The latest one also comes again from the list of recent applications.
 */
export function withLatestIntent(config: ExpoConfig): ExpoConfig {
  return withMainActivity(config, (change) => {
    change.modResults.contents = followLatestIntent(change.modResults.contents);
    return change;
  });
}

const END_OF_ON_CREATE = /^ {4}super\.onCreate\(null\)\n {2}\}\n/m;

const FOLLOWING = `    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)
    dropForgedPush(intent)
    super.onCreate(null)
  }

  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    dropForgedPush(intent)
    super.onNewIntent(intent)
    // While React Native starts, the line above reaches nobody. A tap that is told twice counts once.
    ExpoNotificationLifecycleListener().onCreate(this, null)
  }

  /**
   * What opens the application with a message's id counts as the tap on a push. A web page can add one
   * to its link; but a link has an address, and a push has none.
   */
  private fun dropForgedPush(intent: Intent) {
    if (intent.data != null) intent.removeExtra("google.message_id")
  }
`;

function followLatestIntent(activity: string): string {
  if (activity.includes('dropForgedPush')) return activity;
  if (!END_OF_ON_CREATE.test(activity)) {
    throw new Error(
      'The template of MainActivity has changed: taps would be lost, and web pages could forge pushes',
    );
  }
  return AndroidConfig.CodeMod.addImports(
    activity.replace(END_OF_ON_CREATE, () => FOLLOWING),
    [
      'android.content.Intent',
      'expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener',
    ],
    false,
  );
}
