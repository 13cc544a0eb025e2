import { FCM_TOKEN_PREFIX_LEN } from './pushRegistration';

/**
 * Tells the server where this device receives pushes, if it does. Never rejects: the next occasion
 * tries again. `entry` names the occasion in the log.
 */
export async function uploadPushToken(
  post: (path: string, body: { fcmToken: string }) => Promise<unknown>,
  entry: string,
  getToken: () => Promise<string | undefined>,
): Promise<void> {
  try {
    const fcmToken = await getToken();
    if (!fcmToken) return;
    await post('/velk-service-auth/register/token', { fcmToken });
    console.info('[push] fcm_uploaded', {
      prefix: fcmToken.slice(0, FCM_TOKEN_PREFIX_LEN),
      entry,
    });
  } catch {
    // Without the permission there is no token; a failed request has told the user.
  }
}
