import type { ExpoConfig } from 'expo/config';
import { withMainActivity } from 'expo/config-plugins';

/**
 * What starts the application with a message's id counts as the tap on a push. A web page can add one
 * to its link; but a link has an address, and a push has none.
 */
export function withoutForgedPushes(config: ExpoConfig): ExpoConfig {
  return withMainActivity(config, (change) => {
    change.modResults.contents = dropForgedPushes(change.modResults.contents);
    return change;
  });
}

const END_OF_ON_CREATE = /^ {4}super\.onCreate\(null\)\n {2}\}\n/m;

function dropForgedPushes(activity: string): string {
  if (activity.includes('dropForgedPush')) return activity;
  if (!END_OF_ON_CREATE.test(activity)) {
    throw new Error('The template of MainActivity has changed: web pages could forge pushes');
  }
  const guarded = `    dropForgedPush(intent)
    super.onCreate(null)
  }

  override fun onNewIntent(intent: android.content.Intent) {
    dropForgedPush(intent)
    super.onNewIntent(intent)
  }

  private fun dropForgedPush(intent: android.content.Intent?) {
    if (intent?.data != null) intent.removeExtra("google.message_id")
  }
`;
  return activity.replace(END_OF_ON_CREATE, guarded);
}
