import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/**
 * Takes a JPEG picture of a view as it is shown, and resolves with the local address of its file. Set
 * `collapsable={false}` on the view: Android may otherwise merge it into the one around it.
 */
export function takeViewPicture(view: RefObject<View | null>, fileName: string): Promise<string> {
  return captureRef(view, { format: 'jpg', quality: 0.9, fileName });
}
