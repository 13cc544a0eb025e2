import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Takes a JPEG picture of a view as it is shown, and resolves with the local address of its file. Set
 * `collapsable={false}` on the view: Android may otherwise merge it into the one around it.
 */
export async function takeViewPicture(
  view: RefObject<View | null>,
  fileName: string,
): Promise<string> {
  // In a browser it is a large drawing library, so it is loaded with the first picture.
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'jpg', quality: 0.9, fileName });
}
